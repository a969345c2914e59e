import { errorModal } from '@/components/overlay/dialogs';
import { endSession } from '@/domain/entry/session';
import type { LoginAnswer, OperatorRelation } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { selectableRelations } from '@/domain/session/relations';
import { openUserAuth, type UserAuthParam } from '@/domain/session/userAuth';
import { getWho, needsCertification } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { runLogin } from '../lib/progress';
import { enterOnce } from '../lib/quickLogin';
import { enterNewAccount } from '../signUp/registration';
import { checkUserAuth } from './api';

type SignUp = {
  mobile: string;
  sellerId: number;
  /** Registers the number, or logs its owner in if it has an account. */
  send: () => Promise<LoginAnswer>;
  /** The values that the certification page is opened with. */
  toParam: (userId: number) => UserAuthParam;
};

/**
 * Registers an invited shop, enters it and opens its certification. Resolves with "known" if the number
 * already has an account. It runs outside the page, which closes when the shop is entered.
 */
export const signUp = ({ mobile, sellerId, send, toParam }: SignUp) =>
  runLogin(async ({ isLeft }) => {
    let answer: LoginAnswer | undefined;
    const isBegun = (await appStorage.get(BEGUN)) === mobile;
    if (!isBegun && (await checkUserAuth(mobile, sellerId))) {
      answer = await findOwner(mobile);
      // A user who registered here before, and is still logged in, goes on with his certification.
      if (!answer || !needsCertification(getWho())) return 'known';
    } else {
      await appStorage.set(BEGUN, mobile);
      answer = await enterOnce(mobile, send());
    }
    if (!(await enterNewAccount(answer, { choose }))) return;
    await appStorage.remove(BEGUN);
    if (!(await readOperatorInfo()).sellerId) {
      await endSession();
      errorModal('提示', '无用户注册信息');
      return;
    }
    if (isLeft()) return;
    // Replaces the form, which could be sent again if the user came back to it.
    if (answer.isDefaultRegister || store.get('authUser')?.authenticationStatus === '1')
      NavigationService.replace('UserAuthDefaultSuccess');
    else openUserAuth(toParam(answer.userId), 'replace');
  });

/**
 * Storage key of the number whose registration has begun. If its answer was lost, the number has an account
 * by now. Then the next code logs in, even after a reload of the page.
 */
const BEGUN = 'invited_mobile';

/** The owner of the number, if he is logged in on this phone. */
async function findOwner(mobile: string): Promise<LoginAnswer | undefined> {
  await Promise.all([store.reload('user'), store.reload('authUser')]);
  const user = store.get('user');
  return user?.id && user.mobile === mobile ? { userId: user.id } : undefined;
}

/** The shop to enter: one served by the platform's own operator only if there is no other. */
const choose = (relations: OperatorRelation[]) =>
  relations.length > 1
    ? selectableRelations(relations)[0]
    : relations.find(({ appId }) => appId === settings.bodyAppkey);
