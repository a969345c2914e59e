import { Linking } from 'react-native';
import { settings } from '@/kernel/settings';
import { ask } from './ask';
import { onPhone, standInsAllowed } from './phone';
import { answerOf } from './standIns';

/**
 * Stands in for an outside wallet app: it asks the user, and tells the platform about the payment as the
 * real wallet would. `page` is the pay page that the platform gave.
 */
export async function payInStandIn(page: string): Promise<'done' | 'cancel' | 'fail'> {
  const plan = answerOf('payment');
  const isOtherApp = true;
  if (plan === 'fail') return 'fail';
  if (plan === 'cancel') return 'cancel';
  if (plan === 'ask') {
    const question = { title: '支付', choices: ['确认支付'], cancel: '取消支付', isOtherApp };
    if ((await ask(question)) !== 0) return 'cancel';
  }
  const tradeNo = /T\d+/.exec(page)?.[0];
  if (!tradeNo) return 'done';
  const { success, message = '支付失败' } = await fetch(`${settings.buyerUrl}/dev/pay/${tradeNo}`, {
    method: 'POST',
  }).then(
    (answer) => answer.json(),
    () => ({}),
  );
  if (success) return 'done';
  await ask({ title: '支付', message, choices: [], cancel: '返回应用', isOtherApp });
  return 'fail';
}

/** Opens a wallet app by its link; rejects where the phone has no app for it. */
export async function openWallet(link: string): Promise<void> {
  if (onPhone) await Linking.openURL(link);
  else if (!standInsAllowed) await openApp(link);
  else if (answerOf('walletApps') === 'absent') throw new Error('No app for this link');
  else void payInStandIn(link);
}

/** How long a browser may take to bring another app to the front. */
const APP_START = 3000;

/** A browser says nothing about an app that it does not have: the page just stays in front. */
async function openApp(link: string) {
  openHere(link);
  await new Promise((done) => setTimeout(done, APP_START));
  if (document.visibilityState === 'visible') throw new Error('No app for this link');
}

/**
 * Opens a pay page in the same tab: browsers block a new tab that opens after a wait. The delay lets the
 * app finish changing its own address first.
 */
export function openHere(page: string): void {
  setTimeout(() => globalThis.location?.assign(page), 100);
}
