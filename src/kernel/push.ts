import type { AliasRecord, PushNotice } from '@/device/push';

export type { AliasRecord, PushNotice };

let appState: string | undefined;

/** The last state of the app that the system reported; nothing before its first change. */
export const getAppState = () => appState;
export const setAppState = (state: string) => {
  appState = state;
};

/** Sets the push service up once the privacy terms are accepted. */
export async function getAgreePrivacy(_agreedJustNow?: boolean): Promise<void> {}

export async function handlePushNotice(_notice?: PushNotice): Promise<void> {}

/** The notice whose tap launched the app. */
export async function getCacheMessage(): Promise<PushNotice | undefined> {
  return undefined;
}

export async function handleCacheMessage(_notice: PushNotice): Promise<void> {}

export async function handleIosRemoteNo(): Promise<void> {}

export async function addAlias(_alias: AliasRecord): Promise<unknown> {
  return undefined;
}
export async function clearAlias(): Promise<unknown> {
  return undefined;
}
export async function deleteAlias(_alias: AliasRecord): Promise<unknown> {
  return undefined;
}
export async function resetAlias(_alias: AliasRecord): Promise<unknown> {
  return undefined;
}
