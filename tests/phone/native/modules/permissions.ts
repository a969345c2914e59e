import { build, disk } from '../start';
import { askOutside } from './activity';

/** Permissions that Android 13 and later always refuse, without asking. */
const GONE = [
  'android.permission.READ_EXTERNAL_STORAGE',
  'android.permission.WRITE_EXTERNAL_STORAGE',
];

export const isGranted = (name: string) => disk.permissions.get(name) === 'granted';

/**
 * Asks the phone's owner, who allows everything unless a test has set another answer. What the manifest
 * doesn't name is refused without asking. PermissionsModule.kt: requestPermission.
 */
export async function requestPermission(name: string) {
  if (!build.permissions.includes(name) || GONE.includes(name)) return 'never_ask_again';
  const answer = disk.permissions.get(name) ?? 'granted';
  if (!isGranted(name)) await askOutside(() => disk.permissions.set(name, answer));
  return answer;
}

export const PermissionsAndroid = {
  checkPermission: async (name: string) => isGranted(name),
  requestPermission,
  async requestMultiplePermissions(names: string[]) {
    const answers: Record<string, string> = {};
    for (const name of names) answers[name] = await requestPermission(name);
    return answers;
  },
};
