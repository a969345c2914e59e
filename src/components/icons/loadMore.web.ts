/**
 * Returns a promise, so `fetchRest` waits and then wakes the watchers.
 */
export const loadMore = () => import('./more');
