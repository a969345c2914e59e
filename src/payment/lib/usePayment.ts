import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { doPay, getCheckoutDetailById } from '@/domain/payment/api';
import { askPatiently } from '@/domain/payment/askPatiently';
import { PayChannelName } from '@/domain/payment/channels';
import { dueStage } from '@/domain/payment/dueStage';
import { isPaid } from '@/domain/payment/usePayResult';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { quietly, Refusal } from '@/kernel/request';
import { useSubmit } from '@/kernel/useSubmit';
import { type CashierDetail, getCheckoutDetailByTradeNo } from '../api';
import { WECHAT_APPS } from './channelRows';
import { Channel, PayMent } from './PayMent';
import { PaymentConfig } from './PaymentConfig';

type Order = { orderId: number; orderType?: number; teamworkId?: number; tradeNo?: string };
type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'setParams'>;

/** Which wallet apps are there; one that can't be asked counts as there. */
function useWallets(orderId: number | undefined) {
  const [wallets, setWallets] = useState({ alipay: true, wechat: true });
  useEffect(() => {
    PayMent.isInstall(Channel.AliPay, (alipay) => setWallets((known) => ({ ...known, alipay })));
    PayMent.isInstall(Channel.WechatPay, (wechat) => setWallets((known) => ({ ...known, wechat })));
  }, [orderId]);
  return wallets;
}

/**
 * Takes an order to a wallet and, from there, to the page of the result. One payment is under way
 * at a time: what became of it, the platform alone knows.
 */
export function usePayment(
  navigation: Navigation,
  { orderId, orderType, teamworkId, tradeNo }: Order,
  detail: CashierDetail | undefined,
  /** Told when the platform refuses a payment: what it asked for may have changed. */
  onRefusal: () => unknown,
) {
  const [isBusy, setBusy] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
  const wallets = useWallets(detail?.orderId);
  // The return from a wallet can come before the next drawing, and the route keeps the trade when
  // the page is taken down meanwhile.
  const trade = useRef(tradeNo);
  const hasLeft = useRef(false);
  /** A trade that its wallet gave up: it is asked for before another one begins. */
  const failed = useRef<string>(undefined);

  const setTrade = (next: string | undefined) => {
    trade.current = next;
    navigation.setParams({ tradeNo: next });
  };

  function openResult(of: { tradeNo?: string; orderId?: number; stage?: number }) {
    if (!navigation.isFocused()) return;
    setConfirming(true);
    NavigationService.replace('Checkout', { ...of, orderType, teamworkId });
  }
  const openStarted = () => {
    if (trade.current) openResult({ tradeNo: trade.current });
  };

  // Also when a pay page that lay above is closed.
  useOnShow(openStarted);
  const follow = useEffectEvent((state: AppStateStatus) => {
    if (state !== 'active') hasLeft.current = true;
    else openStarted();
  });
  useEffect(() => {
    const watch = AppState.addEventListener('change', follow);
    return () => watch.remove();
  }, []);

  /** Paid in another window or by a friend: the result says so. */
  async function openIfPaid() {
    const stage = await quietly(() => dueStage(orderId)).catch(() => undefined);
    if (!stage) return;
    const result = await askPatiently(() => getCheckoutDetailById({ orderId, stage }), isPaid);
    if (isPaid(result) && !trade.current) openResult({ orderId, stage });
  }

  function followRefusal(reason: unknown) {
    if (!(reason instanceof Refusal)) return;
    onRefusal();
    openIfPaid();
  }

  async function start(asked: PayChannelName, order: CashierDetail) {
    if (failed.current) {
      const earlier = await getCheckoutDetailByTradeNo({ tradeNo: failed.current });
      if (isPaid(earlier)) return openResult({ tradeNo: failed.current });
    }
    const answer = await doPay({ orderId: order.orderId, payChannel: asked });
    if (!navigation.isFocused()) return;
    const started = answer?.redirectInfo?.tradeNo;
    if (answer?.channel !== asked || !started) return tellNotStarted();
    hasLeft.current = false;
    setTrade(started);
    if (asked === PayChannelName.ALIPAY_WAP_ADA) {
      const uri = answer.redirectInfo?.orderStr?.pay_info;
      NavigationService.navigate('WebPage', { title: '支付宝支付', uri });
      return;
    }
    PaymentConfig[asked]?.paySuccess({ ...answer, orderType, teamworkId }, ({ success }) => {
      // Whoever comes back from a wallet gets the result from the platform.
      if (hasLeft.current || trade.current !== started) return;
      if (success) openStarted();
      else {
        failed.current = started;
        setTrade(undefined);
        tellNotStarted();
      }
    });
  }

  const pay = useSubmit(async (channel: string) => {
    if (!detail) return;
    if (trade.current) {
      toast.info('正在支付中');
      return;
    }
    const { orderId: paidId, orderDetail } = detail;
    if (channel === PayChannelName.FRIEND_PAYMENT || channel === PayChannelName.B2B_PC_ADA) {
      const subOrderIds = orderDetail?.subOrderIds;
      PaymentConfig[channel]?.paySuccess({ orderId: paidId, subOrderIds }, () => {});
      return;
    }
    if (WECHAT_APPS.includes(channel) && !wallets.wechat) {
      toast.info('您尚未安装微信，请重新选择支付方式');
      return;
    }
    if (channel === PayChannelName.MASGETPAY_APP) {
      NavigationService.replace('YLQBPay', { orderId: paidId, payChannel: channel });
      return;
    }
    const isPage = channel === PayChannelName.ALIPAY_APP_ADA && !wallets.alipay;
    const asked = isPage ? PayChannelName.ALIPAY_WAP_ADA : (channel as PayChannelName);
    setBusy(true);
    await start(asked, detail).finally(() => setBusy(false));
  }, followRefusal);

  return { pay, openIfPaid, isBusy, isConfirming };
}

const tellNotStarted = () => void toast.info('支付未能发起，请重新选择支付方式');
