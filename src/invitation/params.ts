import { flag, id, kept, type ParamReader, text } from '@/kernel/param';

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

export const invitationParams = {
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
  SaleInviteShop: {
    /** Opened by the page of its figures, to which it then offers no link. */
    isHiddendData: flag,
  },
};

type InvitationParams = typeof invitationParams;
declare module '@/kernel/routes' {
  interface RouteParams extends InvitationParams {}
}
