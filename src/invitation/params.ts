import { flag } from '@/kernel/param';

export const invitationParams = {
  SaleInviteShop: {
    /** Hides the link to the figures, as their page has opened this one. */
    isHiddendData: flag,
  },
};

type InvitationParams = typeof invitationParams;
declare module '@/kernel/routes' {
  interface RouteParams extends InvitationParams {}
}
