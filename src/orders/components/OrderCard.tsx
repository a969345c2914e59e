/*
 * Draws one order of the list: its header, its first goods, the sums, the actions and a hint for
 * deals that others can join. `OrderCard` spreads its remaining props into `CardHeader`, which
 * adds the checkbox, the seller and `OrderState` with the time left or the status. The card keeps
 * no state of its own; ticks, the busy runner and reloading come from the list through callbacks.
 * When the time to pay runs out, `refreshData` is called so that the list can fetch the order's
 * new state.
 */
import { Pressable, Text, View } from 'react-native';
import { KitCheckbox } from '@/components/form/KitCheckbox';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { ModifiedGoods } from '@/domain/order/ModifiedGoods';
import { OrderActions } from '@/domain/order/OrderActions';
import {
  boughtLines,
  type Order,
  type OrderRecord,
  VENDOR_DELIVERS,
} from '@/domain/order/orderRecord';
import { getBuyerOrderStatus } from '@/domain/order/orderStatus';
import { SellerName, useShowsVendors } from '@/domain/order/SellerName';
import type { OrderButtonsProps } from '@/domain/order/useOrderButtons';
import { virtualCoinUnit } from '@/kernel/constants';
import { endOf, formatDate, formatPrice } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import type { Run } from '@/kernel/useBusy';
import { OrderLineItem } from './OrderLineItem';
import { TimeLeft } from './TimeLeft';

type Props = OrderRecord & {
  /** Shows the payment that this order shares with others. */
  showsMergedPayment?: boolean;
  /** Whether the order is ticked for a merged payment; undefined hides the checkbox. */
  isTicked?: boolean;
  /**
   * Its presence decides whether the checkbox is drawn; `isTicked` only sets the mark.
   */
  onTick?: (isTicked: boolean) => unknown;
  run: Run;
  refreshData: () => unknown;
  buyAgain: OrderButtonsProps['buyAgain'];
  setConfirmClicked: (isClicked: boolean) => unknown;
};

/**
 * With five lines, three are drawn and a link to the order's page follows; with exactly three
 * there is no link.
 */
const LINES_IN_SIGHT = 3;

/** An order in the list of orders. */
export function OrderCard({ order, orderLines, ...props }: Props) {
  const { orderId, extraInfo, status, orderType } = order;
  // Counted over all lines, not just the visible ones, because the line items and the actions both
  // receive this number.
  const goodsNum = boughtLines(orderLines).length;
  // Read from the first line only. The optional access covers an order without lines, and an empty
  // result suppresses the invitation hint below.
  const lowest = formatPrice(orderLines[0]?.activityPrice);
  // The amount due is shown in virtual coins when there is a coin amount other than zero, and
  // otherwise in yuan from `paidFee`. The actions get the ids of every line, including those
  // hidden behind the link. Of the two hints at most one appears, as they ask for different order
  // types: 1 for a running deal, 2 for a paid group whose team is still forming.
  return (
    <View style={[styles.card, order.isWaitFill && styles.tagged]}>
      {order.isWaitFill ? <WaitsForMore /> : null}
      <CardHeader order={order} {...props} />
      {orderLines.slice(0, LINES_IN_SIGHT).map((line) => (
        <OrderLineItem
          key={line.orderLineId}
          orderLine={line}
          orderId={orderId}
          orderStatus={status}
          orderType={orderType}
          operatorId={order.operatorId}
          goodsNum={goodsNum}
          showOrderLineOps
          linkToOrderDetail
        />
      ))}
      {orderLines.length > LINES_IN_SIGHT ? (
        <Pressable
          accessibilityRole="link"
          style={styles.allGoods}
          onPress={() => NavigationService.navigate('OrderDetail', { orderId })}
        >
          <Text style={styles.allGoodsText}>查看更多商品</Text>
          <Icon type="fiflter-pull" size={12} color={themes.$primaryColor} />
        </Pressable>
      ) : null}
      {order.isModifyOrder ? <ModifiedGoods lines={order.modifyOrderLineInfoList} /> : null}
      <View style={styles.summary}>
        <Text style={styles.part}>{`共${order.totalQuantity ?? 0}pcs商品`}</Text>
        {order.isModifyOrder ? (
          <Text style={styles.part}>
            {'修改前需付款：'}
            <Text style={styles.old}>{`¥${formatPrice(order.oldPaidFee ?? 0)}`}</Text>
          </Text>
        ) : null}
        <Text style={styles.part}>
          {'需付款：'}
          <Text style={styles.amount}>
            {extraInfo?.virtualCoinAmount
              ? `${extraInfo.virtualCoinAmount} ${virtualCoinUnit}`
              : `¥${formatPrice(order.paidFee ?? 0)}`}
          </Text>
        </Text>
      </View>
      <OrderActions
        order={order}
        operations={order.operations}
        orderLines={orderLines}
        orderLineIds={orderLines.map(({ orderLineId }) => orderLineId)}
        isEffective={order.isEffective}
        goodsNum={goodsNum}
        run={props.run}
        refreshData={props.refreshData}
        buyAgain={props.buyAgain}
        setConfirmClicked={props.setConfirmClicked}
      />
      {orderType === 1 && order.isEffective === 1 && lowest ? (
        <View style={styles.hint}>
          <Icon type="group-buy-member-icon" size={14} color="#666" />
          <Text style={styles.hintText}>
            {'邀请好友下单最低可将价格降至 '}
            <Text style={styles.hintPrice}>{`¥${lowest}`}</Text>
          </Text>
        </View>
      ) : null}
      {orderType === 2 && order.teamworkStatus === 0 && status === 200 ? (
        <View style={styles.hint}>
          <Text style={styles.hintText}>
            {`还差${order.differenceTeamworkNum ?? 0}人拼满成团，成团后将发货`}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

/** The tag of an unpaid easy order, which another order can still join. */
export const WaitsForMore = () => (
  <GradientView start="#FF9535" end="#F56311" style={styles.waits}>
    <Text style={styles.waitsText}>待补单</Text>
  </GradientView>
);

type HeaderProps = Omit<Props, 'orderLines'>;

/**
 * Draws the top row: an optional checkbox, the seller with the date, and the state of the order.
 * The shared payment number needs three things at once: the list asks for it, the order is in a
 * group, and it is no presale.
 */
function CardHeader(props: HeaderProps) {
  const { order, showsMergedPayment, isTicked, onTick, refreshData } = props;
  const { shopId, shopName, logisticsMode, valetId } = order;
  // The hook has to stay on the left of `&&`. On the right it would be skipped for orders with
  // another `logisticsMode`, and React needs the same hooks to run on every render.
  const leadsToVendor = useShowsVendors() && logisticsMode === VENDOR_DELIVERS;
  // Opens the search limited to this order's shop. The press is disabled unless `leadsToVendor`
  // holds, so it is not reached for other orders.
  const openVendor = () =>
    NavigationService.push('Search', {
      makeupType: 'wander',
      vendorIds: shopId,
      isSearchWithVendor: true,
      vendorName: shopName,
    });
  return (
    <View style={styles.header}>
      {onTick ? (
        <KitCheckbox
          checked={isTicked}
          accessibilityLabel={`选择订单${order.orderId}`}
          style={styles.box}
          onChange={({ target }) => onTick(target.checked)}
        />
      ) : null}
      <View style={styles.who}>
        <View style={styles.nameRow}>
          <Pressable
            accessibilityRole={leadsToVendor ? 'link' : undefined}
            disabled={!leadsToVendor}
            style={styles.seller}
            onPress={openVendor}
          >
            <SellerName order={order} hasArrow={leadsToVendor} />
          </Pressable>
          {valetId ? <Text style={styles.valet}>代下单</Text> : null}
        </View>
        <Text style={styles.note}>{formatDate(order.createdAt)}</Text>
        {showsMergedPayment && order.isInGroup === 1 && !order.isPreSale ? (
          <Text style={styles.note}>{`合并支付单号：${order.purchaseOrderId}`}</Text>
        ) : null}
      </View>
      <OrderState order={order} onTimeUp={refreshData} />
    </View>
  );
}

/**
 * The statuses in which money is still due: 100, and 201 for the balance of a presale. They switch
 * `OrderState` from the status text to the countdown.
 */
const UNPAID = [100, 201];

/** The time left to pay an order, or the status of a paid one. */
function OrderState({ order, onTimeUp }: { order: Order; onTimeUp: () => unknown }) {
  // A missing status counts as 0, which is not among the unpaid ones, so such an order shows a
  // status text rather than a countdown.
  const { status = 0, autoCancelTime, reverseFlag, orderId, teamworkStatus } = order;
  const isUnpaid = UNPAID.includes(status);
  // The order of the tests matters little as the ranges do not overlap: 500 and above is grey,
  // exactly 400 is green, and the rest, such as 200, is amber. Unpaid orders do not use the
  // colour, since their text is not drawn.
  const color = status >= 500 ? '#999' : status === 400 ? '#009944' : '#F8A306';
  // `isEffective` arrives as a number and is turned into a boolean here, so only 1 counts as
  // running. A null team status becomes undefined, the only empty value passed on.
  const text = getBuyerOrderStatus(status, {
    bizCode: order.bizCode,
    isPreSale: order.isPreSale,
    isEffective: order.isEffective === 1,
    orderType: order.orderType ?? 0,
    teamworkStatus: teamworkStatus ?? undefined,
  });
  // An unpaid order without `autoCancelTime` shows neither countdown nor status. The refund link
  // is independent of both and can stand below either.
  return (
    <View style={styles.state}>
      {isUnpaid && autoCancelTime ? (
        <TimeLeft
          until={endOf(autoCancelTime)}
          what={'\n自动关闭'}
          style={styles.timeLeft}
          onEnd={onTimeUp}
        />
      ) : null}
      {isUnpaid ? null : <Text style={[styles.status, { color }]}>{text}</Text>}
      {reverseFlag === 1 ? <PartlyRefunded orderId={orderId} /> : null}
    </View>
  );
}

/** A link to the claims of an order. */
export const PartlyRefunded = ({ orderId }: { orderId: number }) => (
  <Pressable
    accessibilityRole="link"
    hitSlop={8}
    style={styles.refunded}
    onPress={() =>
      NavigationService.push('ResultAfterSales', {
        tab: 'afterSale',
        source: 'partialRefund',
        orderId,
      })
    }
  >
    <Text style={styles.refundedText}>已部分退款</Text>
    <Icon type="item-right-go-arrow" size={10} color={themes.$primaryColor} />
  </Pressable>
);

/**
 * The tag of a waiting order is placed 8 above the card's edge, outside the normal flow. The
 * `tagged` margin of 18 makes room for it and leaves 10 free above the tag; change the two
 * together.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12 },
  tagged: { marginTop: 18 },
  waits: {
    position: 'absolute',
    left: 0,
    top: -8,
    height: 18,
    paddingHorizontal: 8,
    justifyContent: 'center',
    borderTopLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  waitsText: { fontSize: 11, color: '$white' },
  header: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8, paddingBottom: 4 },
  box: { height: 20 },
  who: { flex: 1, rowGap: 2 },
  nameRow: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  seller: { flexShrink: 1 },
  valet: {
    flexShrink: 0,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: '$primaryColor',
    borderRadius: 3,
    fontSize: 10,
    lineHeight: 14,
    color: '$primaryColor',
  },
  note: { fontSize: 12, lineHeight: 18, color: '$gray' },
  state: { alignItems: 'flex-end', rowGap: 2 },
  timeLeft: { fontSize: 12, lineHeight: 17, color: '$primaryColor', textAlign: 'right' },
  status: { fontSize: 14, lineHeight: 20 },
  refunded: { flexDirection: 'row', alignItems: 'center', columnGap: 2 },
  refundedText: { fontSize: 12, lineHeight: 17, color: '$primaryColor' },
  allGoods: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 4,
    paddingVertical: 8,
  },
  allGoodsText: { fontSize: 13, color: '$primaryColor' },
  summary: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    alignItems: 'baseline',
    columnGap: 10,
    marginTop: 8,
    marginBottom: 4,
  },
  part: { fontSize: 13, lineHeight: 22, color: '$gray' },
  old: { color: '$darkGray' },
  amount: { fontSize: 16, fontWeight: '600', color: '$price_color' },
  hint: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    marginTop: 8,
    paddingHorizontal: 8,
    paddingVertical: 7,
    borderRadius: 6,
    backgroundColor: '$fill',
  },
  hintText: { flexShrink: 1, fontSize: 12, lineHeight: 17, color: '$gray' },
  hintPrice: { color: '$price_color' },
});
