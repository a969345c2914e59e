/** A browser's bars are outside the page. */
export const statusBarHeight = 0;
