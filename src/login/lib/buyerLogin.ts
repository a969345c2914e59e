import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { errorModal, resetToHome } from '@/components';
import { clearCookies } from '@/device/cookies';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { addAlias } from '@/kernel/push';
import { authRoutes } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import type { Refresh } from '@/kernel/store';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import {
  getOperatorList,
  type LoginAnswer,
  logout,
  type OperatorInfo,
  type OperatorRelation,
  updateUserOperatorRelation,
} from '@/kernel/userApi';
import { selectableRelations } from './relations';

/**
 * What the steps after a login answer need of the screen that it was given to. They run outside
 * of the screen: a change of the operator position takes every screen down for a while.
 */
export type LoginPage = {
  navigation: Pick<NavigationProp<ParamListBase>, 'reset' | 'getState'>;
  refresh: Refresh;
  setLoading: (loading: boolean) => void;
};

let userId: LoginAnswer['userId'] | undefined;
let isSwitching = false;

/** True from the choice of the shop until the login screens are left. */
export const isLoginEnding = () => isSwitching;

/** Every buyer login ends here: finds the user's shop, or has him pick one. */
export async function chooseOperatorRelation(answer: LoginAnswer, page: LoginPage) {
  userId = answer.userId;
  page.setLoading(true);
  let relations: OperatorRelation[];
  try {
    relations = (await getOperatorList(answer.userId)) ?? [];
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
  const choices = selectableRelations(relations);
  if (choices.length > 1) {
    NavigationService.navigate('OperatorList', { params: choices });
    return;
  }
  await switchOperatorRelation(choices[0] ?? relations[0], page);
}

/** Makes a relation the current one, on the server and here, and leaves for the home. */
export async function switchOperatorRelation(
  relation: OperatorRelation | undefined,
  page: LoginPage,
) {
  if (!relation || userId === undefined || isSwitching) return;
  isSwitching = true;
  try {
    page.setLoading(true);
    const { id, sellerId, appId } = relation;
    try {
      await updateUserOperatorRelation(userId, sellerId, id, appId);
    } catch {
      await endSession(page);
      return;
    }
    await storeOperatorInfo(operatorInfoOf(userId, relation));
    await fetchUser(page.refresh);
    addAlias({ aliasName: String(userId) });
    page.refresh('changedPosition', { regionId: sellerId, userRegionRelationId: id });
    await page.refresh('authUser');
    page.setLoading(false);
    await jumpOutLogin(page.navigation);
  } finally {
    isSwitching = false;
  }
}

/** A request that began before the login still tells of a guest: it is not taken for an answer. */
async function fetchUser(refresh: Refresh) {
  while (!(await refresh('user'))?.length) await new Promise((done) => setTimeout(done, 100));
}

/** The current relation as the whole client reads it from the storage. */
export const operatorInfoOf = (
  user: LoginAnswer['userId'],
  relation: OperatorRelation,
): OperatorInfo => ({
  sellerId: relation.sellerId,
  userRegionRelationId: relation.id,
  appId: relation.appId,
  userId: user,
  customerChannel: relation.customerChannel,
  authenticationStatus: relation.authenticationStatus,
  authenticationDesc: relation.authenticationDesc,
  authId: relation.authId,
  salesmanTel: relation.salesmanTel,
});

/** Remembers the shop, and that the app is in the buyer's mode; the home greets new users. */
export async function storeOperatorInfo(info: OperatorInfo) {
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify(info));
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  await appStorage.set('showedNewUser', '0');
}

/** Nobody stays half logged in: without a shop the session ends, and the user can try again. */
async function endSession({ refresh, setLoading }: LoginPage) {
  userId = undefined;
  await logout({ quiet: true }).catch(() => clearCookies());
  await appStorage.remove(STORAGE_OPERATOR_INFO);
  await Promise.all([refresh('user', {}), refresh('authUser', {})]);
  setLoading(false);
}

const CLEAN_UP_DELAY = 300;

/** Leaves the login screens for the business home. */
export async function jumpOutLogin(navigation: LoginPage['navigation']) {
  const from = await appStorage.get(LOGIN_FROM);
  resetToHome(navigation);
  if (!from) return;
  setTimeout(async () => {
    await appStorage.set(LOGIN_FROM, '');
    const routes = navigation.getState()?.routes ?? [];
    const kept = routes.filter(({ name }) => !(name in authRoutes));
    // The routes keep their keys, or each would be shown anew.
    if (kept.length && kept.length < routes.length)
      navigation.reset({ index: kept.length - 1, routes: kept } as never);
  }, CLEAN_UP_DELAY);
}
