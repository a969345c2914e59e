/*
 * Prepares the orders of a salesman's customers for his list and his detail page. The customers at
 * his present operator decide which orders he sees. Both views start from the same head, which
 * takes most amounts and texts from the record drawn for the order, and add their own fields to
 * it. Everything here only reads the state.
 */
import type { SalesmanOrderDetail, SalesmanOrderLine, SalesmanOrderRow } from '@/customers/api';
import type { OrderLine as LineRecord } from '@/domain/order/orderRecord';
import { type Call, userOf } from '../../call';
import type { PlatformState } from '../../state';
import type { Order, OrderLine } from '../../state/orders';
import { findSku } from '../goods/stock';
import { currentRelation } from '../people/relations';
import { customersOf, salesmanOf } from '../people/salesmen';
import { salesmanOperations } from './orderOperations';
import { drawOrder } from './orderRecords';
import { statusOf } from './orders';
import { termsOf } from './priceChange';
import { findPurchase } from './purchases';

/** A salesman's customers at his present operator. Partners see the same pages, but have no customers. */
export function servedCustomers(call: Call) {
  // Undefined without a current relation, which then matches no customer that has a seller.
  const operatorId = currentRelation(call)?.sellerId;
  const user = userOf(call);
  return customersOf(call.state, user.kind === 'partner' ? user : salesmanOf(call)).filter(
    ({ sellerId }) => sellerId === operatorId,
  );
}

/** The customers whose orders a salesman sees: those that have applied for certification. */
export const servedShops = (call: Call) => servedCustomers(call).filter(({ authId }) => authId);

/** The orders of a salesman's shops, the newest first. */
export function servedOrders(call: Call): Order[] {
  // Maps each shop to its seller. An order must match both, so what a shop ordered at another
  // operator stays hidden, as do orders without an authId.
  const shops = new Map(servedShops(call).map(({ authId, sellerId }) => [authId, sellerId]));
  // Orders placed at the same moment are sorted by id, the higher one first, which keeps the list
  // stable. The filter has already copied the array, so the state keeps its order.
  return call.state.orders
    .filter(({ authId, operatorId, deletedAt }) => !deletedAt && shops.get(authId) === operatorId)
    .sort((one, other) => other.placedAt - one.placedAt || other.id - one.id);
}

/**
 * Closed orders have no text here; theirs depends on who closed them and is chosen before this
 * table is read.
 */
const STATES: Record<number, string> = {
  100: '待付款',
  201: '待付尾款',
  200: '待发货',
  300: '已发货',
  302: '部分发货',
  400: '已签收',
  401: '部分收货',
};

/** The part of an order that a salesman sees both in lists and on its page. */
function drawHead(state: PlatformState, order: Order, origin: string) {
  const { order: record, orderLines } = drawOrder(state, order, origin);
  const status = statusOf(order);
  // Any other closing, such as one by timeout, counts as closed and not as cancelled.
  const isCancelled = order.closed?.by === 'buyer';
  const shop = state.certifications.find(({ id }) => id === order.authId);
  // An order closed by its buyer shows 订单已取消 with REVERSE_STATUS_CANCELLED, one closed otherwise
  // 订单已关闭 with REVERSE_STATUS_CLOSED; an open one has no orderStatus. At 201 the payStatus is
  // already PAID, because the deposit has been paid and just the rest is due.
  return {
    record,
    orderLines,
    shop,
    state: order.closed ? (isCancelled ? '订单已取消' : '订单已关闭') : (STATES[status] ?? ''),
    head: {
      purchaseOrderId: order.purchaseId,
      buyerId: order.buyerId,
      authName: shop?.shopName ?? '',
      valetId: order.valetId ?? 0,
      paymentMethod: record.paymentInfos?.[0]?.paymentMethod,
      buyerRemark: order.note,
      shippingRemark: order.remark,
      isModifyOrder: record.isModifyOrder,
      modifyOrderLineInfoList: record.modifyOrderLineInfoList,
      payStatus: status === 100 ? 'PAY_STATUS_UN_PAID' : 'PAY_STATUS_PAID',
      orderStatus: order.closed && `REVERSE_STATUS_${isCancelled ? 'CANCELLED' : 'CLOSED'}`,
      orderType: record.orderType,
      isInGroup: record.isInGroup,
    },
    operations: salesmanOperations(state, order, findPurchase(state, order.purchaseId)),
  };
}

/**
 * Draws one row of the list. The text for the state is left in rest, since the name state already
 * belongs to the platform's state here.
 */
export function drawServedRow(
  state: PlatformState,
  order: Order,
  origin: string,
): SalesmanOrderRow {
  const { head, record, orderLines, operations, shop, ...rest } = drawHead(state, order, origin);
  const [first] = orderLines;
  // A single line shows its picture and name, several show a row of pictures. An order without
  // lines takes the second form too, with empty arrays.
  const isSingle = orderLines.length === 1;
  return {
    ...head,
    id: order.id,
    orderid: order.id,
    orderCode: String(order.id),
    orderSts: rest.state,
    ordertime: record.createdAt ?? '',
    authId: order.authId ?? 0,
    channelId: shop?.channelId,
    channelName: shop?.channelName,
    isFactoryvalet: Boolean(order.isByFactory),
    ...(isSingle
      ? {
          mainImg: first?.skuInfo?.skuImage,
          skuName: first?.skuInfo?.skuName,
          supportReturn: first?.supportReturn,
        }
      : {
          skuImgs: orderLines.map(({ skuInfo }) => skuInfo?.skuImage ?? ''),
          supportReturns: orderLines.map(({ supportReturn }) => supportReturn ?? true),
        }),
    oldMoney: record.oldPaidFee,
    money: record.paidFee ?? 0,
    totalQuantity: record.totalQuantity ?? 0,
    operations,
  };
}

/**
 * Draws the page of one order. Lines are paired with their drawn records by position, so drawOrder
 * has to return them in the order of order.lines.
 */
export function drawServedOrder(
  state: PlatformState,
  order: Order,
  origin: string,
): SalesmanOrderDetail {
  const { head, record, orderLines, operations } = drawHead(state, order, origin);
  // The record may leave amounts out; 0 keeps the sums below from becoming NaN.
  const { totalFee = 0, shopDiscount = 0, platformDiscount = 0, paidFee = 0 } = record;
  const { benefitDiscount = 0, memberPointsDiscount = 0 } = record;
  const place = record.deliveryInfo;
  // For a changed price, the amount before the change is what is paid now plus what was taken off:
  // 9000 with 1000 lowered gives 10000. Without a change the field stays undefined. Missing parts
  // of the address become empty text when joined.
  return {
    ...head,
    orderId: order.id,
    buyerName: state.accounts.find(({ id }) => id === order.buyerId)?.name,
    storeName: head.authName,
    valetName: record.valetName,
    shippingAddressInfo: place && {
      receiveUserName: place.receiverName ?? '',
      mobile: place.receiverMobile ?? '',
      fullAddressDetail: [
        place.provinceName,
        place.cityName,
        place.districtName,
        place.streetName,
        place.detailAddress,
      ].join(''),
    },
    goods: order.lines.map((line, at) => drawServedLine(state, order, line, orderLines[at])),
    orderMoney: totalFee,
    displayShippingFee: record.originalShippingFee ?? 0,
    shopDiscount,
    // Includes points and gift cards, so that the page's sum is what the shop pays.
    platformDiscount: platformDiscount + benefitDiscount + memberPointsDiscount,
    oldPayMoney: record.oldPaidFee,
    payMoney: paidFee,
    changeBeforePaidAmount: order.priceChange && paidFee + order.sums.lowered,
    operationInfos: operations,
  };
}

/**
 * Combines the stored line, which has the prices, with its drawn record, which has the picture,
 * unit and quantity. Either the record or the goods may be missing; name and quantity then fall
 * back to empty text and 0.
 */
function drawServedLine(
  state: PlatformState,
  order: Order,
  line: OrderLine,
  drawn: LineRecord | undefined,
): SalesmanOrderLine {
  const { goods, sku } = findSku(state, line.skuId) ?? {};
  const { total, lowered } = line.sums;
  // The original discount leaves out what the salesman took off: 3 pieces at 1000 with a total of
  // 2500 and 200 lowered had 300 off before. Attribute names are matched to the sku's values by
  // position. The terms come last, so they win over fields of the same name.
  return {
    id: line.id,
    orderLineId: line.id,
    goodsid: line.skuId,
    goodsname: goods?.name ?? '',
    goodsUrl: drawn?.skuInfo?.skuImage,
    attributes: sku?.values.map((attrVal, at) => ({
      attrKey: goods?.attributes[at]?.name ?? '',
      attrVal,
    })),
    price: line.price,
    unit: drawn?.unit,
    qty: drawn?.quantity ?? 0,
    supportReturn: drawn?.supportReturn,
    masterId: line.masterId,
    isGift: Boolean(line.giftOf),
    originalDiscount: line.price * line.quantity - total - lowered,
    // 0 if this line's price was not changed.
    changedUnitPrice: order.priceChange?.prices[line.id] ?? 0,
    availableShipmentQuantity: drawn?.availableShipmentQuantity,
    ...termsOf(state, order, line),
  };
}
