/*
 * Picks the component for the current pop-up by its kind and passes on the data that kind carries.
 * Those the user can dismiss get close, which goes back to homePopups.
 */
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { PrizeWheel } from '@/domain/promotion/PrizeWheel';
import { type HomePopup, homePopups } from '../lib/popups';
import { refreshWheel } from '../lib/wheel';
import { ActivityPopupWindow } from './ActivityPopupWindow';
import PrizeCouponsPopup from './coupons/PrizeCouponsPopup';
import { NotifyDialog } from './NotifyDialog';

/**
 * Called on its own from here on, so it must not depend on this.
 */
const { close } = homePopups;

/** The pop-ups that greet the user on the home. */
export default function HomePopups({ popup }: { popup: HomePopup }) {
  switch (popup.kind) {
    case 'notices':
      return <NotifyDialog setIsNotifyDialogShow={close} />;
    case 'coupons':
      return <PrizeCouponsPopup coupons={popup.coupons} onClose={close} />;
    case 'activity':
      return <ActivityPopupWindow activityData={popup.data} onClose={close} />;
    case 'wheel':
      // The wheel reports both showing and hiding; only hiding closes the pop-up.
      return (
        <PrizeWheel
          data={popup.data}
          setLuckDraw={(isShown) => !isShown && close()}
          setShowPrizeDialog={refreshWheel}
        />
      );
    case 'busy':
      return <LoadingOverlay loading />;
  }
}
