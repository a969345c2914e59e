/** A line of a cart. It belongs to a user and to the shop for which he buys. */
export type CartLine = {
  id: number;
  userId: number;
  /** The id of the shop's certification; without one the user buys for himself. */
  authId?: number;
  operatorId: number;
  skuId: number;
  quantity: number;
  isTicked: boolean;
  /** The shop promotion that the user has chosen, if the goods are in several. */
  promotionId?: number;
  /** The promotion of which it is a gift, or the exchange purchase for which it was chosen. */
  giftOf?: number;
  exchangeOf?: number;
};

export type CartsState = { cart: CartLine[] };

type Seed = [skuId: number, quantity: number, promotionId?: number];

const filled = (userId: number, seeds: Seed[]) =>
  seeds.map(
    ([skuId, quantity, promotionId], at): CartLine => ({
      id: userId * 100 + at + 1,
      userId,
      operatorId: 1001,
      skuId,
      quantity,
      isTicked: true,
      promotionId,
    }),
  );

export const createCarts = (): CartsState => ({
  cart: [
    ...filled(20001, [
      [100101, 2],
      [100204, 2],
    ]),
    // This cart has every case: goods above a limit, with two promotions, sold out, nationwide, and too few
    // in stock.
    ...filled(20011, [
      [200014, 8],
      [200015, 3],
      [200016, 2, 9002],
      [200017, 3, 9002],
      [200018, 1],
      [200019, 1],
      [200024, 30],
    ]),
  ],
});
