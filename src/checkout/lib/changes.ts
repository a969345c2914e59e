import { knowOperator } from '@/domain/area/position';
import { getCartRenderData, getCommonParams } from '@/domain/buying/api';
import { countChange, findLine, linesOf } from '@/domain/buying/readLines';
import type { PreOrderData } from '@/domain/checkout/api';
import type { RedirectParams } from '@/domain/checkout/handOver';
import { paymentOf } from '@/domain/checkout/request';
import { formatPrice } from '@/kernel/format';

/** Messages for the buyer: which lines have another quantity, and how many are gone. */
type CartChanges = { counts: string[]; gone: string[] };

/**
 * Compares the ordered lines with the cart. An order removes whole lines from it: pieces that somebody else
 * has added to them since would be lost.
 */
export async function changesInCart(order: RedirectParams | undefined): Promise<CartChanges> {
  const { cartLineIds = [], orderLineList = [], buyerId, authId } = order ?? {};
  if (!cartLineIds.length) return { counts: [], gone: [] };
  // The lines of the cart come first in the order.
  const read = cartLineIds.map((cartLineId, at) => ({
    cartLineId,
    quantity: orderLineList[at]?.quantity,
  }));
  const { cartGroup } = await getCartRenderData({
    ...(await getCommonParams()),
    operatorId: await knowOperator(),
    userId: buyerId ?? undefined,
    customerAuthId: authId,
  });
  const now = linesOf(cartGroup);
  const counts = read.flatMap(({ cartLineId, quantity }) => {
    const line = findLine(now, { cartLineId });
    return !line || line.quantity === Number(quantity)
      ? []
      : countChange(line, quantity, line.quantity);
  });
  const lost = read.filter((line) => !findLine(now, line)).length;
  return { counts, gone: lost ? [`${lost}种商品已不在购物车中，可能已经下单`] : [] };
}

/** What a buyer reads before he places an order; `picked` is the code of the payment he has chosen. */
const readingOf = (order: PreOrderData, picked: string | undefined) => ({
  商品数量: `${order.totalSkuNum ?? 0}pcs`,
  支付方式: paymentOf(order, picked)?.name,
  需付款: `¥${formatPrice(order.priceInfo?.totalFee ?? 0)}`,
});

/** The coupons that an order uses. */
const couponsOf = ({ couponInfo }: PreOrderData) =>
  [couponInfo?.platformBuyCouponInfo, couponInfo?.zbBuyCouponInfo]
    .flatMap((coupons) => coupons?.availableList ?? [])
    .filter(({ activity }) => activity.checked);

/** What has changed in the order without the buyer's doing, and which lost coupons may be the reason. */
export function changesOf(read: PreOrderData, now: PreOrderData, picked?: string): string[] {
  const former: Record<string, string | undefined> = readingOf(read, picked);
  const news = Object.entries(readingOf(now, picked))
    .filter(([name, text]) => text !== former[name])
    .map(([name, text]) => `${name}：${former[name]} → ${text}`);
  const left = couponsOf(now).map(({ benefitId }) => String(benefitId));
  const lost = couponsOf(read).filter(({ benefitId }) => !left.includes(String(benefitId)));
  const names = lost.map(({ activity }) => `优惠券“${activity.name}”已不能用于本单`);
  return news.length ? [...news, ...names] : news;
}
