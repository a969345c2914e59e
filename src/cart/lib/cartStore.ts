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
  /** The state after the call, answered or not: without the taps that it sent. */
  end?: () => Partial<CartState>;
};

/** Quick taps on "+" become one call. */
const QUANTITY_DELAY = 250;
/** How long a tap waits at most while an old cart is read again, in milliseconds. */
const PATIENCE = 2_000;

/**
 * The cart of one user or one customer. Ticks and quantities show at once, totals come from the platform.
 *
 * - Changes are sent one at a time; each answer is the whole new cart. A "+" tapped meanwhile shows at once,
 *   is sent after that answer, and adds to the quantity in it.
 * - A load waits for the changes before it, but no change waits for a load. Its answer is dropped if a change
 *   or a checkout has begun since, as users order what they have read, or if an order was placed, as it would
 *   bring the ordered goods back.
 * - A change without an answer is sent once more: all of them set values. If that gets no answer either, the
 *   taps are taken back and the cart is loaded again.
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

  /** Makes orders wait for this work. */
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
   * Sends the change that `prepare` makes when its turn comes. Resolves with false when it failed; the
   * request client has shown why.
   */
  const sendInTurn = (prepare: (params: Params) => Change) =>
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
          // Makes the page load the cart again.
          deviceEvents.emit(REFRESH_CART_PAGE, true);
          return false;
        }
      }),
    );

  function sendTicks(lines: readonly Ticked[], checked: boolean, isAll = false) {
    const tick = { checked, isAll };
    const tapped = lines.map(({ cartLineId }) => [cartLineId, tick] as const);
    update({ ticks: new Map([...state.ticks, ...tapped]) });
    sendInTurn((params) => {
      const { sent, ...ticks } = ticksToSend(state);
      const authId = store.get('authUser')?.shopId;
      return {
        send: sent.size ? () => updateCheckStatus({ ...params, ...ticks, authId }) : undefined,
        end: () => ({ ticks: ticksAfter(sent, state.ticks) }),
      };
    });
  }

  /** Sends the quantities that `choose` names, once the cart is up to date. */
  function setPieces(choose: () => QuantityChange[]): Promise<boolean> {
    inTurn(catchUp);
    const setting = sendInTurn((params) => {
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

  /** Reads the cart again if it may have changed; without an answer, the one that was read still counts. */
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
    // The queue waits until this load is sent, not for its answer.
    await inTurn(async () => {
      waitingLoad = undefined;
      // Where there is no cart yet, the page itself tells of a failure.
      loading = load(!state.data);
    });
    // The easy order doesn't join a checkout that has begun without it.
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
    /** The parameters that name the cart's owner in a request. */
    owner,
    getState: () => state,
    subscribe(listener: () => void) {
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    coverWhile,
    /** Whether goods that were added on this phone aren't in the shown cart yet. */
    isFilling: () => isAdding(customer) || !calls.isComplete(),
    isOld: calls.isOld,

    /** To be called when the cart's page is shown: a checkout that was begun there is over. */
    show() {
      isSettling = false;
    },

    /**
     * Loads the cart for the shop that `prepare` finds. Never rejects. Calls that come before the load has
     * begun share it.
     */
    reload(prepare: () => Promise<Shop>): Promise<unknown> {
      if (state.failure) update({ failure: undefined });
      waitingLoad ??= loadInTurn(prepare);
      if (!calls.isComplete()) track(waitingLoad);
      return waitingLoad;
    },

    /** Empties the cart after an order, so that nothing is ordered twice before it is loaded again. */
    forget() {
      calls.change();
      clearTimeout(timer);
      const { tree, ticks, quantities } = NO_CART;
      const left = state.easyOrderChecked ? undefined : state.easyOrder;
      update({ data: undefined, tree, ticks, quantities, easyOrder: left });
    },

    /** Sends a change, with the page covered until it is answered. */
    change: (send: (params: Params) => ReturnType<Send>) =>
      coverWhile(sendInTurn((params) => ({ send: () => send(params) })).finally(countAgain)),

    /** Sets the quantities that `choose` names once the cart is up to date, with the page covered. */
    setPieces(choose: (state: CartState) => QuantityChange[]) {
      sendQuantities();
      return coverWhile(setPieces(() => choose(state)));
    },

    /** `isAll`: by the box "全选". */
    tick(lines: readonly Ticked[], checked: boolean, isAll = false) {
      // To the platform, no lines mean all of them.
      if (!lines.length) return;
      if (state.isEdit) update({ selected: selectedWith(state, lines, checked) });
      else sendTicks(lines, checked, isAll);
    },

    setQuantity(cartLineId: number, quantity: number, isTyping = false) {
      update({ quantities: wishFor(state, cartLineId, quantity, isTyping) });
      clearTimeout(timer);
      // A typed quantity is sent when its field is left, or with the checkout.
      if (!isTyping) timer = setTimeout(sendQuantities, QUANTITY_DELAY);
    },

    edit: (isEdit: boolean) => update({ isEdit, selected: new Set() }),

    join: easyOrder.join,

    /**
     * Sends pending changes, and waits for them and for goods added just before: then the platform has the
     * cart that the user sees. False when a change failed.
     */
    async settle(): Promise<boolean> {
      isSettling = true;
      sendQuantities();
      let isTaken = true;
      await finishAdds(customer);
      while (running.size) isTaken = (await Promise.all(running)).every(Boolean) && isTaken;
      await catchUp();
      // The user orders what he has read: later answers don't count.
      calls.dropLoads();
      return isTaken;
    },
  };
}

/** Sends a change, and once more if no answer came: it only sets values. */
function sendAgainIfLost(send: Send) {
  const answer = async () => ({ data: await send() });
  return doOnce(answer(), async (failure) => (isAnswer(failure) ? undefined : answer()));
}

export type Cart = ReturnType<typeof createCart>;
