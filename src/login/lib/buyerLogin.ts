import { errorModal } from '@/components/overlay/dialogs';
import { isLoginSent, LOGIN_SENT } from '@/domain/entry/ownChanges';
import { endSession, enterShop, replaceUser } from '@/domain/entry/session';
import { getOperatorList, type LoginAnswer, type OperatorRelation } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf, selectableRelations } from '@/domain/session/relations';
import { LOGIN_FROM, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { deviceEvents } from '@/kernel/events';
import { resetToHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import { isLoginRoute } from '@/kernel/openLogin';
import { createQueue } from '@/kernel/queue';
import { quietly } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { EVENT_OPERATOR_SELECT } from '../constants';
import { pageAfterLogin } from './pageAfterLogin';
import { isLoginRunning, type LoginRun, runLogin } from './progress';

/** How long to wait for a login's answer that was still on its way when the page was reloaded. */
const PATIENCE = 8_000;

/** "again": the login succeeded, but the list of the user's shops couldn't be loaded. */
type LoginEnd = 'home' | 'again' | undefined;

type Options = {
  /** What follows the server's answer. By default the user's shop is found and entered. */
  goOn?: (answer: LoginAnswer, run: LoginRun) => Promise<LoginEnd>;
  /** The caller can repeat the login with the same answer, so the session stays after "again". */
  canRepeat?: boolean;
};

/**
 * Logs a buyer in. `prove` sends the login and resolves with the server's answer. Then his shop is entered
 * and the home opens. Rejects when the server refuses the login.
 */
export function logIn(
  prove: (run: LoginRun) => Promise<LoginAnswer | undefined>,
  { goOn = findShop, canRepeat = false }: Options = {},
): Promise<LoginEnd> {
  return runLogin(async (run) => {
    await appStorage.set(LOGIN_SENT, String(Date.now()));
    try {
      const answer = await inTurn(() => prove(run));
      if (!answer) return;
      const end = run.isLeft() ? await quit(run) : await goOn(answer, run);
      if (end === 'again' && !canRepeat) return quit(run);
      if (end !== 'home') return end;
      // If the user has gone back to his page meanwhile, he stays there.
      if (run.isLeft()) return;
      await jumpOutLogin();
      return end;
    } finally {
      if (run.isNewest()) await appStorage.remove(LOGIN_SENT);
    }
  });
}

/**
 * Makes logins wait for each other. Each answer sets the session, so a late one of a login that was left
 * would replace that of the next user.
 */
const inTurn = createQueue();

/** Goes on with the answer of a login that was sent elsewhere. */
export const chooseOperatorRelation = (answer: LoginAnswer) => logIn(async () => answer);

/**
 * Goes on with a login that was interrupted by a reload of the page or the end of the app, as its code can't
 * be used again. Resolves with false if there is none.
 */
export async function resumeLogin(): Promise<boolean> {
  const isRecent = await isLoginSent();
  const shop = await readOperatorInfo();
  const isWithoutShop = shop.userId && !shop.sellerId;
  if (isLoginRunning() || !(isRecent || isWithoutShop)) return false;
  const isInShop = ({ userId }: LoginAnswer) => shop.sellerId && shop.userId === userId;
  await logIn(() => whoIsIn(isRecent ? PATIENCE : 0), {
    goOn: async (answer, run) => (isInShop(answer) ? 'home' : findShop(answer, run)),
  });
  return true;
}

async function whoIsIn(patience: number): Promise<LoginAnswer | undefined> {
  const latest = Date.now() + patience;
  const isKnown = () => Boolean(store.get('user')?.id);
  if (!isKnown()) await store.reload('user');
  while (!isKnown() && Date.now() < latest) {
    await new Promise((resolve) => setTimeout(resolve, 500));
    await store.reload('user');
  }
  const userId = store.get('user')?.id;
  return userId ? { userId } : undefined;
}

/**
 * Finds the user's shop, or lets him choose one, and enters it. Until then the storage has the user without a
 * shop, and the id of the one that he was in last.
 */
export async function findShop({ userId }: LoginAnswer, run: LoginRun): Promise<LoginEnd> {
  const { userRegionRelationId } = await replaceUser(userId);
  await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ userId, userRegionRelationId }));
  const relations = await getOperatorList(userId, { quiet: true }).catch(() => 'failed' as const);
  if (run.isLeft()) return quit(run);
  if (relations === 'failed') {
    errorModal('提示', '门店信息加载失败，请重新登录');
    return 'again';
  }
  if (!relations?.length) {
    await quit(run);
    errorModal('提示', '无用户注册信息');
    return;
  }
  const choices = selectableRelations(relations);
  const chosen = choices.length > 1 ? await letChoose(choices) : (choices[0] ?? relations[0]);
  if (!chosen || run.isLeft()) return quit(run);
  try {
    await enterShop(operatorInfoOf(userId, chosen), run.isLeft);
    return 'home';
  } catch {
    return quit(run);
  }
}

/** Enters the shop that the platform has as the user's current one. */
export async function enterCurrentShop(): Promise<void> {
  const { id: userId } = store.get('user') ?? {};
  const { sellerId: servedBy, userRegionRelationId } = store.get('authUser') ?? {};
  if (!userId || isLoginRunning()) return;
  try {
    const relations = await getOperatorList(userId, { quiet: true });
    const shop =
      relations?.find(({ id }) => id === Number(userRegionRelationId)) ??
      relations?.find(({ sellerId }) => sellerId === servedBy);
    if (shop) await quietly(() => enterShop(operatorInfoOf(userId, shop)));
  } catch {
    // The home tries again when it is shown next.
  }
}

let choice: { remove(): void } | undefined;

/** Resolves with the chosen shop, or undefined if the list is left without a choice. */
function letChoose(params: OperatorRelation[]) {
  return new Promise<OperatorRelation | undefined>((resolve) => {
    // Only the newest login waits for a choice, as several login pages may be open.
    choice?.remove();
    choice = deviceEvents.addListener(EVENT_OPERATOR_SELECT, (chosen?: OperatorRelation) => {
      choice?.remove();
      resolve(chosen);
    });
    NavigationService.navigate('OperatorList', { params });
  });
}

/** Ends the session of a login without a shop, unless a newer login has replaced it. */
async function quit(run: LoginRun): Promise<undefined> {
  if (run.isNewest()) await endSession();
}

/** Closes the login pages and opens the home, with the page above it that had asked for the login. */
export async function jumpOutLogin() {
  const login = NavigationService.getRootState()?.routes.find(({ name }) => isLoginRoute(name));
  if (login) {
    const page = await pageAfterLogin(login);
    resetToHome();
    if (page) NavigationService.push(page.name, page.params as never);
  }
  await appStorage.set(LOGIN_FROM, '');
}
