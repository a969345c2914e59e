/*
 * Works out stock, payments, order sums, claims, points, wallets and cards again from the state
 * and compares them with what the rules demand. Each mismatch becomes a text in one list, and an
 * empty list means that the books agree. The order checks build on each other's data: payments
 * first, then lines and sums, then claims.
 */
import type { PlatformState } from '../state';
import { claimStatusOf, claimsFor, REFUNDED } from './aftersale/claimStatus';
import { stockOf } from './goods/stock';
import { cardBalance, pointsOf, walletBalance } from './money/balances';
import { unclaimedOf } from './money/money';
import { addUp, reductions, type Sums } from './money/sums';
import { isPayment, paidFor, refundedOf } from './orders/orders';

/** Lists contradictions in the stand-in's data. Runs after every test. */
export function checkBooks(state: PlatformState): string[] {
  const faults: string[] = [];
  // Only notes the fault and never throws, so one run reports all contradictions.
  const expect = (isTrue: boolean, fault: string) => {
    if (!isTrue) faults.push(fault);
  };

  // Pairs each operator with each SKU that has moved anywhere, so some pairs have no moves of
  // their own.
  for (const operatorId of new Set(state.stockMoves.map((move) => move.operatorId))) {
    for (const skuId of new Set(state.stockMoves.map((move) => move.skuId))) {
      const stock = stockOf(state, operatorId, skuId);
      expect(stock >= 0, `stock of ${skuId} at ${operatorId} is ${stock}`);
    }
  }

  for (const order of state.orders) {
    const { id, sums, deposit, lines } = order;
    const payments = order.moneyMoves.filter(isPayment);
    // With a deposit of 500 and a total of 2500, stage 1 must pay 500 and stage 2 the whole 2500.
    // Without a deposit stage 1 pays the total. A stage that isn't paid yet passes.
    for (const stage of [1, 2]) {
      const paid = payments.filter((move) => move.stage === stage);
      const due = stage === 1 ? (deposit ?? sums.total) : sums.total;
      expect(paid.length < 2, `order ${id} is paid ${paid.length} times`);
      for (const { amount } of paid) expect(amount === due, `order ${id}: ${amount} for ${due}`);
    }
    expect(paidFor(order) >= 0, `order ${id} gave back more than was paid`);
    for (const line of lines)
      expect(refundedOf(order, line) <= line.quantity, `line ${line.id} gave back too many pieces`);
    // Freight is added once per order: lines of 2000 and 2500 with a freight of 800 must make
    // 5300.
    const added = addUp(lines.map((line) => line.sums));
    expect(agree(sums), `the sums of order ${id} do not add up`);
    expect(added.total + sums.freight === sums.total, `order ${id} is not the sum of its lines`);

    const claims = claimsFor(state, id);
    for (const claim of claims) {
      const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0);
      // Moves without a line, such as refunded freight, are left out because the claim's amounts
      // cover only its lines. Before REFUNDED nothing may have been given back; the -0 of an empty
      // sum still equals 0.
      const settled = order.moneyMoves.filter((move) => move.claimId === claim.id && move.lineId);
      const back = -sum(settled.map(({ amount }) => amount));
      const isRefunded = claimStatusOf(claim) === REFUNDED;
      const due = isRefunded ? sum(claim.lines.map(({ amount }) => amount)) : 0;
      expect(back === due, `claim ${claim.id} gave back ${back} for ${due}`);
    }
    for (const line of claims.length ? lines : []) {
      const { pieces, worth } = unclaimedOf(state, order, line);
      expect(pieces >= 0 && worth >= 0, `line ${line.id} is claimed twice`);
    }
  }

  for (const { id } of state.accounts) {
    expect(pointsOf(state, id) >= 0, `user ${id} has ${pointsOf(state, id)} points`);
    expect(walletBalance(state, id) >= 0, `the wallet of ${id} holds ${walletBalance(state, id)}`);
  }
  for (const { id } of state.cards)
    expect(cardBalance(state, id) >= 0, `card ${id} holds ${cardBalance(state, id)}`);
  return faults;
}

/**
 * An original of 5000 with reductions of 300 and 200 and a freight of 800 must give 5000 - 300 -
 * 200 + 800 = 5300.
 */
const agree = (sums: Sums) =>
  reductions.reduce((left, key) => left - sums[key], sums.original) + sums.freight === sums.total;
