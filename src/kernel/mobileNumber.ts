export const MOBILE_NUMBER_REG = /^1[3-9]\d{9}$/;

/** A mobile number as others may see it: "138****0001"; blank where there is none. */
export const maskMobile = (mobile: string | null | undefined) =>
  mobile ? `${mobile.slice(0, 3)}****${mobile.slice(7)}` : '';
