/** A number as others may see it. */
export const maskMobile = (mobile?: string | null): string =>
  mobile ? `${mobile.slice(0, 3)}****${mobile.slice(7)}` : '';
