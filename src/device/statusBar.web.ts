/** Browsers keep it to themselves. */
export const statusBarHeight = 0;
