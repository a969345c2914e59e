import { flag } from '@/kernel/param';

export const invitationParams = {
  SaleInviteShop: {
    /** Opened by the page of its figures, to which it then offers no link. */
    isHiddendData: flag,
  },
};

type InvitationParams = typeof invitationParams;
declare module '@/kernel/routes' {
  interface RouteParams extends InvitationParams {}
}
