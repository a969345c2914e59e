import type { ShopCertification } from '@/domain/session/api';
import { providers } from '../../data/operators';
import type { Goods, Operator } from '../../data/types';
import type { PlatformState } from '../../state';
import type { Order, OrderLine } from '../../state/orders';
import { findSku } from '../goods/stock';
import { paidByLine } from '../money/money';
import { isPayment } from '../orders/orders';

/** A line of a fully paid order. Money is in fen. */
export type Sale = {
  paidAt: number;
  order: Order;
  line: OrderLine;
  goods: Goods;
  /** The vendor of the goods; undefined if they are the operator's own. */
  vendorId?: number;
  /** The regional operator who sold it, and in whose district it counts. */
  provider: Operator;
  shop?: ShopCertification;
  pieces: number;
  /** The price before coupons and promotions, without freight; refunds don't change it. */
  amount: number;
  /** What the shop paid for this line, and what was refunded since. */
  paid: number;
  refunded: { pieces: number; amount: number };
};

const providerOf = new Map(providers.map((provider) => [provider.sellerId, provider]));

/**
 * Everything that was sold, line by line; all sales figures are added up from it. Turnovers include refunded
 * goods, commissions don't.
 */
export function sales(state: PlatformState): Sale[] {
  const shops = new Map(state.certifications.map((shop) => [Number(shop.id), shop]));
  const found: Sale[] = [];
  for (const order of state.orders) {
    const provider = providerOf.get(order.operatorId);
    const last = order.moneyMoves.findLast(isPayment);
    // A presale counts once its rest is paid.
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

/** Turnover (in yuan), number of orders and number of shops. */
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

/** Whether an operator works in one of these provinces, cities or districts; 1 is the whole country. */
export function isIn({ location }: Operator, areaIds: unknown): boolean {
  const wanted = Array.isArray(areaIds) ? areaIds.map(Number) : [];
  const { provinceId, cityId, regionId } = location;
  return !wanted.length || [1, provinceId, cityId, regionId].some((id) => wanted.includes(id));
}

/** Reads "2026-01-31 23:59:59" in local time. */
const timeOf = (text: unknown) => new Date(String(text).replace(' ', 'T')).getTime();

export type Period = { from: number; until: number };

/** Includes the whole last second. */
export const periodOf = (startTime: unknown, endTime: unknown): Period => ({
  from: timeOf(startTime),
  until: timeOf(endTime) + 999,
});

export const soldDuring = (some: Sale[], { from, until }: Period) =>
  some.filter(({ paidAt }) => from <= paidAt && paidAt <= until);

/** Groups sales by the key that `keyOf` returns. */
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
