/** A browser scales the whole page, and its fonts are the page's own. */
export function setTextDefaults() {}
