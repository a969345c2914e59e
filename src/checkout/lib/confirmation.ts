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
  /** Why the newest choice could not be worked out: what is there is older. */
  failure?: unknown;
  /** The order is placed. */
  isOver?: boolean;
};

/** What came of the newest request: an order, or the platform's no, in words not told yet. */
export type Rendered =
  | {
      order: PreOrderData;
      /** It goes elsewhere than its buyer has chosen: another phone has changed his addresses. */
      isMoved: boolean;
    }
  | { refusal: string | undefined };

/** A link that leads to the rest of a presale leaves what was chosen for another order. */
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
  /** The buyer has been where addresses are chosen and changed. */
  let isChoosingAddress = false;
  /** Looking at the goods changes nothing. */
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
      // Later on the buyer may have named another one.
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
    /** Other pages may have changed a choice. */
    async show() {
      if (state.isOver) return undefined;
      const isUpToDate = isLookingAtGoods && !state.isLoading && !state.failure;
      isLookingAtGoods = false;
      return isUpToDate ? undefined : render();
    },
    /** What is on its way would overwrite what other pages choose. */
    hide() {
      if (state.isLoading) run++;
    },
    lookAtGoods() {
      isLookingAtGoods = true;
    },
    chooseAddress() {
      isChoosingAddress = true;
    },
    /** What the page of the gift cards works with. */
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
