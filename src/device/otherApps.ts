import { ask } from './ask';
import { nativeModule, onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';
import { payInStandIn } from './wallet';

/**
 * Besides `gotoAnyMini` it has a method that opens each sibling app, and for most of them a flag that
 * says whether the app is installed.
 */
type AndroidModule = {
  gotoAnyMini(accountId: string, path: string, release: string): void;
  [sibling: string]: unknown;
};
type AndroidPayModule = {
  gotoPlinMini(path: string, accountId: string): void;
  gotoWechatPay(path: string, accountId: string, release: string | number): void;
};
type IosModule = {
  pollWXMiniProgram(path: string, accountId: string, release: string | number): void;
};

const siblings = nativeModule<AndroidModule>('JumpAnotherAppModule');
const pay = nativeModule<AndroidPayModule>('RidediDedOvuRizEvudad');
const ios = nativeModule<IosModule>('OVWXHelpModule');

/** Release "0" is the published mini program. */
export type MiniProgram = { accountId: string; path: string; release?: string | number };

/** Opens a page of a mini program in the chat app; false where the build can't. */
export function openMiniProgram(page: MiniProgram): boolean {
  if (!siblings) return openOtherwise(page);
  siblings.gotoAnyMini(page.accountId, page.path, String(page.release ?? '0'));
  return true;
}

/** Opens the mini program that a link of a designed page names. */
export function openLinkedMiniProgram(page: MiniProgram): boolean {
  if (!pay) return openOtherwise(page);
  pay.gotoPlinMini(page.path, page.accountId);
  return true;
}

/** False on a phone whose build can't open the mini program for payments. */
export const hasPayingMiniProgram = !onPhone || Boolean(pay ?? ios);

/** Opens the mini program that takes the payment of an order. */
export function openPayingMiniProgram(page: MiniProgram): boolean {
  if (!pay && !ios && standInsAllowed) void payInStandIn(page.path);
  else if (!pay) return openOtherwise(page);
  else pay.gotoWechatPay(page.path, page.accountId, page.release ?? '0');
  return true;
}

function openOtherwise({ accountId, path, release = '0' }: MiniProgram): boolean {
  if (ios) ios.pollWXMiniProgram(path, accountId, release);
  else if (standInsAllowed) void ask({ title: '小程序', message: path, ...BACK });
  else return false;
  return true;
}

/**
 * Opens a sibling app on Android by the native module's method for it. False where the flag says that
 * the app is not installed; a sibling that is a mini program has no flag.
 */
export function openSiblingApp(openMethod: string, installedFlag?: string): boolean {
  if (standInsAllowed) {
    if (installedFlag && answerOf('siblingApps') === 'absent') return false;
    void ask({ title: '兄弟应用', message: openMethod, ...BACK });
    return true;
  }
  const open = siblings?.[openMethod];
  if (typeof open !== 'function' || (installedFlag && !siblings?.[installedFlag])) return false;
  open.call(siblings);
  return true;
}

const BACK = { choices: [], cancel: '返回应用', isOtherApp: true };
