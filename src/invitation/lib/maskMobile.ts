/** "138****0001"; nothing for nobody. */
export const maskMobile = (mobile: string | null | undefined) =>
  mobile ? `${mobile.slice(0, 3)}****${mobile.slice(7)}` : '';
