import { openParts, type ParamReaders } from './param';

let declared: { readonly [route: string]: ParamReaders | undefined } = {};

/** Lets code that knows no feature tell which parameters of a route are hidden. */
export const declareParams = (params: typeof declared) => {
  declared = params;
};

/** A route's parameters without the hidden ones, such as card numbers: for addresses, links and the storage. */
export const openParams = (name: string, params: object = {}): Record<string, unknown> =>
  openParts(declared[name] ?? {}, params);
