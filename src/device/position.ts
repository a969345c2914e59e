import { DeviceEventEmitter, Linking } from 'react-native';
import { requestPosition } from './permissions';
import { nativeModule, onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';
import { openStandInSettings } from './systemSettings';

export type Position = {
  /** In decimal degrees. */
  latitude: number;
  longitude: number;
  /** Code of the district, where the positioning tells it. */
  adCode?: string;
};

/** One fix of the device's position; rejects when it is refused or can't be had. */
export async function getPosition(): Promise<Position> {
  if (standInsAllowed) {
    if (!(await requestPosition())) throw new Error('Permission denied');
    const [latitude, longitude, adCode] = answerOf('position').split(' ');
    if (!longitude) throw new Error('No position');
    return { latitude: Number(latitude), longitude: Number(longitude), adCode };
  }
  const { locate } = await import('./locate');
  return locate();
}

/**
 * The phone's switch for its location service. While a receiver is registered, the device event
 * "gpsStatusChanged" {`isEnabled`} tells of its changes.
 */
export type LocationServiceModule = {
  registerAndroidReceiver(): void;
  unRegisterAndroidReceiver(): void;
  getGPSState(callback: (on: boolean) => void): void;
  openLocation(): void;
};

let isWatched = false;

const standIn: LocationServiceModule = {
  registerAndroidReceiver() {
    isWatched = true;
  },
  unRegisterAndroidReceiver() {
    isWatched = false;
  },
  getGPSState: (callback) => callback(answerOf('locationService') === 'on'),
  async openLocation() {
    await openStandInSettings('定位服务', 'locationService', 'on');
    const isEnabled = answerOf('locationService') === 'on';
    if (isWatched) DeviceEventEmitter.emit('gpsStatusChanged', { isEnabled });
  },
};

export const locationService = nativeModule('AndroidLocateModule', standIn);

/** Opens the system's page with the switch for its location service. */
export function openLocationSettings() {
  if (locationService) locationService.openLocation();
  else if (onPhone)
    Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS').catch(console.warn);
}
