/*
 * Types three native modules and pairs each with a simulated version that `nativeModule` can hand
 * out instead. In a production build that lacks a module its export is undefined, so callers have
 * to check before they use it.
 */
import { expo } from '../../app.json';
import { nativeModule } from './phone';
import { answerOf } from './standIns';
import { openStandInSettings } from './systemSettings';

export type DeviceInfo = { DevId?: string };

/** The build's constants, and what the device tells about itself. */
export type AppInfoModule = {
  DefaultChannelCode?: string;
  DefaultChannelValue?: string;
  AppVersion?: string;
  AppVersionName?: string;
  DeviceBrandModel?: string;
  getAppInfo(callback: (info: DeviceInfo) => void): void;
  openSettings(): void;
};

export type IdentifiersModule = {
  getIMEI(): Promise<string>;
  getOAID(): Promise<string>;
  getAndroidId(): Promise<string>;
};

export type ChannelModule = {
  getChannelName(callback: (channel?: number) => void): void;
  initShareWeChatChannel(): void;
};

const appInfoStandIn: AppInfoModule = {
  AppVersion: '1',
  AppVersionName: expo.version,
  DeviceBrandModel: 'stand-in',
  getAppInfo(callback) {
    const id = answerOf('deviceId');
    // With 'never' the callback isn't called at all, so a caller that waits for it needs its own
    // way out. 'empty' reports an empty id, which differs from a missing one.
    if (id !== 'never') callback({ DevId: id === 'empty' ? '' : id });
  },
  openSettings: () => openStandInSettings('应用权限', 'permission', 'granted'),
};

const identifiersStandIn: IdentifiersModule = {
  getIMEI: async () => '860000000000001',
  getOAID: async () => 'stand-in-oaid',
  getAndroidId: async () => 'stand-in-android-id',
};

const channelStandIn: ChannelModule = {
  // Calls back at once, before `getChannelName` returns.
  getChannelName: (callback) => callback(3),
  initShareWeChatChannel() {},
};

/**
 * The strings are the names by which the native side is looked up, so they have to match it letter
 * for letter.
 */
export const appInfoModule = nativeModule('AppInfoNoPromissModule', appInfoStandIn);
export const identifiersModule = nativeModule('AndroidDeviceModule', identifiersStandIn);
export const channelModule = nativeModule('AndroidChannelModule', channelStandIn);
