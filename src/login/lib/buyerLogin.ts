import { errorModal } from '@/components/overlay/dialogs';
import { getOperatorList, type LoginAnswer, type OperatorRelation } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { isLoginSent, LOGIN_SENT } from '@/domain/session/ownChanges';
import { operatorInfoOf, selectableRelations } from '@/domain/session/relations';
import { endSession, enterShop, replaceUser } from '@/domain/session/session';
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

/** The answer to a login may reach the browser after a reload of the page. */
const PATIENCE = 8_000;

/** "again": nothing but the list of his shops has failed. */
type LoginEnd = 'home' | 'again' | undefined;

type Options = {
  /** What comes after the server's answer, if not the user's shop. */
  goOn?: (answer: LoginAnswer, run: LoginRun) => Promise<LoginEnd>;
  /** The caller keeps the answer for another try, and the session lasts until then. */
  canRepeat?: boolean;
};

/**
 * Takes a buyer in: `prove` sends what he gave and brings the server's answer, then his shop is
 * found and the home opens. Rejects when the server says no.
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
      // Who has gone back to his page by now stays there.
      if (run.isLeft()) return;
      await jumpOutLogin();
      return end;
    } finally {
      if (run.isNewest()) await appStorage.remove(LOGIN_SENT);
    }
  });
}

/**
 * An answer brings its session along. That of a login which was left may be late: coming last it would
 * have its user in while the screens show the next one.
 */
const inTurn = createQueue();

/** Goes on with the answer of a login that was made elsewhere. */
export const chooseOperatorRelation = (answer: LoginAnswer) => logIn(async () => answer);

/**
 * Goes on with a login that a reload of the page or the end of the app has cut off: the code that
 * it was made with serves no more. False when there is none.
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
 * Finds the user's shop, or has him pick one, and enters it. Until then the storage holds a user
 * without a shop, and only which one was the last.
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

/** Enters the shop in which the platform has the user. */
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
    // The next show of the home tries again.
  }
}

let choice: { remove(): void } | undefined;

/** Resolves with nothing when the list is left without a choice. */
function letChoose(params: OperatorRelation[]) {
  return new Promise<OperatorRelation | undefined>((resolve) => {
    // Only the newest login waits for a choice, however many login screens there are.
    choice?.remove();
    choice = deviceEvents.addListener(EVENT_OPERATOR_SELECT, (chosen?: OperatorRelation) => {
      choice?.remove();
      resolve(chosen);
    });
    NavigationService.navigate('OperatorList', { params });
  });
}

/** Without a shop the session ends, unless it is that of a newer login by now. */
async function quit(run: LoginRun): Promise<undefined> {
  if (run.isNewest()) await endSession();
}

/** Leaves the login screens for the business home, and for the page that has asked for the login. */
export async function jumpOutLogin() {
  const login = NavigationService.getRootState()?.routes.find(({ name }) => isLoginRoute(name));
  if (login) {
    const page = await pageAfterLogin(login);
    resetToHome();
    if (page) NavigationService.push(page.name, page.params as never);
  }
  await appStorage.set(LOGIN_FROM, '');
}
