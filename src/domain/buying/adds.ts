import { toast } from '@/components/overlay/toast';
import type { Customer } from '@/domain/session/customer';
import { notify, rewordFailure } from '@/kernel/notify';
import { isAnswer, refusal } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { getCartPartialRender, getCommonParams } from './api';
import { linesOf } from './readLines';

// Goods on their way into a cart are known here from the tap to the platform's answer: to whoever looks at
// that cart, orders what is in it, or is about to enter another shop. An add itself waits for nothing but an
// earlier one of the same SKU. Where its answer is lost, the user reads what his cart holds.

export type Add = {
  /** What their user calls them. */
  name: string;
  /** For whom a salesman orders: the call names his shop. */
  customer?: Customer;
  cart: string;
  /** Empty until `sendToCart` sets it. */
  skuIds: readonly unknown[];
  isSent: boolean;
  /** Others were on their way at the same time: no single answer tells what all have come to. */
  overlapped: boolean;
  ended: Promise<unknown>;
};

/** Nobody waits longer to see his cart, or for what has not left when he goes to another shop. */
const PATIENCE = 3_000;

const adds = new Set<Add>();
/** Taps that wait for more of them, with what sends them at once. */
const gathering = new Set<() => void>();
/** Of those sent at the same time, what got no answer: of several notes only the last would be read. */
const lost = new Set<Add>();

/** Tells carts apart: those of a salesman's customers, and that of the next user of this phone. */
const cartOf = (customer?: Customer): string =>
  [store.get('user')?.id, customer?.buyerId, customer?.authId].join();
const addsTo = (cart: string) => [...adds].filter((add) => add.cart === cart);
const endOf = (list: readonly Add[]) => Promise.all(list.map(({ ended }) => ended));
const namesOf = (list: readonly Add[]) => [...new Set(list.map(({ name }) => name))].join('、');

/** Whether goods that were tapped are still on their way into a cart. */
export const isAdding = (customer?: Customer): boolean =>
  gathering.size > 0 || addsTo(cartOf(customer)).length > 0;

/** What else has left for the same cart and has had no answer. */
export const othersInFlight = (add: Add): Add[] =>
  addsTo(add.cart).filter((each) => each.isSent && each !== add);

/** Follows goods from their tap, for as long as the task takes that puts them into a cart. */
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
 * Puts goods into a cart: as often as the user taps, and others fill it, too. So where no answer came
 * nobody says that it was done, and a later tap simply adds. It resolves with "unsure" then, and the
 * user is told to look: of goods whose SKUs are named here, how many are there. It rejects where nothing
 * was added, which he has been told, and without a word where he has logged out or left the shop.
 */
export async function sendToCart<Answer>(
  add: Add,
  post: () => Promise<Answer>,
  skuIds: readonly unknown[] = [],
): Promise<Answer | 'unsure'> {
  const isOver = () => !adds.has(add) || add.cart !== cartOf(add.customer);
  // The newest answer has to tell the pieces of an SKU.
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

/** Tells what the cart holds of the goods whose adds got lost: many are tapped one after the other. */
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
 * Adds after the pause, or as soon as somebody waits for it; the answer calls that off. It is dropped if
 * another user has logged in since.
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
 * Waits for what has just been tapped: for whoever looks at his cart, or orders what is in it. He reads of
 * what takes longer.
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
 * Makes another shop the current one, once the former one has what was tapped there. What could not leave
 * in time would get into the cart of the next one: it is dropped, and its user reads of it.
 */
export async function changeShop<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  const dropped: Add[] = [];
  const drop = () => {
    for (const add of addsTo(cartOf())) if (!add.isSent && adds.delete(add)) dropped.push(add);
  };
  sendGathered();
  if (isAdding()) {
    // Pages have a spinner of their own meanwhile.
    const endWaiting = toast.info('商品正在加入购物车', 0, undefined, true);
    await within(PATIENCE, endOf(addsTo(cartOf()))).catch(drop);
    // What has left may still arrive, for as long as its call waits for an answer.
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
