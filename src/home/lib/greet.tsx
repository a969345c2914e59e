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

/** Somebody else has come, or to another shop, or nobody is there any more: what follows is not for him. */
class Gone extends Error {}

/**
 * Tells whoever has come what is new for him, one thing after the other. Each waits until the home
 * is in front; the first that asks for more than a look ends it.
 */
export async function greet(
  userId: number | undefined,
  modal: ModalOperations,
  isNewest: () => boolean,
): Promise<void> {
  /** Where a check fails, there is nothing to tell. */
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

/** Who has not sent his papers yet reads so each time that he comes home. */
export function remindAgain() {
  const { role, shop } = getWho();
  if (role === 'shop' && (shop === 'uncertified' || shop === 'unknown'))
    checkUserAuth(store.get('authUser')?.authenticationStatus, true);
}

type InFront = () => Promise<void>;

/** Once on each phone, where the app may not post notices. */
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

/** Tells a shop once why it was rejected, or reminds of what is missing; true: that is enough. */
async function tellRejection(modal: ModalOperations, inFront: InFront): Promise<boolean> {
  const [relation] = await Promise.all([readOperatorInfo(), store.know('authUser')]);
  // The phone keeps how the shop stood when it was entered: its papers may have been sent again.
  const isStillSo = ['refused', 'unknown'].includes(getWho().shop);
  const isRejected = String(relation.authenticationStatus) === '2' && isStillSo;
  if (!isRejected || relation.alreadyShowFailDialog) {
    // Whose certification no longer counts reads of it where he needs it.
    if (['certified', 'invalid'].includes(getWho().shop)) return false;
    // Who is on another page now, or at his papers, is reminded when he comes home.
    await inFront();
    const isOwner = getWho().role === 'shop';
    checkUserAuth(store.get('authUser')?.authenticationStatus, isOwner);
    // Presents wait until he can buy with them: over the reminder they would hide each other.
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
        // A tap beside it ends the greeting.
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
