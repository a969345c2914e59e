import { useRef, useState, useSyncExternalStore } from 'react';
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { mayChooseAddress } from '@/domain/area/mayChooseAddress';
import { cellAction } from '@/domain/links/links';
import { lostExtras } from '@/domain/order/extras';
import type { CouponKind, PreOrderData } from '@/domain/order/orderApi';
import {
  type Change,
  type CouponChoice,
  changeCoupon,
  changePoints,
  type Ordering,
} from '@/domain/order/orderRequest';
import { NavigationService } from '@/kernel/navigation';
import { notify } from '@/kernel/notify';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import type { OpenGoods } from '../components/GoodsSection';
import { createConfirmation, type Rendered } from './confirmation';
import { judgeCanBuy } from './judgeCanBuy';

export type Navigation = ScreenProps<'PreOrder'>['navigation'];

/** Seconds. */
const READING_TIME = 4;

/** The order that a page confirms, and what its buyer can change about it. */
export function useConfirmation(ordering: Ordering, navigation: Navigation) {
  const [confirmation] = useState(() => createConfirmation(ordering));
  const state = useSyncExternalStore(confirmation.subscribe, confirmation.getState);
  const [isOpenAreaEdit, setOpenAreaEdit] = useState(false);

  const goToAddressSelect = () => {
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
  /** A deal may end, or an address be out of its reach, after its goods were chosen. */
  const tellLost = (order: PreOrderData) => {
    const lost = lostExtras(ordering.redirectParams?.orderLineList ?? [], order).join('、');
    if (!order.purchaseStatus?.canBuy || lost === told.current || !navigation.isFocused()) return;
    told.current = lost;
    if (lost) toast.info(`未达到优惠条件，${lost}不会随本单购买`, READING_TIME);
  };

  const follow = (rendered: Rendered | undefined) => {
    if (!rendered) return;
    if ('order' in rendered) {
      judgeCanBuy(rendered.order.purchaseStatus, navigation, goToAddressSelect);
      tellLost(rendered.order);
      return;
    }
    if (rendered.refusal) notify.info(rendered.refusal);
    leave(navigation);
  };

  useOnShow(() => {
    confirmation.show().then(follow);
    // Who can't be asked has not changed his mind.
    mayChooseAddress().then((may) => may !== undefined && setOpenAreaEdit(may));
    return confirmation.hide;
  });

  const change = async (newest?: Change) => follow(await confirmation.render(newest));

  return {
    ...state,
    isOpenAreaEdit,
    goToAddressSelect,
    getState: confirmation.getState,
    forCards: confirmation.forCards,
    /** The order is placed: nothing is worked out any more. */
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
