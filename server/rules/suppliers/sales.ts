import type { ShopCertification } from '@/domain/session/api';
import { providers } from '../../data/operators';
import type { Goods, Operator } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Order, OrderLine } from '../../state/orders';
import { findSku } from '../goods/stock';
import { paidByLine } from '../money/money';
import { isPayment } from '../orders/orders';

/** One line of an order that was paid in full. Money is in fen. */
export type Sale = {
  paidAt: number;
  order: Order;
  line: OrderLine;
  goods: Goods;
  /** Whose goods they are; without one, the provider's own. */
  vendorId?: number;
  /** The regional operator; its district is where the sale counts. */
  provider: Operator;
  shop?: ShopCertification;
  pieces: number;
  /** Before coupons and promotions, without freight; refunds leave it as it is. */
  amount: number;
  /** What the shop paid for it, and what it got back since. */
  paid: number;
  refunded: { pieces: number; amount: number };
};

const providerOf = new Map(providers.map((provider) => [provider.sellerId, provider]));

/**
 * What was sold, line by line: every figure about sales is added up from here, none is kept. What
 * was refunded still counts for a turnover; commissions take it off.
 */
export function sales(state: PlatformState): Sale[] {
  const shops = new Map(state.certifications.map((shop) => [Number(shop.id), shop]));
  const found: Sale[] = [];
  for (const order of state.orders) {
    const provider = providerOf.get(order.operatorId);
    const last = order.moneyMoves.findLast(isPayment);
    // Of a presale the deposit alone buys nothing.
    const isPaid = last && (order.deposit === undefined || last.stage === 2);
    if (!provider || !isPaid) continue;
    const paid = paidByLine(order);
    order.lines.forEach((line, at) => {
      const { goods } = findSku(state, line.skuId) ?? {};
      if (!goods || line.giftOf) return;
      const refunded = { pieces: 0, amount: 0 };
      for (const move of order.moneyMoves)
        if (move.kind === 'refund' && move.lineId === line.id) {
          refunded.pieces += move.pieces ?? 0;
          refunded.amount -= move.amount;
        }
      found.push({
        paidAt: last.at,
        order,
        line,
        goods,
        vendorId: goods.vendorId,
        provider,
        shop: shops.get(order.authId ?? 0),
        pieces: line.quantity,
        amount: line.sums.original - line.sums.member,
        paid: paid[at] ?? 0,
        refunded,
      });
    });
  }
  return found;
}

/** The figures of some sales; orders and shops count once each. Money in yuan, as dashboards show it. */
export function figuresOf(some: Sale[]) {
  const amount = some.reduce((sum, sale) => sum + sale.amount, 0);
  const orderCount = new Set(some.map(({ order }) => order.id)).size;
  return {
    salesAmount: amount / 100,
    orderCount,
    orderAvgAmount: orderCount && Math.round(amount / orderCount) / 100,
    buyerCount: new Set(some.map(({ order }) => order.authId ?? order.buyerId)).size,
  };
}

/** Whether a provider works in one of some areas: provinces, cities or districts; 1 is the whole country. */
export function isIn({ location }: Operator, areaIds: unknown): boolean {
  const wanted = Array.isArray(areaIds) ? areaIds.map(Number) : [];
  const { provinceId, cityId, regionId } = location;
  return !wanted.length || [1, provinceId, cityId, regionId].some((id) => wanted.includes(id));
}

/** "2026-01-31 23:59:59" in the platform's own time. */
const timeOf = (text: unknown) => new Date(String(text).replace(' ', 'T')).getTime();

export type Period = { from: number; until: number };

/** The last second counts whole. */
export const periodOf = (startTime: unknown, endTime: unknown): Period => ({
  from: timeOf(startTime),
  until: timeOf(endTime) + 999,
});

export const soldDuring = (some: Sale[], { from, until }: Period) =>
  some.filter(({ paidAt }) => from <= paidAt && paidAt <= until);

/** The sales of each group, by what `keyOf` says of them. */
export function groupSales<Key, Some extends Sale>(some: Some[], keyOf: (sale: Some) => Key) {
  const groups = new Map<Key, Some[]>();
  for (const sale of some) {
    const key = keyOf(sale);
    const group = groups.get(key);
    if (group) group.push(sale);
    else groups.set(key, [sale]);
  }
  return groups;
}
