/*
 * Draws the two kinds of card in the after-sale lists: an order whose goods can still be claimed
 * for, and a claim already made. Both put their lines and buttons into the same private frame,
 * which shows seller, order number and date. What a buyer may do is decided by the operations that
 * come with the data, not by the card. Pressing a line leads to the order or to the claim, and
 * changes to a claim go through the operations component, which gets run and refreshData from the
 * list.
 */
import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { ActionButton } from '@/components/button/ActionButton';
import { ColonText } from '@/components/text/ColonText';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { claimGoods } from '@/domain/order/claiming';
import { OrderLineActions } from '@/domain/order/OrderLineActions';
import { boughtLines, mayBuyer, type OrderRecord, type Seller } from '@/domain/order/orderRecord';
import { SellerName } from '@/domain/order/SellerName';
import { formatDate, formatPrice } from '@/kernel/format';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import type { Run } from '@/kernel/useBusy';
import type { AfterSaleListEntry } from '../api';
import { claimedLines, rejectReasonOf } from '../lib/claimLines';
import { AfterSaleLineCard } from './AfterSaleLineCard';
import { AfterSaleOperations, awaitsReceipt } from './AfterSaleOperations';

/**
 * The order's own fields are spread into the props, so a list can pass a record with openChat
 * added.
 */
type OrderCardProps = OrderRecord & { openChat: () => unknown };

/** An order with goods that can still be claimed for. */
export function ClaimableOrderCard({ order, orderLines, openChat }: OrderCardProps) {
  const { orderId } = order;
  // Counts the lines that boughtLines keeps, not all that are drawn. With exactly 1, the claim for
  // the whole card is started as a single one.
  const goodsNum = boughtLines(orderLines).length;
  // One and the same operation must have this text and be open to the buyer. Without operations
  // the result is undefined, and the button is left out.
  const mayClaim = order.operations?.some(
    (each) => each.text === 'buyerApplyReverse' && mayBuyer(each),
  );
  return (
    <Card item={order}>
      {orderLines.map((line) => (
        <AfterSaleLineCard
          key={line.orderLineId}
          line={line}
          onPress={() => NavigationService.navigate('OrderDetail', { orderId })}
        >
          {line.isGift ? null : (
            <OrderLineActions
              orderId={orderId}
              orderLine={line}
              operations={line.operations}
              goodsNum={goodsNum}
            />
          )}
        </AfterSaleLineCard>
      ))}
      <View style={styles.buttons}>
        <ActionButton actionText="联系客服" onPress={openChat} />
        {mayClaim ? (
          <ActionButton
            actionText="申请售后"
            onPress={() => claimGoods({ orderId, orderLines, isSingle: goodsNum === 1 })}
          />
        ) : null}
      </View>
    </Card>
  );
}

/**
 * Everything needed to draw one claim and to act on it. The card keeps no state of its own, so a
 * change shows once the list hands in a new entry.
 */
type ClaimCardProps = {
  entry: AfterSaleListEntry;
  /** The list holds open claims only, so it shows no outcomes. */
  isInProgress: boolean;
  /**
   * Called by 联系客服, which is shown whatever the state of the claim.
   */
  openChat: () => unknown;
  /**
   * Passed on untouched to AfterSaleOperations together with refreshData; the card itself calls
   * neither.
   */
  run: Run;
  refreshData: () => unknown;
};

/**
 * Colours by outId for claims that have ended. Any other value, such as a newer code, finds
 * nothing here and falls back to grey in the card.
 */
const COLORS: Record<string, string | undefined> = {
  REFUND_SUCCESS: '#47964D',
  REQUEST_CLOSED: themes.$primaryColor,
  REQUEST_REJECTED: themes.$primaryColor,
};

/** A claim in a list, with its progress. */
export function AfterSaleCard(props: ClaimCardProps) {
  // Here isInProgress affects the colour alone; the strips below depend on outId, the reject
  // reason and the operations.
  const { entry, isInProgress, openChat, run, refreshData } = props;
  const { reverseOrder, operations, rejectReason, roleStatusDisplayMap } = entry;
  // A missing actualRefundAmount is shown as a price of 0 in the refund strip, which appears only
  // for REFUND_SUCCESS.
  const { reverseOrderId, outId, actualRefundAmount } = reverseOrder;
  // An empty result hides the strip with the reason.
  const reason = rejectReasonOf(reverseOrder, rejectReason);
  // Derived from the operations, not from a status field. It replaces the platform's status text
  // with 待确认收货 and adds a strip that leads to the detail, where receipt is confirmed.
  const isComing = awaitsReceipt(operations);
  // Open claims and goods to be received come first, whatever outId says. Otherwise REFUND_SUCCESS
  // gives #47964D, while a null outId looks up '' and ends at #999.
  const color = isInProgress || isComing ? '#F8A306' : (COLORS[outId ?? ''] ?? '#999');
  // Shared by the goods lines and the strip about goods on their way, so both lead to the same
  // claim.
  const openDetail = () => NavigationService.navigate('ASDetail', { asid: reverseOrderId });
  return (
    <Card
      item={reverseOrder}
      status={
        <Text style={[styles.status, { color }]}>
          {isComing ? '待确认收货' : roleStatusDisplayMap?.BUYER}
        </Text>
      }
    >
      {claimedLines(reverseOrder).map((line) => (
        <AfterSaleLineCard key={line.orderLineId} line={line} onPress={openDetail} />
      ))}
      {isComing ? (
        <Text accessibilityRole="link" onPress={openDetail} style={styles.strip}>
          <Text style={styles.bold}>换货商品已寄出：</Text>
          收到后请在售后详情中确认收货
        </Text>
      ) : null}
      {outId === 'REFUND_SUCCESS' ? (
        <Text numberOfLines={1} style={styles.strip}>
          <Text style={styles.bold}>退款成功：</Text>
          {`退款金额¥${formatPrice(actualRefundAmount ?? 0)}`}
        </Text>
      ) : null}
      {reason ? (
        <Text numberOfLines={1} style={[styles.strip, styles.refused]}>
          <Text style={styles.bold}>拒绝原因：</Text>
          {reason}
        </Text>
      ) : null}
      <View style={styles.buttons}>
        <ActionButton actionText="联系客服" onPress={openChat} />
        <AfterSaleOperations
          operations={operations}
          reverseOrder={reverseOrder}
          run={run}
          refreshData={refreshData}
        />
      </View>
    </Card>
  );
}

type CardProps = {
  /**
   * The few fields that an order and a claim have in common, so that either can be passed as it
   * is. For a claim, orderId is the order's number, not the claim's.
   */
  item: Seller & { orderId: Id; createdAt?: string };
  /**
   * Left out for claimable orders; the seller then stands alone in the top row.
   */
  status?: ReactNode;
  children: ReactNode;
};

/**
 * The frame around both cards. The children follow the two header rows directly, so each card
 * decides the order of its lines, strips and buttons.
 */
const Card = ({ item, status, children }: CardProps) => (
  <View style={styles.card}>
    <View style={styles.between}>
      <SellerName order={item} />
      {status}
    </View>
    <View style={styles.between}>
      <Text selectable style={styles.note}>
        订单编号
        <ColonText />
        {item.orderId}
      </Text>
      <Text style={styles.note}>{formatDate(item.createdAt)}</Text>
    </View>
    {children}
  </View>
);

/**
 * The status has an automatic left margin, which keeps it at the right edge of its row. Buttons
 * may wrap, so many operations grow the card downwards.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12, rowGap: 4 },
  between: { flexDirection: 'row', justifyContent: 'space-between', columnGap: 8 },
  status: { marginLeft: 'auto', fontSize: 14, lineHeight: 20 },
  note: { fontSize: 12, lineHeight: 18, color: '$gray' },
  strip: {
    paddingHorizontal: 8,
    paddingVertical: 6,
    borderRadius: 6,
    fontSize: 13,
    lineHeight: 18,
    color: '$darkGray',
    backgroundColor: '$colorBackground',
  },
  refused: { color: '$primaryColor', backgroundColor: '#FFF0EF' },
  bold: { fontWeight: 'bold' },
  // The buttons for the whole card, apart from those of single goods.
  buttons: {
    minHeight: 44,
    marginTop: 4,
    borderTopWidth: 0.5,
    borderColor: '$colorBorder',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'flex-end',
  },
});
