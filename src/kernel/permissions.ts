import { channelModule, identifiersModule } from '@/device/deviceInfo';
import { type Permission, requestPermissions, requestPosition } from '@/device/permissions';
import { deviceEvents } from './events';
import { isAndroid, isIOS, isWeb, isWxMp } from './platform';

/** If the user can't be asked, that counts as a refusal. */
const orRefused = (answer: Promise<boolean>) =>
  answer.catch((error) => {
    console.warn(error);
    return false;
  });

const isGranted = (permission: Permission) =>
  orRefused(requestPermissions([permission]).then((all) => all[permission] === 'granted'));

/** A refusal is announced: screens that saved or picked pictures then point to the settings. */
export async function checkExternalStoragePermissions(): Promise<boolean> {
  const granted = await isGranted('android.permission.WRITE_EXTERNAL_STORAGE');
  if (!granted) deviceEvents.emit('PermissionsReject', false);
  return granted;
}

export const checkReadExternalStoragePermissions = () =>
  isGranted('android.permission.READ_EXTERNAL_STORAGE');

export const checkLocationPermissions = () => orRefused(requestPosition());

export const checkPermissions = () => isGranted('android.permission.READ_PHONE_STATE');

/** True when every one of the permissions is granted; "never ask again" is a refusal. */
export async function checkMultiplePermissions(
  permissions: readonly Permission[],
): Promise<boolean> {
  const answers = await requestPermissions(permissions);
  return permissions.every((permission) => answers[permission] === 'granted');
}

function identifiers() {
  if (!isAndroid || !identifiersModule) throw new Error('Not supported');
  return identifiersModule;
}

export async function getIMEI(): Promise<string> {
  const device = identifiers();
  await checkPermissions();
  return device.getIMEI();
}

export const getOAID = async (): Promise<string> => identifiers().getOAID();

export const getAndroidId = async (): Promise<string> => identifiers().getAndroidId();

/** The number of the install channel; an empty text where the Android app names none. */
export async function getChannelName(): Promise<number | ''> {
  if (isWeb) return 0;
  if (isWxMp) return 1;
  if (isIOS) return 2;
  return new Promise((resolve) => {
    if (channelModule) channelModule.getChannelName((channel) => resolve(channel || ''));
    else resolve('');
  });
}

const CHANNEL_TEXTS = [
  'h5',
  'wechat-mini',
  'appstore',
  'qrcode',
  'huawei',
  'xiaomi',
  'oppo',
  'vivo',
  'yyb',
] as const;

export const getChannelText = (channel: unknown): string =>
  typeof channel === 'number' ? (CHANNEL_TEXTS[channel] ?? '') : '';
