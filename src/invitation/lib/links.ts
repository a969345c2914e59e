import { settings } from '@/kernel/settings';
import { escapeInLink } from '@/kernel/url';

/** Who invites, and the operator whose shops he and his guests are. */
export type Inviter = {
  sellerId?: number;
  userId?: number;
  mobile?: string;
  operatorName?: string;
  shopName?: string;
  /** Whose area is shown. */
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

/** Whoever registers there becomes a customer of the salesman. */
export const salesmanLink = (inviter: Inviter) => linkTo('InviteShopVerify', common(inviter));

/** Whoever registers there counts among those whom the shop has brought. */
export const shopLink = (inviter: Inviter) =>
  linkTo('SaleInviteShopVerify', {
    ...common(inviter),
    operatorId: inviter.operatorId,
    oldUserId: inviter.userId,
    oldUserMobile: inviter.mobile,
    oldStoreId: inviter.sellerId,
    oldStoreName: inviter.shopName,
  });
