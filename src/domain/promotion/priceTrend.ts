/** One price of a timed deal, with the sales from which it counts. The lowest comes last. */
export type PriceGrade = { price: number; salesVolume: number };

/** The price after this number of sales. */
export const priceAt = (grades: readonly PriceGrade[], sales: number): number | undefined =>
  grades.findLast(({ salesVolume }) => salesVolume <= sales)?.price;

/** How far the lowest step of the drawing lies below the first one. */
const DEPTH = 68;

/** How far each step lies below the first one; a single step lies where the lowest would. */
export const stepsOf = (count: number): number[] =>
  count === 1
    ? [DEPTH]
    : Array.from({ length: count }, (_, at) => at * Math.floor(DEPTH / (count - 1)));
