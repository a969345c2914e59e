/** One try to pay a purchase at an outside wallet. */
export type Trade = {
  tradeNo: string;
  purchaseId: number;
  stage: 1 | 2;
  channel: string;
  amount: number;
  openedAt: number;
  /** Paid at the wallet; the platform learns of it a little later. */
  paidAt?: number;
  isBooked?: boolean;
};

export type PaymentsState = { trades: Trade[] };

export const createPayments = (): PaymentsState => ({ trades: [] });
