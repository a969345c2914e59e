/** What all tabs share: they bring headers of their own. */
export const tabOptions = { headerShown: false };
