// For a build as a mini program, whose host has an API of its own.

type Options = Record<string, unknown> & {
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

/** Lets callers use what the host's API may lack, and marks a page that is left as inactive. */
export function createApiDefaultProxy<T = Api>(
  api: Api,
  wrap: (view: Api) => T = (view) => view as T,
): T {
  const view = new Proxy(api, {
    get(target, name: string) {
      const member = target[name] ?? noop;
      if (!NAVIGATING.includes(name)) return member;
      return ({ success = noop, ...options }: Options = {}) =>
        (member as (options: Options) => unknown)({
          ...options,
          success(result) {
            leaveTopPage();
            success(result);
          },
        });
    },
  });
  return wrap(view);
}

function leaveTopPage() {
  const { getCurrentPages } = globalThis as { getCurrentPages?: () => { isActived?: boolean }[] };
  const top = getCurrentPages?.().at(-1);
  if (top) top.isActived = false;
}
