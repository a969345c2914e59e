import type { PictureName } from '@/components/picture/Picture';
import { hasPayingMiniProgram, openPayingMiniProgram } from '@/device/otherApps';
import { canPayWith, type PaymentResult } from '@/device/payments';
import { openHere, openWallet } from '@/device/wallet';
import type { PayApplyResult } from '@/domain/payment/api';
import { PayChannelName } from '@/domain/payment/channels';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { ALIPAY, Channel, PayMent } from './PayMent';

/** What is needed to start a payment: the platform's answer, or for some channels only the order. */
export type PayStart = Partial<PayApplyResult> & {
  orderId?: number;
  subOrderIds?: number[];
  orderType?: number;
  teamworkId?: number;
};

/** Gets whether the start has worked. Whether the money was paid, only the platform knows. */
type Tell = (result: PaymentResult) => void;

export type PaymentEntry = {
  name: string;
  logo: PictureName;
  /** Shown at the channel: the amount from which it can be used. */
  payHint?: string;
  /** Whether this build can use the channel; without it, every build can. */
  isThere?: () => boolean;
  /** Starts the payment. */
  paySuccess: (start: PayStart, tell: Tell) => void;
};

const notStarted: PaymentResult = { success: false };

/** The channels that the cashier can offer. */
export const PaymentConfig: { readonly [channel: string]: PaymentEntry | undefined } = {
  [PayChannelName.FRIEND_PAYMENT]: {
    name: '邀请微信好友代付',
    logo: 'cashier/pending_payment',
    paySuccess: ({ orderId = 0 }) =>
      NavigationService.replace('FriendPay', { purchaseOrderId: orderId, isReadyShare: true }),
  },
  [PayChannelName.MOCKPAY]: {
    name: '模拟支付',
    logo: 'cashier/simulated_payment',
    paySuccess: ({ redirectInfo, orderType, teamworkId }) =>
      NavigationService.replace('Checkout', {
        tradeNo: redirectInfo?.tradeNo,
        orderType,
        teamworkId,
      }),
  },
  [PayChannelName.ALIPAY_APP_ADA]: {
    name: '支付宝',
    logo: 'cashier/alipay_payment',
    paySuccess({ redirectInfo }, tell) {
      // The Alipay app takes the payload as it is.
      const payload = redirectInfo?.orderStr?.pay_info ?? '';
      openWallet(`${ALIPAY}?saId=10000007&qrcode=${payload}`).catch(() => tell(notStarted));
    },
  },
  [PayChannelName.WECHATPAY_APP]: {
    name: '微信支付',
    logo: 'cashier/Wechat_Pay',
    isThere: () => canPayWith('wechat'),
    paySuccess({ redirectInfo }, tell) {
      const request = { ...redirectInfo, channel: Channel.WechatPay };
      if (!PayMent.pay(request, tell)) tell(notStarted);
    },
  },
  [PayChannelName.WECHATPAY_APP_ADA]: {
    name: '微信支付',
    logo: 'cashier/Wechat_Pay',
    isThere: () => hasPayingMiniProgram,
    paySuccess({ redirectInfo }, tell) {
      const { wx_h5_pay_url, path = '', g_id = '', miniprogramType } = redirectInfo?.orderStr ?? {};
      if (isWeb && wx_h5_pay_url) openHere(wx_h5_pay_url);
      else if (isWeb || !openPayingMiniProgram({ path, accountId: g_id, release: miniprogramType }))
        tell(notStarted);
    },
  },
  // Can only be started inside the mini program.
  [PayChannelName.WECHATPAY_WXAPP_ADAPAY]: {
    name: '微信支付',
    logo: 'cashier/Wechat_Pay',
    paySuccess: (_, tell) => tell(notStarted),
  },
  [PayChannelName.B2B_PC_ADA]: {
    name: '企业网银',
    logo: 'cashier/enterprise_banking',
    payHint: '实付金额达到5000元可用',
    paySuccess: ({ orderId = 0, subOrderIds }) =>
      NavigationService.replace('B2BPaySelectBankCard', { orderId, subOrderIds }),
  },
  [PayChannelName.UNIONPAY_APP]: {
    name: '云闪付',
    logo: 'cashier/union-pay',
    isThere: () => canPayWith('unionPay'),
    paySuccess({ redirectInfo }, tell) {
      const request = { ...redirectInfo, channel: Channel.UnionPay };
      if (!PayMent.pay(request, tell)) tell(notStarted);
    },
  },
  // The cashier opens the wallet's own page instead of starting a payment.
  [PayChannelName.MASGETPAY_APP]: {
    name: '银联钱包',
    logo: 'cashier/ylqb',
    paySuccess: () => {},
  },
};
