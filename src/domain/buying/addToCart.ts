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
 * Puts goods into the user's cart, or into the one of a salesman's customer: sends them, sets the
 * badge and tells whoever listens. Resolves with false where the platform has not said that it has
 * them; why not, the user has been told. Whatever flies on a tap asks `canAddToCart` first.
 */
export async function addToCart(
  lines: Lines,
  customer?: Customer,
  options: {
    /** Told when it is done. */
    toast?: string;
    /** Where something had to be found out since the tap. */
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
  // Answers overtake each other: after the last one the platform is asked.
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
 * True for guests: what they tapped needs a login. It is true, too, while the platform has not told
 * who is there: a button that is to work for him by then asks inside `whenKnown`.
 */
export function leadToLogin(): boolean {
  if (getWho().role !== 'guest') return false;
  whenKnown(() => getWho().role === 'guest' && openLogin());
  return true;
}
