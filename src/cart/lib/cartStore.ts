import { finishAdds, isAdding } from '@/domain/buying/adds';
import { type CartCommonParams, type CartOwnerParams, getCommonParams } from '@/domain/buying/api';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import type { CartRenderData } from '@/domain/buying/types';
import type { Customer } from '@/domain/session/customer';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { notify } from '@/kernel/notify';
import { createQueue } from '@/kernel/queue';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import {
  type QuantityChange,
  queryEasyOrderList,
  updateCartLineQuantity,
  updateCheckStatus,
} from '../api';
import { knowsChanges, numberChange, numberLoad } from './calls';
import {
  apartFromEasyOrder,
  type CartState,
  NO_CART,
  selectedWith,
  type Ticked,
} from './cartState';
import { layOut } from './cartTree';
import { keepSame } from './keepSame';
import { othersChanges, piecesToSend, wishesAfter, wishFor } from './quantities';
import { readCart } from './readCart';

type Shop = { operatorId: Id | undefined; isLoggedIn: boolean };
/** Sends a change; nothing where there is none. */
type Send = (
  params: CartCommonParams & CartOwnerParams,
) => Promise<CartRenderData | undefined> | undefined;

/** Quick taps on "+" become one call. */
const QUANTITY_DELAY = 250;
/** What was read longer ago may have been changed on another phone. */
const FRESH = 30_000;
/** No tap waits longer for a look at that. */
const PATIENCE = 2_000;

/**
 * The cart of one user or one customer. Ticks and quantities show at once, sums are the platform's.
 *
 * - A change leaves once those before it are answered, and its answer is the new cart.
 * - A load leaves in its turn, too, but no change waits for its answer: it comes too late then, and is dropped.
 * - An order empties the cart, and whatever was asked for before it comes too late.
 * - Where an answer got lost, nobody knows what there is: the cart is loaded anew, and taps count on from that.
 */
export function createCart(customer?: Customer) {
  let state = NO_CART;
  const listeners = new Set<() => void>();
  const update = (changes: Partial<CartState>) => {
    state = { ...state, ...changes };
    for (const listener of [...listeners]) listener();
  };

  const owner: CartOwnerParams = customer
    ? { userId: customer.buyerId, customerAuthId: customer.authId }
    : {};

  const inTurn = createQueue();
  /** What an order waits for: changes, and loads that bring what was put into the cart just now. */
  const running = new Set<Promise<boolean>>();
  /** The call whose answer shows, or will: that of an earlier one comes too late. */
  let newest = 0;
  let readAt = 0;
  let loadedFor: Shop | undefined;
  let waitingLoad: Promise<boolean> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let covers = 0;
  /** A checkout has begun since the page was shown. */
  let isSettling = false;
  /** Lines that were to lose their tick, and have it still. */
  let unticked: ReadonlySet<number> = new Set();

  function follow(work: Promise<boolean>): Promise<boolean> {
    running.add(work);
    work.then(() => running.delete(work));
    return work;
  }

  /** Keeps fingers off the page until the answer is there. */
  async function coverWhile<Answer>(work: Promise<Answer>): Promise<Answer> {
    covers++;
    update({ isBusy: true });
    return work.finally(() => {
      covers--;
      update({ isBusy: covers > 0 });
    });
  }

  /** The badge counts only the user's own cart. */
  const countAgain = () => {
    if (!customer) store.reload('cartCount');
  };

  function take(data: CartRenderData, call: number) {
    if (call < newest) return;
    newest = call;
    readAt = Date.now();
    update({ data, tree: keepSame(state.tree, layOut(data.cartGroup)), failure: undefined });
    keepApart();
  }

  /**
   * Sends a change. What shows until it is answered goes with `end`. Resolves with false when it failed; why,
   * the request client has told.
   */
  const change = (send: Send, end: () => Partial<CartState> = () => ({})) =>
    follow(
      inTurn(async () => {
        try {
          const sending = send({ ...(await getCommonParams()), ...owner });
          if (sending) newest = numberChange();
          const call = newest;
          const data = await sending;
          update(end());
          if (data) take(data, call);
          return true;
        } catch {
          update(end());
          deviceEvents.emit(REFRESH_CART_PAGE, true);
          return false;
        }
      }),
    );

  function sendTicks(lines: readonly Ticked[], checked: boolean, isAll = false) {
    const ids = lines.map(({ cartLineId }) => cartLineId);
    const tick = { checked };
    update({ ticks: new Map([...state.ticks, ...ids.map((id) => [id, tick] as const)]) });
    const authId: Id | undefined = store.get('authUser')?.shopId;
    const cartLineIds = isAll ? [] : ids;
    change(
      (params) => updateCheckStatus({ ...params, checked, authId, cartLineIds }),
      // What was ticked again meanwhile stays.
      () => ({ ticks: new Map([...state.ticks].filter(([, each]) => each !== tick)) }),
    );
  }

  /** Sets what `choose` names, of the cart as it is by then. */
  function setPieces(choose: () => QuantityChange[], end?: () => Partial<CartState>) {
    inTurn(catchUp);
    const send: Send = (params) => {
      const updateCartLines = choose();
      return updateCartLines.length
        ? updateCartLineQuantity({ ...params, updateCartLines })
        : undefined;
    };
    return change(send, end).finally(countAgain);
  }

  function sendQuantities() {
    clearTimeout(timer);
    if (!state.quantities.size) return;
    let sent = state.quantities;
    setPieces(
      () => {
        sent = state.quantities;
        return piecesToSend(state);
      },
      () => ({ quantities: wishesAfter(sent, state.quantities) }),
    );
  }

  const isOld = () => Date.now() - readAt >= FRESH;

  /** Looks again at a cart that may have changed; without an answer it counts as it was read. */
  async function catchUp() {
    if (knowsChanges(newest) && !isOld()) return;
    const former = state.tree;
    await within(PATIENCE, load(true)).catch(() => {});
    const news = othersChanges(former, state);
    // Of several notes only the last would show.
    if (news.length) notify.info(news.join('\n'));
  }

  async function load(isQuiet: boolean) {
    const call = numberLoad();
    const { operatorId, isLoggedIn = false } = loadedFor ?? {};
    const query = { ...(await getCommonParams()), ...owner, operatorId };
    const mayHaveGoods = Boolean(customer) || state.tree.validLines.length > 0;
    const read = () => readCart(query, isLoggedIn && mayHaveGoods);
    take(await (isQuiet ? quietly(read) : read()), call);
  }

  async function loadInTurn(prepare: () => Promise<Shop>): Promise<boolean> {
    loadedFor = await prepare();
    // It lies in a record: the next in turn waits until the call has left, not for its answer.
    const { loading } = await inTurn(async () => {
      waitingLoad = undefined;
      // Where there is no cart yet, the page itself tells of a failure.
      return { loading: load(!state.data) };
    });
    if (loadedFor.isLoggedIn && !customer) findEasyOrder();
    try {
      await loading;
      return true;
    } catch (failure) {
      update({ failure: state.data ? undefined : failure });
      return false;
    }
  }

  /** One that is found joins at first, but no checkout that has begun without it. */
  async function findEasyOrder() {
    const answer = await quietly(queryEasyOrderList).catch(() => undefined);
    // Without an answer it stays as it was.
    if (!answer) return;
    const easyOrder = answer.data?.[0];
    // Whoever has taken it out, in whichever cart, is not asked again.
    const choice = store.get('easyOrderChoice');
    const isWanted = choice?.orderId !== easyOrder?.order.orderId || choice?.isJoined;
    const mayJoin = state.easyOrderChecked || !isSettling;
    update({ easyOrder, easyOrderChecked: Boolean(easyOrder && isWanted && mayJoin) });
    keepApart();
  }

  /** Takes the ticks off what can't go along with the easy order: once, for the platform may leave them on. */
  function keepApart() {
    const apart = apartFromEasyOrder(state);
    const lines = apart.filter(({ cartLineId }) => !unticked.has(cartLineId));
    unticked = new Set(apart.map(({ cartLineId }) => cartLineId));
    const [first] = lines;
    if (!first) return;
    const goods = lines.length > 1 ? `${first.title}等${lines.length}种商品` : first.title;
    notify.info(`${goods}不能随待补单订单一起结算，已取消勾选`);
    sendTicks(lines, false);
  }

  return {
    customer,
    /** What a request about this cart names its owner with. */
    owner,
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    coverWhile,
    /** Whether something that was put into it is missing here still. */
    isFilling: () => isAdding(customer) || !knowsChanges(newest),
    isOld,

    /** Its page comes into sight: a checkout that was begun there is over. */
    show() {
      isSettling = false;
    },

    /**
     * Loads the cart once `prepare` has settled for whom. Never rejects. Loads that are asked for
     * before the first one begins are one.
     */
    reload(prepare: () => Promise<Shop>): Promise<unknown> {
      if (state.failure) update({ failure: undefined });
      waitingLoad ??= loadInTurn(prepare);
      if (!knowsChanges(newest)) follow(waitingLoad);
      return waitingLoad;
    },

    /** Goods of this cart were ordered: nothing of it may be ordered again, and a new one is due. */
    forget() {
      newest = numberChange();
      clearTimeout(timer);
      const { tree, ticks, quantities } = NO_CART;
      const easyOrder = state.easyOrderChecked ? undefined : state.easyOrder;
      update({ data: undefined, tree, ticks, quantities, easyOrder });
    },

    /** Sends a change under a cover. */
    change: (send: Send) => coverWhile(change(send).finally(countAgain)),

    /** Sets quantities: `choose` names them once the cart is as new as it can be. */
    setPieces: (choose: (state: CartState) => QuantityChange[]) =>
      coverWhile(setPieces(() => choose(state))),

    /** `isAll` is the box for the whole cart. */
    tick(lines: readonly Ticked[], checked: boolean, isAll = false) {
      // Without any the platform would set them all.
      if (!lines.length) return;
      if (state.isEdit) update({ selected: selectedWith(state, lines, checked) });
      else sendTicks(lines, checked, isAll);
    },

    setQuantity(cartLineId: number, quantity: number, isTyping = false) {
      update({ quantities: wishFor(state, cartLineId, quantity, isTyping) });
      clearTimeout(timer);
      // What is typed goes when its field is left, or with the checkout.
      if (!isTyping) timer = setTimeout(sendQuantities, QUANTITY_DELAY);
    },

    edit: (isEdit: boolean) => update({ isEdit, selected: new Set() }),

    join(easyOrderChecked: boolean) {
      const orderId = state.easyOrder?.order.orderId;
      if (orderId) store.set('easyOrderChoice', { orderId, isJoined: easyOrderChecked });
      update({ easyOrderChecked });
      keepApart();
    },

    /**
     * Sends what is pending, and waits for that and for what was tapped just before: then the cart is what the
     * user sees. False when some of it failed.
     */
    async settle(): Promise<boolean> {
      isSettling = true;
      sendQuantities();
      let isTaken = true;
      await finishAdds(customer);
      while (running.size) isTaken = (await Promise.all(running)).every(Boolean) && isTaken;
      const seen = newest;
      await catchUp();
      if (newest !== seen) countAgain();
      // What he has read is ordered: no load that is on its way changes it now.
      if (knowsChanges(newest)) newest = numberLoad();
      return isTaken;
    },
  };
}

export type Cart = ReturnType<typeof createCart>;
