import { finishAdds } from '@/domain/buying/adds';
import {
  type CartCommonParams,
  type CartOwnerParams,
  getCartRenderData,
  getCommonParams,
} from '@/domain/buying/api';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { linesOf } from '@/domain/buying/readLines';
import type { CartLine, CartRenderData } from '@/domain/buying/types';
import type { Customer } from '@/domain/session/customer';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { notify } from '@/kernel/notify';
import { createQueue } from '@/kernel/queue';
import { quietly, type RequestError } from '@/kernel/request';
import { store } from '@/kernel/store';
import {
  type EasyOrder,
  type QuantityChange,
  queryEasyOrderList,
  updateCartLineQuantity,
  updateCheckStatus,
} from '../api';
import { type CartTree, cannotJoin, layOut, lineIn, skuIdsOf } from './cartTree';
import { keepSame } from './keepSame';
import { piecesOf } from './lineRules';

export type CartState = {
  /** The newest cart; it stays when a call fails. */
  data?: CartRenderData;
  tree: CartTree;
  /** Why there is no cart to show. */
  failure?: unknown;
  /** Something is sent for which the page has to wait. */
  isBusy: boolean;
  /** What the user has changed and the platform has not confirmed yet, by line. */
  ticks: ReadonlyMap<number, { readonly checked: boolean }>;
  quantities: ReadonlyMap<number, Wish>;
  /** Lines are chosen to be removed: `selected` holds them, and no tick is sent. */
  isEdit: boolean;
  selected: ReadonlySet<number>;
  easyOrder?: EasyOrder;
  /** The easy order joins this checkout. */
  easyOrderChecked: boolean;
};

/** What the user wants of a line: `more` than there is, or than he has typed. */
export type Wish = { typed?: number; more: number };

type Ticked = Pick<CartLine, 'cartLineId' | 'checked'>;
type Shop = { operatorId: Id | undefined; isLoggedIn: boolean };
/** Sends a change; nothing where there is none. */
type Send = (
  params: CartCommonParams & CartOwnerParams,
) => Promise<CartRenderData | undefined> | undefined;

/** Quick taps on "+" become one call. */
const QUANTITY_DELAY = 250;
/** A cart that was read longer ago may have been changed on another phone. */
const FRESH = 3_000;

/**
 * The cart of one user or one customer. Its calls go one after the other, in the order of the taps:
 * no late answer undoes a newer one. Ticks and quantities show at once, sums are the platform's.
 */
export function createCart(customer?: Customer) {
  let state: CartState = {
    tree: layOut(null),
    isBusy: false,
    ticks: new Map(),
    quantities: new Map(),
    isEdit: false,
    selected: new Set(),
    easyOrderChecked: false,
  };
  const listeners = new Set<() => void>();
  const update = (changes: Partial<CartState>) => {
    state = { ...state, ...changes };
    for (const listener of [...listeners]) listener();
  };

  const owner: CartOwnerParams = customer
    ? { userId: customer.buyerId, customerAuthId: customer.authId }
    : {};

  /** The badge counts only the user's own cart. */
  const countAgain = () => {
    if (!customer) store.reload('cartCount');
  };

  const inTurn = createQueue();
  /** Loads and changes that are on their way; each tells whether it came through. */
  const running = new Set<Promise<boolean>>();
  let covers = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let waitingLoad: Promise<boolean> | undefined;
  let loadedFor: Shop | undefined;
  let readAt = 0;
  /** Counts the orders: a cart that was asked for before the last one still has its goods. */
  let orders = 0;

  /** Keeps fingers off the page while more than none wait. */
  function cover(more: number) {
    covers += more;
    update({ isBusy: covers > 0 });
  }

  function follow(work: Promise<boolean>): Promise<boolean> {
    running.add(work);
    work.then(() => running.delete(work));
    return work;
  }

  function take(data: CartRenderData, ordersBefore: number) {
    if (ordersBefore !== orders) return;
    readAt = Date.now();
    update({ data, tree: keepSame(state.tree, layOut(data.cartGroup)), failure: undefined });
    keepApart();
  }

  /** Takes the ticks off what can't go along with the easy order. */
  function keepApart() {
    const { easyOrder, easyOrderChecked, tree } = state;
    if (!easyOrder || !easyOrderChecked) return;
    const skuIds = skuIdsOf(easyOrder);
    const apart = tree.validLines.filter(
      (line) => isChosen(state, line) && cannotJoin(line, skuIds),
    );
    const [first] = apart;
    if (!first) return;
    const goods = apart.length > 1 ? `${first.title}等${apart.length}种商品` : first.title;
    notify.info(`${goods}不能随待补单订单一起结算，已取消勾选`);
    sendTicks(apart, false);
  }

  /**
   * Sends a change, whose answer is the new cart. `done` tidies up before anybody sees that.
   * Resolves with false when it failed; why, the request client has told.
   */
  function change(send: Send, done: () => void, isCovered: boolean): Promise<boolean> {
    if (isCovered) cover(1);
    const end = () => {
      done();
      cover(isCovered ? -1 : 0);
    };
    return follow(
      inTurn(async () => {
        const ordersBefore = orders;
        try {
          const data = await send({ ...(await getCommonParams()), ...owner });
          end();
          if (data) take(data, ordersBefore);
          return true;
        } catch {
          // Its answer alone may be lost.
          readAt = 0;
          end();
          return false;
        }
      }),
    );
  }

  /**
   * After a failure what shows may not be what there is: another phone has changed this cart, or the
   * answer alone was lost.
   */
  const orLoadAnew =
    (send: Send): Send =>
    (params) =>
      send(params)?.catch((failure) => {
        deviceEvents.emit(REFRESH_CART_PAGE, true);
        throw failure;
      });

  function sendTicks(lines: readonly Ticked[], checked: boolean, isAll = false) {
    const ids = lines.map(({ cartLineId }) => cartLineId);
    const tick = { checked };
    update({ ticks: new Map([...state.ticks, ...ids.map((id) => [id, tick] as const)]) });
    const authId: Id | undefined = store.get('authUser')?.shopId;
    const cartLineIds = isAll ? [] : ids;
    return change(
      (params) => updateCheckStatus({ ...params, checked, authId, cartLineIds }),
      () => {
        state = { ...state, ticks: without(state.ticks, ids, tick) };
      },
      false,
    );
  }

  const isFresh = () => Date.now() - readAt < FRESH;

  /**
   * Guests are answered with an empty cart, and so is whose login has run out: where one that had goods
   * or a customer's is empty, a call that asks for a login finds out, and leads there.
   */
  async function read(params: Parameters<typeof getCartRenderData>[0]): Promise<CartRenderData> {
    const data = await getCartRenderData(params);
    const mayHaveGoods = customer || state.tree.validLines.length;
    const isEmptied = mayHaveGoods && !linesOf(data.cartGroup).length;
    if (isEmptied && loadedFor?.isLoggedIn)
      await quietly(queryEasyOrderList).catch((failure: RequestError) => {
        if (failure.status === 401) throw failure;
      });
    return data;
  }

  /** Sets what `choose` names, of the cart as it is by then. */
  const setPieces =
    (choose: () => QuantityChange[]): Send =>
    async (params) => {
      const former = state.tree;
      if (!isFresh()) {
        const ordersBefore = orders;
        const { operatorId } = loadedFor ?? {};
        take(await read({ ...params, operatorId }), ordersBefore);
      }
      tellOthersChange(former);
      const updateCartLines = choose();
      return updateCartLines.length
        ? updateCartLineQuantity({ ...params, updateCartLines })
        : undefined;
    };

  /** Who changes a quantity that another phone has changed reads of it. */
  function tellOthersChange(former: CartTree) {
    const news = former.validLines.flatMap(({ cartLineId, quantity, title }) => {
      if (!state.quantities.has(cartLineId)) return [];
      const line = lineIn(state.tree, cartLineId);
      const unit = line?.buyLimit?.unit ?? '';
      if (line?.quantity === quantity) return [];
      if (line)
        return `购物车中已有${line.quantity}${unit}${title}，现改为${piecesOf(state, line)}${unit}`;
      const isThere = state.tree.invalidLines.some((each) => each.cartLineId === cartLineId);
      return isThere ? [] : `${title}已不在购物车中，可能已经下单`;
    });
    // Of several notes only the last would show.
    if (news.length) notify.info(news.join('\n'));
  }

  function sendQuantities() {
    clearTimeout(timer);
    if (!state.quantities.size) return;
    let sent = state.quantities;
    change(
      orLoadAnew(
        setPieces(() => {
          sent = state.quantities;
          return state.tree.validLines.flatMap((line) => {
            const quantity = piecesOf(state, line);
            return quantity === line.quantity ? [] : { cartLineId: line.cartLineId, quantity };
          });
        }),
      ),
      () => {
        countAgain();
        const left = new Map<number, Wish>();
        for (const [id, wish] of state.quantities) {
          const { more } = sent.get(id) ?? { more: 0 };
          // Taps that came meanwhile count on from what was sent.
          if (wish !== sent.get(id))
            left.set(id, wish.typed === undefined ? { more: wish.more - more } : wish);
        }
        state = { ...state, quantities: left };
      },
      false,
    );
  }

  async function load(shop: Shop) {
    const { operatorId, isLoggedIn } = shop;
    loadedFor = shop;
    const ordersBefore = orders;
    const params = { ...(await getCommonParams()), ...owner, operatorId };
    const render = () => read(params);
    const [data, easyOrders] = await Promise.all([
      // Where there is no cart yet, the page itself tells of a failure.
      state.data ? render() : quietly(render),
      isLoggedIn && !customer ? quietly(queryEasyOrderList).catch(() => undefined) : undefined,
    ]);
    // Without an answer it stays as it was.
    const easyOrder = easyOrders ? easyOrders.data?.[0] : state.easyOrder;
    // Each joins at first; whoever has taken it out, in whichever cart, is not asked again.
    const choice = store.get('easyOrderChoice');
    const isChosen = choice?.orderId !== easyOrder?.order.orderId || choice?.isJoined;
    const easyOrderChecked = Boolean(easyOrder && isChosen);
    state = { ...state, easyOrder, easyOrderChecked };
    take(data, ordersBefore);
  }

  async function loadInTurn(prepare: () => Promise<Shop>): Promise<boolean> {
    const shop = await prepare();
    try {
      await inTurn(() => {
        waitingLoad = undefined;
        return load(shop);
      });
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

    /**
     * Loads the cart once `prepare` has settled for whom. Never rejects. Loads that are asked for
     * before the first one begins are one.
     */
    reload(prepare: () => Promise<Shop>): Promise<unknown> {
      if (state.failure) update({ failure: undefined });
      waitingLoad ??= follow(loadInTurn(prepare));
      return waitingLoad;
    },

    /** Keeps fingers off the page until the answer is there. */
    coverWhile<Answer>(work: Promise<Answer>): Promise<Answer> {
      cover(1);
      return work.finally(() => cover(-1));
    },

    /** Loads it once more where somebody else may have changed it. False when that failed. */
    async refresh(): Promise<boolean> {
      const shop = loadedFor;
      if (!shop || isFresh()) return true;
      const isRead = await follow(loadInTurn(async () => shop));
      countAgain();
      return isRead;
    },

    /** Goods of this cart were ordered: nothing of it may be ordered again, and a new one is due. */
    forget() {
      orders++;
      clearTimeout(timer);
      update({
        data: undefined,
        tree: layOut(null),
        ticks: new Map(),
        quantities: new Map(),
        easyOrder: state.easyOrderChecked ? undefined : state.easyOrder,
      });
    },

    /** Sends a change under a cover. */
    change: (send: Send) => change(orLoadAnew(send), countAgain, true),

    /** Sets quantities: `choose` names them once the cart is as new as it can be. */
    setPieces: (choose: (state: CartState) => QuantityChange[]) =>
      change(orLoadAnew(setPieces(() => choose(state))), countAgain, true),

    /** `isAll` is the box for the whole cart. */
    tick(lines: readonly Ticked[], checked: boolean, isAll = false) {
      // Without any the platform would set them all.
      if (!lines.length) return;
      if (!state.isEdit) {
        sendTicks(lines, checked, isAll);
        return;
      }
      const selected = new Set(state.selected);
      for (const { cartLineId } of lines)
        if (checked) selected.add(cartLineId);
        else selected.delete(cartLineId);
      update({ selected });
    },

    setQuantity(cartLineId: number, quantity: number, isTyping = false) {
      const typed = isTyping ? quantity : state.quantities.get(cartLineId)?.typed;
      const more = quantity - (typed ?? lineIn(state.tree, cartLineId)?.quantity ?? quantity);
      update({ quantities: new Map(state.quantities).set(cartLineId, { typed, more }) });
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
     * Sends what is pending and waits for all that is on its way: then the cart is what the user
     * sees. False when some of it failed.
     */
    async settle(): Promise<boolean> {
      sendQuantities();
      let isTaken = true;
      cover(1);
      // Each brings a load of the cart with it.
      await finishAdds(customer);
      while (running.size) isTaken = (await Promise.all(running)).every(Boolean) && isTaken;
      cover(-1);
      return isTaken;
    },
  };
}

export type Cart = ReturnType<typeof createCart>;

/** Whether a line goes into the order. */
export const isChosen = ({ ticks }: CartState, { cartLineId, checked }: Ticked): boolean =>
  (ticks.get(cartLineId) ?? { checked }).checked;

/** Whether a line shows a tick: while lines are chosen to be removed, that of those. */
export const isTicked = (state: CartState, line: Ticked): boolean =>
  state.isEdit ? state.selected.has(line.cartLineId) : isChosen(state, line);

/** What was changed again meanwhile stays. */
function without<Value>(
  pending: ReadonlyMap<number, Value>,
  ids: readonly number[],
  sent: Value,
): ReadonlyMap<number, Value> {
  const left = new Map(pending);
  for (const id of ids) if (left.get(id) === sent) left.delete(id);
  return left;
}
