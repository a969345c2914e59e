export const MOBILE_NUMBER_REG = /^1[3-9]\d{9}$/;

/** As others may see it: "138****0001"; nothing for nobody. */
export const maskMobile = (mobile: string | null | undefined) =>
  mobile ? `${mobile.slice(0, 3)}****${mobile.slice(7)}` : '';
