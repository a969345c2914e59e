// For a build as a mini program, whose host has an API of its own. No other build calls it.

type Options = {
  [other: string]: unknown;
  success?: (result: unknown) => void;
  fail?: (error: unknown) => void;
};
type Api = Record<string, unknown>;

export const PlatFormTypes = {
  wx: 'wx',
  alipay: 'alipay',
  jd: 'jd',
  dingding: 'dingding',
} as const;

/** Turns a call with `success` and `fail` callbacks into one that gives a Promise. */
export const mpCallbackToPromise =
  (api: (options: Options) => void) =>
  (options: Options = {}) =>
    new Promise<unknown>((success, fail) => api({ success, fail, ...options }));

export const warnning = (platform: string = PlatFormTypes.wx, api = '') =>
  console.warn(`Platform ${platform} has not support api ${api} yet.`);

const NAVIGATING = ['redirectTo', 'switchTab', 'navigateTo', 'navigateBack'];
const noop = () => {};

/** Wraps the host's API: a method that it lacks does nothing, and a page that is left is marked as inactive. */
export function createApiDefaultProxy(api: Api, wrap = (view: Api): unknown => view) {
  const get = (target: Api, name: string) => {
    const member = (target[name] ?? noop) as (options: Options) => unknown;
    if (!NAVIGATING.includes(name)) return member;
    return ({ success = noop, ...options }: Options = {}) =>
      member({
        ...options,
        success(result) {
          const { getCurrentPages } = globalThis as { getCurrentPages?: () => object[] };
          Object.assign(getCurrentPages?.().at(-1) ?? {}, { isActived: false });
          success(result);
        },
      });
  };
  return wrap(new Proxy(api, { get }));
}
