/*
 * Turns a wallet's moves into statement rows. The balance is not read from anywhere but summed up
 * from the first move on, so the rows must be built from the oldest to the newest and turned round
 * only at the end.
 */
import type { WalletStatementRow } from '@/wallet/api';
import type { PlatformState } from '../../state';
import type { Wallet, WalletMove } from '../../state/wallets';
import { timeText } from '../../time';
import { ordersOf } from '../orders/orders';

const KINDS: Record<WalletMove['type'], { code: string; name: string; title: string }> = {
  recharge: { code: '101', name: '充值', title: '银行转账充值' },
  withdrawal: { code: '201', name: '提现', title: '提现到银行卡' },
  payment: { code: '301', name: '消费', title: '小禾集订单支付' },
  refund: { code: '302', name: '退款', title: '小禾集订单退款' },
};

/** All entries of a wallet, the newest first, with the balance before and after each. */
export function statementOf(state: PlatformState, { userId, number }: Wallet) {
  let balance = 0;
  // The filter makes a new array, so sorting leaves the state's own order alone.
  const rows = state.walletMoves
    .filter((move) => move.userId === userId)
    .sort((one, other) => one.at - other.at)
    .map((move, place): WalletStatementRow => {
      const { code, name, title } = KINDS[move.type];
      const lastbalance = balance;
      // Amounts carry their sign: after 500 in, a move of −200 shows 500 before, 300 after and the
      // amount 200.
      balance += move.amount;
      // The order numbers, as the buyer knows those and not the purchase's.
      const paid = move.purchaseId ? ordersOf(state, move.purchaseId).map(({ id }) => id) : [];
      // A move's own order goes before the orders of its purchase.
      const orders = (move.orderId ? [move.orderId] : paid).join('、');
      return {
        ordernumber: `${userId}${String(place + 1).padStart(8, '0')}`,
        waternum: `W${Math.round(move.at)}${place}`,
        walletnum: number,
        raccountname: title,
        summary: move.remark || (orders ? `订单 ${orders}` : name),
        chargeuptype: move.amount > 0 ? '1' : '2',
        amount: Math.abs(move.amount),
        lastbalance,
        curbalance: balance,
        watertype: code,
        watertypename: name,
        businesstime: timeText(move.at),
      };
    });
  return rows.reverse();
}
