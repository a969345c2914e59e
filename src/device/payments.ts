import { nativeModule, onPhone } from './phone';
import { answerOf } from './standIns';
import { payInStandIn } from './wallet';

export type PaymentResult = { success?: boolean; error?: string; errorMessage?: string };

/** The bridge to one outside wallet app. */
export type PaymentBridge = {
  isInstall?(code: number, callback: (installed: boolean) => void): void;
  Pay?(request: Record<string, unknown>, callback: (result: PaymentResult) => void): void;
};

const BRIDGES = {
  alipay: 'RNAliPayBridgeModule',
  wechat: 'RNWeiXinBridgeModule',
  unionPay: 'RNUnionPayBridgeModule',
  applePay: 'RNApplePayBridgeModule',
  tlPay: 'RNTLPayBridgeModule',
} as const;

const MESSAGES = { done: undefined, cancel: '已取消', fail: '支付失败' } as const;

const standIn: PaymentBridge = {
  isInstall: (_code, callback) => callback(answerOf('walletApps') === 'installed'),
  async Pay({ tradeNo }, callback) {
    const answer = await payInStandIn(String(tradeNo));
    if (answer === 'done') callback({ success: true });
    else callback({ success: false, error: answer, errorMessage: MESSAGES[answer] });
  },
};

/** Absent where the build has no such bridge. */
export const paymentBridge = (wallet: keyof typeof BRIDGES): PaymentBridge | undefined =>
  nativeModule(BRIDGES[wallet], standIn);

/** False on a phone whose build has no bridge to this wallet. Browsers pay without one. */
export const canPayWith = (wallet: keyof typeof BRIDGES): boolean =>
  !onPhone || paymentBridge(wallet)?.Pay !== undefined;
