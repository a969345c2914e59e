import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import type { ModalOperations } from '@/components/overlay/ModalProvider';
import { themes } from '@/components/theme';
import { notifications } from '@/device/notifications';
import type { OperatorInfo } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { correctPapers, openUserAuth } from '@/domain/session/userAuth';
import { getWho } from '@/domain/session/who';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { isAndroid } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { queryActivityPopupWindows } from '../api';
import CouponGiftPopup from '../components/coupons/CouponGiftPopup';
import NewCustomerCouponPopup from '../components/coupons/NewCustomerCouponPopup';
import {
  alertUserNewGetRewardsShow,
  getNewUserCouponShow,
  queryUserCuponNum,
} from '../greetingsApi';
import { untilUpdateAnswered } from './checkForUpdate';
import { checkUserAuth } from './checkUserAuth';
import { homePopups } from './popups';
import { loadWheel } from './wheel';

const NOTICES_OFFERED = 'notify_dialog_show';
const ACTIVITY_SEEN = 'activity_update_time';

/** Ends the greeting, as the user has logged out, changed the shop, or is another one. */
class Gone extends Error {}

/**
 * Shows the user what is new for him, one pop-up after the other. Each waits until the home is in front. The
 * first one that leads to another page ends the greeting.
 */
export async function greet(
  userId: number | undefined,
  modal: ModalOperations,
  isNewest: () => boolean,
): Promise<void> {
  /** A check that fails is skipped: there is nothing to show. */
  const inFront = async () => {
    await homePopups.untilInFront();
    if (store.get('user')?.id !== userId || !isNewest()) throw new Gone();
  };
  try {
    await untilUpdateAnswered();
    await offerNotices(inFront);
    if (!userId) return;
    if (await tellRejection(modal, inFront)) return;
    await tellNews(modal, inFront);
  } catch (reason) {
    if (!(reason instanceof Gone)) console.log(reason);
  }
}

/** Reminds a shop without papers of its certification, each time that its home is shown. */
export function remindAgain() {
  const { role, shop } = getWho();
  if (role === 'shop' && (shop === 'uncertified' || shop === 'unknown'))
    checkUserAuth(store.get('authUser')?.authenticationStatus, true);
}

type InFront = () => Promise<void>;

/** Offers to turn notices on, once on each phone where they are off. */
export async function offerNotices(inFront: InFront = homePopups.untilInFront) {
  if (!isAndroid || !notifications) return;
  const isOn = await new Promise<boolean>((resolve) =>
    notifications?.getNotifycationState(resolve),
  );
  if (isOn || (await appStorage.get(NOTICES_OFFERED)) === 'y') return;
  await inFront();
  await appStorage.set(NOTICES_OFFERED, 'y');
  await homePopups.show({ kind: 'notices' });
}

/** Tells a shop once why it was refused, or reminds it of its certification. True ends the greeting. */
async function tellRejection(modal: ModalOperations, inFront: InFront): Promise<boolean> {
  const [relation] = await Promise.all([readOperatorInfo(), store.know('authUser')]);
  // The relation on the phone is from when the shop was entered: the papers may have been sent again since.
  const isStillSo = ['refused', 'unknown'].includes(getWho().shop);
  const isRejected = String(relation.authenticationStatus) === '2' && isStillSo;
  if (!isRejected || relation.alreadyShowFailDialog) {
    // A shop whose certification has become invalid is told so where it matters.
    if (['certified', 'invalid'].includes(getWho().shop)) return false;
    // On another page, such as that of his papers, the user is not reminded until he comes home.
    await inFront();
    const isOwner = getWho().role === 'shop';
    checkUserAuth(store.get('authUser')?.authenticationStatus, isOwner);
    // Coupons are not shown over the reminder. They come once the shop can buy.
    return isOwner;
  }
  await inFront();
  const { authenticationDesc: reason } = relation;
  const wantsToMend = await new Promise<boolean>((resolve) =>
    modal.showMid({
      outPressClose: false,
      content: (
        <ConfirmDialog
          content={`您的门店审核不通过${reason ? `， 原因是：${reason}` : ''}`}
          leftText="关闭"
          rightText="去完善资料"
          leftTxtStyle={{ color: '#999' }}
          rightTxtStyle={{ color: '#fff' }}
          rightWrapper={{ backgroundColor: themes.$primaryColor, borderBottomRightRadius: 8 }}
          leftClick={() => resolve(false)}
          rightClick={() => resolve(true)}
        />
      ),
    }),
  );
  await markTold(relation);
  if (wantsToMend) await openCertification(relation.authId);
  return wantsToMend;
}

const markTold = (relation: Partial<OperatorInfo>) =>
  appStorage.set(
    STORAGE_OPERATOR_INFO,
    JSON.stringify({ ...relation, alreadyShowFailDialog: true }),
  );

async function openCertification(authId: number | undefined) {
  if (!authId) return openUserAuth();
  homePopups.show({ kind: 'busy' });
  // The request client tells a failure.
  await correctPapers(authId).catch(() => {});
  homePopups.close();
}

async function tellNews(modal: ModalOperations, inFront: InFront) {
  const reward = await alertUserNewGetRewardsShow().catch(() => null);
  if (reward?.id) {
    await inFront();
    modal.showMid({ content: <NewCustomerCouponPopup data={reward} close={modal.hide} /> });
    return;
  }

  const given = await getNewUserCouponShow();
  if (given) {
    await inFront();
    const { userBenefitInfo } = given;
    const coupons = Array.isArray(userBenefitInfo) ? userBenefitInfo : [];
    await homePopups.show({ kind: 'coupons', coupons });
    return;
  }

  const count = Number((await queryUserCuponNum())?.result);
  if (count > 0) {
    await inFront();
    await new Promise<void>((resolve) =>
      modal.showMid({
        // A tap beside the pop-up never resolves this, so the greeting ends there.
        content: <CouponGiftPopup num={count} setShowActivityDialog={resolve} />,
      }),
    );
  }

  const activity = await queryActivityPopupWindows().catch(() => null);
  const edited = String(activity?.updatedTime ?? '');
  if (activity && edited && edited !== ((await appStorage.get(ACTIVITY_SEEN)) ?? '')) {
    await inFront();
    await appStorage.set(ACTIVITY_SEEN, edited);
    await homePopups.show({ kind: 'activity', data: activity });
    return;
  }

  const wheel = await loadWheel().catch(() => null);
  if (!wheel?.show) return;
  await inFront();
  await homePopups.show({ kind: 'wheel', data: wheel });
}
