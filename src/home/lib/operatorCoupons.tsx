/*
 * Offers the coupons of one operator over the home and claims them together. A failed load or a
 * switched-off offer ends it silently. Otherwise the first pop-up's button starts the claim, and a
 * second pop-up can then lead on to the offer's page.
 */
import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { getCoupon } from '@/domain/promotion/couponApi';
import { NavigationService } from '@/kernel/navigation';
import { refusal } from '@/kernel/request';
import { store } from '@/kernel/store';
import { CouponClaimedPopup, OperatorCouponPopup } from '../components/coupons/OperatorCouponPopup';
import {
  commitCouponsService,
  findPopUpCouponActivity,
  type PopUpCouponActivity,
} from '../couponApi';

/** Id of the operator whose coupons are offered in a pop-up over the home. */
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
  // Activities without an id drop out: ids 4, none and 7 give [4, 7], whose key below is "4,7".
  const ids = (offer.activityInfos ?? []).flatMap(({ remain }) => remain?.activityId ?? []);
  const send = async () => {
    const answer = await commitCouponsService(ids);
    if (!answer?.result) throw refusal(answer?.msg ?? '领取失败');
  };
  // The offer is hidden on failure too, but a rejection then skips the success pop-up.
  await getCoupon(`${ids}`, send).finally(modal.hide);
  const use = () => {
    modal.hide();
    if (offer.skipUrl?.startsWith('/')) NavigationService.navigate({ path: offer.skipUrl });
  };
  modal.showMid({ content: <CouponClaimedPopup couponsData={offer} onClick={use} /> });
}
