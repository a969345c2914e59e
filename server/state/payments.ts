/** Money for one order; a refund's amount is below 0. */
export type MoneyMove = {
  at: number;
  kind: 'payment' | 'refund';
  orderId: number;
  /** 1 the whole or a deposit, 2 the rest of a presale. */
  stage: 1 | 2;
  amount: number;
  channel: string;
  tradeNo?: string;
  /** The pieces that a refund is for. */
  lineId?: number;
  pieces?: number;
};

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

export type PaymentsState = { moneyMoves: MoneyMove[]; trades: Trade[] };

export const createPayments = (): PaymentsState => ({ moneyMoves: [], trades: [] });
