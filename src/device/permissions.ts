// biome-ignore lint/correctness/useReactNativePlatformComponents: reached on a phone only
import { PermissionsAndroid } from 'react-native';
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

/** Asks the system for all of the permissions in one request. */
export async function requestPermissions<P extends Permission>(
  permissions: readonly P[],
): Promise<Record<P, PermissionAnswer>> {
  const answers = onPhone
    ? await PermissionsAndroid.requestMultiple([...permissions])
    : Object.fromEntries(permissions.map((name) => [name, answerInstead(name)]));
  return answers as Record<P, PermissionAnswer>;
}

const answerInstead = (name: Permission) =>
  standInsAllowed ? answerOf(name.replace('android.', '') as `permission.${string}`) : 'denied';
