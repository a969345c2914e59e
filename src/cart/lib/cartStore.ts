import { finishAdds, isAdding } from '@/domain/buying/adds';
import { type CartCommonParams, type CartOwnerParams, getCommonParams } from '@/domain/buying/api';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import type { CartRenderData } from '@/domain/buying/types';
import type { Customer } from '@/domain/session/customer';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { notify } from '@/kernel/notify';
import { createQueue } from '@/kernel/queue';
import { isAnswer, quietly } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { type QuantityChange, updateCartLineQuantity, updateCheckStatus } from '../api';
import { createCalls } from './calls';
import { type CartState, NO_CART, selectedWith, type Ticked } from './cartState';
import { layOut } from './cartTree';
import { createJoining } from './joining';
import { keepSame } from './keepSame';
import { othersChanges, piecesToSend, wishesAfter, wishFor } from './quantities';
import { readCart } from './readCart';
import { ticksAfter, ticksToSend } from './ticks';

type Shop = { operatorId: Id | undefined; isLoggedIn: boolean };
type Params = CartCommonParams & CartOwnerParams;
type Send = () => Promise<CartRenderData | undefined>;
type Change = {
  /** Missing where nothing is left to send. */
  send?: Send;
  /** The state without the taps that were sent, answered or not. */
  end?: () => Partial<CartState>;
};

/** Quick taps on "+" become one call. */
const QUANTITY_DELAY = 250;
/** No tap waits longer for a look at a cart that may have changed. */
const PATIENCE = 2_000;

/**
 * The cart of one user or one customer. Ticks and quantities show at once, sums are the platform's.
 *
 * - Changes leave one after the other, and each answer is the whole new cart. A tap on "+" while one is away
 *   shows at once, leaves when that is answered, and counts on from what it has brought.
 * - A load waits for the changes before it, but no change waits for a load. Its answer is dropped where a change
 *   has left since, a checkout has begun or an order was placed: what the user has read is ordered, and gone then.
 * - A change that gets no answer is sent once more, for it only sets something. Where that gets none, either, the
 *   taps are taken back, and the cart is loaded anew: the next "+" counts on from that.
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

  const calls = createCalls();
  const inTurn = createQueue();
  /** What an order waits for: changes, and loads that bring what was put into the cart just now. */
  const running = new Set<Promise<boolean>>();
  let loadedFor: Shop | undefined;
  let waitingLoad: Promise<boolean> | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let covers = 0;
  /** A checkout has begun since the page was shown. */
  let isSettling = false;
  const easyOrder = createJoining({
    getState: () => state,
    update,
    untick: (lines) => sendTicks(lines, false),
  });

  /** Has orders wait for it. */
  function track(work: Promise<boolean>): Promise<boolean> {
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
    if (!calls.accept(call)) return;
    update({ data, tree: keepSame(state.tree, layOut(data.cartGroup)), failure: undefined });
    easyOrder.keepApart();
  }

  /**
   * Sends a change once its turn has come, as `prepare` finds it by then. Resolves with false when it failed;
   * why, the request client has told.
   */
  const change = (prepare: (params: Params) => Change) =>
    track(
      inTurn(async () => {
        const { send, end = () => ({}) } = prepare({ ...(await getCommonParams()), ...owner });
        if (!send) {
          update(end());
          return true;
        }
        const call = calls.change();
        try {
          const { data } = await sendAgainIfLost(send).finally(() => update(end()));
          if (data) take(data, call);
          return true;
        } catch {
          // The page loads it anew.
          deviceEvents.emit(REFRESH_CART_PAGE, true);
          return false;
        }
      }),
    );

  function sendTicks(lines: readonly Ticked[], checked: boolean, isAll = false) {
    const tick = { checked, isAll };
    const tapped = lines.map(({ cartLineId }) => [cartLineId, tick] as const);
    update({ ticks: new Map([...state.ticks, ...tapped]) });
    change((params) => {
      const { sent, ...ticks } = ticksToSend(state);
      const authId = store.get('authUser')?.shopId;
      return {
        send: sent.size ? () => updateCheckStatus({ ...params, ...ticks, authId }) : undefined,
        end: () => ({ ticks: ticksAfter(sent, state.ticks) }),
      };
    });
  }

  /** Sets what `choose` names, of the cart as it is by then. */
  function setPieces(choose: () => QuantityChange[]): Promise<boolean> {
    inTurn(catchUp);
    const setting = change((params) => {
      const updateCartLines = choose();
      const sent = state.quantities;
      return {
        send: updateCartLines.length
          ? () => updateCartLineQuantity({ ...params, updateCartLines })
          : undefined,
        end: () => ({ quantities: wishesAfter(sent, state.quantities) }),
      };
    });
    return setting.finally(countAgain);
  }

  function sendQuantities() {
    clearTimeout(timer);
    if (state.quantities.size) setPieces(() => piecesToSend(state));
  }

  /** Looks again at a cart that may have changed; without an answer it counts as it was read. */
  async function catchUp() {
    if (calls.isComplete() && !calls.isOld()) return;
    const former = state.tree;
    await within(PATIENCE, load(true)).catch(() => {});
    if (state.tree !== former) countAgain();
    const news = othersChanges(former, state);
    // Of several notes only the last would show.
    if (news.length) notify.info(news.join('\n'));
  }

  async function load(isQuiet: boolean) {
    const call = calls.load();
    const { operatorId, isLoggedIn = false } = loadedFor ?? {};
    const query = { ...(await getCommonParams()), ...owner, operatorId };
    const mayHaveGoods = Boolean(customer) || state.tree.validLines.length > 0;
    const read = () => readCart(query, isLoggedIn && mayHaveGoods);
    take(await (isQuiet ? quietly(read) : read()), call);
  }

  async function loadInTurn(prepare: () => Promise<Shop>): Promise<boolean> {
    loadedFor = await prepare();
    let loading: Promise<void> | undefined;
    // The next in turn waits until this call has left, not for its answer.
    await inTurn(async () => {
      waitingLoad = undefined;
      // Where there is no cart yet, the page itself tells of a failure.
      loading = load(!state.data);
    });
    // It joins no checkout that has begun without it.
    if (loadedFor.isLoggedIn && !customer) easyOrder.find(() => !isSettling);
    try {
      await loading;
      return true;
    } catch (failure) {
      update({ failure: state.data ? undefined : failure });
      return false;
    }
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
    isFilling: () => isAdding(customer) || !calls.isComplete(),
    isOld: calls.isOld,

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
      if (!calls.isComplete()) track(waitingLoad);
      return waitingLoad;
    },

    /** Goods of this cart were ordered: nothing of it may be ordered again, and a new one is due. */
    forget() {
      calls.change();
      clearTimeout(timer);
      const { tree, ticks, quantities } = NO_CART;
      const left = state.easyOrderChecked ? undefined : state.easyOrder;
      update({ data: undefined, tree, ticks, quantities, easyOrder: left });
    },

    /** Sends a change under a cover. */
    change: (send: (params: Params) => ReturnType<Send>) =>
      coverWhile(change((params) => ({ send: () => send(params) })).finally(countAgain)),

    /** Sets quantities under a cover: `choose` names them once the cart is as new as it can be. */
    setPieces(choose: (state: CartState) => QuantityChange[]) {
      sendQuantities();
      return coverWhile(setPieces(() => choose(state)));
    },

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

    join: easyOrder.join,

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
      await catchUp();
      // What he has read is ordered.
      calls.dropLoads();
      return isTaken;
    },
  };
}

/** Sends what sets something, and once more where no answer came. */
function sendAgainIfLost(send: Send) {
  const answer = async () => ({ data: await send() });
  return doOnce(answer(), async (failure) => (isAnswer(failure) ? undefined : answer()));
}

export type Cart = ReturnType<typeof createCart>;
