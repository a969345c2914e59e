/** An application to sell here: by opening a shop, or as a brand that wants to be called. */
export type SellerApplication = {
  kind: 'shop' | 'brand';
  userId: number;
  userName: string;
  mobile: string;
  at: number;
};

export type SellersState = { sellerApplications: SellerApplication[] };

export const createSellers = (now: number): SellersState => ({
  sellerApplications: [
    {
      kind: 'shop',
      userId: 20002,
      userName: '周建国',
      mobile: '13800000002',
      at: now - 40 * 86_400_000,
    },
  ],
});
