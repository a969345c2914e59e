declare module '@/kernel/storeItems' {
  interface CommonItems {
    /** What the badge of the cart tab shows. */
    cartCount: { quantity?: number };
    /** Measured height of the category tab's header. */
    cateHeight: number;
  }
}

export {};
