/*
 * Lets visitors change or delete their own account. Handlers find the account with userOf, run
 * their checks and then write straight to the record held in the state. Changing the phone takes
 * two rounds of codes: the check of the old number leaves a resetToken on the account, and the
 * reset demands it with a code for the new number. Deletion goes either through unbinding the
 * number first or through removeUser in one step, and both ways end in removeAccount.
 */
import type { OldPhoneAnswer, ThirdAccount } from '@/account/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { statusOf } from '../rules/orders/orders';
import { sendSms, takeCaptcha, takeSms } from './codes';
import { checkDigest, linkIdentity } from './login';

const W = '/api/user/web';
/**
 * Order statuses that hold back a deletion; check-before-user-destroy treats any status not listed
 * as finished.
 */
const UNFINISHED = [100, 101, 200, 201, 300, 301, 302, 401];

/** What users change in their own account: profile, phone, password, linked accounts, deletion. */
export const profileRoutes: Routes = {
  [`PUT ${W}/user-info`]: (call) => {
    const user = userOf(call);
    const { avatar, nickname, userDetail } = call.body;
    // Runs before any field is written, so a refused nickname leaves the whole profile as it was.
    // Leaving the nickname out is fine, but an empty one is refused.
    if (nickname !== undefined && !/^[\w\u4e00-\u9fa5]{1,11}$/.test(nickname))
      throw new Refusal('昵称格式有误');
    if (avatar) user.avatar = avatar;
    if (nickname) user.nickname = nickname;
    if (userDetail?.birthday) user.birthday = userDetail.birthday;
    // Compared with undefined because 0 would fail a plain truth test; it is stored as "0".
    if (userDetail?.gender !== undefined) user.gender = String(userDetail.gender);
    return true;
  },

  [`POST ${W}/mobile/reset/send-sms`]: (call) => {
    const user = userOf(call);
    const { receiver } = call.body;
    takeCaptcha(call);
    // The visitor's own account is skipped, since the code for the old number is requested with
    // that very number.
    const isTaken = call.state.accounts.some(
      (other) => other !== user && other.mobile === receiver,
    );
    if (isTaken) throw new Refusal('该手机号已被其他账号使用');
    return sendSms(call, 'reset', receiver);
  },

  [`POST ${W}/mobile/reset/check-sms-code`]: (call): OldPhoneAnswer => {
    const user = userOf(call);
    const { receiver, verifyCode } = call.body;
    if (receiver !== user.mobile) throw new Refusal('手机号与账号不符');
    takeSms(call, 'reset', receiver, verifyCode);
    // A repeated check replaces the earlier token, so only the latest one works.
    user.resetToken = crypto.randomUUID();
    return { passed: true, verifyToken: user.resetToken };
  },

  [`POST ${W}/mobile/reset`]: (call) => {
    const user = userOf(call);
    const { receiver, verifyCode, verifyToken } = call.body;
    // The first condition matters: without it, an account with no token and a request with no
    // token would compare as equal.
    if (!user.resetToken || verifyToken !== user.resetToken) throw new Refusal('请先验证旧手机号');
    takeSms(call, 'reset', receiver, verifyCode);
    user.mobile = receiver;
    // The token is good for one change. If takeSms throws, this line is not reached and the token
    // remains for another try.
    delete user.resetToken;
    return true;
  },

  [`PUT ${W}/password/change-password`]: (call) => {
    const user = userOf(call);
    const { oldPassword, newPassword } = call.body;
    checkDigest(newPassword);
    if (user.passwordDigest !== oldPassword) throw new Refusal('原密码错误');
    user.passwordDigest = newPassword;
    user.hasFirstPassword = false;
    return true;
  },

  [`PUT ${W}/check-before-user-destroy`]: (call) => {
    const user = userOf(call);
    const isOpen = call.state.orders.some(
      (order) => order.buyerId === user.id && UNFINISHED.includes(statusOf(order)),
    );
    if (isOpen) throw new Refusal('您还有未完成的订单，暂时不能注销');
    return true;
  },

  [`POST ${W}/mobile/unbind/send-sms-code`]: (call) => {
    const user = userOf(call);
    takeCaptcha(call);
    if (call.body.mobile !== user.mobile) throw new Refusal('手机号与账号不符');
    // The code goes to the number on the account, and its purpose "destroy" is the one that unbind
    // and removeUser ask for.
    return sendSms(call, 'destroy', user.mobile);
  },

  [`POST ${W}/mobile/unbind`]: (call) => {
    const user = userOf(call);
    // A number that is already unbound is reported in the answer instead of being thrown as a
    // refusal.
    if (!user.mobile) return { success: false, error: '手机号已解绑' };
    takeSms(call, 'destroy', user.mobile, call.body.smsCode);
    user.mobile = '';
    return { success: true };
  },

  [`PUT ${W}/user-destroy`]: (call) => {
    // The unbind route clears the number, so it has to succeed before this one goes on.
    if (userOf(call).mobile) throw new Refusal('请先解绑手机号');
    return removeAccount(call);
  },

  [`POST ${W}/removeUser`]: (call) => {
    const user = userOf(call);
    // The number is still bound on this way, so the code is checked against it before
    // removeAccount clears it.
    takeSms(call, 'destroy', user.mobile, call.body.smsCode);
    return removeAccount(call);
  },

  [`GET ${W}/third-part/list-bound`]: (call): ThirdAccount[] => {
    const user = userOf(call);
    return [...call.state.socialIdentities]
      .filter(([, { userId }]) => userId === user.id)
      .map(([key]) => channelOf(key));
  },

  [`POST ${W}/third-part/app/we-chat/login`]: (call) => linkIdentity(call, call.body.code),
  // The prefix has to agree with channelOf, which tells the channel from the key alone.
  [`POST ${W}/third-part/app/wei-bo/login`]: (call) =>
    linkIdentity(call, `weibo:${call.body.accessToken}`),

  [`POST ${W}/third-part/unbind`]: (call) => {
    const user = userOf(call);
    // Only the link to the user is removed. The identity keeps its key in the map and can be
    // linked again.
    for (const [key, identity] of call.state.socialIdentities)
      if (identity.userId === user.id && channelOf(key) === call.body.thirdAccountType)
        delete identity.userId;
    return true;
  },
};

/** Keys of QQ and Weibo begin with their name; those of WeChat are the plain code. */
const channelOf = (key: string): ThirdAccount =>
  key.startsWith('qq:') ? 'qq' : key.startsWith('weibo:') ? 'weibo' : 'wechat';

/** Deletes the visitor's account. Its orders stay; its number and linked accounts can be used again. */
function removeAccount(call: Call): true {
  const user = userOf(call);
  // The record itself stays in place, with its id, because orders refer to their buyer by it.
  Object.assign(user, { mobile: '', account: undefined, passwordDigest: undefined });
  for (const identity of call.state.socialIdentities.values())
    if (identity.userId === user.id) delete identity.userId;
  // Signs the user out in every stored session, not just the one that made the request.
  for (const session of call.state.sessions.values())
    if (session.userId === user.id) delete session.userId;
  delete call.session.userId;
  return true;
}
