/*
 * Lets buyers list, open, cancel, delete, receive and pay for their orders, and follow the
 * parcels. Most routes first pass the id through ownOrder, which refuses orders of other buyers,
 * and then hand the work to the order rules. Both lists share one search in page and differ only
 * in how they reckon its start. Orders and purchases have separate ids: closing works on a
 * purchase, which can hold several orders.
 */
import type { OrderPage } from '@/domain/order/api';
import type { MergePayInfo, OrderRecord } from '@/domain/order/orderRecord';
import type { ShipmentPackage } from '@/domain/order/parcels';
import type { TrackEvent, VendorCompany } from '@/orders/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { couriers } from '../data/couriers';
import { operators, vendors } from '../data/operators';
import { addAgain } from '../rules/carts/carts';
import { mayComment } from '../rules/goods/comments';
import { findSku } from '../rules/goods/stock';
import { cancel } from '../rules/money/money';
import { findOrder, receive } from '../rules/orders/deliveries';
import { mayClaim, parcelOperations } from '../rules/orders/orderOperations';
import {
  drawLine,
  drawMergePay,
  drawOrder,
  POSTPONE_DAYS,
  wechatPaymentOf,
} from '../rules/orders/orderRecords';
import { statusOf } from '../rules/orders/orders';
import { findPurchase, mergePurchases } from '../rules/orders/purchases';
import { shopOf } from '../rules/people/buying';
import type { PlatformState } from '../state';
import type { Order } from '../state/orders';
import { timeText } from '../time';

/** Some statuses that the client asks for include others. */
const STATUSES: Record<string, number[]> = { 100: [100, 201], 300: [300, 302, 401] };

/** Buyers' orders and their deliveries. */
export const orderRoutes: Routes = {
  'GET /api/trade/order/management/buyer/app/list': (call): OrderPage => {
    const { afterId, pageSize } = call.query;
    // Here afterId is the number of orders to skip, not an order's id: 20 with a page size of 10
    // gives the 21st to the 30th order.
    return page(call, Number(afterId) || 0, Number(pageSize) || 10);
  },

  'GET /api/trade/order/management/buyer/list': (call): OrderPage => {
    const pageSize = Number(call.query.pageSize) || 10;
    // Pages count from 1, so page 3 with 20 orders each starts at 40.
    return page(call, ((Number(call.query.pageNo) || 1) - 1) * pageSize, pageSize);
  },

  'GET /api/trade/order/management/buyer/order/{id}/detail': (call): OrderRecord =>
    drawOrder(call.state, ownOrder(call, call.params.id), call.origin),

  'PUT /api/trade/order/management/buyer/close/{id}': (call) => {
    // The id belongs to a purchase, so ownOrder can't check it and the buyer is compared here.
    const purchase = findPurchase(call.state, Number(call.params.id));
    if (purchase.buyerId !== userOf(call).id) throw new Refusal('订单不存在');
    cancel(call.state, purchase.id, 'buyer');
    return true;
  },

  'POST /api/trade/order/management/buyer/deleteOrder': (call) => {
    const order = ownOrder(call, call.body.orderId);
    // An order can be deleted at status 400 or once it is closed, so one that is still under way
    // stays in the buyer's list.
    if (statusOf(order) !== 400 && !order.closed) throw new Refusal('订单当前不能删除');
    // Only the time is noted. The order stays in the state, and page leaves it out of the lists.
    order.deletedAt = Date.now();
    return true;
  },

  'PUT /api/trade/order/management/buyer/confirm': (call) => {
    const { orderId, shipmentInfoId } = call.body;
    // ownOrder runs before receive and throws for another buyer's order, so nothing is received
    // then.
    receive(call.state, ownOrder(call, orderId).id, [Number(shipmentInfoId)]);
    return true;
  },

  'PUT /api/trade/order/management/buyer/batch/confirm': (call) => {
    const { orderId, shipmentInfoIdList = [] } = call.body;
    receive(call.state, ownOrder(call, orderId).id, shipmentInfoIdList.map(Number));
    return true;
  },

  'PUT /api/trade/order/management/buyer/postpone': (call) => {
    const { orderId, shipmentInfoId } = call.body;
    const { parcels } = ownOrder(call, orderId);
    const parcel = parcels.find(({ id }) => id === Number(shipmentInfoId));
    if (!parcel || parcel.receivedAt) throw new Refusal('没有待收货的包裹');
    // The field is also the mark that the parcel has been postponed, so it must stay unset until
    // then.
    if (parcel.postponedDays) throw new Refusal('每个包裹只能延长一次收货时间');
    parcel.postponedDays = POSTPONE_DAYS;
    return true;
  },

  'POST /api/trade/order/management/buyer/checkWXConfirm': ({ state, body }) =>
    state.orders.some(
      (order) =>
        body.transaction_id &&
        wechatPaymentOf(order) === body.transaction_id &&
        order.parcels.some(({ receivedAt }) => !receivedAt),
    ),

  'POST /api/trade/order/management/merge/statistics': (call): MergePayInfo => {
    // The body can be one id or a list of ids, and flat makes a plain list of both. A null body
    // becomes an empty list, which is refused below.
    const orders = [call.body ?? []].flat().map((id) => ownOrder(call, id));
    if (!orders.length) throw new Refusal('请选择要合并支付的订单');
    return drawMergePay(call.state, orders, call.origin);
  },

  'POST /api/trade/order/management/buyer/merge/pay': (call) => {
    const asked: { orderId: unknown; purchaseOrderId: unknown }[] = call.body.orders ?? [];
    const purchaseIds = asked.map(({ orderId, purchaseOrderId }) => {
      // The client names the purchase that it last saw for each order, and the order's present one
      // must still agree.
      const { purchaseId } = ownOrder(call, orderId);
      // The order has been merged into another purchase meanwhile.
      if (purchaseId !== Number(purchaseOrderId)) throw new Refusal('所选订单不能合并支付');
      return purchaseId;
    });
    // Two orders of the same purchase put its id into this list twice.
    return mergePurchases(call.state, userOf(call).id, purchaseIds).id;
  },

  'GET /api/trade/order/management/shipment/info': (call): ShipmentPackage[] => {
    const { state, query, origin } = call;
    const order = ownOrder(call, query.orderId);
    // A parcel without a courier is brought by a driver, so it has a driver's name and phone,
    // while one with a courier leaves them empty. An unknown courier code is shown as it is.
    return order.parcels.map((parcel) => ({
      shipmentInfoId: parcel.id,
      status: parcel.receivedAt ? 400 : 300,
      corpCode: parcel.courier,
      corpName: parcel.courier && (couriers[parcel.courier] ?? parcel.courier),
      trackingNum: parcel.trackingNumber,
      driverName: parcel.courier ? '' : '赵师傅',
      driverPhone: parcel.courier ? '' : '13900000188',
      packageOperations: parcelOperations(parcel),
      postponeConfirmPeriod: POSTPONE_DAYS,
      items: parcel.lines.flatMap(({ lineId, quantity }) => {
        // A parcel line holds just a line id and a quantity, so the goods come from the order's
        // own line. If that isn't found, the empty list makes flatMap skip the item.
        const line = order.lines.find(({ id }) => id === lineId);
        if (!line) return [];
        const { skuInfo, ...rest } = drawLine(state, order, line, origin);
        const { skuId, skuExtra, ...sku } = skuInfo ?? {};
        // The order of the spreads decides which value wins. The quantity comes last because it
        // must be the parcel's: of a line of 10 pieces, a parcel with 4 shows 4.
        return { ...sku, ...rest, quantity };
      }),
    }));
  },

  'GET /api/trade/order/management/common/express/track/query': ({
    state,
    query,
  }): TrackEvent[] => {
    // Searches the parcels of orders, then those of claims, both sent back and sent as a
    // replacement. A parcel without a tracking number never matches, not even a query without one.
    const parcel = [
      ...state.orders.flatMap(({ parcels }) => parcels),
      ...state.claims.flatMap(({ sentBack, replaced }) => [sentBack ?? [], replaced ?? []].flat()),
    ].find(({ trackingNumber }) => trackingNumber && trackingNumber === query.trackingNum);
    if (!parcel) return [];
    const { shippedAt, receivedAt } = parcel;
    const hour = 3_600_000;
    // The journey is reckoned from the time of shipping alone, with stops after 2, 6 and 9 hours.
    const steps: [number, string][] = [
      [shippedAt, '包裹已交给快递员'],
      [shippedAt + 2 * hour, '快件已到达【北京朝阳集散中心】'],
      [shippedAt + 6 * hour, '快件已发往【北京望京营业点】'],
      [shippedAt + 9 * hour, `单号${query.trackingNum}正在派送，请保持电话畅通`],
    ];
    // Shows only what lies in the past. A parcel shipped at 8:00 has three steps at 15:00, those
    // of 8:00, 10:00 and 14:00. If it was received at 11:00, only the first two remain and the
    // receipt follows them.
    const known = steps.filter(([at]) => at < (receivedAt ?? Date.now()));
    if (receivedAt) known.push([receivedAt, '快件已签收，感谢使用']);
    // The steps were built from the oldest on, and the client gets the newest first.
    return known.reverse().map(([at, context]) => ({ context, formatTime: timeText(at) }));
  },

  'GET /api/item/shop/renderVendor': ({ query }): VendorCompany => {
    const id = Number(query.id);
    const vendor = vendors.find((each) => each.id === id);
    const operator = operators.find(({ sellerId }) => sellerId === id);
    // Vendors and operators are looked up by the same id, and a vendor's name wins if both are
    // found.
    const name = vendor?.name ?? operator?.sellerName;
    if (!name) throw new Refusal('供应商不存在');
    return {
      name,
      tin: `91110105MA0${String(id).padStart(7, '0')}`,
      shopNames: vendor ? '绿源食品有限公司' : '',
      extra: { contactName: vendor ? '吕源' : '王海涛', contactMobile: '13900000166' },
      address: vendor ? '北京市朝阳区酒仙桥路12号' : '北京市朝阳区望京东路8号',
    };
  },

  /** Puts the goods of an order into the cart. */
  'POST /api/trade/cart/addBatch': (call) => {
    const { orderId, userId, customerAuthId } = call.body;
    const owner = shopOf(call, userId, customerAuthId);
    const order = findOrder(call.state, Number(orderId));
    // Compared with the buyer of the shop whose cart is filled, not with the visitor as in
    // ownOrder.
    if (order.buyerId !== owner.buyerId) throw new Refusal('订单不存在');
    // Gifts and exchange goods are left out, so only the lines without such a tie to another go
    // back into the cart.
    const bought = order.lines.filter(({ giftOf, exchangeOf }) => !giftOf && !exchangeOf);
    addAgain(call.state, owner, bought);
    return true;
  },
};

/** Finds an order by its id, if it is the visitor's own. */
export function ownOrder(call: Call, id: unknown): Order {
  // The id may be a number or a text, as it comes from queries, paths and bodies. The check is
  // made against the signed-in user on each call, so callers can change the order they get.
  const order = findOrder(call.state, Number(id));
  if (order.buyerId !== userOf(call).id) throw new Refusal('订单不存在');
  return order;
}

function page(call: Call, start: number, size: number): OrderPage {
  const { state, query, origin } = call;
  const { id } = userOf(call);
  // Status 100 becomes 100 and 201 by the table, 400 stands for itself, and no status gives an
  // empty list, which below means no restriction.
  const statuses = STATUSES[query.status ?? ''] ?? (query.status ? [Number(query.status)] : []);
  const found = state.orders
    .filter((order) => {
      // These two checks come first, so no other filter can bring back a deleted order or another
      // buyer's.
      if (order.buyerId !== id || order.deletedAt) return false;
      if (query.orderId && order.id !== Number(query.orderId)) return false;
      // This search returns early, so the status and canComment have no effect on it.
      if (query.readyToApplyReverse) return mayClaim(state, order) && matches(state, order, query);
      if (statuses.length && !statuses.includes(statusOf(order))) return false;
      if (query.canComment && !mayComment(state, order)) return false;
      return matches(state, order, query);
    })
    .sort((one, other) => other.placedAt - one.placedAt || other.id - one.id);
  // Only the requested slice is drawn, while the total counts all matches.
  return {
    data: found.slice(start, start + size).map((order) => drawOrder(state, order, origin)),
    total: found.length,
  };
}

/** Searches order number, goods and seller for a word, or the goods for a bar code. */
function matches(state: PlatformState, order: Order, { keyword, barcode }: Call['query']): boolean {
  // SKUs that are no longer found drop out, so such an order can still be found by its number or
  // seller, but not by those goods.
  const skus = order.lines.flatMap(({ skuId }) => findSku(state, skuId) ?? []);
  // A bar code takes precedence over a keyword and must match in full. A keyword may be part of a
  // name or number, or a whole bar code.
  if (barcode) return skus.some(({ sku }) => sku.barcode === barcode);
  if (!keyword) return true;
  const { sellerName = '' } = operators.find((each) => each.sellerId === order.operatorId) ?? {};
  const texts = [String(order.id), sellerName, ...skus.map(({ goods }) => goods.name)];
  return (
    texts.some((text) => text.includes(keyword)) || skus.some(({ sku }) => sku.barcode === keyword)
  );
}
