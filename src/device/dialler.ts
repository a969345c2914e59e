import { Linking } from 'react-native';

/** Opens the phone's dialler with the number; rejects where the device can't dial. */
export async function dial(number: string | number): Promise<void> {
  const address = `tel:${number}`;
  if (!(await Linking.canOpenURL(address))) throw new Error('设备不支持');
  await Linking.openURL(address);
}
