/*
 * Logs visitors in and out by password, SMS code, carrier token or outside account, registering a
 * buyer where a confirmed number is new. Each route first establishes which account is meant,
 * through `byPassword`, `ownerOf` or `bySocialIdentity`, and then passes it to `signIn`, which
 * writes the user's id to the session. An outside account without an owner is remembered in the
 * session until one of the bind routes links it. Codes are taken before an account is created or
 * changed, since `ownerOf` may register one.
 */
import type { LoginAnswer } from '@/domain/session/api';
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import type { SocialLoginAnswer } from '@/login/api';
import { type Call, only, Refusal, type Routes, userOf, visitorOf } from '../call';
import { operators, PLATFORM_OPERATOR } from '../data/operators';
import { keepBringer } from '../rules/people/invitations';
import { nextId } from '../state/ids';
import { type Account, addShop } from '../state/people';
import { openField, takeCaptcha, takeSms } from './codes';

const W = '/api/user/web';
const R = `${W}/buyer/sign-up`;
const FREE_TRIES = 3;

export const loginRoutes: Routes = {
  [`POST ${W}/login/buyer/identify`]: only('buyer', (call) =>
    signIn(
      call,
      byPassword(call, (account) => account.kind !== 'supplier'),
    ),
  ),

  [`POST ${W}/login/identify`]: only('supplier', (call) =>
    signIn(
      call,
      byPassword(call, (account) => account.kind === 'supplier'),
    ),
  ),

  // Lets the form know beforehand whether `byPassword` will demand a captcha; an unknown name
  // answers false.
  [`GET ${W}/login/login-captcha-challenge`]: ({ state, query }) => {
    const account = findAccount(state.accounts, query.identify);
    return Boolean(account && needsCaptcha(account));
  },

  [`POST ${R}/registerfast-by-mobileAndSmsCode`]: only('buyer', (call) => {
    const mobile = openField(call, 'mobile');
    takeSms(call, 'login', mobile, openField(call, 'smsCode'));
    // This must be read before `ownerOf` runs, as that registers the missing account and the
    // number would no longer look new.
    const isNew = !call.state.accounts.some((account) => account.mobile === mobile);
    const answer = signIn(call, ownerOf(call, mobile));
    return { ...answer, isDefaultRegister: isNew && Boolean(invitingOperator(call)?.isOpenToAll) };
  }),

  // The carrier confirms the number; in the stand-in, its token is the number itself.
  [`POST ${R}/register-by-jgmobile`]: only('buyer', (call) =>
    signIn(call, ownerOf(call, carrierNumber(call))),
  ),
  [`POST ${R}/register-by-jgmobileh5`]: only('buyer', (call) => {
    if (carrierNumber(call) !== call.body.mobile)
      throw new Refusal('手机号与本机号码不一致，请重新输入');
    return signIn(call, ownerOf(call, call.body.mobile));
  }),

  [`POST ${R}/register-by-sms-code`]: only('buyer', (call) => {
    const { mobile, smsCode, password } = call.body;
    if (call.state.accounts.some((account) => account.mobile === mobile))
      throw new Refusal('用户已存在');
    // The digest is checked before the SMS code is taken, so a malformed password does not cost
    // the user his code.
    checkDigest(password);
    takeSms(call, 'register', mobile, smsCode);
    return signIn(call, register(call, mobile, password));
  }),
  // A user of the sibling app must prove his number with an SMS code; naming it isn't enough.
  [`POST ${R}/register-by-sms-codev2`]: only('buyer', (call) => {
    const { mobile, smsCode } = call.body;
    takeSms(call, 'login', mobile, smsCode);
    return signIn(call, ownerOf(call, mobile));
  }),

  // Shared links contain user ids, so this only works for somebody already logged in as that user.
  [`POST ${W}/login/singinByUserId`]: (call) => {
    const user = visitorOf(call);
    // A guest has no id, which differs from any number, so he is refused here as well.
    if (user?.id !== Number(call.body.userid)) throw new Refusal('登录已过期，请重新登录', 401);
    return signIn(call, user);
  },

  [`POST ${W}/third-part/app/we-chat/loginv2`]: (call) => bySocialIdentity(call, call.body.code),
  // The same path logs in and, for a logged-in user, links his account.
  [`POST ${W}/third-part/app/qq/login`]: (call) => {
    const key = `qq:${call.body.accessToken}`;
    // Linking answers plain true and leaves the session alone, while logging in answers with the
    // account or with a request to bind.
    return call.body.bind ? linkIdentity(call, key) : bySocialIdentity(call, key);
  },
  [`POST ${W}/third-part/app/weibo-app/login`]: (call) =>
    bySocialIdentity(call, `weibo:${call.body.accessToken}`),

  [`POST ${R}/bind/mobile-by-sms-code`]: only('buyer', (call) => {
    const { mobile, smsCode } = call.body;
    // The SMS code is taken inside the callback, which `bind` runs only after finding the pending
    // identity. A lapsed authorization thus leaves the code untaken.
    return bind(call, () => {
      takeSms(call, 'bind', mobile, smsCode);
      return ownerOf(call, mobile);
    });
  }),
  [`POST ${R}/bind/jgmobile-by-sms-code`]: only('buyer', (call) =>
    bind(call, () => ownerOf(call, carrierNumber(call))),
  ),
  [`POST ${R}/bind/mobile-and-password`]: only('buyer', (call) =>
    bind(call, () => byPassword(call, (account) => account.kind !== 'supplier')),
  ),

  [`POST ${W}/password/reset-by-sms`]: (call) => {
    const { mobile, smsCode, password, confirm } = call.body;
    checkDigest(password);
    if (password !== confirm) throw new Refusal('密码和确认密码不一致，请重新输入');
    const account = findAccount(call.state.accounts, mobile);
    if (!account) throw new Refusal('该手机号尚未注册');
    // The code comes last among the checks, so that a mismatch or an unknown number is reported
    // without taking it. Resetting the failures below also lifts the captcha they had caused.
    takeSms(call, 'password', mobile, smsCode);
    account.passwordDigest = password;
    account.hasFirstPassword = false;
    account.failedLogins = 0;
    return true;
  },

  [`POST ${W}/logoutv2`]: logout,
  [`POST ${W}/login/logout`]: logout,
};

/**
 * The pending outside account goes too, or the next visitor on this session could bind it to his
 * own account.
 */
function logout({ session }: Call) {
  delete session.userId;
  delete session.socialIdentity;
  return true;
}

/** Logs in an account; every kind of login ends here. */
function signIn({ session }: Call, account: Account): LoginAnswer {
  // Checked before the session is touched, so a locked account gets in by no route, whatever proof
  // was given.
  if (account.isLocked) throw new Refusal('您的账号已被锁定，如有疑问请联系客服');
  session.userId = account.id;
  return { userId: account.id, isDefaultRegister: false };
}

const findAccount = (accounts: Account[], identify: unknown) =>
  accounts.find(({ mobile, account }) => mobile === identify || account === identify);

/**
 * Three failures are free: the third raises the count to 3, and from the fourth attempt on a
 * captcha is needed until a login succeeds or the password is reset. Accounts with `asksCaptcha`
 * need one regardless.
 */
const needsCaptcha = ({ asksCaptcha, failedLogins }: Account) =>
  asksCaptcha || failedLogins >= FREE_TRIES;

/**
 * An account of the wrong kind gets the same message as an unknown name or a wrong password. The
 * captcha is taken before the password is compared, so a missing one does not count as a failed
 * login.
 */
function byPassword(call: Call, mayEnter: (account: Account) => boolean): Account {
  const account = findAccount(call.state.accounts, openField(call, 'identify'));
  if (!account || !mayEnter(account)) throw new Refusal('账号或密码错误');
  if (needsCaptcha(account)) takeCaptcha(call);
  // Accounts registered by SMS code or carrier have no digest, so password login fails for them
  // until a password is set.
  if (!account.passwordDigest || account.passwordDigest !== call.body.password) {
    account.failedLogins++;
    throw new Refusal('账号或密码错误');
  }
  account.failedLogins = 0;
  return account;
}

/**
 * Passwords arrive as 64 lowercase hexadecimal digits and are stored and compared in that form;
 * uppercase digits are refused.
 */
export function checkDigest(password: unknown) {
  if (!/^[0-9a-f]{64}$/.test(String(password))) throw new Refusal('密码格式有误');
}

function carrierNumber({ body }: Call): string {
  const number = String(body.jiguangtoken);
  if (!MOBILE_NUMBER_REG.test(number)) throw new Refusal('本机号码校验失败，请重试');
  return number;
}

/** The account with this confirmed mobile number; registers a new one if there is none. */
const ownerOf = (call: Call, mobile: string): Account =>
  call.state.accounts.find((account) => account.mobile === mobile) ?? register(call, mobile);

/**
 * Creates the account and its first shop together. The inviting operator decides the shop: one
 * open to all gives status '1' and, failing a shop name, the account's name; otherwise the status
 * is '3'. Without a known operator the shop goes to the platform's. A number ending in 1234 is
 * named 用户1234.
 */
function register(call: Call, mobile: string, passwordDigest?: string): Account {
  const { state, body } = call;
  const account: Account = {
    id: nextId(state),
    kind: 'buyer',
    mobile,
    name: `用户${mobile.slice(-4)}`,
    passwordDigest,
    joinedAt: Date.now(),
    failedLogins: 0,
  };
  state.accounts.push(account);
  const operator = invitingOperator(call);
  const relation = addShop(state, account.id, {
    sellerId: operator?.sellerId ?? PLATFORM_OPERATOR,
    // A shop that is certified at once needs a name, and some forms don't ask for one.
    shopName: body.shopName || (operator?.isOpenToAll ? account.name : ''),
    status: operator?.isOpenToAll ? '1' : '3',
    address: '',
    hasNoPapers: true,
    hasNoSalesman: true,
  });
  // Comes last because it needs both the account and the relation just created.
  keepBringer(state, account, relation, body);
  return account;
}

/** The operator whose link brought the visitor here. */
const invitingOperator = ({ body }: Call) =>
  operators.find(({ sellerId }) => sellerId === Number(body.authenticateSellerId));

/**
 * There are three outcomes: an unknown key is refused, a linked identity logs its owner in, and an
 * unlinked one is kept in the session while the answer asks the client to offer binding. `iserror`
 * is a text, so the client must compare it with 'true' or 'false'.
 */
function bySocialIdentity(call: Call, key: unknown): SocialLoginAnswer {
  const identity = call.state.socialIdentities.get(String(key));
  if (!identity) throw new Refusal('授权已失效，请重新登录');
  const owner = call.state.accounts.find(({ id }) => id === identity.userId);
  if (owner) return { ...signIn(call, owner), extra: { iserror: 'false' } };
  call.session.socialIdentity = String(key);
  const { nickname, headimgurl } = identity;
  return {
    extra: {
      iserror: 'true',
      errormsg: '您的账号还未绑定小禾集账号，是否继续绑定？',
      thirdUserInfo: JSON.stringify({ nickname, headimgurl: call.origin + headimgurl }),
    },
  };
}

/** Links an outside account to the visitor's, so that he can log in with it. */
export function linkIdentity(call: Call, key: string): true {
  const user = userOf(call);
  const identity = call.state.socialIdentities.get(key);
  if (!identity) throw new Refusal('授权已失效，请重新登录');
  // Linking the same account again is harmless; only one that belongs to somebody else is refused.
  if (identity.userId && identity.userId !== user.id) throw new Refusal('该账号已绑定其他用户');
  identity.userId = user.id;
  return true;
}

/**
 * The order matters: `signIn` refuses a locked account before the identity is linked to it, and
 * the pending key is deleted last, so after a wrong code or password the user can try again
 * without a new authorization.
 */
function bind(call: Call, findOwner: () => Account): LoginAnswer {
  const identity = call.state.socialIdentities.get(call.session.socialIdentity ?? '');
  if (!identity) throw new Refusal('授权已失效，请重新登录');
  const owner = findOwner();
  const answer = signIn(call, owner);
  identity.userId = owner.id;
  delete call.session.socialIdentity;
  return answer;
}
