export const ITEM_BUSINESS_TYPE = {
  nonBook: 1,
  book: 2,
  ebook: 3,
  cxy: 4,
  knowledge: 5,
  entityCard: 6,
  virtualCard: 7,
  gift: 8,
} as const;
