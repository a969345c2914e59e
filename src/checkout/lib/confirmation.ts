import {
  type CardCommonData,
  getOrderRenderData,
  type OrderAddress,
  type PreOrderData,
} from '@/domain/checkout/api';
import { choosePreOrder, type PreOrderCommonData } from '@/domain/checkout/handOver';
import {
  addressOf,
  addressText,
  type Change,
  type Ordering,
  type RenderRequest,
  settledBy,
  toRenderRequest,
} from '@/domain/checkout/request';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';
import { getBalancePayRenderData } from '../api';

export type ConfirmationState = {
  /** As the platform last worked it out, with the address that it goes to. */
  order?: PreOrderData;
  address?: OrderAddress;
  isLoading: boolean;
  /** Why the newest choice couldn't be worked out: `order` is still the one before it. */
  failure?: unknown;
  /** The order is placed. */
  isOver?: boolean;
};

/** The newest request's result: the order, or a refusal, with its message if that hasn't been shown. */
export type Rendered =
  | {
      order: PreOrderData;
      /** Its address isn't the one that the buyer has chosen: another phone has changed his addresses. */
      isMoved: boolean;
    }
  | { refusal: string | undefined };

/** What the buyer has chosen for this order: choices for another one are dropped. */
function choicesFor({ redirectParams }: Ordering): PreOrderCommonData {
  const choices = store.get('preOrderCommonData') ?? {};
  if (choices.redirectParams === redirectParams) return choices;
  store.set('preOrderCommonData', { redirectParams });
  return { redirectParams };
}

/**
 * The order that is being confirmed. Each choice has the platform work it out anew, and only the
 * newest counts: what an earlier one brings is dropped.
 */
export function createConfirmation(ordering: Ordering) {
  let state: ConfirmationState = { isLoading: true };
  let showState = () => {};
  let run = 0;
  let newestChange: Change | undefined;
  let isFirst = true;
  /** The buyer has been on the page where he can change his addresses: a changed one is no surprise. */
  let isChoosingAddress = false;
  /** The buyer has only looked at the goods: the order needn't be worked out again. */
  let isLookingAtGoods = false;

  const update = (changes: Partial<ConfirmationState>) => {
    state = { ...state, ...changes };
    showState();
  };

  const send = (request: RenderRequest, onRefused: () => void) =>
    'purchaseOrderId' in request
      ? getBalancePayRenderData(request, onRefused)
      : getOrderRenderData(request, onRefused);

  async function render(change?: Change): Promise<Rendered | undefined> {
    const own = ++run;
    newestChange = change;
    update({ isLoading: true, failure: undefined });
    const choices = choicesFor(ordering);
    const plain = toRenderRequest(ordering, choices);
    const request = change ? change(plain) : plain;
    const isToldInPlace = !state.order;
    let isRefused = false;
    const ask = () =>
      send(request, () => {
        isRefused = true;
      });
    let order: PreOrderData | null;
    try {
      order = await (isToldInPlace ? quietly(ask) : ask());
      if (!order) throw new Error('There is no order');
    } catch (failure) {
      if (own !== run) return undefined;
      update({ isLoading: false, failure });
      if (!isRefused) return undefined;
      return { refusal: isToldInPlace ? (failure as Error).message : undefined };
    }
    if (own !== run) return undefined;
    const chosen = choices.selectedAddressId;
    const address = addressOf(order, chosen);
    const isAnother = String(address?.id) !== String(chosen);
    const isEdited = state.order && addressText(address) !== addressText(state.address);
    const isMoved = Boolean(chosen && (isAnother || (isEdited && !isChoosingAddress)));
    isChoosingAddress = false;
    choosePreOrder({
      ...settledBy(order, address, request),
      // Only the first time: later, the buyer may have entered another number.
      ...(isFirst && { presaleMobile: order.preSale?.mobile ?? null }),
    });
    isFirst = false;
    newestChange = undefined;
    update({ order, address, isLoading: false });
    return { order, isMoved };
  }

  return {
    getState: () => state,
    subscribe(listener: () => void) {
      showState = listener;
      return () => {
        showState = () => {};
      };
    },
    render,
    /** Tries the newest choice again. */
    retry: () => render(newestChange),
    /** To be called when the page is shown: other pages may have changed a choice. */
    async show() {
      if (state.isOver) return undefined;
      const isUpToDate = isLookingAtGoods && !state.isLoading && !state.failure;
      isLookingAtGoods = false;
      return isUpToDate ? undefined : render();
    },
    /** To be called when the page is hidden: a late answer would overwrite what other pages choose. */
    hide() {
      if (state.isLoading) run++;
    },
    lookAtGoods() {
      isLookingAtGoods = true;
    },
    chooseAddress() {
      isChoosingAddress = true;
    },
    /** What the page `SelectCard` needs of the order. */
    forCards: (): CardCommonData => ({
      preOrderData: state.order,
      renderParams: toRenderRequest(ordering, choicesFor(ordering)),
    }),
    end() {
      run++;
      update({ isLoading: false, isOver: true });
    },
  };
}

/** Whether an order can be placed as it is shown. */
export const isReady = ({ order, isLoading, failure, isOver }: ConfirmationState): boolean =>
  order?.purchaseStatus?.canBuy === true && !isLoading && !failure && !isOver;
