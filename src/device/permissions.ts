// biome-ignore lint/correctness/useReactNativePlatformComponents: reached on a phone only
import { DeviceEventEmitter, PermissionsAndroid, Platform } from 'react-native';
import { ask } from './ask';
import { onPhone, standInsAllowed } from './phone';
import { answerOf, standIns } from './standIns';

export type Permission = `android.permission.${
  | 'CAMERA'
  | 'READ_EXTERNAL_STORAGE'
  | 'WRITE_EXTERNAL_STORAGE'
  | 'READ_PHONE_STATE'
  | 'ACCESS_COARSE_LOCATION'
  | 'ACCESS_FINE_LOCATION'}`;

export type PermissionAnswer = 'granted' | 'denied' | 'never_ask_again';
type Answers<P extends Permission> = Record<P, PermissionAnswer>;

type System = {
  check(name: Permission): Promise<boolean>;
  requestMultiple(names: Permission[]): Promise<Partial<Answers<Permission>>>;
};

const keyOf = (name: Permission) => name.replace('android.', '') as `permission.${string}`;

const standIn: System = {
  check: async (name) => standIns.current(keyOf(name)) === 'granted',
  async requestMultiple(names) {
    const answers: Partial<Answers<Permission>> = {};
    for (const name of names) answers[name] = await answerTo(name);
    return answers;
  },
};

async function answerTo(name: Permission) {
  const answer = answerOf(keyOf(name));
  if (answer !== 'ask') return answer as PermissionAnswer;
  const question = {
    title: '系统权限申请',
    message: keyOf(name),
    choices: ['允许'],
    cancel: '拒绝',
  };
  if ((await ask(question)) !== 0) return 'denied';
  standIns.always(keyOf(name), 'granted');
  return 'granted';
}

const system = (): System | undefined =>
  onPhone ? PermissionsAndroid : standInsAllowed ? standIn : undefined;

/** Since Android 13 the system refuses these without asking, but saving and picking photos needs neither. */
const OLD_STORAGE: readonly Permission[] = [
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
];
const isMoot = (name: Permission) => Number(Platform.Version) >= 33 && OLD_STORAGE.includes(name);

/** Whether a permission is there already; nobody is asked for it. */
export const hasPermission = async (name: Permission): Promise<boolean> =>
  isMoot(name) || ((await system()?.check(name)) ?? false);

/**
 * Asks for all of the permissions in one request to the system. Device events tell screens when
 * to say, beside the system's question, what a permission is needed for.
 */
export async function requestPermissions<P extends Permission>(
  permissions: readonly P[],
): Promise<Answers<P>> {
  const given = await Promise.all(permissions.map(hasPermission));
  const missing: Permission[] = permissions.filter((_, index) => !given[index]);
  const event = missing.includes('android.permission.CAMERA')
    ? 'showCameraDesc'
    : missing.some((name) => OLD_STORAGE.includes(name)) && 'showWriteDesc';
  if (event) DeviceEventEmitter.emit(event);
  try {
    const asked = permissions.filter((name) => !isMoot(name));
    const answers = asked.length ? await system()?.requestMultiple(asked) : {};
    const answerOn = (name: P) => (isMoot(name) ? 'granted' : (answers?.[name] ?? 'denied'));
    return Object.fromEntries(permissions.map((name) => [name, answerOn(name)])) as Answers<P>;
  } finally {
    if (event) DeviceEventEmitter.emit('hideDesc');
  }
}

/**
 * Whether the app may read the phone's position. Android gives the exact position only to apps that ask
 * for both permissions; a user who allowed only the coarse one is not asked again.
 */
export async function requestPosition(): Promise<boolean> {
  const coarse = 'android.permission.ACCESS_COARSE_LOCATION';
  if (await hasPermission(coarse)) return true;
  const answers = await requestPermissions([coarse, 'android.permission.ACCESS_FINE_LOCATION']);
  return answers[coarse] === 'granted';
}
