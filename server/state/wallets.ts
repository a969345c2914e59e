/** A bank-account wallet; its balance is the sum of its moves. */
export type Wallet = {
  userId: number;
  number: string;
  kind: 'personal' | 'enterprise';
  mobile: string;
  accountName: string;
  /** The card to which the wallet pays out. */
  bankAccount: string;
  bank: string;
  bankCode: string;
};

export type WalletMove = {
  at: number;
  userId: number;
  /** Negative when money leaves the wallet. */
  amount: number;
  type: 'recharge' | 'withdrawal' | 'payment' | 'refund';
  purchaseId?: number;
  orderId?: number;
  /** The user's own note. */
  remark?: string;
};

export type WalletsState = { wallets: Wallet[]; walletMoves: WalletMove[] };

const HOUR = 3_600_000;

export function createWallets(now: number): WalletsState {
  const month = new Date(now);
  month.setDate(1);
  month.setHours(0, 0, 0, 0);
  /** The entries are spread over the month up to now, so that all of them show in this month's statement. */
  const time = (at: number) => month.getTime() + ((now - month.getTime()) * (at + 1)) / 26;
  return {
    wallets: [
      {
        userId: 20001,
        number: 'WX2000100001',
        kind: 'personal',
        mobile: '13800000001',
        accountName: '林婉清',
        bankAccount: '6222000100010001234',
        bank: '华北商业银行朝阳支行',
        bankCode: '313100000101',
      },
      {
        userId: 20002,
        number: 'WX2000200001',
        kind: 'enterprise',
        mobile: '13800000002',
        accountName: '北京建国超市有限公司',
        bankAccount: '6222000200020005678',
        bank: '华北商业银行望京支行',
        bankCode: '313100000102',
      },
    ],
    walletMoves: [
      { at: month.getTime() - 100 * HOUR, userId: 20001, amount: 500000, type: 'recharge' },
      ...Array.from({ length: 25 }, (_, at): WalletMove => {
        const isIncome = at % 4 === 0;
        return {
          at: time(at),
          userId: 20001,
          amount: isIncome ? 60000 + at * 1000 : -(8000 + at * 730),
          type: isIncome ? 'recharge' : 'withdrawal',
        };
      }),
      { at: now - 90 * HOUR, userId: 20002, amount: 2000000, type: 'recharge' },
    ],
  };
}
