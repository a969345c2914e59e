import { isDeepStrictEqual } from 'node:util';
import { Refusal } from '../../call';
import type { PlatformState } from '../../state';
import type { Address } from '../../state/addresses';
import type { CartLine } from '../../state/carts';
import { nextId, openId } from '../../state/ids';
import type { Order, OrderKind, PayType, Purchase } from '../../state/orders';
import type { QuotedLine } from '../carts/lines';
import { isGroupDeal } from '../deals/deals';
import { daysIn } from '../deals/memberships';
import { chooseTeam, whyNotJoin } from '../deals/teams';
import { piecesOf } from '../goods/stock';
import { cancel, pay } from '../money/money';
import { type Ask, easyOrderOf, type Parcel, type Quote, quote } from '../money/quote';
import type { Sums } from '../money/sums';

/** How long a purchase can be paid. */
export const PAY_TIME = 24 * 3_600_000;

export type OrderAsk = Ask & {
  authId?: number;
  valetId?: number;
  addressId?: number;
  invoiceId?: number;
  payType?: PayType;
  /** The buyer's notes, by warehouse code. */
  notes?: Record<string, string>;
  /** The mobile number that gets a message when the rest of a presale is due. */
  mobile?: string;
  /** The team that the buyer wants to join. */
  teamId?: number;
  /** The cart lines that are ordered, and leave the cart. */
  cartLineIds?: number[];
  /** The key of the checkout page; each page can place only one order. */
  cacheKey?: string;
  /** The sums that the buyer saw: if they have changed since, the order is refused. */
  read?: Partial<Sums>;
  /** The number of lines that he saw, as a gift can disappear without changing the sums. */
  readLines?: number;
};

/** Goods or prices have changed since the buyer saw them, or can't be ordered in this way. */
export class Unbuyable extends Refusal {}

/** Why these goods can't be ordered, as a text for the buyer. */
export function whyNot({ lines, parcels }: Quote): string | undefined {
  const asked = lines.filter(({ isOff }) => !isOff);
  if (!asked.length) return '请选择要购买的商品';
  for (const { goods, problem, limits, dealId, deal } of asked) {
    const { name, unit } = goods;
    if (dealId && !deal) return `${name} 的活动已结束，请重新选择商品`;
    if (problem === 'offSale') return `${name} 已下架，请重新选择商品`;
    if (problem === 'soldOut') return `${name} 已售罄，请重新选择商品`;
    if (problem === 'short') return `${name} 库存不足，仅剩${limits.stock}${unit}`;
    if (problem === 'aboveLimit')
      return limits.max ? `${name} 每单限购${limits.max}${unit}` : `${name} 已达活动限购数量`;
    if (problem === 'belowMinimum')
      return `${name} ${limits.min}${unit}起订${limits.step > 1 ? '，按倍数叠加' : ''}`;
  }
  const bought = asked.filter(({ giftOf, exchangeOf }) => !giftOf && !exchangeOf);
  if (new Set(bought.map(({ goods }) => Boolean(goods.isNationwide))).size > 1)
    return '国代商品和区域商品需要分开结算';
  // The rest of a presale is paid later, so nothing else can be in its order.
  const presale = bought.length > 1 && bought.find((line) => line.presale);
  if (presale) return `${presale.goods.name} 正在预售，需要单独下单，请取消勾选其他商品`;
  const short = parcels.find(({ missing }) => missing);
  return short && `${short.warehouse.name} 还差${short.missing / 100}元起送`;
}

/** Like `whyNot`, but also checks the team and the easy order. */
export function whyNotOrder(state: PlatformState, ask: OrderAsk, priced: Quote, now = Date.now()) {
  const isEasyOrderGone = ask.easyOrderId && !easyOrderOf(state, ask);
  return (
    whyNot(priced) ??
    whyNotJoin(state, ask.teamId, ask.buyerId, now) ??
    (isEasyOrderGone ? '待补单订单已支付或已关闭，请返回重新结算' : undefined)
  );
}

/** The purchase that was already made from this checkout page. */
export const boughtWith = (
  { purchases }: Pick<PlatformState, 'purchases'>,
  { cacheKey, buyerId }: Pick<OrderAsk, 'cacheKey' | 'buyerId'>,
) =>
  cacheKey
    ? purchases.find((each) => each.cacheKey === cacheKey && each.buyerId === buyerId)
    : undefined;

/**
 * Turns a quote into a purchase with one order for each warehouse, and takes goods, points and gift cards for
 * it. Seeds pass `ids`, to get fixed numbers.
 */
export function placeOrder(
  state: PlatformState,
  ask: OrderAsk,
  now = Date.now(),
  ids?: { purchaseId: number; orderId: (at: number) => number },
): Purchase {
  const before = boughtWith(state, ask);
  if (before) return before;
  const asked = ask.cartLineIds ?? [];
  const cart = state.cart.filter(({ userId }) => userId === ask.buyerId).map(({ id }) => id);
  if (asked.some((id) => !cart.includes(id)))
    throw new Unbuyable('购物车中的商品有变化，可能已经下单，请返回确认');
  const priced = quote(state, ask, now);
  const reason = whyNotOrder(state, ask, priced, now);
  if (reason) throw new Unbuyable(reason);
  const { sums, lines } = priced;
  const isAsRead =
    isDeepStrictEqual({ ...sums, ...ask.read }, sums) &&
    (ask.readLines ?? lines.length) === lines.length;
  if (!isAsRead) throw new Unbuyable('商品价格或优惠有变化，请返回确认后重新提交');

  const address = addressOf(state, ask);
  const invoiceTitle = own(state.invoiceTitles, ask.invoiceId, ask.buyerId);
  const easyOrder = easyOrderOf(state, ask);
  // All checks are above this line, all changes below it.
  if (easyOrder) cancel(state, easyOrder.purchaseId, 'buyer', now);

  const { area, platform } = priced.coupons;
  const purchase: Purchase = {
    id: ids?.purchaseId ?? openId(),
    buyerId: ask.buyerId,
    placedAt: now,
    expiresAt: now + PAY_TIME,
    payType: ask.payType ?? 'ONLINE_PAY',
    cacheKey: ask.cacheKey,
    // A copy, as the buyer may change the address later.
    address: address && { ...address },
    invoiceTitle,
    mobile: ask.mobile,
    couponIds: [area.chosen, platform.chosen].flatMap((offer) => (offer ? [offer.mine.id] : [])),
    vouchers: [],
  };
  state.purchases.push(purchase);

  const cards = priced.cards.map(({ id, used }) => ({ id, used }));
  priced.parcels.forEach((parcel, at) => {
    const id = ids?.orderId(at) ?? nextId(state);
    const lineId = ids && ((line: number) => id * 100 + line);
    const order = toOrder(state, ask, parcel, { id, purchaseId: purchase.id, now, lineId });
    const reached = priced.groups.filter(
      ({ isReached, warehouse }) => isReached && warehouse === parcel.warehouse,
    );
    if (reached.length)
      order.promotions = reached.map(({ promotion, off }) => ({ dealId: promotion.id, off }));
    if (order.kind === 'groupBuy') order.teamId = chooseTeam(state, order, ask.teamId, now);
    state.orders.push(order);
    for (const { goods, skuId, quantity } of parcel.lines)
      for (const piece of piecesOf(goods, skuId, quantity))
        state.stockMoves.push({
          at: now,
          operatorId: ask.operatorId,
          skuId: piece.skuId,
          quantity: -piece.quantity,
          orderId: id,
        });
    const { points } = parcel.sums;
    if (points)
      state.pointMoves.push({
        at: now,
        userId: ask.buyerId,
        points: -points,
        reason: '订单抵扣',
        orderId: id,
      });
    let open = parcel.sums.cards;
    for (const card of cards) {
      const amount = Math.min(open, card.used);
      card.used -= amount;
      open -= amount;
      if (amount) state.cardMoves.push({ at: now, cardId: card.id, amount: -amount, orderId: id });
    }
  });

  const taken = new Set(asked);
  const isOrdered = ({ id, authId, skuId, giftOf, exchangeOf }: CartLine) =>
    taken.has(id) ||
    // Gifts and exchange goods leave the cart with the lines that earned them.
    (taken.size > 0 &&
      Boolean(giftOf ?? exchangeOf) &&
      (authId ?? ask.authId) === ask.authId &&
      priced.lines.some(
        (line) => line.skuId === skuId && line.giftOf === giftOf && line.exchangeOf === exchangeOf,
      ));
  state.cart = state.cart.filter((line) => line.userId !== ask.buyerId || !isOrdered(line));
  if (priced.sums.total === 0) pay(state, purchase.id, { channel: 'free' }, now);
  return purchase;
}

type NewOrder = {
  id: number;
  purchaseId: number;
  now: number;
  lineId?: (at: number) => number;
};

function toOrder(
  state: PlatformState,
  ask: OrderAsk,
  { warehouse, lines, sums }: Parcel,
  { id, purchaseId, now, lineId }: NewOrder,
): Order {
  const presale = lines.find((line) => line.presale)?.presale;
  const rest = presale && presaleRest(state, ask, now);
  const kept = rest?.parcels[0] ?? { lines, sums };
  return {
    id,
    purchaseId,
    kind: kindOf(lines),
    buyerId: ask.buyerId,
    authId: ask.authId,
    valetId: ask.valetId,
    operatorId: ask.operatorId,
    warehouseCode: warehouse.code,
    dealId: presale?.id ?? lines.find(({ dealId }) => dealId)?.dealId,
    placedAt: now,
    payType: ask.payType ?? 'ONLINE_PAY',
    lines: kept.lines.map((line, at) => ({
      id: lineId?.(at) ?? nextId(state),
      skuId: line.skuId,
      quantity: line.quantity,
      price: (line.sums.original - line.sums.member) / line.quantity,
      sums: line.sums,
      cut: line.cut && { dealId: line.cut.deal.id, pieces: line.cut.pieces },
      giftOf: line.giftOf,
      exchangeOf: line.exchangeOf,
      sharedBy: state.linkVisits.find(
        ({ userId, itemId }) => userId === ask.buyerId && itemId === line.goods.id,
      )?.sharerId,
      masterId: masterIdOf(line),
    })),
    sums: kept.sums,
    deposit: presale && sums.total,
    note: ask.notes?.[warehouse.code] || undefined,
    moneyMoves: [],
    parcels: [],
  };
}

/** Finds a record by its id; refuses it if it isn't the buyer's. */
function own<Record extends { id: number; userId: number }>(
  records: Record[],
  id: number | undefined,
  userId: number,
): Record | undefined {
  if (!id) return undefined;
  const record = records.find((each) => each.id === id && each.userId === userId);
  if (!record) throw new Refusal('所选收货地址或发票信息已被删除，请重新选择');
  return record;
}

/** The address of a certified shop, to which orders go unless the buyer chooses another one. */
export function shopAddress(
  { certifications }: Pick<PlatformState, 'certifications'>,
  authId: number | undefined,
): Address | undefined {
  const shop = certifications.find(({ id }) => id === authId);
  // Shops that registered with only a mobile number have no address yet.
  if (!shop?.address) return undefined;
  const { location } = shop;
  return {
    ...location,
    provinceId: Number(location.provinceId),
    cityId: Number(location.cityId),
    regionId: Number(location.regionId),
    streetId: Number(location.streetId) || undefined,
    id: Number(shop.id),
    userId: shop.buyerId ?? 0,
    receiveUserName: shop.contact,
    mobile: shop.tel,
    detail: `${shop.address} ${shop.shopName}`,
    isDefault: false,
  };
}

function addressOf(state: PlatformState, { addressId, authId, buyerId, lines }: OrderAsk) {
  if (daysIn(state, { lines })) return undefined;
  const shop = shopAddress(state, authId);
  if (!addressId || addressId === shop?.id) return shop;
  return own(state.addresses, addressId, buyerId);
}

/** The rest that will be due for a presale, without coupons, which are chosen later. */
function presaleRest(state: PlatformState, { buyerId, operatorId, lines }: Ask, now: number) {
  const none = { areaCoupon: 'none', platformCoupon: 'none' } as const;
  return quote(state, { buyerId, operatorId, lines, stage: 2, ...none }, now);
}

/** The client's number for the kind of a line; undefined for ordinary goods. */
export const masterIdOf = ({ deal, goods }: QuotedLine) =>
  deal ? { exchange: 4, groupBuy: 5, timedDeal: 6 }[deal.kind] : goods.isGift ? 8 : undefined;

function kindOf(lines: QuotedLine[]): OrderKind {
  if (lines.some(({ presale }) => presale)) return 'presale';
  return lines.map(({ deal }) => deal).find(isGroupDeal)?.kind ?? 'normal';
}
