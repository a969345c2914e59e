/** On the phone the drawings are at hand: the first frame has them. */
export const loadMore = () => require('./more') as typeof import('./more');
