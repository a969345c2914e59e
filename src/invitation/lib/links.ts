import { settings } from '@/kernel/settings';
import { escapeInLink } from '@/kernel/url';

/** The user who invites, and the operator whose customer the new shop will be. */
export type Inviter = {
  sellerId?: number;
  userId?: number;
  mobile?: string;
  operatorName?: string;
  shopName?: string;
  /** The operator whose delivery area the page shows. */
  operatorId?: number | string;
};

type Values = Record<string, string | number | null | undefined>;

const linkTo = (page: string, values: Values) =>
  `${settings.buyerUrl}/auth/${page}?${Object.entries(values)
    .map(([name, value]) => `${name}=${escapeInLink(String(value ?? ''))}`)
    .join('&')}`;

const common = ({ sellerId, mobile, operatorName }: Inviter) => ({
  sellerId,
  salesManPhone: mobile,
  sellerName: operatorName,
  isFromInvateShop: 'true',
});

/** A shop that registers by this link becomes a customer of the salesman. */
export const salesmanLink = (inviter: Inviter) => linkTo('InviteShopVerify', common(inviter));

/** A shop that registers by this link counts as invited by this shop. */
export const shopLink = (inviter: Inviter) =>
  linkTo('SaleInviteShopVerify', {
    ...common(inviter),
    operatorId: inviter.operatorId,
    oldUserId: inviter.userId,
    oldUserMobile: inviter.mobile,
    oldStoreId: inviter.sellerId,
    oldStoreName: inviter.shopName,
  });
