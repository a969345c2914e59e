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

/** Which wallet apps are installed. If that can't be found out, they count as installed. */
function useWallets(orderId: number | undefined) {
  const [wallets, setWallets] = useState({ alipay: true, wechat: true });
  useEffect(() => {
    PayMent.isInstall(Channel.AliPay, (alipay) => setWallets((known) => ({ ...known, alipay })));
    PayMent.isInstall(Channel.WechatPay, (wechat) => setWallets((known) => ({ ...known, wechat })));
  }, [orderId]);
  return wallets;
}

/**
 * Starts a payment in a wallet, and opens the page of its result afterwards. Only one payment can be in
 * progress. Whether it was paid, only the platform knows.
 */
export function usePayment(
  navigation: Navigation,
  { orderId, orderType, teamworkId, tradeNo }: Order,
  detail: CashierDetail | undefined,
  /** Called when the platform refuses a payment: the order or its channels may have changed. */
  onRefusal: () => unknown,
) {
  const [isBusy, setBusy] = useState(false);
  const [isConfirming, setConfirming] = useState(false);
  const wallets = useWallets(detail?.orderId);
  // A ref, as the user can come back from the wallet before the next drawing. The route keeps the number,
  // too, in case the page is rebuilt meanwhile.
  const trade = useRef(tradeNo);
  const hasLeft = useRef(false);
  /** The number of a payment that the wallet has called failed. It is checked before another one starts. */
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

  // Also runs when a pay page above this one is closed.
  useOnShow(openStarted);
  const follow = useEffectEvent((state: AppStateStatus) => {
    if (state !== 'active') hasLeft.current = true;
    else openStarted();
  });
  useEffect(() => {
    const watch = AppState.addEventListener('change', follow);
    return () => watch.remove();
  }, []);

  /** If the order was paid in another window or by a friend, opens the page of the result. */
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
      // If the user has been in the wallet, the platform is asked for the result instead.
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
