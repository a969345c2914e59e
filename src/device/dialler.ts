import { Linking } from 'react-native';

/** Opens the phone's dialler with the number; rejects, in words for people, where there is none. */
export async function dial(number: string | number): Promise<void> {
  try {
    await Linking.openURL(`tel:${number}`);
  } catch {
    throw new Error('设备不支持');
  }
}
