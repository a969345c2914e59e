import { openParts, type ParamReaders } from './param';

let declared: { readonly [route: string]: ParamReaders | undefined } = {};

/** Lets code that knows no feature tell which parameters of a route are hidden. */
export const declareParams = (params: typeof declared) => {
  declared = params;
};

/**
 * The parameters of a route that an address may show, the storage keep and a link bring: no numbers of
 * cards and the like.
 */
export const openParams = (name: string, params: object = {}): Record<string, unknown> =>
  openParts(declared[name] ?? {}, params);
