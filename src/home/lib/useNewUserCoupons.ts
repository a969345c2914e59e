import { useState } from 'react';
import { toast } from '@/components/overlay/toast';
import type { UserCoupon } from '@/domain/buying/userCoupon';
import { getCoupon } from '@/domain/promotion/couponApi';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { useBusy } from '@/kernel/useBusy';
import { receiveNewUserCoupon } from '../api';
import { getNewUserCouponList } from '../couponApi';

const CLAIMED = 'showedNewUser';

/** The coupons for new users, offered until they are claimed. */
export function useNewUserCoupons() {
  const [coupons, setCoupons] = useState<UserCoupon[]>([]);
  const { isBusy: isClaiming, run } = useBusy();

  /** Resolves with false where nothing is offered, as the user isn't new. */
  async function offer(): Promise<boolean> {
    const user = store.get('user');
    const isNew = Boolean(user?.id) && String(user?.extra?.newuser) === 'true';
    if (!isNew || Number(await appStorage.get(CLAIMED))) return false;
    const answer = await getNewUserCouponList().catch(() => null);
    if (answer) store.reload('user');
    setCoupons(answer?.activities?.coupon ?? []);
    return true;
  }

  const claim = () =>
    run(async () => {
      const ids = coupons.map(({ activity }) => activity.id).join(',');
      setCoupons([]);
      // If claiming fails, the coupons are offered again later.
      await getCoupon(ids, () => receiveNewUserCoupon(ids));
      await appStorage.set(CLAIMED, '1');
      store.reload('user');
      toast.info('领取优惠券成功', 2);
    });
  return { coupons, isClaiming, offer, claim, close: () => setCoupons([]) };
}
