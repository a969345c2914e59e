/** A coupon that can be claimed, or that a buyer owns. Money is in fen, times are in ms. */
export type UserCoupon = {
  id?: number;
  /** One of `CouponUsedStatus`, once somebody owns it. */
  usedStatus?: number;
  type?: number;
  /** Names where it applies. */
  extra?: { fitShop?: string } | null;
  /** Why it can't be used here. */
  errorMsg?: string | null;
  activity: {
    id: number;
    name?: string;
    displayName?: string;
    desc?: string;
    /** How many this user can still claim, and all users together. */
    remain?: number;
    totalRemain?: number;
    startAt?: number;
    expiredAt?: number;
  };
  display?: {
    /** One of `ACTIVITY_KEY_TYPE`. */
    key?: string;
    details?: {
      /** What it takes off. */
      discount?: number;
      /** What is still to pay, in hundredths: 85 is 8.5 折. */
      percent?: number;
      /** The smallest order: `quantity` in pieces, or `fee` as a sum. */
      quantity?: number;
      /** The text "0" says that any sum will do. */
      fee?: number | string;
    } | null;
  } | null;
  source?: string;
  brandNames?: string[] | null;
  /** Narrow the search for goods on which it can be used. */
  customParams?: Record<string, unknown> | null;
  distributionType?: string | null;
  startAt?: number;
  expiredAt?: number;
};
