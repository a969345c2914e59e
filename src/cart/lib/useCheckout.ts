import { useState } from 'react';
import { Keyboard } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { type ExchangeActivity, type ExchangeSku, getCommonParams } from '@/domain/buying/cart';
import { REFRESH_CART_PAGE } from '@/domain/buying/events';
import { openPreOrder } from '@/domain/order/handOver';
import { deviceEvents } from '@/kernel/events';
import { store } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import { changeGift, updateCartLineQuantity } from '../api';
import {
  lowPriceOffer,
  minimumProblem,
  mustSplit,
  offerQuestion,
  type SettlementChoice,
  submittedLines,
  toRedirectParams,
} from './settling';
import { useCartActions } from './useCart';

/** What stands between the cart and the order; one at a time. */
export type Prompt =
  | { kind: 'limits' | 'minimum' | 'split' }
  | { kind: 'offers'; question: string }
  | { kind: 'lowPrice'; activity: ExchangeActivity; choice: SettlementChoice };

/**
 * The road from the cart's button to the order confirmation: limits, minimums, offers that are left
 * behind, the split, goods at a low price. Each prompt leads to the next step or ends the road.
 */
export function useCheckout() {
  const cart = useCartActions();
  const isInFront = useInFront();
  const [prompt, setPrompt] = useState<Prompt>();
  const close = () => setPrompt(undefined);

  const handOver = useSubmit(async (choice: SettlementChoice) => {
    close();
    const { divisionIds } = await getCommonParams();
    const state = cart.getState();
    const isEmpty = !submittedLines(state, choice).length;
    if (isEmpty || !isInFront()) return;
    const { buyerId, authId } = cart.customer ?? {};
    const user = store.get('user');
    openPreOrder('cart', toRedirectParams(state, { choice, divisionIds, user, buyerId, authId }));
  });

  function offer(choice: SettlementChoice) {
    close();
    const { data } = cart.getState();
    const activity = data && lowPriceOffer(data);
    if (activity) setPrompt({ kind: 'lowPrice', activity, choice });
    else handOver(choice);
  }

  function split() {
    close();
    const { data } = cart.getState();
    if (data && mustSplit(data)) setPrompt({ kind: 'split' });
    else offer(undefined);
  }

  const start = useSubmit(async () => {
    Keyboard.dismiss();
    // What was typed or tapped just now belongs to the order.
    if (!(await cart.settle()) || !isInFront()) return;
    const state = cart.getState();
    if (!state.data) return;
    const minimum = minimumProblem(state);
    const question = offerQuestion(state);
    if (state.data.toUpdateCartLines?.length) setPrompt({ kind: 'limits' });
    else if (minimum === 'warehouses') setPrompt({ kind: 'minimum' });
    else if (minimum === 'toast') toast.info('所选商品不满足起售金额!');
    else if (question) setPrompt({ kind: 'offers', question });
    else split();
  });

  return {
    prompt,
    close,
    start,
    split,
    offer,
    handOver,

    /** Sets lines above a limit to what may be had; the user looks at the sum again. */
    keepLimits() {
      close();
      const lines = cart.getState().data?.toUpdateCartLines ?? [];
      const updateCartLines = lines.map(({ cartLineId, quantity }) => ({ cartLineId, quantity }));
      cart.change((params) => updateCartLineQuantity({ ...params, updateCartLines }));
    },

    /** Puts goods of an exchange purchase into the cart. */
    async addExchange({ id, promotionActivityCode }: ExchangeActivity, sku: ExchangeSku) {
      close();
      const choice = {
        promotionActivityId: id,
        promotionActivityCode,
        selectedGiftSkuIdSet: [sku.skuId],
        cartLineIdSet: [sku.cartLineId],
      };
      const isAdded = await cart.change(async (params) => {
        await changeGift({ ...params, ...choice });
        return undefined;
      });
      if (isAdded) deviceEvents.emit(REFRESH_CART_PAGE, true);
    },
  };
}

export type Checkout = ReturnType<typeof useCheckout>;
