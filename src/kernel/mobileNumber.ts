export const MOBILE_NUMBER_REG = /^1[3-9]\d{9}$/;
