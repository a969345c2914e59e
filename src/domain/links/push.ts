import { channelModule } from '@/device/deviceInfo';
import {
  type AliasRecord,
  type CachedMessage,
  localData,
  messageCache,
  onNoticeTapped,
  type PushManager,
  type PushNotice,
  pushManager,
} from '@/device/push';
import { AGREE_PRIVACY } from '@/kernel/constants';
import { getEnvAsync } from '@/kernel/environment';
import { NavigationService } from '@/kernel/navigation';
import { isAndroid, isIOS, isWeb } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { jumpTo } from './links';

export type { AliasRecord, PushNotice };

/** After a cold start the first screen needs this long to be there. */
const DELAY_OF_START = 7000;
const DELAY = 2000;
const IOS_NOTICE = 'remote_notice_key';

let appState: string | undefined;

/** The last state of the app that the system reported; nothing before its first change. */
export const getAppState = () => appState;
export const setAppState = (state: string) => {
  appState = state;
};

/** Starts the push service, but never before the privacy terms are accepted. */
export async function getAgreePrivacy(agreedJustNow = false): Promise<void> {
  if (!agreedJustNow && !isWeb && !Number(await appStorage.get(AGREE_PRIVACY))) return;
  if (isAndroid) channelModule?.initShareWeChatChannel();
  pushManager?.initPush();
  onNoticeTapped(handlePushNotice);
}

/** Opens what a tapped notice leads to, once a screen is there to open it from. */
export async function handlePushNotice(notice?: PushNotice): Promise<void> {
  if (isIOS) localData?.deleteAsynDataWithKey(IOS_NOTICE);
  if (!notice) return;
  const isRunning = appState === 'active' || !!NavigationService.getCurrentNav()?.name;
  await follow(notice, isRunning ? DELAY : DELAY_OF_START);
}

/** Opens what the notice that launched the app leads to. */
export const handleCacheMessage = (notice: PushNotice): Promise<void> => follow(notice, 0);

async function follow({ redirect }: PushNotice, delay: number): Promise<void> {
  const target = readRedirect(redirect);
  if (!target) return;
  const { host } = await getEnvAsync();
  if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
  if (Object.keys(target).length === 0) NavigationService.navigate('MessageCenter');
  else if (target.url) await jumpTo({ path: target.url, host });
}

/** The record that `redirect` is or writes out; nothing when it can't be read. */
function readRedirect(redirect: unknown): { url?: string } | undefined {
  try {
    const record = typeof redirect === 'string' ? JSON.parse(redirect) : redirect;
    return typeof (record ?? {}) === 'object' ? (record ?? {}) : undefined;
  } catch {
    return undefined;
  }
}

let lastRead: string | undefined;

/** The notice whose tap launched the app; reading it clears it. */
export async function getCacheMessage(): Promise<PushNotice | undefined> {
  const cache = isAndroid ? messageCache : undefined;
  if (!cache) return undefined;
  const message = await new Promise<CachedMessage | null | undefined>((resolve) =>
    cache.getCacheMessage(resolve),
  );
  // Every new home screen reads this, and the native side may still return the last notice. After an
  // empty answer, the same text is a new notice.
  const text = message ? JSON.stringify(message) : undefined;
  const isSame = text === lastRead;
  lastRead = text;
  if (!message || isSame) return undefined;
  return { event: message.extra ?? message, redirect: message.extra?.redirect ?? {} };
}

/** For the first home screen: opens what the notice that launched the app leads to. */
export async function openLaunchNotice(): Promise<void> {
  if (isIOS) return handleIosRemoteNo();
  const notice = await getCacheMessage();
  if (notice) await handleCacheMessage(notice);
}

/** Opens the notice that the iOS side stored, when there is one. */
export async function handleIosRemoteNo(): Promise<void> {
  const record = isIOS ? await localData?.getAsynDataWithKey(IOS_NOTICE) : undefined;
  if (record && Object.keys(record).length > 0)
    await handlePushNotice({ event: record, redirect: record.redirect ?? {} });
}

/** Undefined after a failure: logging in and out must work without the push service. */
async function tryPush(call: (manager: PushManager) => Promise<unknown>): Promise<unknown> {
  try {
    return pushManager && (await call(pushManager));
  } catch {
    return undefined;
  }
}

/** Has the device receive the notices of this user, and of nobody else. */
export async function addAlias(alias: AliasRecord): Promise<unknown> {
  await clearAlias();
  return tryPush((manager) => manager.addAliasPromise(alias));
}

export const clearAlias = () => tryPush((manager) => manager.deleteAllAliasPromise());
export const deleteAlias = (alias: AliasRecord) =>
  tryPush((manager) => manager.deleteAliasPromise(alias));
export const resetAlias = (alias: AliasRecord) =>
  tryPush((manager) => manager.forceSetAliasPromise(alias));
