import type { MallGoodsItem } from '@/domain/goods/types';
import { brands } from '../../data/brands';
import { coupons } from '../../data/deals';
import { sellerOf } from '../../data/operators';
import type { Goods, Sku } from '../../data/types';
import type { PlatformState } from '../../state';
import { type Buying, linePricer, type QuotedLine } from '../carts/lines';
import { isOffered, ruleOf } from '../deals/coupons';
import { presents, runs } from '../deals/deals';
import { listingOf } from './stock';

export type PricedSku = { sku: Sku; line: QuotedLine };

const logos = new Set(brands.filter(({ hasLogo }) => hasLogo).map(({ id }) => id));

/** The badge of a running deal for these goods. */
function badgeIn(skus: PricedSku[], origin: string): string | undefined {
  const deals = skus.flatMap(({ line }) => [line.cut?.deal, ...line.promotions]);
  const badge = deals.find((deal) => deal?.badge)?.badge;
  return badge && new URL(badge, origin).href;
}

export const brandPicture = ({ brandId }: Goods, origin: string) =>
  logos.has(brandId) ? `${origin}/pictures/brand/${brandId}.svg` : '';

/** The SKUs of these goods that an operator sells. */
export const skusAt = (goods: Goods, operatorId: number) =>
  goods.skus.filter((sku) => listingOf(sku, operatorId));

/** Whether searches find these goods; gifts and goods off the shelves aren't found. */
export const isForSale = (goods: Goods, operatorId: number) =>
  goods.status === 1 &&
  !goods.isHidden &&
  !presents.has(goods.id) &&
  skusAt(goods, operatorId).length > 0;

/** Prices all SKUs of some goods for this buyer. */
export function skuPricer(state: PlatformState, buying: Buying, now = Date.now()) {
  const price = linePricer(state, buying, now);
  return (goods: Goods): PricedSku[] =>
    skusAt(goods, buying.operatorId).map((sku) => ({
      sku,
      line: price({ id: sku.id, skuId: sku.id, quantity: goods.minQuantity, isOff: true }),
    }));
}

/** The SKU whose price a card shows, and with which the goods' page opens: the cheapest in stock. */
export function shownSku(skus: readonly PricedSku[]): PricedSku | undefined {
  const inStock = skus.filter(({ line }) => line.limits.stock >= line.limits.min);
  return (inStock.length ? inStock : skus).reduce<PricedSku | undefined>(
    (best, each) => (best && best.line.price <= each.line.price ? best : each),
    undefined,
  );
}

/** Turns goods into the record of a card, with their lowest price and its reductions. */
export function cardMaker(
  state: PlatformState,
  buying: Buying,
  origin: string,
  now = Date.now(),
): (goods: Goods) => MallGoodsItem {
  const priceAll = skuPricer(state, buying, now);
  return (goods) => {
    const skus = priceAll(goods);
    const cheapest = shownSku(skus)?.line;
    const mode = cheapest?.isMemberPrice ?? 0;
    const seller = sellerOf(goods.vendorId, buying.operatorId);
    return {
      id: goods.id,
      name: goods.name,
      mainImage: `${origin}/pictures/goods/${goods.id}.svg`,
      operatorId: buying.operatorId,
      lowPrice: cheapest?.price,
      price: cheapest?.normalPrice,
      highPrice: cheapest && Math.max(...skus.map(({ line }) => line.price)),
      lowOriginalPrice: cheapest?.normalPrice,
      ispromotion: cheapest?.cut ? 1 : 0,
      isMemberPrice: mode,
      oldCostPrice: (mode === 1 ? cheapest?.normalPrice : cheapest?.memberPrice) ?? 0,
      minQuantity: goods.minQuantity,
      unit: goods.unit,
      brandImage: badgeIn(skus, origin) ?? brandPicture(goods, origin),
      supportReturn: goods.isNotReturnable ? 0 : 1,
      inStock: skus.some(({ line }) => line.limits.stock >= line.limits.min) ? 1 : 0,
      skuNum: skus.length,
      activities: [
        ...(cheapest?.presale ? [{ code: 'presell', tag: '预售' }] : []),
        ...(cheapest?.cut ? [{ code: 'simple', tag: '直降' }] : []),
        ...couponTags(state, goods, buying.operatorId, now),
      ],
      vendorId: seller.id,
      vendorName: seller.name,
      logisticsMode: seller.logisticsMode,
    };
  };
}

/** Coupons for these goods alone; one that counts for all would stand on every card. */
const couponTags = (state: PlatformState, goods: Goods, operatorId: number, now: number) =>
  coupons
    .filter(
      (coupon) =>
        coupon.goodsIds?.includes(goods.id) &&
        isOffered(coupon, operatorId) &&
        runs(state, coupon, now),
    )
    .map((coupon) => ({ code: 'coupon', tag: ruleOf(coupon) }));

// Some lists give the fields of a card other names.

export const byItemId = <Card extends { id: number }>({ id, ...card }: Card) => ({
  ...card,
  itemId: id,
});

/** For favourites, footprints and live rooms, which call the price before reductions `originalPrice`. */
export const asRemembered = <Card extends { price?: number | null }>({ price, ...card }: Card) => ({
  ...card,
  originalPrice: price,
});
