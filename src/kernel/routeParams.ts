import type { ParamReaders } from './param';

let declared: { readonly [route: string]: ParamReaders | undefined } = {};

/** Lets code that knows no feature tell which parameters of a route are hidden. */
export const declareParams = (params: typeof declared) => {
  declared = params;
};

/** The parameters of a route that may be shown and stored: no numbers of cards and the like. */
export function openParams(name: string, params: object = {}): Record<string, unknown> {
  const isOpen = ([key]: [string, unknown]) => !declared[name]?.[key]?.isHidden;
  return Object.fromEntries(Object.entries(params).filter(isOpen));
}
