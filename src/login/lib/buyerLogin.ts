import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { errorModal } from '@/components/overlay/dialogs';
import { resetToHome } from '@/components/page/goHome';
import { operatorInfoOf, selectableRelations } from '@/domain/session/relations';
import { endSession, enterShop } from '@/domain/session/session';
import { getOperatorList, type LoginAnswer, type OperatorRelation } from '@/domain/session/userApi';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { EVENT_OPERATOR_SELECT } from '../constants';

/**
 * What the steps after a login answer need of the screen that it was given to. They run outside
 * of the screen: a change of the operator position takes every screen down for a while.
 */
export type LoginPage = {
  navigation: Pick<NavigationProp<ParamListBase>, 'getState'>;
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
    await giveUp(page);
    errorModal('提示', '门店信息加载失败，请重新登录', () => {});
    return;
  }
  if (!relations.length) {
    await giveUp(page);
    errorModal('提示', '无用户注册信息', () => {});
    return;
  }
  if (choices.length > 1) {
    // Only the newest login waits for a choice, however many login screens there are.
    choice?.remove();
    choice = deviceEvents.addListener(EVENT_OPERATOR_SELECT, (chosen?: OperatorRelation) => {
      choice?.remove();
      if (chosen) switchOperatorRelation(userId, chosen, page);
      else giveUp(page);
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
      await enterShop(operatorInfoOf(userId, relation));
    } catch {
      await giveUp(page);
      return;
    }
    page.setLoading(false);
    await jumpOutLogin();
    page.onHome?.();
  } finally {
    isSwitching = false;
  }
}

/** Without a shop the session ends, and the user can try again. */
async function giveUp({ setLoading }: LoginPage) {
  await endSession();
  setLoading(false);
}

/** Leaves the login screens for the business home; the route that asked for a login is forgotten. */
export async function jumpOutLogin() {
  resetToHome();
  await appStorage.set(LOGIN_FROM, '');
}
