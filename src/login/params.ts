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

/**
 * Who is about to be bound, as the login has just told. An Apple account tells neither picture nor name.
 */
const socialAccount = hidden(record({ headimgurl: text, nickname: text, comeApple: flag }));

/** The page to which the login leads back. */
const from = passed<Page>();

/** Links that were made without a name say "undefined". */
const name: ParamReader<string> = (value) => {
  const given = text(value)?.trim();
  return given && given !== 'undefined' && given !== 'null' ? given : undefined;
};

/** What the link of a salesman tells of him and his operator. */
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
    /** 1 after the agreement was read and accepted: its box is ticked. No link does that. */
    confirm: hidden(number),
    sid: text,
    /** The registration has an inviter already. */
    sid2: text,
  },
  /** A logged-in user changes the password of his own number. */
  ForgetPassword: { mobile },
  BindAccount: { param: socialAccount },
  BindWXloginAccuntAndPassord: { param: socialAccount },
  InviteShopVerify: invitation,
  /** The link of a shop tells of its owner too. */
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
