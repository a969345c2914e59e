import type { ChartRow } from './types';

/** A figure beside a chart's axis: 15000 is "1.5万". */
export const axisText = (value: number) =>
  value < 10_000 ? String(value) : `${Number((value / 10_000).toFixed(2))}万`;

/** The share of a whole in per cent, with two decimals at most; 0 if the whole is 0. */
export const percentOf = (part: number, whole: number) =>
  whole ? Math.round((part / whole) * 10_000) / 100 : 0;

/** Whole numbers at round distances, from 0 until the highest value is reached. */
export function marksFor(highest: number): number[] {
  const least = Math.max(highest / 4, 1);
  const power = 10 ** Math.floor(Math.log10(least));
  const step = [1, 2, 5, 10].map((factor) => factor * power).find((each) => each >= least) ?? least;
  const count = Math.max(Math.ceil(highest / step), 1);
  return Array.from({ length: count + 1 }, (_, at) => at * step);
}

export const highestOf = (rows: readonly ChartRow[]) =>
  rows.reduce((most, { value }) => Math.max(most, value), 0);
