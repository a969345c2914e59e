import { ask } from './ask';
import { nativeModule, onPhone, standInsAllowed } from './phone';

type AndroidModule = {
  gotoAnyMini(accountId: string, path: string, release: string): void;
  /** One installed flag and one open method for each sibling app. */
  [sibling: string]: unknown;
};
type AndroidPayModule = {
  gotoPlinMini(path: string, accountId: string): void;
  gotoWechatPay(path: string, accountId: string, release: unknown): void;
};
type IosModule = { pollWXMiniProgram(path: string, accountId: string, release: unknown): void };

const ios = () => nativeModule<IosModule>('OVWXHelpModule');
const siblings = () => nativeModule<AndroidModule>('JumpAnotherAppModule');
const pay = () => nativeModule<AndroidPayModule>('RidediDedOvuRizEvudad');

/** Release "0" is the published mini program. */
export type MiniProgram = { accountId: string; path: string; release?: string | number };

/** Opens a page of a mini program in the chat app; false where the build can't. */
export function openMiniProgram({ accountId, path, release = '0' }: MiniProgram): boolean {
  if (siblings()) siblings()?.gotoAnyMini(accountId, path, String(release));
  else if (ios()) ios()?.pollWXMiniProgram(path, accountId, release);
  else return pretend(path);
  return true;
}

/** Opens the mini program that a link of a designed page names. */
export function openLinkedMiniProgram({ accountId, path }: MiniProgram): boolean {
  if (pay()) pay()?.gotoPlinMini(path, accountId);
  else if (ios()) ios()?.pollWXMiniProgram(path, accountId, '0');
  else return pretend(path);
  return true;
}

/** Opens the mini program that takes the payment of an order. */
export function openPayingMiniProgram({ accountId, path, release }: MiniProgram): boolean {
  if (pay()) pay()?.gotoWechatPay(path, accountId, release);
  else if (ios()) ios()?.pollWXMiniProgram(path, accountId, release);
  else return pretend(path);
  return true;
}

/** The sibling app's own flag and method; false where it is not installed. */
export function openSiblingApp(installedFlag: string, openMethod: string): boolean {
  const module = siblings();
  const open = module?.[openMethod];
  if (!module?.[installedFlag] || typeof open !== 'function') return false;
  open.call(module);
  return true;
}

function pretend(path: string): boolean {
  if (!standInsAllowed || onPhone) return false;
  void ask({ title: '小程序', message: path, choices: [], cancel: '返回应用' });
  return true;
}
