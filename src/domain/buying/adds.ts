import { toast } from '@/components/overlay/toast';
import type { Customer } from '@/domain/session/customer';
import { notify, rewordFailure } from '@/kernel/notify';
import { isAnswer, refusal } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { getCartPartialRender, getCommonParams } from './api';
import { linesOf } from './readLines';

// Keeps track of goods on their way into a cart, from the tap to the platform's answer: pages that show or
// order that cart wait for them, and so does a change of the shop. An add itself waits only for an earlier
// one of the same SKU. If its answer is lost, the user is told what his cart holds.

export type Add = {
  /** The name of the goods, for messages. */
  name: string;
  /** The customer for whom a salesman orders. */
  customer?: Customer;
  cart: string;
  /** Empty until `sendToCart` sets it. */
  skuIds: readonly unknown[];
  isSent: boolean;
  /** Other adds were sent at the same time: no single answer has the final count. */
  overlapped: boolean;
  ended: Promise<unknown>;
};

/** How long a cart waits for goods on their way, and a change of the shop for unsent ones, in milliseconds. */
const PATIENCE = 3_000;

const adds = new Set<Add>();
/** Quick taps that are still being added up: each function sends its sum at once. */
const gathering = new Set<() => void>();
/** Adds sent at the same time that got no answer. One note tells them all, as only the last would be read. */
const lost = new Set<Add>();

/** Names the owner of a cart: a salesman's customer, or the user of this phone, who may be another one soon. */
const cartOf = (customer?: Customer): string =>
  [store.get('user')?.id, customer?.buyerId, customer?.authId].join();
const addsTo = (cart: string) => [...adds].filter((add) => add.cart === cart);
const endOf = (list: readonly Add[]) => Promise.all(list.map(({ ended }) => ended));
const namesOf = (list: readonly Add[]) => [...new Set(list.map(({ name }) => name))].join('、');

/** Whether goods that were tapped are still on their way into a cart. */
export const isAdding = (customer?: Customer): boolean =>
  gathering.size > 0 || addsTo(cartOf(customer)).length > 0;

/** Other adds to the same cart that were sent and have no answer yet. */
export const othersInFlight = (add: Add): Add[] =>
  addsTo(add.cart).filter((each) => each.isSent && each !== add);

/** Keeps track of goods from their tap on, while `task` puts them into a cart. */
export function follow<Answer>(
  name: string | undefined,
  customer: Customer | undefined,
  task: (add: Add) => Promise<Answer>,
): Promise<Answer> {
  const add: Add = {
    name: name || '商品',
    customer,
    cart: cartOf(customer),
    skuIds: [],
    isSent: false,
    overlapped: false,
    ended: Promise.resolve(),
  };
  adds.add(add);
  const end = () => adds.delete(add);
  const answer = task(add);
  add.ended = answer.then(end, end);
  return answer;
}

/**
 * Sends goods to a cart. Each call adds to it, and so may others: without an answer, nothing shows whether
 * the goods have arrived. Then it resolves with "unsure", and the user is told to check his cart, and how
 * many pieces of `skuIds` are in it. It rejects if nothing was added, which he has been told, and silently if
 * he has logged out or left the shop.
 */
export async function sendToCart<Answer>(
  add: Add,
  post: () => Promise<Answer>,
  skuIds: readonly unknown[] = [],
): Promise<Answer | 'unsure'> {
  const isOver = () => !adds.has(add) || add.cart !== cartOf(add.customer);
  // Adds of the same SKU are sent one by one, so that the newest answer has its final quantity.
  const before = addsTo(add.cart).filter((each) => each.skuIds.some((id) => skuIds.includes(id)));
  add.skuIds = skuIds;
  await endOf(before);
  if (isOver()) throw refusal();
  const others = othersInFlight(add);
  if (!others.length) lost.clear();
  else for (const each of [add, ...others]) each.overlapped = true;
  add.isSent = true;
  const answer = await doOnce(post(), async (failure) =>
    isAnswer(failure) || isOver() ? undefined : tellLost(add, failure),
  );
  if (isOver()) throw refusal();
  return answer;
}

/** Tells the user what his cart holds of all goods whose adds got no answer. */
async function tellLost(add: Add, failure: unknown): Promise<'unsure' | undefined> {
  const { customer, skuIds: ownIds } = add;
  if (ownIds.length) lost.add(add);
  const owner = { userId: customer?.buyerId, customerAuthId: customer?.authId };
  const look = async () => getCartPartialRender({ ...(await getCommonParams()), ...owner });
  const cart = ownIds.length ? await look().catch(() => undefined) : undefined;
  if (!cart) {
    notify.info('网络不稳定，请核对购物车');
    return 'unsure';
  }
  const lines = linesOf(cart.cartGroup);
  const mine = [...lost].filter(({ cart }) => cart === add.cart);
  const held = lines
    .filter(({ skuId }) => mine.some(({ skuIds }) => skuIds.includes(skuId)))
    .map(({ title, quantity, buyLimit }) => `${quantity}${buyLimit?.unit ?? '件'}${title}`);
  const missing = namesOf(
    mine.filter(({ skuIds }) => !lines.some(({ skuId }) => skuIds.includes(skuId))),
  );
  if (!held.length) {
    rewordFailure(failure, `网络不稳定，未加入购物车：${missing}`);
    return undefined;
  }
  const found = `现有${held.join('、')}${missing && `，没有${missing}`}`;
  notify.info(`网络不稳定，请核对购物车：${found}`);
  return 'unsure';
}

/**
 * Calls `add` after the pause, or as soon as a page waits for it; the returned function cancels that. Nothing
 * is added if another user has logged in since.
 */
export function addLater(pause: number, add: () => unknown): () => void {
  const cart = cartOf();
  const callOff = () => {
    clearTimeout(timer);
    gathering.delete(send);
  };
  const send = () => {
    callOff();
    if (cart === cartOf()) add();
  };
  const timer = setTimeout(send, pause);
  gathering.add(send);
  return callOff;
}

const sendGathered = () => {
  for (const send of [...gathering]) send();
};

/**
 * Waits for goods that were tapped just now, before their cart is shown or ordered. If some take too long,
 * the user is told which.
 */
export async function finishAdds(customer?: Customer): Promise<void> {
  sendGathered();
  const waiting = addsTo(cartOf(customer));
  await within(PATIENCE, endOf(waiting)).catch(() => {
    const late = waiting.filter((add) => adds.has(add));
    if (late.length) toast.info(`网络不稳定，还在加入购物车：${namesOf(late)}`);
  });
}

/**
 * Changes the shop, once the goods that were tapped in the former one are in its cart. Those that couldn't be
 * sent in time would get into the next shop's cart: they are dropped, and the user is told.
 */
export async function changeShop<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  const dropped: Add[] = [];
  const drop = () => {
    for (const add of addsTo(cartOf())) if (!add.isSent && adds.delete(add)) dropped.push(add);
  };
  sendGathered();
  if (isAdding()) {
    // Blocks touches without a spinner: the pages show one of their own.
    const endWaiting = toast.info('商品正在加入购物车', 0, undefined, true);
    await within(PATIENCE, endOf(addsTo(cartOf()))).catch(drop);
    // Goods that were sent may still arrive, until their call gets an answer or times out.
    await endOf(addsTo(cartOf()));
    endWaiting();
  }
  try {
    const answer = await change();
    drop();
    return answer;
  } finally {
    if (dropped.length) toast.info(`因切换门店，未加入购物车：${namesOf(dropped)}`, 4);
  }
}
