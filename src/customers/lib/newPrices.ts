import { SURPRISE } from '@/domain/order/orderRecord';
import { writeParam } from '@/kernel/param';
import type { SalesmanOrderDetail } from '../api';
import type { PricedLine } from '../params';

/** The parameters with which the pages about an order's prices are opened. */
export const pricesOf = (order: SalesmanOrderDetail) => ({
  modifyPriceRecord: writeParam(order.goods),
  orderId: order.orderId,
  payMoney: order.payMoney,
  orderMoney: order.orderMoney,
  displayShippingFee: order.displayShippingFee,
  shopDiscount: order.shopDiscount,
  platformDiscount: order.platformDiscount,
  changeBeforePaidAmount: order.changeBeforePaidAmount,
  buyerId: order.buyerId,
  purchaseOrderId: order.purchaseOrderId,
});

/** The new price of a piece in fen, by the id of the order's line. */
export type NewPrices = Readonly<Record<number, number>>;

/** Gifts and surprise goods have no price that could be lowered. */
export const canChange = ({ masterId, isGift }: PricedLine) => masterId !== SURPRISE && !isGift;

const TOO_LOW = '改价与原优惠之和超过了商品金额，请调高单价';

/** Why a line can't have this price. Goods sold above a base price can't be lowered by more than that. */
export function whyNotFor(line: PricedLine, newPrice: number): string | undefined {
  const { price, basePrice = 0, cooperationMode, qty } = line;
  if (price < newPrice) return '改后单价必须比改前单价低';
  if (newPrice < 1) return '改后单价不能小于1';
  const isAboveBase = cooperationMode !== 2;
  if (isAboveBase && price - newPrice > basePrice) return '改后单价必须>改前单价-底价';
  return newPrice < price && discountOf(line, newPrice) > price * qty ? TOO_LOW : undefined;
}

/** The whole discount of a line in fen, once a piece costs `newPrice`. */
export const discountOf = ({ originalDiscount = 0, price, qty }: PricedLine, newPrice = price) =>
  originalDiscount + (price - newPrice) * qty;

/** What a piece costs after the line's earlier discount. It may have fractions of a fen. */
export const pieceOf = ({ originalDiscount = 0, qty }: PricedLine, newPrice: number) =>
  newPrice - Math.round((originalDiscount / qty) * 100) / 100;

/** By how much the new prices lower the order, and the whole discount of its lines then. */
export function addUpPrices(lines: readonly PricedLine[], prices: NewPrices) {
  const discount = lines.reduce((sum, line) => sum + discountOf(line, prices[line.orderLineId]), 0);
  const before = lines.reduce((sum, line) => sum + discountOf(line), 0);
  return { lowered: discount - before, discount };
}

/** Why the order can't have these prices: something must be left to pay. */
export function whyNotAll(payMoney: number, lines: readonly PricedLine[], prices: NewPrices) {
  const { lowered } = addUpPrices(lines, prices);
  return lowered > 0 && lowered >= payMoney ? TOO_LOW : undefined;
}
