import { nativeModule } from './phone';
import { standInsAllowed } from './standIns';

export type DeviceInfo = { DevId?: string };

export type AppInfoModule = {
  DefaultChannelCode?: string;
  DefaultChannelValue?: string;
  AppVersion?: string;
  AppVersionName?: string;
  DeviceBrandModel?: string;
  getAppInfo(callback: (info: DeviceInfo) => void): void;
  openSettings(): void;
};

const standIn: AppInfoModule = {
  AppVersion: '11103',
  AppVersionName: '1.11.3',
  DeviceBrandModel: 'Browser',
  getAppInfo: (callback) => callback({ DevId: 'browser-device' }),
  openSettings: () => {},
};

export const appInfoModule =
  nativeModule<AppInfoModule>('AppInfoNoPromissModule') ?? (standInsAllowed ? standIn : undefined);
