import type { Customer } from '@/domain/session/customer';
import type { MallGoodsItem } from './types';

/** Goods as any list has them: named by `itemId` or by `id`. */
export type QuickBuyGoods = Partial<
  Pick<MallGoodsItem, 'id' | 'name' | 'mainImage' | 'skuNum' | 'activities'>
> & {
  itemId?: number;
  operatorId?: number;
  /** Tell the cards of one item apart: see `addedEvent`. */
  emitTime?: number;
  emitSource?: string;
  /** Pieces gathered by quick taps: with them it starts. */
  clickCartCount?: number;
  /** Called with false as soon as the card may show that it is done. */
  toggleLoad?: (isLoading: boolean) => void;
};

export type QuickBuyOptions = {
  /** For whom a salesman orders. */
  customer?: Customer;
  /** The activity on whose page the goods stand. */
  activityId?: number | string;
  /** After an add, with its pieces. */
  onAdded?: (quantity: number) => void;
  /** Once, when it is over, whatever came of it. */
  onEnd?: () => void;
};

export type QuickBuyRequest = { goods: QuickBuyGoods; options: QuickBuyOptions };

let open: ((request: QuickBuyRequest) => void) | undefined;

/** The host beside the navigator draws what there is to choose. */
export function setQuickBuyHost(opener: typeof open): void {
  open = opener;
}

/**
 * Puts goods of a list into the cart: at once where there is one SKU, else the user chooses on a
 * sheet. A presale opens its page. Guests are led to the login.
 */
export function quickBuy(goods: QuickBuyGoods, options: QuickBuyOptions = {}): void {
  open?.({ goods, options });
}
