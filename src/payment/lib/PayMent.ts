import { Linking } from 'react-native';
import { type PaymentBridge, type PaymentResult, paymentBridge } from '@/device/payments';

/** The codes by which the wallet apps' bridges are chosen. */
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

/** The pay services of phone makers, all behind one bridge. */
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

/** What its app takes: a phone may know it by nothing shorter. */
export const ALIPAY = 'alipays://platformapi/startapp';

/** The outside wallet apps. */
export const PayMent = {
  /**
   * Tells whether a wallet app is there; it stays silent about those that can't be asked. Alipay, which
   * opens by its link, needs no bridge.
   */
  isInstall(code: string, callback: (isInstalled: boolean) => void): void {
    const bridge = bridgeOf(code);
    if (bridge?.isInstall) bridge.isInstall(Number(code), callback);
    else if (code === Channel.AliPay) Linking.canOpenURL(ALIPAY).then(callback, () => {});
  },

  /** Hands a payment to the wallet of its `channel`. False where the build has no way to it. */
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
