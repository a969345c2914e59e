/** What is in focus, for code outside the screens. Changes can't be followed. */
export const routeState = {
  /** The focused route of the root stack: a home mode counts as one route. */
  currentPage: '',
  /** Certification id of the customer shop that a salesman chose for the price look-up. */
  authId: '',
};
