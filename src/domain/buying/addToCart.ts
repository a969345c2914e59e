import { toast } from '@/components/overlay/toast';
import { postAddCart } from '@/domain/goods/api';
import type { AddCartLine, SkuEntry } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { openUserAuth } from '@/domain/session/userAuth';
import { getWho, lacksForBuying } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { addOnce } from './addOnce';
import { ADD_CART_SUCCEED_GET_INTEGRAL, REFRESH_CART_PAGE } from './events';

/** A chosen SKU as the cart takes it. */
export const cartLineOf = (
  sku: Omit<SkuEntry, 'originalPrice'>,
  quantity: number,
): AddCartLine => ({
  skuId: sku.id,
  itemId: sku.itemId,
  price: sku.price,
  quantity,
  shopId: sku.shopId,
  operatorId: sku.areaSku?.operatorId,
});

type Lines = AddCartLine | readonly AddCartLine[];

/**
 * Puts goods into the user's cart, or into the one of a salesman's customer: sends them, sets the
 * badge and tells whoever listens. Resolves with false where nothing was added; why not, the user
 * has been told. Whatever flies on a tap asks `canAddToCart` first.
 */
export async function addToCart(
  lines: Lines,
  customer?: Customer,
  options: { /** Told when it is done. */ toast?: string } = {},
): Promise<boolean> {
  if (!canAddToCart()) return false;
  const goods = JSON.stringify([lines].flat().map(({ skuId, quantity }) => [skuId, quantity]));
  const post = async () => {
    const answer = await postAddCart(lines, customer?.buyerId, customer?.authId);
    return Boolean(answer?.addedCartLines) && answer;
  };
  const added = await addOnce(goods, post, customer);
  if (!added) return false;

  if (!customer) showCount(added.quantity);
  deviceEvents.emit(ADD_CART_SUCCEED_GET_INTEGRAL, true);
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  const word = options.toast ?? (added.isLate && '加入购物车成功');
  if (word) toast.success(word, 1);
  return true;
}

function showCount(quantity: number | undefined) {
  if (quantity) store.set('cartCount', { quantity });
  else store.reload('cartCount');
}

/** False for those who can't buy yet, who are led to what they lack or told why. */
export function canAddToCart(): boolean {
  const lack = lacksForBuying(getWho());
  if (lack === 'login') leadToLogin();
  else if (lack === 'review') toast.info('您尚未通过认证，认证之后才可以购买商品', 2);
  else if (lack) openUserAuth();
  return !lack;
}

/**
 * True for guests: what they tapped needs a login. It is true, too, while the platform has not told
 * who is there: a button that is to work for him by then asks inside `whenKnown`.
 */
export function leadToLogin(): boolean {
  if (getWho().role !== 'guest') return false;
  whenKnown(() => getWho().role === 'guest' && NavigationService.navigate('Login'));
  return true;
}
