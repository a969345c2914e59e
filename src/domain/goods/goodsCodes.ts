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

const EBOOK_CODES = ['cart_line_ebook', 'on_olpay_none_ebook'];

/** The label for e-books, which a line's business code tells from other goods. */
export const kindOfLine = (bizCode: string | null | undefined): string | undefined =>
  EBOOK_CODES.some((code) => bizCode?.includes(code)) ? '电子书' : undefined;
