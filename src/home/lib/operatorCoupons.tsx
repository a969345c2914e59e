import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { getCoupon } from '@/domain/promotion/couponApi';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { CouponClaimedPopup, OperatorCouponPopup } from '../components/coupons/OperatorCouponPopup';
import {
  commitCouponsService,
  findPopUpCouponActivity,
  type PopUpCouponActivity,
} from '../couponApi';

/** The one whose coupons are offered over the home. */
const OPERATOR = '1';

export async function offerOperatorCoupons(modal: ModalOperations): Promise<void> {
  if (String(store.get('authUser')?.sellerId) !== OPERATOR) return;
  const offer = await findPopUpCouponActivity().catch(() => null);
  if (!offer?.popUpSwitch) return;
  modal.showMid({
    content: <OperatorCouponPopup data={offer} onSubmit={() => claim(offer, modal)} />,
  });
}

async function claim(offer: PopUpCouponActivity, modal: ModalOperations) {
  const ids = (offer.activityInfos ?? []).flatMap(({ remain }) => remain?.activityId ?? []);
  // The request client tells a failure.
  const answer = await getCoupon(`${ids}`, () => commitCouponsService(ids)).catch(() => undefined);
  modal.hide();
  if (answer === undefined) return;
  if (answer !== true && !answer?.result) {
    toast.fail(answer?.msg ?? '领取失败');
    return;
  }
  const use = () => {
    modal.hide();
    if (offer.skipUrl?.startsWith('/')) NavigationService.navigate({ path: offer.skipUrl });
  };
  modal.showMid({ content: <CouponClaimedPopup couponsData={offer} onClick={use} /> });
}
