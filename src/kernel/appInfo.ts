import { Linking } from 'react-native';
import { appInfoModule, type DeviceInfo } from '@/device/deviceInfo';
import { onPhone } from '@/device/phone';
import { expo } from '../../app.json';
import { isAndroid, platformName } from './platform';
import { settings } from './settings';

export const getDefaultChannelCode = () => appInfoModule?.DefaultChannelCode || '0000';
export const getDefaultChannelValue = () => appInfoModule?.DefaultChannelValue || 'unknow';
export const getAppVersion = () => appInfoModule?.AppVersion || '';
/** Blank in a browser. The name of a phone's build comes from `app.json`, with or without the module. */
export const getAppVersionName = () =>
  appInfoModule?.AppVersionName || (onPhone ? expo.version : '');
export const getBrandModel = () => appInfoModule?.DeviceBrandModel || '';

export const getAppInfos = () => ({
  channelCode: getDefaultChannelCode(),
  channelValue: getDefaultChannelValue(),
  appVersion: getAppVersion(),
  appVersionName: getAppVersionName(),
  deviceBrandModel: getBrandModel(),
});

const PLATFORM_CODES = { ios: '01', android: '02', web: '00' } as const;
export const getPlatformCode = () => PLATFORM_CODES[platformName];

/** Name of one of the platform's apps. */
export const appName = (appKey?: string): string =>
  (appKey && Object.hasOwn(settings.appNames, appKey) && settings.appNames[appKey]) || '';

const appType = { key: '01', value: '商城app' };
let productCode: string | undefined;

export const getAppType = () => appType;

export function setAppType(key: string, value: string) {
  appType.key = key;
  appType.value = value;
  productCode = undefined;
}

/** Names this client among the platform's apps, by kind, system and install channel. */
export function getPcode(): string {
  productCode ??= appType.key + getPlatformCode() + getDefaultChannelCode();
  return productCode;
}

/** Hands over the device id as `DevId`; an empty record where the device tells none. */
export function getDeviceId(callback: (info: DeviceInfo) => void) {
  if (appInfoModule) appInfoModule.getAppInfo(callback);
  else callback({});
}

/** Opens the app's page in the system settings. */
export function openAppSettings() {
  if (isAndroid && appInfoModule) appInfoModule.openSettings();
  else if (onPhone) Linking.openSettings().catch(console.warn);
}
