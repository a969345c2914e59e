/*
 * Draws one order as a card whose upper part opens the order's detail page when pressed. Goods
 * chooses between a strip of pictures and a single named item, and Amounts adds notes and sums
 * unless the card is short. The buttons below appear only when the parent passes handling, whose
 * run and refreshData go on to CustomerOrderActions. Everything shown comes from the order row
 * that the list has already loaded, apart from what child components may add.
 */
import { ScrollView, Text, View } from 'react-native';
import { CopyButton } from '@/components/button/CopyButton';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { createStyle, whiteCard } from '@/components/theme';
import { GoodsPicture } from '@/domain/goods/GoodsPicture';
import { ModifiedGoods } from '@/domain/order/ModifiedGoods';
import { yuan } from '@/domain/order/texts';
import { NavigationService } from '@/kernel/navigation';
import type { Run } from '@/kernel/useBusy';
import type { SalesmanOrderRow } from '../api';
import { isOver, isPaidTogether } from '../lib/orderState';
import { shopText } from '../lib/texts';
import { CustomerOrderActions } from './CustomerOrderActions';
import { MergedPayment } from './MergedPayment';
import { OrderTags } from './OrderTags';

/**
 * isShort and handling are independent: a short card can have buttons, and a full one can lack
 * them.
 */
type Props = {
  order: SalesmanOrderRow;
  /** The list is a shop's history of old orders. */
  isQueryHistoryOrder?: boolean;
  /** Shows the sum beside the goods, and leaves out notes and changed prices. */
  isShort?: boolean;
  /** Without it the card has no buttons, as in the results of a search. */
  handling?: {
    /** The page's own `run`, which does one thing at a time. */
    run: Run;
    /** Called after each change. */
    refreshData: () => unknown;
  };
};

/** An order in any of a salesman's lists. */
export function CustomerOrder({ order, isQueryHistoryOrder, isShort = false, handling }: Props) {
  const { orderCode, orderSts, ordertime, authName, channelName } = order;
  // Hands the detail page what the row already knows, along with the history flag of the list it
  // came from. Null channel fields are turned into undefined, so that they count as not given.
  const open = () =>
    NavigationService.push('OrderTraceDetail', {
      orderId: order.orderid,
      orderCode,
      orderSts,
      channelName: channelName ?? undefined,
      authId: order.authId,
      authName,
      channelId: order.channelId ?? undefined,
      isQueryHistoryOrder,
    });
  // The buttons stand outside PressCard, so they are not part of the area that opens the order.
  // The customer given to them is built from this row's own shop and buyer, which ties actions
  // such as buying again to the shop that ordered. An order that is over has its state in grey,
  // and one paid together with others gets a MergedPayment line for its purchase order.
  return (
    <View style={styles.card}>
      <PressCard onPress={open}>
        <View style={styles.between}>
          <CardTitle name={`${authName}的订单${orderCode}`} style={styles.tags}>
            <Text style={styles.code}>{orderCode}</Text>
            <OrderTags order={order} />
          </CardTitle>
          <CopyButton text={orderCode} what="订单号" />
          <Text style={[styles.state, isOver(order) && styles.over]}>{orderSts}</Text>
        </View>
        <View style={styles.between}>
          <Text style={styles.note}>{ordertime}</Text>
          <Text numberOfLines={1} style={[styles.note, styles.shop]}>
            {shopText(authName, channelName)}
          </Text>
        </View>
        <View style={styles.goods}>
          <Goods order={order} />
          {isShort ? (
            <View style={styles.sum}>
              <Text style={styles.money}>{yuan(order.money)}</Text>
              <Text style={styles.note}>{`共${order.totalQuantity}pcs`}</Text>
            </View>
          ) : null}
        </View>
        {isShort ? null : <Amounts order={order} />}
        {isPaidTogether(order) ? (
          <MergedPayment purchaseOrderId={order.purchaseOrderId} style={styles.merged} />
        ) : null}
      </PressCard>
      {handling ? (
        <CustomerOrderActions
          {...handling}
          order={order}
          operations={order.operations}
          customer={{
            buyerId: order.buyerId,
            authId: order.authId,
            shopName: authName,
            customerChannelId: order.channelId ?? undefined,
          }}
        />
      ) : null}
    </View>
  );
}

/** One kind of goods is shown with its name, several kinds only as pictures. */
function Goods({ order }: { order: SalesmanOrderRow }) {
  const { skuImgs, supportReturns, mainImg, skuName, supportReturn } = order;
  // A filled skuImgs decides for the strip; null, missing or empty falls through to the single
  // item. supportReturns is matched to the pictures by position, and only an explicit false marks
  // a picture. With three pictures and [true, false], the second is marked, while the third finds
  // undefined and stays unmarked.
  if (skuImgs?.length)
    return (
      <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.strip}>
        {skuImgs.map((image, at) => (
          <GoodsPicture
            // biome-ignore lint/suspicious/noArrayIndexKey: two lines may have one picture
            key={at}
            src={image}
            size={64}
            notSupportReturn={supportReturns?.[at] === false}
            style={styles.picture}
          />
        ))}
      </ScrollView>
    );
  // The same rule holds here: null or a missing supportReturn does not mark the goods as not
  // returnable.
  return (
    <>
      <GoodsPicture src={mainImg} size={64} notSupportReturn={supportReturn === false} />
      <Text numberOfLines={2} style={styles.name}>
        {skuName}
      </Text>
    </>
  );
}

/**
 * The lower part of a full card: notes first, each only if it has text, then what is to be paid.
 * For a changed order the lines that were modified come next, followed by the sum before the
 * change and the sum now. Otherwise there is one line with the pieces and the sum.
 */
function Amounts({ order }: { order: SalesmanOrderRow }) {
  // Both sums are in fen and pass through yuan() for display. oldMoney is read only when
  // isModifyOrder is set, and it may be missing from the row.
  const { buyerRemark, shippingRemark, isModifyOrder, totalQuantity, oldMoney, money } = order;
  // The count is the order's total over all its goods: a totalQuantity of 12 gives 共12pcs商品. In a
  // changed order it stands only on the line with the old sum.
  const pieces = `共${totalQuantity}pcs商品`;
  // Kept as an element because both branches below nest it in their grey line, where it keeps its
  // own size and price colour.
  const due = <Text style={styles.money}>{yuan(money)}</Text>;
  return (
    <>
      {buyerRemark ? <Remark label="买家留言" text={buyerRemark} /> : null}
      {shippingRemark ? <Remark label="备注" text={shippingRemark} /> : null}
      {isModifyOrder ? (
        <>
          <ModifiedGoods lines={order.modifyOrderLineInfoList} />
          <Text style={styles.due}>{`${pieces} 修改前需付款: ${yuan(oldMoney)}`}</Text>
          <Text style={styles.due}>需付款: {due}</Text>
        </>
      ) : (
        <Text style={styles.due}>
          {`${pieces}  需付款: `}
          {due}
        </Text>
      )}
    </>
  );
}

/**
 * A long note is cut to one line, so that it can't stretch the card in a list.
 */
const Remark = ({ label, text }: { label: string; text: string }) => (
  <View style={styles.remark}>
    <Text style={styles.note}>{label}</Text>
    <Text numberOfLines={1} style={styles.remarkText}>
      {text}
    </Text>
  </View>
);

/**
 * The automatic left margin of state pushes it to the right edge, whatever the width of the code
 * and tags before it. over sets only a colour and must come after state in the style array, as the
 * later entry wins.
 */
const styles = createStyle({
  card: { ...whiteCard, padding: 12 },
  between: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    marginBottom: 4,
  },
  tags: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  code: { fontSize: 14, lineHeight: 20, fontWeight: '600', color: '$darkGray' },
  state: { marginLeft: 'auto', fontSize: 14, lineHeight: 20, color: '#F8A306' },
  over: { color: '$lightGray' },
  note: { fontSize: 12, lineHeight: 18, color: '$gray' },
  shop: { flex: 1, textAlign: 'right' },
  goods: { flexDirection: 'row', alignItems: 'center', columnGap: 10, paddingVertical: 10 },
  strip: { flex: 1 },
  picture: { marginRight: 8 },
  name: { flex: 1, fontSize: 14, lineHeight: 20, color: '$darkGray' },
  sum: { alignItems: 'flex-end' },
  money: { fontSize: 15, lineHeight: 22, fontWeight: '600', color: '$price_color' },
  due: { marginVertical: 2, fontSize: 13, lineHeight: 22, color: '$gray', textAlign: 'right' },
  merged: { marginBottom: 4, textAlign: 'right' },
  remark: { flexDirection: 'row', columnGap: 8, paddingVertical: 2 },
  remarkText: { flex: 1, fontSize: 12, lineHeight: 18, color: '$darkGray' },
});
