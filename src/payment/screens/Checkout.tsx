/*
 * Shows how a payment ended and leads on from there. usePayResult asks the platform by trade
 * number or order id, and nearly all the rest is derived from its latest answer: what is shown,
 * whether points are reported, whether the wheel counts as confirmed and which order a group buyer
 * is taken to. An unpaid answer is hidden while asking goes on, so the page switches between
 * waiting, result and reload notice. Paying again asks once more before the cashier replaces this
 * page.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { ReloadNotice } from '@/components/page/NoNetwork';
import { SafePage } from '@/components/page/SafePage';
import { usePoster } from '@/components/picture/poster';
import { createStyle } from '@/components/theme';
import { RecommendList } from '@/domain/cards/RecommendList';
import { PageStyle } from '@/domain/order/pageStyle';
import { getCheckoutDetailById, type PayResult } from '@/domain/payment/api';
import { isPaid, usePayResult } from '@/domain/payment/usePayResult';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { GroupPoster, SavePosterButton } from '@/domain/service/GroupPoster';
import { getWXGroup, WX_GROUP_ENTRY } from '@/domain/service/wxGroup';
import { formatDate } from '@/kernel/format';
import { replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { useOnAppReturn } from '@/kernel/useReturnToApp';
import { getCheckoutDetailByTradeNo } from '../api';
import { InviteCard } from '../components/InviteCard';
import { PrizeWheelOffer } from '../components/PrizeWheelOffer';
import { ResultHead } from '../components/ResultHead';
import { openOrder } from '../lib/openOrder';
import { orderNumbers, payMethodText } from '../lib/resultTexts';

/**
 * Just the types that this page treats in a special way: 1 adds an invite card, 2 opens the
 * buyer's order by itself.
 */
const ORDER_TYPE = { timedDeal: 1, groupBuy: 2 } as const;

/** How long a group buyer sees the result before his order opens. */
const GROUP_BUY_WAIT = 2500;

/** The result of a payment, or of an order that is paid on delivery. */
export default function Checkout({ route }: ScreenProps<'Checkout'>) {
  // A trade number takes precedence; orderId and stage are used only without one. If neither id is
  // passed, orderId is 0.
  const { tradeNo, orderId = 0, stage = 1, payType, orderType } = route.params;
  const isCashOnDelivery = payType === 'delivery';
  const { isBusy, run } = useBusy();
  // The second function says which answers are final: any for cash on delivery, a paid one, or a
  // status that begins with CLOSED. The pattern is anchored, so CLOSED_X would match and
  // PRE_CLOSED wouldn't; a missing status becomes an empty text and doesn't match.
  const { result, isAsking, look, askOnce } = usePayResult(
    () =>
      tradeNo ? getCheckoutDetailByTradeNo({ tradeNo }) : getCheckoutDetailById({ orderId, stage }),
    (found) => isCashOnDelivery || isPaid(found) || /^CLOSED/.test(found.payStatus ?? ''),
  );
  // The result stays hidden while an unpaid order is asked for again: its payment may still arrive.
  const shown = isAsking && !isPaid(result) && !isCashOnDelivery ? undefined : result;
  const isSuccess = isCashOnDelivery || isPaid(shown);
  const isGroupBuy = orderType === ORDER_TYPE.groupBuy;
  // Undefined while the result is hidden or has no sub-orders. Both the invite card and the timer
  // of the group buyer wait for it.
  const firstOrder = shown?.subOrderIds?.[0];

  // Narrower than isSuccess: an order paid on delivery is a success, but no payment has been made,
  // so it earns no points, confirms no wheel and keeps its way to the cashier.
  const hasEarned = isPaid(shown) && !isCashOnDelivery;
  /** Reports a payment, which earns points. Without an answer it does so once more: the platform counts. */
  const report = async () => {
    const earn = () => getIntegralAndToast(IntegralTaskCode.payment);
    if (hasEarned && !(await earn())) await earn();
  };
  // hasEarned is a dependency, so the report goes out when the payment is confirmed on an open
  // page. Calls before that do nothing, as report checks it first.
  useOnShow(report, [hasEarned]);
  useOnAppReturn(report);

  const [isWheelOpen, setWheelOpen] = useState(false);
  // Starts the wait once the first sub-order is known. Opening the wheel runs the cleanup and
  // stops the timer; closing it starts a full new wait. With the wheel opened after 2000 ms and
  // closed at 9000 ms, the order opens at about 11500 ms.
  useOnShow(() => {
    if (!isGroupBuy || !firstOrder || isWheelOpen) return;
    // Replaces the page instead of adding one, so that going back from the order doesn't land here
    // and start the timer again.
    const open = () => NavigationService.replace('OrderDetail', { orderId: firstOrder });
    const timer = setTimeout(open, GROUP_BUY_WAIT);
    return () => clearTimeout(timer);
  }, [firstOrder, isWheelOpen]);

  /** Asks the platform for the result once more before the cashier opens again. */
  const payAgain = () =>
    run(async () => {
      // If this fails, the lines below aren't reached, and the cashier doesn't open for an order
      // whose state is unknown.
      const newest = await askOnce();
      // A payment that has arrived meanwhile ends it here, and the page shows it. For cash on
      // delivery this check is skipped, so that the cashier opens in any case.
      if (isPaid(newest) && !isCashOnDelivery) return;
      // The newest answer decides, then the last known one, then the route. Opened by trade number
      // only, the route would give 0, which is why it comes last.
      const paidId = newest?.orderId ?? result?.orderId ?? orderId;
      NavigationService.replace('Cashier', { orderId: paidId, orderType });
    });

  // The wheel and the busy overlay stand beside the three views, not inside one, so an open wheel
  // stays mounted when the waiting view gives way to the result.
  return (
    <SafePage>
      <Header title={isCashOnDelivery ? '订单提交结果' : '支付结果'} />
      <View style={styles.fill}>
        {shown ? (
          <RecommendList
            pageType="payResult"
            recommendId={shown.orderId}
            listHeader={() => (
              <>
                <ResultHead
                  result={shown}
                  isSuccess={isSuccess}
                  isCashOnDelivery={isCashOnDelivery}
                  isGroupBuy={isGroupBuy}
                  onOrder={() => openOrder(shown.subOrderIds)}
                  onNext={() => (hasEarned ? replaceToBusinessHome() : payAgain())}
                />
                {orderType === ORDER_TYPE.timedDeal && firstOrder ? (
                  <InviteCard orderId={firstOrder} />
                ) : null}
                <OrderCard result={shown} isCashOnDelivery={isCashOnDelivery} />
                <GroupCard />
              </>
            )}
          />
        ) : isAsking ? (
          <Confirming />
        ) : (
          <View style={styles.fill}>
            <ReloadNotice title="暂时未能获取到支付结果" onReload={look} />
            <KitButton type="ghost" style={styles.order} onPress={() => openOrder(undefined)}>
              查看订单
            </KitButton>
          </View>
        )}
        <PrizeWheelOffer isConfirmed={hasEarned} isOpen={isWheelOpen} setOpen={setWheelOpen} />
        <LoadingOverlay loading={isBusy} />
      </View>
    </SafePage>
  );
}

/**
 * The text is placed 36 below the middle of the page, which keeps it clear of the overlay's
 * centre.
 */
const Confirming = () => (
  <View style={styles.fill}>
    <LoadingOverlay loading />
    <Text accessibilityRole="alert" style={styles.confirming}>
      支付结果确认中
    </Text>
  </View>
);

type CardProps = { result: PayResult; isCashOnDelivery: boolean };

/**
 * Each line is a pair of label and text, and a pair with an empty text is dropped: without a
 * payment method two lines remain. The labels serve as keys, so they must differ from each other.
 */
const OrderCard = ({ result, isCashOnDelivery }: CardProps) => (
  <View style={[PageStyle.orderInfoContainer, styles.card, styles.lines]}>
    {[
      ['订单号', orderNumbers(result)],
      ['下单时间', formatDate(result.orderTime)],
      ['支付方式', payMethodText(result, isCashOnDelivery)],
    ]
      // An unpaid order has no payment method.
      .filter(([, text]) => text)
      .map(([label, text]) => (
        <View key={label} style={styles.item}>
          <Text style={styles.label}>{label}</Text>
          <Text selectable style={styles.text}>
            {text}
          </Text>
        </View>
      ))}
  </View>
);

/** The QR code of the WeChat group, if the shop's operator has one. */
function GroupCard() {
  // Loaded once per mount. Nothing is drawn while the answer is on its way or if it has no result;
  // that early return has to stay below both hooks, so that they run on each render.
  const { value: group } = useRecord(() => getWXGroup(WX_GROUP_ENTRY.payResult), []);
  const poster = usePoster();
  if (!group?.result) return null;
  return (
    <View style={[styles.card, styles.group]}>
      <GroupPoster poster={poster} qrCode={group.result} />
      <SavePosterButton poster={poster} style={styles.save} />
    </View>
  );
}

const styles = createStyle({
  fill: { flex: 1 },
  card: { marginTop: 12 },
  // Only as high as its lines.
  lines: { minHeight: 0, paddingBottom: 12 },
  item: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 10 },
  label: { fontSize: 14, lineHeight: 22, color: '$gray' },
  text: {
    flexShrink: 1,
    marginLeft: 24,
    fontSize: 14,
    lineHeight: 22,
    color: '$colorText',
    textAlign: 'right',
  },
  group: { alignItems: 'center' },
  save: { width: 310, marginTop: 16 },
  order: { marginHorizontal: 48, marginBottom: 48 },
  confirming: {
    position: 'absolute',
    top: '50%',
    alignSelf: 'center',
    marginTop: 36,
    fontSize: 16,
  },
});
