/** One price of a timed deal, with the sales from which it counts. The lowest comes last. */
export type PriceGrade = { price: number; salesVolume: number };
