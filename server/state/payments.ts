/** An attempt to pay a purchase with an outside wallet. */
export type Trade = {
  tradeNo: string;
  purchaseId: number;
  stage: 1 | 2;
  channel: string;
  amount: number;
  openedAt: number;
  /** Set when the wallet was paid. The platform learns of it a little later (`isBooked`). */
  paidAt?: number;
  isBooked?: boolean;
};

export type PaymentsState = { trades: Trade[] };

export const createPayments = (): PaymentsState => ({ trades: [] });
