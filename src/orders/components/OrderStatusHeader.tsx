/*
 * Draws the head of an order's page: the status with its icon and time limits, the address, and
 * for a presale the bar of its steps. The status number steers the icon, the text, the countdowns
 * and the current step. More than one countdown can run at a time, and each ends in the same
 * onTimeUp, so the caller has a single place to react. stageOf is exported because the payment
 * blocks pick payments by stage in the same way as the steps.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { StepBar } from '@/components/page/StepBar';
import { Picture } from '@/components/picture/Picture';
import { CountDown } from '@/components/text/CountDown';
import { createStyle, whiteCard } from '@/components/theme';
import type { Order, OrderLine, OrderPaymentInfo } from '@/domain/order/orderRecord';
import { getBuyerOrderStatus } from '@/domain/order/orderStatus';
import { endOf, formatDate } from '@/kernel/format';
import { PartlyRefunded } from './OrderCard';
import { TimeLeft } from './TimeLeft';

type Props = {
  order: Order;
  line: OrderLine | undefined;
  /** The newest state of the group buy's team. */
  teamworkStatus?: number;
  /** Called when a time limit is over, as the status of the order changes then. */
  onTimeUp: () => unknown;
};

/**
 * Statuses other than 400 and 500 to 504 get the clock, for example 100 and 201.
 */
const iconOf = (status: number) =>
  status === 400 ? 'ic-succ' : status >= 500 && status <= 504 ? 'ic-fail' : 'ic-time';

/** The status of an order, and its delivery address. */
export function OrderStatusHeader({ order, line, teamworkStatus, onTimeUp }: Props) {
  const { status = 0, orderType, isEffective, autoCancelTime, autoConfirmTime } = order;
  // Both are compared strictly with 1, so a missing value means that no deal is running. Its
  // countdown also needs the expireAt of the line.
  const dealRuns = orderType === 1 && isEffective === 1;
  // An unpaid order shows a countdown; other orders change their status without one.
  const changesAt =
    status === 100 && autoCancelTime ? undefined : autoCancelTime || autoConfirmTime;
  const text = getBuyerOrderStatus(status, {
    bizCode: order.bizCode,
    isPreSale: order.isPreSale,
    isEffective: isEffective === 1,
    orderType: orderType ?? 0,
    teamworkStatus,
  });
  // The CountDown that draws null is there for its onEnd alone. With status 100 and an
  // autoCancelTime, changesAt is undefined, so the same limit is not counted twice. The deal's
  // countdown is independent and can run beside either of the others; it takes expireAt as it
  // stands, while the times of the order go through endOf first.
  return (
    <View>
      <Picture name="order/order-detail-top-bg" contentFit="cover" style={styles.ground} />
      <View style={styles.banner}>
        <View style={styles.statusRow}>
          <Icon type={iconOf(status)} size={22} color="#fff" />
          <Text accessibilityRole="header" style={styles.status}>
            {text}
          </Text>
          {order.reverseFlag === 1 ? (
            <View style={styles.refunded}>
              <PartlyRefunded orderId={order.orderId} />
            </View>
          ) : null}
        </View>
        {status === 100 && autoCancelTime ? (
          <TimeLeft
            until={endOf(autoCancelTime)}
            what="后将自动关闭订单"
            style={styles.time}
            onEnd={onTimeUp}
          />
        ) : null}
        {dealRuns && line?.expireAt ? (
          <TimeLeft until={line.expireAt} what="活动结束" style={styles.time} onEnd={onTimeUp} />
        ) : null}
        {changesAt ? (
          <CountDown until={endOf(changesAt)} onEnd={onTimeUp}>
            {() => null}
          </CountDown>
        ) : null}
      </View>
      <Receiver order={order} />
    </View>
  );
}

function Receiver({ order: { deliveryInfo } }: { order: Order }) {
  if (!deliveryInfo) return null;
  const { receiverName, receiverMobile, receiverTelephone } = deliveryInfo;
  const { provinceName, cityName, districtName, streetName, detailAddress } = deliveryInfo;
  // join turns null and undefined into empty text, so a missing street leaves neither a gap nor a
  // stray word in the address.
  const place = [provinceName, cityName, districtName, streetName, detailAddress?.trim()];
  return (
    <View style={styles.receiver}>
      <Icon type="ic-zorva-dizhi" size={20} color="#F51E1D" />
      <View style={styles.texts}>
        <Text style={styles.name}>
          {receiverName ? `${receiverName}  ` : ''}
          {receiverMobile || receiverTelephone}
        </Text>
        <Text numberOfLines={2} style={styles.place}>
          {place.join('')}
        </Text>
      </View>
      <Picture name="checkout/address-border" contentFit="cover" style={styles.border} />
    </View>
  );
}

/**
 * Statuses at which a presale shows no steps. They have to be sorted out before the bar is drawn,
 * as they are above 200 and would otherwise put it at its last step.
 */
const WITHOUT_STAGES = [505, 500, 502];

/** The steps of a presale: two payments, then the delivery. */
export function PresaleStageBlock({ order }: { order: Order }) {
  const { status = 0, paymentInfos, shippingAt, presaleLastPayStartTime, extraInfo } = order;
  if (!order.isPreSale || WITHOUT_STAGES.includes(status)) return null;
  const time = (at: string | null | undefined) => formatDate(at, null, 'yyyy.MM.dd HH:mm:ss');
  // Undefined both for a stage without a payment and for one that has not been paid yet.
  const paidAt = (stage: number) => stageOf(paymentInfos, stage)?.payAt;
  // 201 is tested first, as it would pass the test for 200 and above too. So 100 gives step 0, 201
  // gives step 1, and 200 or 300 gives step 2. The notice about the second payment belongs to 201
  // alone.
  return (
    <View style={styles.stages}>
      <StepBar
        current={status === 201 ? 1 : status >= 200 ? 2 : 0}
        steps={[
          { title: '支付定金', description: time(paidAt(1)) },
          { title: '支付尾款', description: time(paidAt(2)) },
          { title: '商家发货', description: time(shippingAt) },
        ]}
      />
      {status === 201 ? (
        <View style={styles.notice}>
          <Text style={styles.noticeText}>
            {`${formatDate(presaleLastPayStartTime)}后开始支付尾款，优惠、运费等均在支付尾款时使用与支付。尾款支付前会下发通知至尾款通知号码，请您知晓。`}
          </Text>
          <Text style={styles.noticeText}>
            {`尾款通知号码  ${extraInfo?.presale_paynotice_phone ?? ''}`}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/**
 * Gives the first payment of that stage, or undefined when the list is missing, empty or without
 * the stage, so callers have to read on with care for undefined. It may stand below the components
 * here, as they call it only when drawn, after the whole module has run.
 */
export const stageOf = (payments: OrderPaymentInfo[] | null | undefined, stage: number) =>
  payments?.find((payment) => payment.stage === stage);

/**
 * ground is taken out of the layout and drawn first, so the banner and the address lie on top of
 * it, and the white texts of the banner rely on it. It is 110 high and the banner at least 84:
 * with a banner of 84 the picture reaches 26 further down, behind the address card.
 */
const styles = createStyle({
  ground: { position: 'absolute', left: 0, right: 0, top: 0, height: 110 },
  banner: { minHeight: 84, paddingHorizontal: 16, paddingVertical: 16, rowGap: 4 },
  statusRow: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  status: { fontSize: 18, lineHeight: 26, fontWeight: '600', color: '$white' },
  refunded: {
    marginLeft: 'auto',
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderRadius: 10,
    backgroundColor: '$white',
  },
  time: { fontSize: 13, lineHeight: 18, color: '$white' },
  receiver: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 10,
    marginHorizontal: 12,
    paddingVertical: 14,
    paddingHorizontal: 12,
    borderRadius: 8,
    overflow: 'hidden',
    backgroundColor: '$white',
  },
  texts: { flex: 1, rowGap: 4 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$darkGray' },
  place: { fontSize: 13, lineHeight: 18, color: '$gray' },
  border: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4 },
  stages: { ...whiteCard, paddingVertical: 12 },
  notice: { marginTop: 8, paddingHorizontal: 12, rowGap: 4 },
  noticeText: { fontSize: 12, lineHeight: 18, color: '$gray' },
});
