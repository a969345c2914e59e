import { forgetForms } from '@/components/form/interrupted';
import { forgetSearches } from '@/components/form/useWordHistory';
import { toast } from '@/components/overlay/toast';
import { clearCookies } from '@/device/cookies';
import { forgetPhotos } from '@/device/photoFiles';
import {
  ADDRESS_STORAGE_KEY,
  OperatorAccountKey,
  STORAGE_B_BIND_CATEGORY,
  STORAGE_OPERATOR_INFO,
  SUBMIT_ID,
  SUBMIT_INFO,
} from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { forgetOutsidePages } from '@/kernel/outsidePages';
import { unauthorized } from '@/kernel/requestSetup';
import { doOnce, save } from '@/kernel/sending';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import {
  businessModeKey,
  CurrentSupplierIdkey,
  isLoginToSupplierKey,
  LoginToSupplierType,
} from '@/kernel/supplierConstants';
import { changeShop } from '../buying/adds';
import { tellSharedGoods } from '../goods/footprints';
import { addAlias, clearAlias } from '../links/push';
import { logout, type OperatorInfo, updateUserOperatorRelation } from '../session/api';
import { readOperatorInfo } from '../session/operatorInfo';
import { readUser } from '../session/user';
import { changeHere, LOGIN_SENT } from './ownChanges';

/** Kept for other clients of the same storage. */
export const TEMPORARYS_TATE = 'temporary_tate';

/**
 * Makes a shop the current one, on the server and in all that the client keeps: after a login,
 * a registration or a choice among the user's shops. Rejects when the server refuses, or does
 * not know the user, or when the screen that asked `isLeft` before anything has changed here. What was
 * tapped in another shop gets into its cart before.
 */
export const enterShop = (shop: OperatorInfo, isLeft?: () => boolean): Promise<void> =>
  changeHere(async () => {
    const { userRegionRelationId } = await readOperatorInfo();
    const isSame = userRegionRelationId === shop.userRegionRelationId;
    await (isSame ? enter(shop, isLeft) : changeShop(() => enter(shop, isLeft)));
  });

async function enter(shop: OperatorInfo, isLeft = () => false): Promise<void> {
  await chooseShop(shop);
  if (isLeft() || !isWanted(shop)) throw new Error('Nobody waits for the shop any more');
  await resumeShop(shop);
}

/** The shop that was chosen last: what becomes of an earlier choice, nobody waits for. */
let wanted: number | undefined;
const isWanted = ({ userRegionRelationId }: OperatorInfo) => wanted === userRegionRelationId;

/** Makes a shop the current one on the server alone. */
export async function chooseShop(shop: OperatorInfo): Promise<void> {
  const { userId, sellerId, userRegionRelationId, appId } = shop;
  wanted = userRegionRelationId;
  const choose = () => updateUserOperatorRelation(userId, sellerId, userRegionRelationId, appId);
  // Where the answer is lost, the platform may be in the new shop already, and the client in the old
  // one: to choose it once more does no harm.
  const repeat = async () => isWanted(shop) && choose().then(() => true);
  await save(`shop ${userId}`, () => doOnce(choose(), repeat));
}

/** Has the client work in a shop that is the current one, or was it at the last visit. */
export async function resumeShop(shop: OperatorInfo): Promise<void> {
  const { userId, sellerId, userRegionRelationId } = shop;
  const former = await replaceUser(userId);
  store.forgetSession();
  await forgetSupplier();
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(shop));
  // Prices and stock are those of an area, and another shop has its own.
  if (former.userRegionRelationId !== userRegionRelationId) {
    store.set('preOrderCommonData', undefined);
    await appStorage.set(ADDRESS_STORAGE_KEY, '');
  }
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  // The home greets new users.
  await appStorage.set('showedNewUser', '0');

  store.set('changedPosition', { regionId: sellerId, userRegionRelationId });
  const [isTold] = await Promise.all([store.reload('user'), store.reload('authUser')]);
  const user = store.get('user');
  if (!user?.id || (!isTold && user.id !== userId)) {
    // Whoever is in on the server only would stand on the home as a guest.
    toast.info('用户信息加载失败，请重新登录');
    throw new Error('The user of the login is not known');
  }
  addAlias({ aliasName: String(userId) });
  tellSharedGoods();
}

/**
 * Nothing ends the session of a user whose login has run out: what he has searched for goes when
 * somebody else comes. Resolves with what the client knew of the former user and his shop.
 */
export async function replaceUser(userId: number | undefined) {
  const former = await readOperatorInfo();
  const isOther = former.userId ? former.userId !== userId : await wasSupplier();
  if (isOther) await forgetTraces();
  return former;
}

/**
 * Takes in whom the call `logIn` brings by the way: nothing stays of a former user, and the home finds the
 * shop of this one.
 */
export async function welcomeUser(logIn: () => Promise<unknown>): Promise<void> {
  await appStorage.set(LOGIN_SENT, String(Date.now()));
  try {
    await logIn();
    const userId = (await readUser())?.id;
    if (!userId || (await replaceUser(userId)).userId === userId) return;
    store.forgetSession();
    await forgetSupplier();
    await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId }));
    await store.reload('authUser');
  } finally {
    await appStorage.remove(LOGIN_SENT);
  }
}

/**
 * Ends the session of somebody whom a link or another window has logged in unasked: the owner of this phone
 * would buy for him. He is led to the login as if his own had run out, and finds his forms and photos again.
 */
export async function turnAway(): Promise<void> {
  await quitPlatform();
  store.forgetSession();
  store.set('user', {});
  store.set('authUser', {});
  await unauthorized(undefined, {}, {});
}

/** Nobody stays half logged in: ends the session, also where the server can't be asked. */
export async function endSession(): Promise<void> {
  await quitPlatform();
  await forgetSession();
}

async function quitPlatform() {
  await logout({ quiet: true }).catch(() => {});
  await clearCookies();
}

/** Waits for what ends a session. Then a guest is on the home. */
async function becomeGuest(sent: Promise<unknown>, find = readUser): Promise<void> {
  await doOnce(sent, find, { id: null });
  // Pages of the web that the app has shown know him, too.
  await clearCookies();
  await forgetSession();
  resetToHome();
}

/**
 * Waits for what deletes the user's account. Then a guest is on the home. After a lost answer nobody knows
 * whether it is gone, as a login may also have run out: who was there finds out by the next one.
 */
export async function deleteAccount(sent: Promise<unknown>): Promise<void> {
  let isKnown = true;
  const lookFor = () => {
    isKnown = false;
    return readUser();
  };
  await becomeGuest(sent, lookFor);
  if (isKnown) return void toast.info('注销成功', 2);
  NavigationService.navigate('Login');
  toast.info('暂时不知道账号是否已注销，请登录核对', 4);
}

/**
 * What every "退出登录" does. Resolves with false when the server has refused, which the user has been
 * told: then nothing has changed.
 */
export const logOutToHome = () =>
  becomeGuest(logout()).then(
    () => true,
    () => false,
  );

/** Leaves nothing of the user and the shop that were there, unless it `isSameUser` who comes. */
export async function forgetSession(isSameUser = false): Promise<void> {
  const isKnown = store.get('user')?.id || store.get('changedPosition')?.userRegionRelationId;
  store.forgetSession();
  store.set('user', {});
  store.set('authUser', {});
  clearAlias();
  // The platform may have told already that the user is none any more.
  const hadShop =
    isKnown || (await readOperatorInfo()).sellerId || (await appStorage.get(CurrentSupplierIdkey));
  await forgetSupplier();
  await appStorage.set(STORAGE_OPERATOR_INFO, '');
  await appStorage.set(ADDRESS_STORAGE_KEY, '');
  await appStorage.set(STORAGE_B_BIND_CATEGORY, '0');
  await appStorage.set(TEMPORARYS_TATE, '2');
  // The forms of a guest whose login came to nothing stay as they are, and so do his searches.
  if (!hadShop) return;
  if (!isSameUser) await forgetTraces();
  store.set('changedPosition', { regionId: '', userRegionRelationId: '' });
}

/**
 * What somebody has left on the phone: his words, his photos, an order or a form that was cut off, pages of
 * others, and what he has applied for, which the next one would change.
 */
function forgetTraces() {
  store.set('preOrderCommonData', undefined);
  forgetOutsidePages();
  return Promise.all([
    forgetSearches(),
    forgetPhotos().catch(() => {}),
    forgetForms(),
    ...[OperatorAccountKey, SUBMIT_ID, SUBMIT_INFO].map(appStorage.remove),
  ]);
}

/** A supplier has no shop of his own that buys. */
const wasSupplier = async () => Boolean(await appStorage.get(CurrentSupplierIdkey));

async function forgetSupplier() {
  await appStorage.remove(CurrentSupplierIdkey);
  await appStorage.remove(businessModeKey);
}
