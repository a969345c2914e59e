/** The ways to pay, as client and platform call them. */
export const PayChannelName = {
  MOCKPAY: 'mockpay',
  ALIPAY_APP: 'alipay-app',
  ALIPAY_APP_ADA: 'adapay-alipay-app',
  WECHATPAY_APP: 'wechatpay-app',
  WECHATPAY_APP_ADA: 'adapay-wechatpay-app',
  WECHATPAY_WXAPP_ADAPAY: 'adapay-wechatpay-wxapp',
  UNIONPAY_APP: 'unionpay-app',
  MASGETPAY_APP: 'masgetpay',
  ALIPAY_WAP: 'alipay-wap',
  ALIPAY_WAP_ADA: 'adapay-alipay-wap',
  B2B_PC_ADA: 'adapay-b2b-pc',
  WECHATPAY_H5: 'wechatpay-h5',
  WECHATPAY_H5_ADA: 'adapay-wechatpay-h5',
  WECHATPAY_JSAPI: 'wechatpay-jsapi',
  WECHATPAY_JSAPI_ADA: 'adapay-wechatpay-jsapi',
  UNIONPAY_WAP: 'unionpay-wap',
  WECHATPAY_WXAPP: 'wechatpay-wxapp',
  FRIEND_PAYMENT: 'friend-payment',
} as const;
/**
 * The union of the values above, not of their keys: `'alipay-app'` fits, `'ALIPAY_APP'` does not.
 * It relies on `as const`, without which it would widen to `string`. Type and constant share one
 * name, so a single import brings both.
 */
export type PayChannelName = (typeof PayChannelName)[keyof typeof PayChannelName];
