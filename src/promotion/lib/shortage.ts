import { CART_GIFT_INVALID_TYPE, CART_INVALID_TYPE } from '@/domain/buying/cartCodes';

type Goods = {
  extra?: { invalidType?: string | null; giftLineInventoryStatus?: string | null } | null;
};

/** The stamp over the picture of goods that the deal can't supply. */
export function stampOf({ extra }: Goods): string | undefined {
  if (extra?.invalidType === CART_INVALID_TYPE.soldOut) return '已售罄';
  const isShort = extra?.giftLineInventoryStatus === CART_GIFT_INVALID_TYPE.lockStock;
  return isShort ? '补货中' : undefined;
}
