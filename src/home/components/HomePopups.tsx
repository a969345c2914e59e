import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import LuckyDrawPopup from '@/domain/promotion/LuckyDrawPopup';
import PrizeCouponsPopup from '@/domain/promotion/PrizeCouponsPopup';
import { refreshWheel } from '../lib/greet';
import { type HomePopup, homePopups } from '../lib/popups';
import { ActivityPopupWindow } from './ActivityPopupWindow';
import { NotifyDialog } from './NotifyDialog';

const { close } = homePopups;

/** What the greeting shows over the home. */
export default function HomePopups({ popup }: { popup: HomePopup }) {
  switch (popup.kind) {
    case 'notices':
      return <NotifyDialog setIsNotifyDialogShow={close} />;
    case 'coupons':
      return <PrizeCouponsPopup coupons={popup.coupons} onClose={close} />;
    case 'activity':
      return <ActivityPopupWindow activityData={popup.data} onClose={close} />;
    case 'wheel':
      return (
        <LuckyDrawPopup
          data={popup.data}
          setLuckDraw={(isShown) => !isShown && close()}
          setShowPrizeDialog={refreshWheel}
        />
      );
    case 'busy':
      return <LoadingOverlay loading />;
  }
}
