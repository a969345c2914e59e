/*
 * Turns sales and certified shops into display figures per operator. `scaleOfProviders` groups all
 * sales once and returns a function that looks them up, so one call can serve a whole list of
 * operators.
 */
import type { Operator } from '../../data/types';
import type { PlatformState } from '../../state';
import { figuresOf, groupSales, type Sale, sales } from './sales';
import { terminals } from './terminals';

/** The figures that suppliers read about each regional operator. */
export function scaleOfProviders(state: PlatformState) {
  // The keys are the operator objects themselves: a copy with the same `sellerId` would find no
  // sales.
  const sold = groupSales(sales(state), ({ provider }) => provider);
  const shops = terminals(state);
  return (operator: Operator) => {
    const all = sold.get(operator) ?? [];
    return {
      storeNum: shops.filter(({ sellerId }) => sellerId === operator.sellerId).length,
      avgDeliverTime: deliveryTime(all),
      businessScale: `${(figuresOf(all).salesAmount / 10_000).toFixed(1)}万元`,
    };
  };
}

/** The average time from payment to delivery. */
function deliveryTime(all: Sale[]): string {
  // Parcels without `receivedAt` drop out instead of counting as zero hours.
  const times = all.flatMap(({ paidAt, order }) =>
    order.parcels.flatMap(({ receivedAt }) => (receivedAt ? [receivedAt - paidAt] : [])),
  );
  const hours = times.reduce((sum, time) => sum + time, 0) / (times.length || 1) / 3_600_000;
  return times.length ? `${Math.round(hours)}小时` : '';
}
