import type { Screens } from '@/kernel/routes';

/** What guests open by a link: it comes with the login, not with the pages of salesmen. */
export default {
  InviteShopVerify: () => require('./screens/InviteShopVerify'),
  SaleInviteShopVerify: () => require('./screens/SaleInviteShopVerify'),
} satisfies Screens;
