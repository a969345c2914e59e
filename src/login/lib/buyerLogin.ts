import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { resetToHome } from '@/components/page/goHome';
import { clearCookies } from '@/device/cookies';
import { addAlias } from '@/domain/links/push';
import { selectableRelations } from '@/domain/session/relations';
import {
  getOperatorList,
  type LoginAnswer,
  logout,
  type OperatorInfo,
  type OperatorRelation,
  updateUserOperatorRelation,
} from '@/domain/session/userApi';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import type { Refresh } from '@/kernel/store';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import { EVENT_OPERATOR_SELECT } from '../constants';

/**
 * What the steps after a login answer need of the screen that it was given to. They run outside
 * of the screen: a change of the operator position takes every screen down for a while.
 */
export type LoginPage = {
  navigation: Pick<NavigationProp<ParamListBase>, 'reset' | 'getState'>;
  refresh: Refresh;
  setLoading: (loading: boolean) => void;
  /** Called when the login is over and the home is in front. */
  onHome?: () => void;
};

let isSwitching = false;
let choice: { remove(): void } | undefined;

/** True from the choice of the shop until the login screens are left. */
export const isLoginEnding = () => isSwitching;

/**
 * Every buyer login ends here: finds the user's shop, or has him pick one. Until then the
 * storage holds a user without a shop: a start that finds this comes here again.
 */
export async function chooseOperatorRelation({ userId }: LoginAnswer, page: LoginPage) {
  page.setLoading(true);
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId }));
  let relations: OperatorRelation[];
  let choices: OperatorRelation[];
  try {
    relations = (await getOperatorList(userId, { quiet: true })) ?? [];
    choices = selectableRelations(relations);
  } catch {
    await endSession(page);
    errorModal('提示', '门店信息加载失败，请重新登录', () => {});
    return;
  }
  if (!relations.length) {
    await endSession(page);
    errorModal('提示', '无用户注册信息', () => {});
    return;
  }
  if (choices.length > 1) {
    // Only the newest login waits for a choice, however many login screens there are.
    choice?.remove();
    choice = deviceEvents.addListener(EVENT_OPERATOR_SELECT, (chosen?: OperatorRelation) => {
      choice?.remove();
      if (chosen) switchOperatorRelation(userId, chosen, page);
      else endSession(page);
    });
    NavigationService.navigate('OperatorList', { params: choices });
    return;
  }
  const only = choices[0] ?? relations[0];
  if (only) await switchOperatorRelation(userId, only, page);
}

/** Makes a relation the current one, on the server and here, and leaves for the home. */
export async function switchOperatorRelation(
  userId: number,
  relation: OperatorRelation,
  page: LoginPage,
) {
  if (isSwitching) return;
  isSwitching = true;
  try {
    page.setLoading(true);
    try {
      await enterShop(operatorInfoOf(userId, relation), page.refresh);
    } catch {
      await endSession(page);
      return;
    }
    page.setLoading(false);
    await jumpOutLogin(page.navigation);
    page.onHome?.();
  } finally {
    isSwitching = false;
  }
}

/** Makes a shop the current one, on the server and in everything that the client keeps of it. */
export async function enterShop(info: OperatorInfo, refresh: Refresh) {
  const { userId, sellerId, userRegionRelationId, appId } = info;
  await updateUserOperatorRelation(userId, sellerId, userRegionRelationId, appId);
  await storeOperatorInfo(info);
  const user = await fetchAnew('user', refresh);
  if (!user?.id) {
    // Whoever is in on the server only would stand on the home as a guest.
    toast.info('用户信息加载失败，请重新登录');
    throw new Error('The user of the login is not known');
  }
  addAlias({ aliasName: String(userId) });
  refresh('changedPosition', { regionId: sellerId, userRegionRelationId });
  await fetchAnew('authUser', refresh);
}

/** A request that began before the login still tells of a guest: it is not taken for an answer. */
async function fetchAnew<Name extends 'user' | 'authUser'>(item: Name, refresh: Refresh) {
  for (;;) {
    const [answer] = (await refresh(item)) ?? [];
    if (answer) return answer[item];
    await new Promise((done) => setTimeout(done, 100));
  }
}

/** The current relation as the whole client reads it from the storage. */
const operatorInfoOf = (userId: number, relation: OperatorRelation): OperatorInfo => ({
  sellerId: relation.sellerId,
  userRegionRelationId: relation.id,
  appId: relation.appId,
  userId,
  customerChannel: relation.customerChannel,
  authenticationStatus: relation.authenticationStatus,
  authenticationDesc: relation.authenticationDesc,
  authId: relation.authId,
  salesmanTel: relation.salesmanTel,
});

/** Remembers the shop, and that the app is in the buyer's mode; the home greets new users. */
async function storeOperatorInfo(info: OperatorInfo) {
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(info));
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  await appStorage.set('showedNewUser', '0');
}

/** Nobody stays half logged in: without a shop the session ends, and the user can try again. */
export async function endSession({ refresh, setLoading }: LoginPage) {
  await logout({ quiet: true }).catch(() => clearCookies());
  await appStorage.remove(STORAGE_OPERATOR_INFO);
  await Promise.all([refresh('user', {}), refresh('authUser', {})]);
  setLoading(false);
}

/** Leaves the login screens for the business home; the route that asked for a login is forgotten. */
export async function jumpOutLogin(navigation: LoginPage['navigation']) {
  resetToHome(navigation);
  await appStorage.set(LOGIN_FROM, '');
}
