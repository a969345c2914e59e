import { useState } from 'react';
import { Keyboard } from 'react-native';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { changeGift, getCommonParams } from '@/domain/buying/api';
import { countChange, findLine } from '@/domain/buying/readLines';
import type { CartLine, ExchangeActivity, ExchangeSku } from '@/domain/buying/types';
import { openPreOrder } from '@/domain/checkout/handOver';
import { agreeOnShop } from '@/domain/entry/sameShop';
import { store } from '@/kernel/store';
import { useInFront } from '@/kernel/useInFront';
import { useSubmit } from '@/kernel/useSubmit';
import type { CartTree } from './cartTree';
import { whyInvalid } from './lineRules';
import { piecesOf } from './quantities';
import {
  type Extra,
  extrasOf,
  lowPriceOffer,
  minimumProblem,
  mustSplit,
  offerQuestion,
  type SettlementChoice,
  type SettlementHalf,
  submittedLines,
  toExchange,
  toRedirectParams,
} from './settling';
import { reachedBy } from './splitting';
import { useCartActions } from './useCart';

/** The question or notice at which the checkout has stopped. */
export type Prompt =
  | { kind: 'limits' | 'minimum' | 'split' }
  | { kind: 'question'; question: string; goOn: () => unknown }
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

  async function orderOf(choice: SettlementChoice) {
    const { divisionIds } = await getCommonParams();
    const { buyerId, authId } = cart.customer ?? {};
    const user = store.get('user');
    return toRedirectParams(cart.getState(), { choice, divisionIds, user, buyerId, authId });
  }

  const handOver = useSubmit(async (choice: SettlementChoice) => {
    close();
    const order = await orderOf(choice);
    const state = cart.getState();
    if (!submittedLines(state, choice).length || !isInFront()) return;
    // After a split, `SplitSettlementPopup` has shown it already.
    if (choice === undefined && state.easyOrderChecked && !order.zupOrderId)
      toast.info('待补单订单不能随国代商品一起结算');
    openPreOrder('cart', order);
  });

  function offer(activity: ExchangeActivity | undefined, choice?: SettlementChoice) {
    close();
    if (activity) setPrompt({ kind: 'lowPrice', activity, choice });
    else handOver(choice);
  }

  function split() {
    close();
    const state = cart.getState();
    if (state.data && mustSplit(state.data)) setPrompt({ kind: 'split' });
    else offer(lowPriceOffer(state));
  }

  /** Checks out one half of a split cart, which may earn fewer gifts and exchange goods than the whole. */
  const settleHalf = useSubmit(async (choice: SettlementHalf) => {
    const state = cart.getState();
    const activity = lowPriceOffer(state);
    const [sku] = activity?.markGiftSpecialSkuInfo ?? [];
    const offered = activity && sku && toExchange(activity, sku);
    const chosen = extrasOf(state, choice);
    if (!offered && !chosen.length) return offer(undefined, choice);

    const endWaiting = toast.loading('', 0);
    // Without an answer all count as earned: the order confirmation will tell.
    const isReached = await reachedBy(await orderOf(choice), offered).catch(() => () => true);
    endWaiting();
    if (!isInFront()) return;
    const goOn = () => offer(offered && isReached(offered) ? activity : undefined, choice);
    const lost = lostExtras(chosen.filter((extra) => !isReached(extra)));
    if (lost) setPrompt({ kind: 'question', question: `分开结算后${lost}，${GO_ON}`, goOn });
    else goOn();
  });

  /** The goods that a checkout would order now, as the page shows them. */
  function goods(): CartLine[] {
    const state = cart.getState();
    return submittedLines(state).map((line) => ({ ...line, quantity: piecesOf(state, line) }));
  }

  const start = useSubmit(async () => {
    Keyboard.dismiss();
    const seen = extrasOf(cart.getState());
    const isFilling = cart.isFilling();
    const shown = goods();
    // Taps that aren't sent yet belong to the order. The shop is only asked for again if the cart is old.
    const settling = Promise.all([cart.settle(), cart.isOld() ? agreeOnShop() : 'same']);
    const [isTaken, agreement] = await cart.coverWhile(settling);
    if (!isTaken || agreement !== 'same' || !isInFront()) return;
    const state = cart.getState();
    const read = isFilling ? goods() : shown;
    // A last tap on "-" may have cost the buyer a gift that he chose, and he hasn't seen it go.
    const left = new Set(extrasOf(state).map(({ line }) => line.skuId));
    const lost = lostExtras(seen.filter(({ line }) => !left.has(line.skuId)));
    const changes = changesOf(read, goods(), state.tree);
    if (changes.length) {
      const title = `${cart.customer ? '客户的' : ''}购物车有变化，请确认后再结算`;
      const ok = { okText: '我知道了', activeOk: true };
      const message = [...changes, ...(lost ? [lost] : [])].join('\n');
      return errorModal(title, message, undefined, ok);
    }
    if (!state.data) return;
    const minimum = minimumProblem(state);
    const question = lost ? `${lost}，${GO_ON}` : offerQuestion(state);
    if (state.data.toUpdateCartLines?.length) setPrompt({ kind: 'limits' });
    else if (minimum === 'warehouses') setPrompt({ kind: 'minimum' });
    else if (minimum === 'toast') toast.info('所选商品不满足起售金额!');
    else if (question) setPrompt({ kind: 'question', question, goOn: split });
    else split();
  });

  return {
    prompt,
    close,
    start,
    settleHalf,
    handOver,

    /** Lowers lines above a limit to it, and ends the checkout, so that the user sees the new total. */
    keepLimits() {
      close();
      cart.setPieces(({ data }) =>
        (data?.toUpdateCartLines ?? []).map(({ cartLineId, quantity }) => ({
          cartLineId,
          quantity,
        })),
      );
    },

    /** Puts goods of an exchange purchase into the cart. */
    addExchange({ id, promotionActivityCode }: ExchangeActivity, sku: ExchangeSku) {
      close();
      const choice = {
        promotionActivityId: id,
        promotionActivityCode,
        selectedGiftSkuIdSet: [sku.skuId],
        cartLineIdSet: [sku.cartLineId],
      };
      cart.change((params) => changeGift({ ...params, ...choice }).then(() => undefined));
    },
  };
}

/** What has changed since the buyer read his cart, in words: gone goods may be ordered already. */
function changesOf(read: readonly CartLine[], now: readonly CartLine[], cart: CartTree): string[] {
  const leftBehind = (line: CartLine) => {
    const invalid = findLine(cart.invalidLines, line);
    if (invalid) return whyInvalid(invalid) ?? '已失效';
    return findLine(cart.validLines, line) && !findLine(now, line) ? '已取消勾选' : undefined;
  };
  const added = now.filter((line) => !findLine(read, line));
  const changes = [...read, ...added].flatMap((line) => {
    const [before = 0, after = 0] = [read, now].map((lines) => findLine(lines, line)?.quantity);
    if (before === after) return [];
    const reason = leftBehind(line);
    return reason ? `${line.title}：${reason}` : countChange(line, before, after);
  });
  const isLess = read.some((line) => !findLine(now, line) && !leftBehind(line));
  return isLess ? [...changes, '已不在购物车中的商品可能已经下单'] : changes;
}

/** Says which chosen gifts and exchange goods the order doesn't earn any more. */
const lostExtras = (lost: readonly Extra[]): string | undefined =>
  lost.length
    ? `未达到优惠条件，${lost.map(({ title }) => title).join('、')}不会随本单购买`
    : undefined;
const GO_ON = '是否继续下单？';

export type Checkout = ReturnType<typeof useCheckout>;
