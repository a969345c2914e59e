import { getCurrentPositionAsync, requestForegroundPermissionsAsync } from 'expo-location';

/** Where the device is, after it has asked the user. */
export async function locate(): Promise<{ latitude: number; longitude: number }> {
  if (!(await requestForegroundPermissionsAsync()).granted) throw new Error('Permission denied');
  const { latitude, longitude } = (await getCurrentPositionAsync()).coords;
  return { latitude, longitude };
}
