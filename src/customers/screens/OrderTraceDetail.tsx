/*
 * Loads one order and shows it as a column of cards for receiver, customer, goods, remark and
 * amounts, with the actions on it in the footer. The route tells which order to load and also
 * brings what its list knew, such as the channel's name and a state for the title until the order
 * is there. Actions run through the page's busy state and get record.reload, so that title, cards
 * and buttons can follow the changed order. Sums are added up in fen and turned into text by yuan
 * only for display.
 */
import { Text, View } from 'react-native';
import { CopyButton } from '@/components/button/CopyButton';
import { Icon } from '@/components/icons/Icon';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle, themes } from '@/components/theme';
import { SupportReturnUtils } from '@/domain/goods/CornerTag';
import { GoodsRow, goodsRow } from '@/domain/order/GoodsRow';
import { FeeRow, InfoCard, InfoRow } from '@/domain/order/InfoCard';
import { lineKind } from '@/domain/order/lineKinds';
import { ModifiedGoods } from '@/domain/order/ModifiedGoods';
import { yuan } from '@/domain/order/texts';
import { formatUnit } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { getOrderDetail, type SalesmanOrderDetail, type SalesmanOrderLine } from '../api';
import { CustomerOrderActions } from '../components/CustomerOrderActions';
import { MergedPayment } from '../components/MergedPayment';
import { OrderTags } from '../components/OrderTags';
import { isOver, isPaidTogether, stateText } from '../lib/orderState';
import { channelText, cut } from '../lib/texts';

/** An order of a customer's, as his salesman sees it. */
export default function OrderTraceDetail({ route }: ScreenProps<'OrderTraceDetail'>) {
  const { orderId, orderSts, channelName, isQueryHistoryOrder } = route.params;
  // These describe the shop that the order is opened for. Without an authId the actions get no
  // customer, and buying again isn't offered; with one, the cart opens for this shop, even if
  // another shop of the same owner had ordered.
  const { authId, authName, channelId } = route.params;
  // Loads again when the id or the history flag changes, and when the page is shown again, as the
  // order may have been paid or closed in the meantime.
  const record = useRecord(
    () => getOrderDetail(orderId, isQueryHistoryOrder),
    [orderId, isQueryHistoryOrder],
    { reloadOnShow: true },
  );
  const { isBusy, run } = useBusy();
  // The check mark is left out only for a loaded order that is over; while the order is loading,
  // it already stands beside the state from the route.
  return (
    <RecordPage
      title={
        <View style={styles.title}>
          {record.value && isOver(record.value) ? null : (
            <Icon type="ic-succ" size={18} color={themes.$primaryColor} />
          )}
          <Text accessibilityRole="header" style={styles.state}>
            {stateText(record.value, orderSts)}
          </Text>
        </View>
      }
      record={record}
      busy={isBusy}
      absent="订单不存在"
      contentStyle={styles.content}
      footer={(order) => (
        <CustomerOrderActions
          order={order}
          operations={order.operationInfos}
          customer={
            authId
              ? {
                  buyerId: order.buyerId,
                  authId,
                  shopName: authName,
                  customerChannelId: channelId,
                }
              : undefined
          }
          run={run}
          refreshData={record.reload}
          outStyles={styles.actions}
        />
      )}
    >
      {(order) => (
        <>
          <Text style={styles.shop}>{`${order.storeName ?? ''}${channelText(channelName)}`}</Text>
          <Receiver order={order} />
          <InfoCard>
            <InfoRow label="下单客户" value={cut(order.buyerName, 19)} />
            {order.valetId ? <InfoRow label="代下单业务员" value={order.valetName} /> : null}
          </InfoCard>
          <GoodsCard order={order} orderId={orderId} />
          {order.shippingRemark ? (
            <InfoCard>
              <InfoRow label="订单备注" value={order.shippingRemark} lines={5} />
            </InfoCard>
          ) : null}
          <Amounts order={order} />
        </>
      )}
    </RecordPage>
  );
}

/**
 * Draws nothing for an order without an address. Parts that are undefined become empty text, or
 * the template strings below would print the word undefined.
 */
function Receiver({ order: { shippingAddressInfo } }: { order: SalesmanOrderDetail }) {
  if (!shippingAddressInfo) return null;
  const { receiveUserName = '', mobile = '', fullAddressDetail = '' } = shippingAddressInfo;
  return (
    <InfoCard style={styles.receiver}>
      <Icon type="ic-zorva-dizhi" size={20} color="#F51E1D" />
      <View style={styles.grown}>
        <Text style={styles.name}>{`${receiveUserName}  ${mobile}`}</Text>
        <Text style={styles.place}>{`地址：${fullAddressDetail}`}</Text>
      </View>
    </InfoCard>
  );
}

/**
 * The number shown and copied is the one from the route, not a field of the loaded order. The tags
 * are given the payment method and nothing else of the order.
 */
function GoodsCard({ order, orderId }: { order: SalesmanOrderDetail; orderId: number }) {
  const { goods, buyerRemark, paymentMethod, isModifyOrder } = order;
  // Adds up one figure over all lines. A missing quantity gives undefined or NaN, which counts as
  // 0 here; otherwise one such line would turn the whole sum into NaN. Two pieces at 4320 and
  // three at 100 make 5 pcs and 8640 + 300 = 8940 fen.
  const sum = (count: (line: SalesmanOrderLine) => number) =>
    goods.reduce((all, line) => all + (count(line) || 0), 0);
  return (
    <InfoCard>
      <View style={styles.number}>
        <Text style={styles.label}>订单号</Text>
        <Text style={styles.code}>{orderId}</Text>
        <OrderTags order={{ paymentMethod }} />
        <CopyButton text={String(orderId)} what="订单号" />
      </View>
      {goods.map((line) => (
        <Line key={line.id} line={line} />
      ))}
      {buyerRemark ? <InfoRow label="买家留言" value={buyerRemark} lines={5} /> : null}
      {isModifyOrder ? <ModifiedGoods lines={order.modifyOrderLineInfoList} /> : null}
      <Text style={styles.sum}>
        {`共${sum(({ qty }) => qty)}pcs  合计 `}
        <Text style={styles.money}>{yuan(sum(({ price, qty }) => price * qty))}</Text>
      </Text>
    </InfoCard>
  );
}

function Line({ line }: { line: SalesmanOrderLine }) {
  // Only an explicit false marks the goods as not returnable below; a line that doesn't tell gets
  // no such mark.
  const { orderLineId, masterId, isGift, attributes, supportReturn } = line;
  const { tag } = lineKind({ orderLineId, masterId: masterId ?? 0, isGift: isGift ? 1 : 0 });
  // Gives texts such as 颜色：红, joined by commas below. Without attributes, or with an empty list of
  // them, the length is undefined or 0 and the row is left out.
  const values = attributes?.map(({ attrKey, attrVal }) => `${attrKey}：${attrVal}`);
  return (
    <GoodsRow
      image={line.goodsUrl}
      tag={tag}
      mark={<SupportReturnUtils notSupportReturn={supportReturn === false} />}
    >
      <Text numberOfLines={2} style={goodsRow.name}>
        {line.goodsname}
      </Text>
      {values?.length ? (
        <Text numberOfLines={2} style={goodsRow.note}>
          {values.join(',')}
        </Text>
      ) : null}
      <View style={goodsRow.between}>
        <Text style={goodsRow.price}>
          {yuan(line.price)}
          <Text style={goodsRow.note}>{formatUnit(line.unit)}</Text>
        </Text>
        <Text style={goodsRow.quantity}>{`x${line.qty}`}</Text>
      </View>
    </GoodsRow>
  );
}

function Amounts({ order }: { order: SalesmanOrderDetail }) {
  const { derateMemberShipmentCost: waived, isModifyOrder } = order;
  // Waived freight is named in the label only, while the amount of the row stays
  // displayShippingFee. With 600 waived, the label carries what yuan makes of 600; with 0 or
  // nothing it is the plain word.
  const freight = waived ? `运费(限时减免${yuan(waived)})` : '运费';
  return (
    <InfoCard>
      <FeeRow isForced label="订单金额" fen={order.orderMoney} />
      <FeeRow isForced label={freight} fen={order.displayShippingFee} />
      <FeeRow isForced isDeduction label="店铺优惠" fen={order.shopDiscount} />
      <FeeRow isForced isDeduction label="平台优惠" fen={order.platformDiscount} />
      {isModifyOrder ? <FeeRow isForced label="修改前总额" fen={order.oldPayMoney} /> : null}
      <FeeRow isForced isHighlighted hasLine label="需付款" fen={order.payMoney} />
      {isPaidTogether(order) ? (
        <MergedPayment purchaseOrderId={order.purchaseOrderId} style={styles.merged} />
      ) : null}
    </InfoCard>
  );
}

/**
 * In the row of the order's number, the automatic right margin of code takes the free space, which
 * pushes tags and copy button to the right edge. A long number may shrink instead of driving them
 * out.
 */
const styles = createStyle({
  title: { flexDirection: 'row', alignItems: 'center', columnGap: 6 },
  state: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: '$darkGray' },
  content: { paddingBottom: 24 },
  shop: {
    marginTop: 12,
    marginHorizontal: 12,
    fontSize: 14,
    color: '$darkGray',
    textAlign: 'center',
  },
  receiver: { flexDirection: 'row', alignItems: 'center', columnGap: 10, paddingVertical: 12 },
  grown: { flex: 1, rowGap: 4 },
  name: { fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$darkGray' },
  place: { fontSize: 13, lineHeight: 18, color: '$gray' },
  number: { flexDirection: 'row', alignItems: 'center', columnGap: 8, paddingVertical: 6 },
  label: { fontSize: 14, lineHeight: 20, color: '$gray' },
  code: { flexShrink: 1, marginRight: 'auto', fontSize: 14, lineHeight: 20, color: '$darkGray' },
  merged: { paddingBottom: 4, textAlign: 'right' },
  sum: { marginTop: 8, fontSize: 13, lineHeight: 22, color: '$gray', textAlign: 'right' },
  money: { fontSize: 15, fontWeight: '600', color: '$darkGray' },
  actions: { paddingVertical: 6, paddingHorizontal: 12, backgroundColor: '$white' },
});
