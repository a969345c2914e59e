/** One price of a timed deal, with the sales from which it counts. The lowest comes last. */
export type PriceGrade = { price: number; salesVolume: number };

/** The price that counts at so many sales. */
export const priceAt = (grades: readonly PriceGrade[], sales: number): number | undefined =>
  grades.findLast(({ salesVolume }) => salesVolume <= sales)?.price;

/** The room below the first step and the height of the whole drawing. */
const DEPTH = 68;

/** How far below the first level each one lies; a single one lies where the lowest would. */
export const stepsOf = (count: number): number[] =>
  count === 1
    ? [DEPTH]
    : Array.from({ length: count }, (_, at) => at * Math.floor(DEPTH / (count - 1)));
