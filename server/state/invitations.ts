/** Somebody who has registered through the link of a shop. */
export type Invitation = {
  userId: number;
  /** Whoever closes his account and comes back with the same number is no new customer. */
  mobile: string;
  inviterId: number;
  /** The inviter as the link told him. */
  inviterMobile?: string;
  inviterShop?: string;
  at: number;
  /** The inviter has got his coupon for him. */
  isRewarded?: boolean;
};

export type InvitationsState = { invitations: Invitation[] };

export const createInvitations = (): InvitationsState => ({ invitations: [] });
