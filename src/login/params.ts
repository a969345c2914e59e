import type { OperatorRelation } from '@/domain/session/api';
import type { Page } from '@/kernel/openLogin';
import {
  flag,
  hidden,
  id,
  kept,
  list,
  mobile,
  number,
  type ParamReader,
  passed,
  record,
  text,
} from '@/kernel/param';

/** The social account to bind, handed over by the login page. An Apple account has no picture and no name. */
const socialAccount = hidden(record({ headimgurl: text, nickname: text, comeApple: flag }));

/** The page to go back to after the login. */
const from = passed<Page>();

/** Links that were made without a name contain "undefined" or "null". */
const name: ParamReader<string> = (value) => {
  const given = text(value)?.trim();
  return given && given !== 'undefined' && given !== 'null' ? given : undefined;
};

/** The salesman and his operator, as the link of an invitation names them. */
const invitation = {
  sellerId: id,
  salesManPhone: kept(text),
  isFromInvateShop: text,
};

export const loginParams = {
  Login: { from, fromUnauthorized: flag, fromOneKeyLogin: flag, sid: text, sid2: text },
  SupplierLogin: { from },
  OneKeyLoginWeb: { from, advChannel: text, code: text, sid: text, sid2: text },
  SignUp: {
    advChannel: text,
    code: text,
    /** 1 once the user has accepted the agreement, which ticks its box. Links can't set it. */
    confirm: hidden(number),
    sid: text,
    /** The user whose link or QR code led here. */
    sid2: text,
  },
  /** The mobile number, where a logged-in user changes his password. */
  ForgetPassword: { mobile },
  BindAccount: { param: socialAccount },
  BindWXloginAccuntAndPassord: { param: socialAccount },
  InviteShopVerify: invitation,
  /** A shop's link also names its owner. */
  SaleInviteShopVerify: {
    ...invitation,
    operatorId: id,
    oldUserId: id,
    oldUserMobile: kept(text),
    oldStoreId: id,
    oldStoreName: name,
  },
  OperatorList: { params: list(passed<OperatorRelation>()) },
};

type LoginParams = typeof loginParams;
declare module '@/kernel/routes' {
  interface RouteParams extends LoginParams {}
}
