/** A figure beside a chart's axis: 15000 is "1.5万". */
export const axisText = (value: number) =>
  value < 10_000 ? String(value) : `${Number((value / 10_000).toFixed(2))}万`;

/** A figure that a finger points at: 15000 is "1.50万". */
export const exactText = (value: number) =>
  value < 10_000 ? String(value) : `${(value / 10_000).toFixed(2)}万`;

/** The share of a whole in per cent, with two decimals at most; nothing is no share of nothing. */
export const percentOf = (part: number, whole: number) =>
  whole ? Math.round((part / whole) * 10_000) / 100 : 0;
