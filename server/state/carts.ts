/** Lines of the carts: who, what, how many. */
export type CartsState = { cart: { userId: number; skuId: number; quantity: number }[] };

export const createCarts = (): CartsState => ({
  cart: [
    { userId: 20001, skuId: 100101, quantity: 2 },
    { userId: 20001, skuId: 100204, quantity: 1 },
  ],
});
