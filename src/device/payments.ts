import { ask } from './ask';
import { nativeModule } from './phone';
import { answerOf } from './standIns';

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

const WALLET = { title: '支付', choices: ['确认支付'], cancel: '取消支付', isOtherApp: true };

const standIn: PaymentBridge = {
  isInstall: (_code, callback) => callback(answerOf('walletApps') === 'installed'),
  async Pay(_request, callback) {
    let answer = answerOf('payment');
    if (answer === 'ask') answer = (await ask(WALLET)) === 0 ? 'done' : 'cancel';
    if (answer === 'done') callback({ success: true });
    else
      callback({
        success: false,
        error: answer,
        errorMessage: answer === 'cancel' ? '已取消' : '支付失败',
      });
  },
};

/** Absent where the build has no such bridge. */
export const paymentBridge = (wallet: keyof typeof BRIDGES): PaymentBridge | undefined =>
  nativeModule(BRIDGES[wallet], standIn);
