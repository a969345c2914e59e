import { errorModal } from '@/components/overlay/dialogs';
import type { LoginAnswer, OperatorRelation } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { selectableRelations } from '@/domain/session/relations';
import { endSession } from '@/domain/session/session';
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
  /** Registers the number, or logs its owner in. */
  send: () => Promise<LoginAnswer>;
  /** What the certification that follows knows already. */
  toParam: (userId: number) => UserAuthParam;
};

/**
 * Registers an invited shop, enters it and opens its certification. Resolves with "known" where the
 * number has an account. It runs outside the page, which the new shop takes down.
 */
export const signUp = ({ mobile, sellerId, send, toParam }: SignUp) =>
  runLogin(async ({ isLeft }) => {
    let answer: LoginAnswer | undefined;
    const isBegun = (await appStorage.get(BEGUN)) === mobile;
    if (!isBegun && (await checkUserAuth(mobile, sellerId))) {
      answer = await findOwner(mobile);
      // Who has registered here before goes on to his certification.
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
    // The form that was sent must not lie below.
    if (answer.isDefaultRegister || store.get('authUser')?.authenticationStatus === '1')
      NavigationService.replace('UserAuthDefaultSuccess');
    else openUserAuth(toParam(answer.userId), 'replace');
  });

/**
 * Keeps the number with which a registration has begun. If its answer is lost, the number has an
 * account all the same, into which its next code lets, also where the page was loaded anew.
 */
const BEGUN = 'invited_mobile';

/** The number's owner, where this phone is logged in as him. */
async function findOwner(mobile: string): Promise<LoginAnswer | undefined> {
  await Promise.all([store.reload('user'), store.reload('authUser')]);
  const user = store.get('user');
  return user?.id && user.mobile === mobile ? { userId: user.id } : undefined;
}

/** The platform's own operator serves only those who have no other. */
const choose = (relations: OperatorRelation[]) =>
  relations.length > 1
    ? selectableRelations(relations)[0]
    : relations.find(({ appId }) => appId === settings.bodyAppkey);
