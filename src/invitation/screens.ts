/*
 * Maps route names to functions that require the screens, so that loading this table doesn't yet
 * evaluate the screen modules.
 */
import type { Screens } from '@/kernel/routes';

export default {
  InviteShop: () => require('./screens/InviteShop'),
  SaleInviteShop: () => require('./screens/SaleInviteShop'),
  InviteReward: () => require('./screens/InviteReward'),
  InviteMember: () => require('./screens/InviteMember'),
  MemberInviteLog: () => require('./screens/MemberInviteLog'),
  SalesmanShare: () => require('./screens/SalesmanShare'),
} satisfies Screens;
