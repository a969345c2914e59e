import { errorModal } from '@/components/overlay/dialogs';
import { endSession, enterShop, forgetSession } from '@/domain/entry/session';
import { addAlias } from '@/domain/links/push';
import { getOperatorList, type LoginAnswer, type OperatorRelation } from '@/domain/session/api';
import { digestOf } from '@/domain/session/digest';
import { operatorInfoOf } from '@/domain/session/relations';
import { NavigationService } from '@/kernel/navigation';
import { doOnce } from '@/kernel/sending';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { loginByDigest, newRegister, type Registration } from '../api';

export type SignUpValues = {
  mobile: string;
  smsCode: string;
  password: string;
  salesManTel?: string;
};

/** Creates the account. `more` tells how the user was led here. */
export async function createAccount(
  { mobile, smsCode, password, salesManTel = '' }: SignUpValues,
  more: Registration = {},
): Promise<LoginAnswer> {
  const digest = await digestOf(password);
  const record = {
    mobile,
    smsCode,
    password: digest,
    salesManTel,
    channelType: 'BUYER',
    ...more,
    appkey: settings.bodyAppkey,
  };
  return doOnce(
    newRegister(record),
    // If only the answer was lost, the account exists, and the password logs in.
    () => loginByDigest(mobile, digest),
  );
}

type Entry = {
  /** An additional login that the platform needs after the registration. */
  logIn?: (userId: number) => Promise<unknown>;
  /** Picks the shop to enter; by default the first one. */
  choose?: (relations: OperatorRelation[]) => OperatorRelation | undefined;
};

/**
 * Logs the owner of a new account in, and enters his shop if he has one. Resolves with false if that fails:
 * the account exists, and he has to log in himself.
 */
export async function enterNewAccount(
  answer: LoginAnswer | undefined,
  { logIn = async () => {}, choose = ([first]) => first }: Entry = {},
): Promise<boolean> {
  const userId = answer?.userId;
  if (!userId) return true;
  try {
    const shop = choose((await getOperatorList(userId)) ?? []);
    if (shop?.sellerId) {
      await logIn(userId);
      await enterShop(operatorInfoOf(userId, shop));
    } else {
      await forgetSession();
      await Promise.all([store.reload('user'), store.reload('authUser')]);
      addAlias({ aliasName: String(userId) });
    }
    return true;
  } catch {
    await endSession();
    errorModal('注册成功', '请登录后使用', () => NavigationService.replace('Login'), {
      okText: '去登录',
      activeOk: true,
    });
    return false;
  }
}
