import { Linking } from 'react-native';
import { type PaymentBridge, type PaymentResult, paymentBridge } from '@/device/payments';

/** Codes of the payment channels, for the native bridges to the wallet apps. */
export const Channel = {
  AliPay: '1',
  WechatPay: '2',
  UnionPay: '3',
  ApplePay: '4',
  HuaweiPay: '04',
  XiaomiPay: '25',
  SamsungPay: '02',
  MeizuPay: '27',
  LePay: '30',
  OppoPay: '29',
  VivoPay: '33',
  SmartisanPay: '32',
  TLPay: '40',
} as const;

const WALLETS: Record<string, Parameters<typeof paymentBridge>[0]> = {
  [Channel.AliPay]: 'alipay',
  [Channel.WechatPay]: 'wechat',
  [Channel.UnionPay]: 'unionPay',
  [Channel.ApplePay]: 'applePay',
  [Channel.TLPay]: 'tlPay',
};

/** The payment services of phone makers, which share one bridge. */
const PHONE_MAKERS: readonly string[] = [
  Channel.HuaweiPay,
  Channel.XiaomiPay,
  Channel.SamsungPay,
  Channel.MeizuPay,
  Channel.LePay,
  Channel.OppoPay,
  Channel.VivoPay,
  Channel.SmartisanPay,
];

const bridgeOf = (code: string): PaymentBridge | undefined => {
  const wallet = Object.hasOwn(WALLETS, code) ? WALLETS[code] : undefined;
  return wallet && paymentBridge(wallet);
};

/** The address that opens Alipay. Phones may not know the app by a shorter one. */
export const ALIPAY = 'alipays://platformapi/startapp';

/** The outside wallet apps. */
export const PayMent = {
  /**
   * Tells the callback whether a wallet app is installed, or doesn't call it if that can't be found out.
   * Alipay needs no bridge, as it opens by its link.
   */
  isInstall(code: string, callback: (isInstalled: boolean) => void): void {
    const bridge = bridgeOf(code);
    if (bridge?.isInstall) bridge.isInstall(Number(code), callback);
    else if (code === Channel.AliPay) Linking.canOpenURL(ALIPAY).then(callback, () => {});
  },

  /** Starts a payment in the wallet of its `channel`. Returns false if this build has no bridge to it. */
  pay(
    request: { channel?: string; [field: string]: unknown },
    callback?: (result: PaymentResult) => void,
  ): boolean {
    const tell = (result: PaymentResult) => callback?.(result);
    const { channel = '' } = request;
    const isPhoneMaker = PHONE_MAKERS.includes(channel);
    if (!isPhoneMaker && !Object.hasOwn(WALLETS, channel)) {
      tell({ success: false, error: 'not available pay channel', errorMessage: '未知支付渠道' });
      return true;
    }
    const bridge = isPhoneMaker ? paymentBridge('unionPay') : bridgeOf(channel);
    if (!bridge?.Pay) return false;
    bridge.Pay(isPhoneMaker ? { ...request, SEName: channel } : request, tell);
    return true;
  },
};
