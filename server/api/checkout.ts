/*
 * Prices the checkout page, remembers what was priced, and turns it into an order. Both render
 * paths store their quote through keep and hand its key to the client, which sends it back to page
 * through the goods or to place the order. create takes goods from the remembered ask, but
 * address, benefits and payment from the new request. The valet routes run the same functions for
 * a customer's shop, while the balance routes work on a purchase that already exists.
 */
import type { OrderGoodsPage } from '@/checkout/api';
import type {
  OrderCreateResult,
  PreOrderData,
  PurchaseStatus,
  WarehouseOrder,
} from '@/domain/checkout/api';
import type { Salesmen } from '@/domain/service/salesmen';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { configuration } from '../data/configuration';
import { deliversTo, operators } from '../data/operators';
import { daysIn } from '../rules/deals/memberships';
import { dueFor } from '../rules/money/money';
import { type Quote, quote } from '../rules/money/quote';
import { drawWarehouseOrders } from '../rules/orders/orderGoods';
import {
  drawAddress,
  drawBenefits,
  drawPresale,
  drawSums,
  payTypesFor,
} from '../rules/orders/orderRender';
import { readBenefits, readCoupons, readLines } from '../rules/orders/orderRequest';
import { ordersOf } from '../rules/orders/orders';
import {
  boughtWith,
  type OrderAsk,
  placeOrder,
  shopAddress,
  Unbuyable,
  whyNotOrder,
} from '../rules/orders/placeOrder';
import { findPurchase, quoteBalance, settleBalance } from '../rules/orders/purchases';
import { checkCertified, type Shop, shopOf } from '../rules/people/buying';
import { currentRelation } from '../rules/people/relations';
import type { PlatformState } from '../state';
import type { Address } from '../state/addresses';
import { keepNewest, nextId } from '../state/ids';
import type { Order, PayType, Purchase } from '../state/orders';

/** The checkout page, and placing orders. */
export const checkoutRoutes: Routes = {
  'POST /api/trade/buy/render-order': (call) => render(call, shopOf(call)),
  'POST /api/trade/buy/valets/render-order': (call) => render(call, customerOf(call)),

  'POST /api/trade/buy/create-order': (call) => create(call, shopOf(call)),
  'POST /api/trade/buy/valets/create-order': (call) => create(call, customerOf(call)),

  'POST /api/trade/buy/render-order-balance-due': (call): PreOrderData => {
    const { state, origin } = call;
    const purchase = ownPurchase(call);
    const priced = quoteBalance(state, purchase.id, readCoupons(call.body.couponParams));
    const address = purchase.address;
    // The goods list reads just the reader and the quote from what is kept, so the ask can go
    // without lines here.
    return {
      ...drawSums(priced, origin),
      ...drawBenefits(state, priced),
      cacheKey: keep(call, { buyerId: purchase.buyerId, operatorId: 0, lines: [] }, priced),
      orderList: drawWarehouseOrders(priced, origin).map(shorten),
      preSale: drawPresale(state, priced, 2, purchase.mobile),
      purchaseStatus: { canBuy: true },
      addressInfoList: address ? [drawAddress(address, true)] : [],
      shippingAddressLocked: true,
      visibleInfo: {
        addressInfoIsVisible: Boolean(address),
        nonCouponTotalVisible: true,
        platformCouponInfoIsVisible: true,
        zbCouponInfoIsVisible: true,
        buyerNoteIsVisible: false,
        memberPointsIsVisible: false,
        invoiceInfoIsVisible: false,
        invoiceIsEnable: false,
      },
      isTemp: false,
      supportVATInvoice: false,
    };
  },

  'POST /api/trade/buy/place-order-balance-due': (call): OrderCreateResult => {
    const { id } = ownPurchase(call);
    return resultOf(call.state, settleBalance(call.state, id, readCoupons(call.body.couponParams)));
  },

  'POST /api/trade/buy/render-order-list': (call): OrderGoodsPage => {
    const { body, state } = call;
    const rendered = state.renderedOrders.get(String(body.cacheKey));
    // The reader is the user who opened the checkout, not the buyer, so a salesman can page
    // through what he rendered for a customer. An unknown key gives undefined and ends in the same
    // refusal.
    if (rendered?.readerId !== userOf(call).id) throw new Refusal('订单信息已过期，请返回重新确认');
    // Drawn afresh from the kept quote and not shortened, so goods beyond the first eight of a row
    // can be reached.
    const order = drawWarehouseOrders(rendered.priced, call.origin).find(
      ({ warehouseInfo }) => warehouseInfo?.warehouseCode === body.warehouseCode,
    );
    // An unknown warehouse or row gives an empty list and a pageCount of 0, not an error.
    const groups = order?.activityOrderList?.[Number(body.arrayIndex)]?.orderLineGroups ?? [];
    // Number matters here, because the text '0' would count as true and select the gifts.
    const lines = groups
      .flatMap(
        (group) => (Number(body.isGift) ? group.giftOrderLineList : group.orderLineList) ?? [],
      )
      .map(({ lineId, ...line }) => line);
    // Missing, zero or unreadable values fall back to page 1 and 6 lines. With 14 lines, page 3 is
    // slice(12, 18), which holds the last 2, and pageCount is 3.
    const [pageNo, pageSize] = [Number(body.pageNo) || 1, Number(body.pageSize) || 6];
    return {
      orderLineList: lines.slice((pageNo - 1) * pageSize, pageNo * pageSize),
      pageCount: Math.ceil(lines.length / pageSize),
    };
  },

  'GET /api/user/web/userAuthentication/queryAllSalesManInfoForApp': (call): Salesmen => {
    userOf(call);
    const operator = operators.find(({ sellerId }) => sellerId === currentRelation(call)?.sellerId);
    // The origin is put before a picture's path if there is one; a missing avatar stays undefined.
    const person = ({ name, ...rest }: { name: string; mobile: string; avatar?: string }) => ({
      ...rest,
      nickname: name,
      avatar: rest.avatar && call.origin + rest.avatar,
    });
    return {
      salesman: operator?.salesman ? person(operator.salesman) : null,
      factorySalesman: operator?.factorySalesmen?.map(person) ?? [],
    };
  },
};

/**
 * The valet routes name the customer's account and certification in the body; the plain routes
 * leave both out.
 */
const customerOf = (call: Call) => shopOf(call, call.body.buyerId, call.body.authId);

/**
 * Draws the page even if the order can't be placed: the reason goes into purchaseStatus, so the
 * buyer still sees goods, sums and addresses and can change something.
 */
function render(call: Call, shop: Shop): PreOrderData {
  const { state, body, origin } = call;
  checkCertified(call, shop);
  const addresses = addressesFor(state, shop);
  // addressesFor puts the default address first, so that one is used if the request names none or
  // an unknown one.
  const address = addresses.find(({ id }) => id === Number(body.addressId)) ?? addresses[0];
  const operatorId = Number(body.operatorId) || shop.operatorId;
  const ask: OrderAsk = {
    buyerId: shop.buyerId,
    authId: shop.authId,
    operatorId,
    regionId: address?.regionId,
    lines: [],
    easyOrderId: Number(body.zupOrderId) || undefined,
    teamId: Number(body.orderLineList?.[0]?.teamworkId) || undefined,
    ...readBenefits(call),
  };
  // readLines needs the rest of the ask, so the ask is built with empty lines first and completed
  // here, before it is priced.
  ask.lines = readLines(state, ask, body.orderLineList);
  const priced = quote(state, ask);
  const isDeposit = priced.lines.some(({ presale }) => presale);
  // If daysIn finds something for the ask, nothing is sent: the rows lose their warehouseInfo, the
  // delivery range doesn't matter, and create accepts the order without an address.
  const isSent = !daysIn(state, ask);
  // A buyer without an address isn't held back here; create demands one later if the goods are
  // sent.
  const isInRange = !address || deliversTo(operatorId, address.regionId) || !isSent;
  const buyer = state.accounts.find(({ id }) => id === shop.buyerId);
  return {
    ...drawSums(priced, origin),
    ...drawBenefits(state, priced),
    cacheKey: keep(call, ask, priced),
    orderList: drawWarehouseOrders(priced, origin)
      .map(shorten)
      .map(({ warehouseInfo, ...order }) => (isSent ? { warehouseInfo, ...order } : order)),
    preSale: isDeposit ? drawPresale(state, priced, 1, buyer?.mobile) : null,
    purchaseStatus: verdictOn(whyNotOrder(state, ask, priced), isInRange, () =>
      addresses.some(({ regionId }) => canGoTo(state, ask, regionId)),
    ),
    payTypes: payTypesFor(priced),
    addressInfoList: addresses.map((each) =>
      drawAddress(each, deliversTo(operatorId, each.regionId)),
    ),
    supportVATInvoice: true,
    visibleInfo: {
      addressInfoIsVisible: true,
      buyerNoteIsVisible: true,
      nonCouponTotalVisible: priced.sums.cuts + priced.sums.promotions > 0,
      platformCouponInfoIsVisible: !isDeposit,
      zbCouponInfoIsVisible: !isDeposit,
      memberPointsIsVisible: !isDeposit,
      // A salesman can't use his customer's invoice titles.
      invoiceInfoIsVisible: shop.buyerId === userOf(call).id,
      invoiceIsEnable: true,
      invoiceText: '电子发票在订单完成后 3 个工作日内开具，可在订单详情中查看。',
    },
  };
}

/** Whether the order could be sent to this district; some goods are sold out only in one. */
const canGoTo = (state: PlatformState, ask: OrderAsk, regionId: number) => {
  // The ask is copied and priced again for the other district, because both the quote and the
  // refusal may depend on regionId. The cheap range check comes first and saves that work for
  // districts outside the range.
  const there = { ...ask, regionId };
  return deliversTo(ask.operatorId, regionId) && !whyNotOrder(state, there, quote(state, there));
};

/**
 * Decides what the page says about buying. A reason from the order itself goes before the delivery
 * range. canGoElsewhere is a function because it may price the order once per address, which is
 * needed just for a refusal. Operation '1' marks refusals that another address may resolve, '0'
 * the others.
 */
function verdictOn(
  reason: string | undefined,
  isInRange: boolean,
  canGoElsewhere: () => boolean,
): PurchaseStatus {
  if (reason) return { canBuy: false, content: reason, operation: canGoElsewhere() ? '1' : '0' };
  if (isInRange) return { canBuy: true };
  const content = '收货地址不在当前区域的配送范围之内，请切换地址';
  return { canBuy: false, content, operation: '1' };
}

/** Remembers what the buyer sees at the checkout, for the list of its goods and for the order. */
function keep(call: Call, ask: OrderAsk, priced: Quote) {
  const { state } = call;
  const key = `render-${nextId(state)}`;
  // The reader and the ask's buyer are kept separately, since they differ when a salesman orders:
  // the goods list checks the first, create the second.
  keepNewest(state.renderedOrders, key, { readerId: userOf(call).id, ask, priced });
  return key;
}

/** The checkout shows only the first goods of each row; a further page shows all. */
const SHOWN = 8;
/**
 * Goods and gifts are cut separately, so a group with 10 goods and 9 gifts shows 8 of both. Other
 * fields of a group are dropped.
 */
const shorten = (order: WarehouseOrder): WarehouseOrder => ({
  ...order,
  activityOrderList: order.activityOrderList?.map((each) => ({
    ...each,
    orderLineGroups: each.orderLineGroups?.map((group) => ({
      orderLineList: group.orderLineList?.slice(0, SHOWN),
      giftOrderLineList: group.giftOrderLineList?.slice(0, SHOWN),
    })),
  })),
});

/**
 * Places the order for a rendered checkout. Refusals come in two forms: a thrown Refusal, or a
 * purchaseStatus that the checkout page can show with its operation.
 */
function create(call: Call, shop: Shop): OrderCreateResult {
  const { state, body } = call;
  const cacheKey = String(body.cacheKey);
  // This must come before the other checks. A repeated request with the same key then gets the
  // purchase it already made, even if the address has been deleted since, and no second order is
  // placed.
  const before = boughtWith(state, { cacheKey, buyerId: shop.buyerId });
  if (before) return resultOf(state, before);
  checkCertified(call, shop);
  const rendered = state.renderedOrders.get(cacheKey);
  // Covers both a key that is no longer known and one that was rendered for another buyer.
  if (rendered?.ask.buyerId !== shop.buyerId)
    return { purchaseStatus: refuse('订单信息已过期，请返回重新确认') };

  // Looked up again among the present addresses, because they may have changed since the page was
  // rendered.
  const address = addressesFor(state, shop).find(({ id }) => id === Number(body.addressId));
  const isSent = !daysIn(state, rendered.ask);
  if (isSent && !address) {
    if (!body.addressId) throw new Refusal('请填写收货地址信息');
    // The address was deleted in the meantime, for example on another phone.
    const content = '所选收货地址已被删除，请重新选择';
    return { purchaseStatus: { content, operation: '1' } };
  }
  if (isSent && address && !deliversTo(rendered.ask.operatorId, address.regionId))
    throw new Refusal('收货地址不在当前区域的配送范围之内');
  const user = userOf(call);
  // Only the notes are read from these rows. They are stored by warehouse code and cut to 60
  // characters; rows without warehouseInfo are skipped.
  const orders: WarehouseOrder[] = body.orderList ?? [];
  // Later spreads win, so the benefits of this request replace the rendered ones. In cartLineIds,
  // empty or unreadable parts vanish: '12,,x,15' becomes [12, 15], since Number gives 0 or NaN for
  // the middle two and flatMap drops the empty lists. read and readLines carry the sums and line
  // count of the rendered page to placeOrder.
  const ask: OrderAsk = {
    // Goods and prices come from the rendered checkout, so that the client can't change them.
    ...rendered.ask,
    ...readBenefits(call),
    regionId: address?.regionId ?? rendered.ask.regionId,
    addressId: address?.id,
    invoiceId: Number(body.invoice?.id) || undefined,
    payType: body.payType as PayType,
    mobile: body.mobile ?? undefined,
    notes: Object.fromEntries(
      orders.flatMap(({ warehouseInfo }) =>
        warehouseInfo
          ? [[warehouseInfo.warehouseCode, String(warehouseInfo.buyerNote ?? '').slice(0, 60)]]
          : [],
      ),
    ),
    cartLineIds: String(body.extraParam?.cartLineIds ?? '')
      .split(',')
      .flatMap((id) => Number(id) || []),
    // Set only if a salesman orders for his customer.
    valetId: Number(body.valetId) === user.id ? user.id : undefined,
    cacheKey,
    read: rendered.priced.sums,
    readLines: rendered.priced.lines.length,
  };
  // Priced again, because the address and benefits may differ from the rendered ones and the
  // payment types depend on the quote.
  if (!payTypesFor(quote(state, ask)).some(({ code }) => code === ask.payType))
    throw new Refusal('该支付方式不可用，请重新选择');
  try {
    return resultOf(state, placeOrder(state, ask));
  } catch (error) {
    // Just this kind of error becomes an answer for the page; others go on to the caller.
    if (error instanceof Unbuyable) return { purchaseStatus: refuse(error.message) };
    throw error;
  }
}

/** The answer for a refused order, with the reason. */
const refuse = (content: string): PurchaseStatus => ({ content, operation: '0' });

const orderTypes: Partial<Record<Order['kind'], number>> = { timedDeal: 1, groupBuy: 2 };

/**
 * Shared by new orders, repeated requests and settled balances. Kinds missing from orderTypes
 * count as 0, and isFreeOrder is 1 when nothing is due.
 */
function resultOf(state: PlatformState, { id }: Purchase): OrderCreateResult {
  return {
    purchaseOrderId: id,
    orderInfos: ordersOf(state, id).map(({ kind, teamId }) => ({
      orderType: orderTypes[kind] ?? 0,
      teamworkId: teamId,
    })),
    extra: { isFreeOrder: dueFor(state, id) ? 0 : 1 },
  };
}

/** The buyer's own addresses, if his operator allows them or his shop has no address; else the shop's. */
function addressesFor(state: PlatformState, { buyerId, authId, operatorId }: Shop): Address[] {
  const { updateAddressSwitch } = configuration('');
  const shop = shopAddress(state, authId);
  const own =
    !shop || (updateAddressSwitch as number[]).includes(operatorId)
      ? state.addresses.filter(({ userId }) => userId === buyerId)
      : [];
  // filter made a new array, so sorting leaves the stored addresses alone. The default comes
  // first, and the others keep their order.
  own.sort((one, other) => Number(other.isDefault) - Number(one.isDefault));
  // The shop's address also steps in when the buyer may use his own but has none. Without either,
  // the list is empty.
  return own.length || !shop ? own : [shop];
}

/**
 * Both balance routes pass through here before they price or settle anything, so a purchase of
 * another buyer is refused first.
 */
function ownPurchase(call: Call): Purchase {
  const purchase = findPurchase(call.state, Number(call.body.purchaseOrderId));
  if (purchase.buyerId !== userOf(call).id) throw new Refusal('订单不存在');
  return purchase;
}
