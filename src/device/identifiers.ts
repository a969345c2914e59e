import { nativeModule } from './phone';
import { standInsAllowed } from './standIns';

export type DeviceIdentifiersModule = {
  getIMEI(): Promise<string>;
  getOAID(): Promise<string>;
  getAndroidId(): Promise<string>;
};

export type ChannelModule = {
  getChannelName(callback: (channel?: number) => void): void;
  initShareWeChatChannel(): void;
};

const identifiersStandIn: DeviceIdentifiersModule = {
  getIMEI: async () => '860000000000001',
  getOAID: async () => 'browser-oaid',
  getAndroidId: async () => 'browser-android-id',
};

const channelStandIn: ChannelModule = {
  // Calls back before it returns.
  getChannelName: (callback) => callback(3),
  initShareWeChatChannel: () => {},
};

export const identifiersModule =
  nativeModule<DeviceIdentifiersModule>('AndroidDeviceModule') ??
  (standInsAllowed ? identifiersStandIn : undefined);

export const channelModule =
  nativeModule<ChannelModule>('AndroidChannelModule') ??
  (standInsAllowed ? channelStandIn : undefined);
