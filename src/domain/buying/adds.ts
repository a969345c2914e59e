import { toast } from '@/components/overlay/toast';
import type { Customer } from '@/domain/session/customer';
import { refusal } from '@/kernel/request';
import { within } from '@/kernel/utils';

// Goods go into the cart of the shop in which their user is when they arrive. So from the tap to the
// answer they are known here: to whoever looks at a cart, and to whoever is about to enter another shop.

/** Goods on their way into a cart. */
export type Add = {
  /** What their user calls them. */
  name: string;
  /** For whom a salesman orders: the call names his shop. */
  customer?: Customer;
  /** Told once it is its turn to be sent. */
  skuIds: readonly unknown[];
  state: 'tapped' | 'sent' | 'dropped';
  /** Others were sent at the same time: no single answer tells what all have come to. */
  hadCompany: boolean;
  left: Gate;
  ended: Gate;
};

/** Something to wait for. */
type Gate = { open: () => void; opened: Promise<void> };
function createGate(): Gate {
  let open = () => {};
  const opened = new Promise<void>((done) => {
    open = done;
  });
  return { open, opened };
}

/** Nobody waits longer to see his cart, and what has not left by then misses its shop. */
const PATIENCE = 3_000;
/** After that no answer comes. */
const ANSWER_LIMIT = 30_000;

const adds = new Set<Add>();
/** Taps that wait for more of them, with what sends them at once. */
const gathering = new Set<() => void>();
/** What makes another shop the current one. */
const changes = new Set<Promise<unknown>>();
/** What finds out which one is. */
const checks = new Set<Promise<unknown>>();

export const shopChanges = () => Promise.allSettled(changes);

/** Finds out in which shop its user is; there while he has put off the answer. */
let askFirst: (() => unknown) | undefined;

/** Tells carts apart: each shop of a customer has one. */
export const cartKey = (customer?: Customer): string => `${customer?.buyerId} ${customer?.authId}`;
const addsOf = (customer?: Customer) =>
  [...adds].filter((add) => cartKey(add.customer) === cartKey(customer));
export const namesOf = (list: readonly Add[]) =>
  [...new Set(list.map(({ name }) => name))].join('、');

/** What has left for a cart and has had no answer. */
export const sentTo = (customer?: Customer): Add[] =>
  addsOf(customer).filter(({ state }) => state === 'sent');

/** What has come into the user's own cart since the platform last told in which shop he is. */
const arrived = new Set<Add>();
export const noteArrival = (add: Add): void => void (add.customer || arrived.add(add));

/** Names what may lie in the cart of another shop. */
export const unplacedNames = (): string => namesOf([...arrived, ...sentTo()]);

/** Taken before the platform is asked: what has arrived by then lies in the shop that it tells. */
export function takeArrived(): () => void {
  const before = [...arrived];
  return () => {
    for (const add of before) arrived.delete(add);
  };
}

/** Whether goods that were tapped are still on their way into a cart. */
export const isAdding = (customer?: Customer): boolean =>
  gathering.size > 0 || addsOf(customer).length > 0;

/** Follows goods from their tap, for as long as the task takes that puts them into a cart. */
export async function follow<Answer>(
  name: string | undefined,
  customer: Customer | undefined,
  task: (add: Add) => Promise<Answer>,
): Promise<Answer> {
  const [left, ended] = [createGate(), createGate()];
  const state = 'tapped';
  const add: Add = {
    name: name || '商品',
    customer,
    skuIds: [],
    state,
    hadCompany: false,
    left,
    ended,
  };
  adds.add(add);
  try {
    return await task(add);
  } finally {
    adds.delete(add);
    left.open();
    ended.open();
  }
}

/**
 * Resolves once the call may leave: at once, unless the same SKU is on its way, of which the newest answer
 * has to tell the pieces. Rejects where the user has left the shop in which he tapped, as he has read.
 */
export async function leave(add: Add, skuIds: readonly unknown[]): Promise<void> {
  const before = addsOf(add.customer).filter((each) =>
    each.skuIds.some((id) => skuIds.includes(id)),
  );
  add.skuIds = skuIds;
  await Promise.all(before.map(({ ended }) => ended.opened));
  if (!add.customer && add.state !== 'dropped') askFirst?.();
  while (!add.customer && changes.size + checks.size)
    await Promise.allSettled([...changes, ...checks]);
  if (add.state === 'dropped') throw refusal();
  const company = sentTo(add.customer);
  for (const each of company) each.hadCompany = true;
  add.hadCompany = company.length > 0;
  add.state = 'sent';
  add.left.open();
}

/** Adds after the pause, or as soon as somebody waits for it; the answer calls that off. */
export function addLater(pause: number, add: () => unknown): () => void {
  const callOff = () => {
    clearTimeout(timer);
    gathering.delete(send);
  };
  const send = () => {
    callOff();
    add();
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
  const waiting = addsOf(customer);
  await within(PATIENCE, Promise.all(waiting.map(({ ended }) => ended.opened))).catch(() => {
    const late = waiting.filter((add) => adds.has(add));
    if (late.length) toast.info(`网络不稳定，还在加入购物车：${namesOf(late)}`);
  });
}

/** Keeps back what is tapped until the `check` has told in which shop its user is. */
export async function holdAdds<Answer>(check: () => Promise<Answer>): Promise<Answer> {
  const checking = check();
  checks.add(checking);
  try {
    return await checking;
  } finally {
    checks.delete(checking);
  }
}

/** What its user has not read of yet. */
let dropped: Add[] = [];

/** Drops what has not left for the user's own cart: he leaves its shop, or nobody knows in which he is. */
export function dropTapped(): void {
  sendGathered();
  for (const add of addsOf().filter(({ state }) => state === 'tapped')) {
    add.state = 'dropped';
    adds.delete(add);
    dropped.push(add);
  }
}

function tellDropped(reason: string) {
  if (dropped.length) toast.info(`${reason}，未加入购物车：${namesOf(dropped)}`, 4);
  dropped = [];
}

/** Adds nothing more to the user's own cart before `ask` has told in which shop he is. */
export function putOffAdds(ask: () => unknown): void {
  dropTapped();
  tellDropped('网络不稳定');
  askFirst = ask;
}
export const isPutOff = (): boolean => Boolean(askFirst);
export const goOnAdding = (): void => {
  askFirst = undefined;
};

/**
 * Makes another shop the current one, once the former one has what was tapped there. What could not be
 * sent in time, or is tapped meanwhile, is dropped, and its user reads of it.
 */
export async function changeShop<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  sendGathered();
  const waiting = addsOf();
  let answers: Promise<unknown> | undefined;
  if (waiting.length) {
    // Pages have a spinner of their own meanwhile.
    const endWaiting = toast.info('商品正在加入购物车', 0, undefined, true);
    await within(PATIENCE, Promise.all(waiting.map(({ left }) => left.opened))).catch(() => {});
    dropTapped();
    const ends = sentTo().map(({ ended }) => ended.opened);
    answers = within(ANSWER_LIMIT, Promise.all(ends)).then(endWaiting, endWaiting);
  }
  const changing = answers ? answers.then(change) : change();
  changes.add(changing);
  try {
    const answer = await changing;
    arrived.clear();
    dropTapped();
    return answer;
  } finally {
    changes.delete(changing);
    tellDropped('因切换门店');
  }
}
