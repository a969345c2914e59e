/** The reductions, in the order in which they are taken off. */
export const reductions = [
  'member',
  'cuts',
  'promotions',
  'areaCoupon',
  'platformCoupon',
  'points',
  'cards',
  // What the shop's salesman took off after the order was placed.
  'lowered',
] as const;
export type Reduction = (typeof reductions)[number];

/** Fen of a line, an order or a whole purchase: `original` − all reductions + `freight` = `total`. */
export type Sums = Record<Reduction | 'original' | 'freight' | 'total', number>;

export const noSums = (): Sums => ({
  original: 0,
  member: 0,
  cuts: 0,
  promotions: 0,
  areaCoupon: 0,
  platformCoupon: 0,
  points: 0,
  cards: 0,
  lowered: 0,
  freight: 0,
  total: 0,
});

export function addUp(all: Sums[]): Sums {
  const sum = noSums();
  for (const sums of all)
    for (const key of Object.keys(sum) as (keyof Sums)[]) sum[key] += sums[key];
  return sum;
}

/** Splits an amount in proportion to values, rounded down; the last value above 0 gets the rest. */
export function share(amount: number, values: number[]): number[] {
  const whole = values.reduce((sum, value) => sum + value, 0);
  const last = values.findLastIndex((value) => value > 0);
  let rest = amount;
  return values.map((value, at) => {
    const part = at === last ? rest : whole && Math.floor((amount * value) / whole);
    rest -= part;
    return at > last ? 0 : part;
  });
}
