import { getMineData } from '@/domain/service/salesmen';
import { toCents } from '@/kernel/money';
import {
  type BankCard,
  getDataByState,
  getUserBankInfo,
  getUserDrawcashInfo,
  getUserUnDrawcashInfo,
  type WithdrawalInfo,
} from '../api';
import { sharerType } from '../constants';

export type Figures = {
  /** What can be withdrawn, and what is being paid out; in fen. */
  account: number;
  pending: number;
  info: WithdrawalInfo | null;
  card?: Partial<BankCard>;
  /** The number of withdrawals so far. */
  count: number;
};

/** Loads all figures, as one withdrawal changes each of them. */
export async function loadFigures(variant: { pageSource?: string }): Promise<Figures> {
  const userType = sharerType(variant);
  const [income, info, pending, card, records] = await Promise.all([
    getMineData(userType),
    getUserDrawcashInfo(),
    getUserUnDrawcashInfo(),
    getUserBankInfo(),
    getDataByState({ ...userType, status: '', pageNo: 1, pageSize: 1 }),
  ]);
  return {
    account: income?.data?.account ?? 0,
    pending: pending ?? 0,
    info,
    card: card?.id ? card : undefined,
    count: records.total ?? 0,
  };
}

export async function findWithdrawals(variant: { pageSource?: string }) {
  const query = { ...sharerType(variant), status: '', pageNo: 1, pageSize: 50 } as const;
  const { data } = await getDataByState(query);
  return data.map(({ createdAt: id, drawcash: amount }) => ({ id, amount }));
}

/** Why the typed amount can't be withdrawn; undefined if it can. */
export function whyNot(
  { info, account, card }: Pick<Figures, 'info' | 'account' | 'card'>,
  typed: string,
): string | undefined {
  if (!info) return '提现信息不存在,请退出当前页面重试';
  if (account <= 0) return '无可提现金额';
  if (!card) return '请先绑定提现银行卡';
  if (!info.isDrawcash) return '本月提现申请已到上限,请下个月在申请';
  if (!typed) return '请输入提现金额';
  const amount = toCents(typed);
  if (!(amount > 0)) return '请输入正确的提现金额';
  if (amount < (info.drawcashLimit ?? 0)) return '输入的提现金额小于最小可提现金额';
  if (amount > account) return '输入的提现金额大于可提现金额';
}

/** The text for a `code` with which the platform refuses a withdrawal. */
export const refusalText = (code: number) =>
  ({ 1: '提现金额大于可提现金额', 2: '提现金额大于我的收益' })[code] ?? '本月提现次数已到上限';

/** "禾丰银行(尾号0012)" */
export const cardText = ({ bankName = '', bankCardNo = '' }: Partial<BankCard>) =>
  `${bankName}(尾号${bankCardNo.slice(-4)})`;
