/** Phones load all drawings at once, so that the first frame has them. */
export const loadMore = () => require('./more') as typeof import('./more');
