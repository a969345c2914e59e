// biome-ignore lint/correctness/useReactNativePlatformComponents: reached on a phone only
import { DeviceEventEmitter, PermissionsAndroid, Platform } from 'react-native';
import { onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';

export type Permission = `android.permission.${
  | 'CAMERA'
  | 'READ_EXTERNAL_STORAGE'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'READ_PHONE_STATE'
  | 'ACCESS_COARSE_LOCATION'
  | 'ACCESS_FINE_LOCATION'}`;

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';

/** Since Android 13 the system refuses these unasked, and saving and picking need neither. */
const OLD_STORAGE: readonly Permission[] = [
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
];
const isMoot = (name: Permission) => Number(Platform.Version) >= 33 && OLD_STORAGE.includes(name);

/** Asks for all of the permissions in one request to the system. */
export async function requestPermissions<P extends Permission>(
  permissions: readonly P[],
): Promise<Record<P, PermissionAnswer>> {
  const answers: Partial<Record<Permission, PermissionAnswer>> = {};
  if (onPhone) {
    for (const name of permissions.filter(isMoot)) answers[name] = 'granted';
    const asked = permissions.filter((name) => !isMoot(name));
    if (asked.length) Object.assign(answers, await askSystem(asked));
  } else {
    for (const name of permissions) answers[name] = answerInstead(name);
  }
  return answers as Record<P, PermissionAnswer>;
}

/** Tells screens when to say, beside the system's question, what a permission is needed for. */
async function askSystem(permissions: readonly Permission[]) {
  const granted = await Promise.all(permissions.map((name) => PermissionsAndroid.check(name)));
  const missing = permissions.filter((_, index) => !granted[index]);
  const event = missing.includes('android.permission.CAMERA')
    ? 'showCameraDesc'
    : missing.some((name) => OLD_STORAGE.includes(name)) && 'showWriteDesc';
  if (event) DeviceEventEmitter.emit(event);
  try {
    return await PermissionsAndroid.requestMultiple([...permissions]);
  } finally {
    if (event) DeviceEventEmitter.emit('hideDesc');
  }
}

const answerInstead = (name: Permission) =>
  standInsAllowed
    ? (answerOf(name.replace('android.', '') as `permission.${string}`) as PermissionAnswer)
    : 'denied';
