/** Only browsers have an address bar: see the twin of this file. */
export const nameOutsidePage = (_address: string): string | undefined => undefined;
export const outsidePageOf = (_name: string): string | undefined => undefined;
export const forgetOutsidePages = () => {};
