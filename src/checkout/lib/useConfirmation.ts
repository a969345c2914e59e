import { useRef, useState, useSyncExternalStore } from 'react';
import { errorModal, showConfirmDialog } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { mayChooseAddress } from '@/domain/area/mayChooseAddress';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import { type CouponKind, ORDER_SOURCE, type PreOrderData } from '@/domain/checkout/api';
import { lostExtras } from '@/domain/checkout/extras';
import {
  addressText,
  type Change,
  type CouponChoice,
  changeCoupon,
  changePoints,
  type Ordering,
} from '@/domain/checkout/request';
import { agreeOnShop } from '@/domain/entry/sameShop';
import { cellAction } from '@/domain/links/links';
import { NavigationService } from '@/kernel/navigation';
import { notify } from '@/kernel/notify';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import type { OpenGoods } from '../components/GoodsSection';
import { changesInCart, changesOf } from './changes';
import { createConfirmation, type Rendered } from './confirmation';
import { judgeCanBuy } from './judgeCanBuy';

export type Navigation = ScreenProps<'PreOrder'>['navigation'];

/** How long a toast about lost gifts and exchange goods stays, in seconds. */
const READING_TIME = 4;

/** Milliseconds that a look at the cart may take. */
export const PATIENCE = 3_000;

/** How long an order waits to know that its buyer is still in the same shop, in milliseconds. */
const SHOP_PATIENCE = 10_000;

/** 'cart unknown': the order is as its buyer has read it, but the cart didn't load. */
type Review = 'as read' | 'cart unknown' | 'changed' | 'no answer';

/** The order that a page confirms, and what its buyer can change about it. */
export function useConfirmation(ordering: Ordering, navigation: Navigation) {
  const [confirmation] = useState(() => createConfirmation(ordering));
  const state = useSyncExternalStore(confirmation.subscribe, confirmation.getState);
  const [isOpenAreaEdit, setOpenAreaEdit] = useState(false);

  const goToAddressSelect = () => {
    confirmation.chooseAddress();
    const { buyerId, authId, operatorId } = ordering.redirectParams ?? {};
    // A customer's goods go to his shop, never to an address of his salesman's.
    if (buyerId) return authId && cellAction(authId, 'address');
    NavigationService.push('SelectAddress', {
      selectedId: store.get('preOrderCommonData')?.selectedAddressId,
      operatorId,
      isTemp: confirmation.getState().order?.isTemp,
    });
  };

  const told = useRef('');
  /** Tells which gifts the order has lost: their deal may have ended, or not reach the new address. */
  const newlyLost = (order: PreOrderData): string[] => {
    const lost = lostExtras(ordering.redirectParams?.orderLineList ?? [], order).join('、');
    if (lost === told.current) return [];
    told.current = lost;
    return lost ? [`未达到优惠条件，${lost}不会随本单购买`] : [];
  };

  /**
   * Tells the buyer the result of a request. True if there was nothing new to tell; `changes` finds what has
   * changed without his doing.
   */
  const follow = (
    rendered: Rendered | undefined,
    changes: (order: PreOrderData) => string[] = () => [],
  ): boolean => {
    if (!rendered) return false;
    if ('refusal' in rendered) {
      if (rendered.refusal) notify.info(rendered.refusal);
      leave(navigation);
      return false;
    }
    const { order, isMoved } = rendered;
    const { address } = confirmation.getState();
    judgeCanBuy(order.purchaseStatus, navigation, address, goToAddressSelect);
    if (!order.purchaseStatus?.canBuy || !navigation.isFocused()) return false;
    const lost = newlyLost(order);
    const news = [
      ...(isMoved ? [`收货地址：${addressText(confirmation.getState().address) || '已删除'}`] : []),
      ...changes(order),
    ];
    if (news.length)
      errorModal('订单有变化，请确认后再提交', [...news, ...lost].join('\n'), undefined, {
        okText: '我知道了',
        activeOk: true,
      });
    else if (lost.length) toast.info(lost.join(), READING_TIME);
    return !news.length && !lost.length;
  };

  function backToCart() {
    const { orderSource, customer } = ordering.redirectParams ?? {};
    // The cart is the page below: the buyer ordered from there.
    if (orderSource === ORDER_SOURCE.cart) leave(navigation);
    else if (customer) openCustomerCart(customer);
    else NavigationService.navigate('Cart');
  }

  /** Asks the platform; again if it had the buyer in another shop, for which the answer was. */
  async function inOwnShop<Answer>(
    ask: () => Promise<Answer>,
    patience?: number,
  ): Promise<Answer | undefined> {
    const choices = store.get('preOrderCommonData');
    const asked = ask();
    asked.catch(() => {});
    const agreement = await agreeOnShop({ patience });
    if (agreement === 'same') return asked;
    if (agreement === 'left') return undefined;
    store.set('preOrderCommonData', choices);
    return ask();
  }

  useOnShow(() => {
    inOwnShop(confirmation.show).then((rendered) => follow(rendered));
    // Without an answer, what the operator allowed before still holds.
    mayChooseAddress().then((may) => may !== undefined && setOpenAreaEdit(may));
    return confirmation.hide;
  });

  const change = async (newest?: Change) => follow(await confirmation.render(newest));

  return {
    ...state,
    isOpenAreaEdit,
    goToAddressSelect,
    backToCart,
    getState: confirmation.getState,
    forCards: confirmation.forCards,
    /**
     * Loads the cart and the order once more, for a buyer who pays by `picked`, and tells him what has changed
     * since he read them.
     */
    async review(picked: string | undefined): Promise<Review> {
      const page = NavigationService.getPageKey();
      const { order: read = {} } = confirmation.getState();
      const lookAtCart = () => quietly(() => changesInCart(ordering.redirectParams));
      const look = () =>
        Promise.all([
          within(PATIENCE, lookAtCart()).catch(() => undefined),
          confirmation.render().catch(() => undefined),
        ]);
      const [cart, rendered] = (await inOwnShop(look, SHOP_PATIENCE)) ?? [];
      const inCart = cart ? [...cart.counts, ...cart.gone] : [];
      // Without the order, an empty cart tells nothing: it may be empty because the login has run out.
      if (!rendered || !inCart.length) {
        const isAsRead = follow(rendered, (order) => changesOf(read, order, picked));
        if (isAsRead) return cart ? 'as read' : 'cart unknown';
        return rendered ? 'changed' : 'no answer';
      }
      showConfirmDialog('购物车有变化', inCart.join('\n'), backToCart, {
        okText: '返回购物车',
        activeOk: true,
        page,
      });
      return 'changed';
    },
    /** To be called once the order is placed: later answers are ignored. */
    end: confirmation.end,
    reload: () => change(),
    retry: async () => follow(await confirmation.retry()),
    handleCouponChange(kind: CouponKind, choice: CouponChoice) {
      const newest = changeCoupon(kind, choice);
      if (newest) change(newest);
    },
    handlePointChange: (amount: number) => change(changePoints(amount)),
    openGoods(goods: OpenGoods) {
      const { cacheKey } = confirmation.getState().order ?? {};
      if (!cacheKey) return;
      confirmation.lookAtGoods();
      NavigationService.navigate('PreorderDetailGoods', { ...goods, cacheKey });
    },
  };
}
