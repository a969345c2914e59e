import { nativeModule, onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';

export type Coordinates = { latitude: number; longitude: number };

/** One fix of the device's position; rejects when it is refused or can't be had. */
export async function getPosition(): Promise<Coordinates> {
  if (!onPhone && standInsAllowed) {
    const [latitude, longitude] = answerOf('position').split(' ').map(Number);
    if (latitude === undefined || longitude === undefined) throw new Error('No position');
    return { latitude, longitude };
  }
  const { getCurrentPositionAsync, requestForegroundPermissionsAsync } = await import(
    'expo-location'
  );
  if (!(await requestForegroundPermissionsAsync()).granted) throw new Error('Permission denied');
  const { latitude, longitude } = (await getCurrentPositionAsync()).coords;
  return { latitude, longitude };
}

/** The phone's switch for its location service; "gpsStatusChanged" tells of its changes. */
export type LocationServiceModule = {
  registerAndroidReceiver(): void;
  unRegisterAndroidReceiver(): void;
  getGPSState(callback: (on: boolean) => void): void;
  openLocation(): void;
};

const standIn: LocationServiceModule = {
  registerAndroidReceiver() {},
  unRegisterAndroidReceiver() {},
  getGPSState: (callback) => callback(answerOf('locationService') === 'on'),
  openLocation() {},
};

export const locationService =
  nativeModule<LocationServiceModule>('AndroidLocateModule') ??
  (standInsAllowed ? standIn : undefined);
