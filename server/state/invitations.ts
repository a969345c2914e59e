/** A user who has registered through the link of a shop. */
export type Invitation = {
  userId: number;
  /** Recognises users who delete their account and register again: they don't count as new. */
  mobile: string;
  inviterId: number;
  /** The inviter's data, as the link had them. */
  inviterMobile?: string;
  inviterShop?: string;
  at: number;
  /** The inviter has got the coupon for this user. */
  isRewarded?: boolean;
};

export type InvitationsState = { invitations: Invitation[] };

export const createInvitations = (): InvitationsState => ({ invitations: [] });
