import Geolocation, {
  type GeolocationError,
  type GeolocationResponse,
} from '@react-native-community/geolocation';
import { requestPosition } from './permissions';

/** The phone's last position will do if it is no older than this. */
const MAXIMUM_AGE = 10_000;

/** Ends the search. Callers stop waiting earlier. */
const TIMEOUT = 20_000;

/**
 * Most phones in China lack Google's services, so Android itself is asked: its network, which is quick
 * and works indoors, and its satellites, which need no network. Whoever answers first counts.
 */
export async function locate(): Promise<{ latitude: number; longitude: number }> {
  if (!(await requestPosition())) throw new Error('Permission denied');
  Geolocation.setRNConfiguration({ skipPermissionRequests: true, locationProvider: 'android' });
  return new Promise((resolve, reject) => {
    let isAlone = false;
    const found = ({ coords: { latitude, longitude } }: GeolocationResponse) =>
      resolve({ latitude, longitude });
    function failed({ message }: GeolocationError) {
      if (isAlone) reject(new Error(message));
      isAlone = true;
    }
    for (const enableHighAccuracy of [false, true])
      Geolocation.getCurrentPosition(found, failed, {
        enableHighAccuracy,
        maximumAge: MAXIMUM_AGE,
        timeout: TIMEOUT,
      });
  });
}
