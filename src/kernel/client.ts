import { DEVICE_TYPE } from './constants';
import { isAndroid, isIOS, isWechat } from './platform';
import { settings } from './settings';

/** The kind of device as the servers name it. */
export function getClientType(): (typeof DEVICE_TYPE)[keyof typeof DEVICE_TYPE] {
  if (isWechat) return DEVICE_TYPE.wechat;
  if (isIOS) return DEVICE_TYPE.ios;
  return isAndroid ? DEVICE_TYPE.android : DEVICE_TYPE.h5;
}

/** Name of one of the platform's apps. */
export const appName = (appKey?: string): string =>
  (appKey && Object.hasOwn(settings.appNames, appKey) && settings.appNames[appKey]) || '';
