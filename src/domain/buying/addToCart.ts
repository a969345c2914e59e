import { toast } from '@/components/overlay/toast';
import type { AddCartAnswer, AddCartLine, SkuEntry } from '@/domain/goods/types';
import type { Customer } from '@/domain/session/customer';
import { openUserAuth } from '@/domain/session/userAuth';
import { getWho, lacksForBuying } from '@/domain/session/who';
import { whenKnown } from '@/domain/session/whoIsThere';
import { deviceEvents } from '@/kernel/events';
import { openLogin } from '@/kernel/openLogin';
import { refusal } from '@/kernel/request';
import { store } from '@/kernel/store';
import { type Add, follow, othersInFlight, sendToCart } from './adds';
import { postAddCart } from './api';
import { ADD_CART_SUCCEED_GET_INTEGRAL, REFRESH_CART_PAGE } from './events';

/** A chosen SKU as the cart takes it. */
export const cartLineOf = (
  sku: Omit<SkuEntry, 'originalPrice'>,
  quantity: number,
  name?: string,
): AddCartLine => ({
  name,
  skuId: sku.id,
  itemId: sku.itemId,
  price: sku.price,
  quantity,
  shopId: sku.shopId,
  operatorId: sku.areaSku?.operatorId,
});

type Lines = AddCartLine | readonly AddCartLine[];

/**
 * Puts goods into the user's cart, or into that of a salesman's customer, and updates the badge and open
 * carts. Resolves with false unless the platform has confirmed the goods; the user has been told why. Whoever
 * shows a flying number on a tap asks `canAddToCart` first.
 */
export async function addToCart(
  lines: Lines,
  customer?: Customer,
  options: {
    /** A message for when the goods are in the cart. */
    toast?: string;
    /** The add of a caller that has used `follow` already, as it had to load something after the tap. */
    add?: Add;
  } = {},
): Promise<boolean> {
  if (!canAddToCart()) return false;
  const names = [lines].flat().flatMap(({ name }) => name ?? []);
  const send = (add: Add) => sendLines(lines, add, options.toast);
  return options.add ? send(options.add) : follow(names.join('、'), customer, send);
}

async function sendLines(lines: Lines, add: Add, done?: string): Promise<boolean> {
  const { customer } = add;
  const post = async () => {
    const answer = await postAddCart(lines, customer?.buyerId, customer?.authId);
    if (!answer?.addedCartLines) throw refusal('加入购物车失败，请稍后重试');
    return answer;
  };
  const skuIds = [lines].flat().map(({ skuId }) => skuId);
  const answer = await sendToCart(add, post, skuIds).catch(() => undefined);
  if (!customer) showCount(add, answer);
  if (!answer) return false;
  deviceEvents.emit(REFRESH_CART_PAGE, true);
  if (answer === 'unsure') return false;
  deviceEvents.emit(ADD_CART_SUCCEED_GET_INTEGRAL, true);
  if (done) toast.success(done, 1);
  return true;
}

function showCount(add: Add, answer: AddCartAnswer | 'unsure' | undefined) {
  const quantity = answer === 'unsure' ? undefined : answer?.quantity;
  if (quantity) store.set('cartCount', { quantity });
  // Answers come in any order: after the last one, the platform is asked for the count.
  const isLast = add.overlapped && !othersInFlight(add).length;
  if (isLast || (answer && !quantity)) store.reload('cartCount');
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
 * Leads guests to the login, and says so by true. Also true while the platform hasn't told who the user is: a
 * button that has to work once it has calls this inside `whenKnown`.
 */
export function leadToLogin(): boolean {
  if (getWho().role !== 'guest') return false;
  whenKnown(() => getWho().role === 'guest' && openLogin());
  return true;
}
