import { PermissionsAndroid } from 'react-native';
import { onPhone } from './phone';
import { type Permission, type PermissionAnswer, standInsAllowed } from './standIns';

export type { Permission, PermissionAnswer };

/** Asks the system for all of the permissions in one request. */
export async function requestPermissions<P extends Permission>(
  permissions: readonly P[],
): Promise<Record<P, PermissionAnswer>> {
  if (onPhone) {
    const answers = await PermissionsAndroid.requestMultiple([...permissions]);
    return answers as Record<P, PermissionAnswer>;
  }
  const answer = standInsAllowed ? 'granted' : 'denied';
  return Object.fromEntries(permissions.map((name) => [name, answer])) as Record<
    P,
    PermissionAnswer
  >;
}
