import { DeviceEventEmitter } from 'react-native';
import { nativeModule, standInsAllowed } from './phone';
import { answerOf } from './standIns';

/** A tapped notice. `redirect` is a record or its JSON text; its `url` is the link to open. */
export type PushNotice = { event?: unknown; redirect?: unknown };
export type AliasRecord = { aliasName: string };

export type PushManager = {
  /** May be called again. */
  initPush(): void;
  addAliasPromise(alias: AliasRecord): Promise<unknown>;
  deleteAliasPromise(alias: AliasRecord): Promise<unknown>;
  deleteAllAliasPromise(): Promise<unknown>;
  forceSetAliasPromise(alias: AliasRecord): Promise<unknown>;
};

/** The notice whose tap launched the app, as the native side kept it. */
export type CachedMessage = { extra?: { redirect?: unknown; [field: string]: unknown } };
type MessageCache = {
  getCacheMessage(callback: (message?: CachedMessage | null) => void): void;
};

/** The records that the iOS side keeps. */
export type LocalData = {
  getAsynDataWithKey(key: string): Promise<Record<string, unknown> | undefined>;
  deleteAsynDataWithKey(key: string): void;
};

const aliases = new Set<string>();
const managerStandIn: PushManager = {
  initPush() {},
  addAliasPromise: async ({ aliasName }) => aliases.add(aliasName),
  deleteAliasPromise: async ({ aliasName }) => aliases.delete(aliasName),
  deleteAllAliasPromise: async () => aliases.clear(),
  async forceSetAliasPromise({ aliasName }) {
    aliases.clear();
    aliases.add(aliasName);
  },
};

const cacheStandIn: MessageCache = {
  getCacheMessage(callback) {
    const url = answerOf('push');
    callback(url === 'none' ? undefined : { extra: { redirect: { url } } });
  },
};

export const pushManager = nativeModule('PushEventManager', managerStandIn);
export const messageCache = nativeModule('AndroidMessageCacheModule', cacheStandIn);
export const localData = nativeModule<LocalData>('OVLocalData');

const TAPPED = 'notification';
let subscription: { remove(): void } | undefined;

/** Calls the handler with each notice that the user taps; a new handler replaces the last. */
export function onNoticeTapped(handler: (notice: PushNotice) => void) {
  subscription?.remove();
  subscription = DeviceEventEmitter.addListener(TAPPED, handler);
}

/** As if the user tapped a notice with this link, while the app runs or to launch it. */
export function pretendNotice(url: string, app: 'running' | 'closed') {
  if (!standInsAllowed) return;
  if (app === 'running')
    DeviceEventEmitter.emit(TAPPED, { redirect: JSON.stringify(url ? { url } : {}) });
  else globalThis.location?.assign(`/?device=push:${encodeURIComponent(url)}`);
}
