/** Phones show no address that could be loaded again. */
export const nameOutsidePage = (_address: string): string | undefined => undefined;
export const outsidePageOf = (_name: string): string | undefined => undefined;
export const forgetOutsidePages = () => {};
