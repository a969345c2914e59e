/** One line of a cart: it belongs to a user and to the shop for which he buys. */
export type CartLine = {
  id: number;
  userId: number;
  /** The shop's certification; without one the user buys for himself. */
  authId?: number;
  operatorId: number;
  skuId: number;
  quantity: number;
  isTicked: boolean;
  /** The shop promotion that the user chose for it, of those that it may join. */
  promotionId?: number;
  /** Chosen as a gift of this promotion, or as exchange goods. */
  giftOf?: number;
  exchangeOf?: number;
};

export type CartsState = { cart: CartLine[] };

const line = (id: number, userId: number, skuId: number, quantity: number): CartLine => ({
  id,
  userId,
  operatorId: 1001,
  skuId,
  quantity,
  isTicked: true,
});

export const createCarts = (): CartsState => ({
  cart: [line(2001, 20001, 100101, 2), line(2002, 20001, 100204, 1)],
});
