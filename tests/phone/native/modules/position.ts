/*
 * Answers a request for the position with one fixed place, or with an error if the coarse location
 * isn't granted.
 */
import { soon } from '../tasks';
import { isGranted } from './permissions';

type Fail = (error: { code: number; message: string }) => void;

/** GeolocationModule.java of @react-native-community/geolocation; its answers: BaseLocationManager.java. */
export const RNCGeolocation = {
  setConfiguration() {},
  getCurrentPosition(_options: object, done: (position: object) => void, fail: Fail) {
    const coords = { latitude: 30.2741, longitude: 120.1551, accuracy: 20 };
    // The permission counts as it is now, though the callback comes through `soon`.
    if (isGranted('android.permission.ACCESS_COARSE_LOCATION'))
      soon(() => done({ coords, timestamp: Date.now() }));
    else soon(() => fail({ code: 2, message: 'No location provider available.' }));
  },
};
