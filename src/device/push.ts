import { nativeModule } from './phone';

/** A tapped notice. `redirect` is a record or its JSON text; its `url` is the link to open. */
export type PushNotice = {
  event?: unknown;
  redirect?: string | { url?: string; [field: string]: unknown };
};

export type AliasRecord = { aliasName: string };

export type PushManager = {
  initPush(): void;
  addAliasPromise(alias: AliasRecord): Promise<unknown>;
  deleteAliasPromise(alias: AliasRecord): Promise<unknown>;
  deleteAllAliasPromise(): Promise<unknown>;
  forceSetAliasPromise(alias: AliasRecord): Promise<unknown>;
};

export const pushManager = () => nativeModule<PushManager>('PushEventManager');
