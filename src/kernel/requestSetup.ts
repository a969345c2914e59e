import { screensThat } from './access';
import { getDeviceId } from './appInfo';
import { readCodes } from './codes';
import { AGREE_PRIVACY } from './constants';
import { type EnvConfig, getEnvAsync } from './environment';
import { NavigationService } from './navigation';
import { notify, tellFailure } from './notify';
import { comingBackTo, isAtLogin, isLoginRoute, openLogin } from './openLogin';
import {
  type Answer,
  getMessage,
  initRequestConfig,
  NO_ANSWER,
  Refusal,
  type RequestConfig,
  type ResponseEnvelope,
  type SentOptions,
  type Server,
  UPLOAD_PATH,
} from './request';
import { startRoutes } from './routes';
import { settings } from './settings';
import { appStorage } from './storage';
import { store } from './store';
import { isLoginToSupplierKey, LoginToSupplierType } from './supplierConstants';
import { within } from './utils';

/** Buyer mode: exactly these paths go to the supplier server. */
const VENDOR_URL_PATHS = [
  '/api/user/web/login/identify',
  '/api/promotion/live/broadcast',
  '/api/trade/order/vendor/dashboard/activityOptions',
  '/api/promotion/activity/treeInfoPage',
  '/api/item/item/searchItemStatistics',
];

/** Supplier mode: paths that contain one of these go to the buyer server. */
const BUYER_URL_PATHS = [
  'api/trade/cart/query/count',
  'api/item/render/dynamic',
  'api/item/render/static/detail',
  'api/item/render/static/basic',
  'api/item/comment/detail-render',
  'api/item/footprint',
  'api/user/web/shipping-address/self/list-all',
  'api/user/ov/locationv2',
  'api/user/web/current-user-industryid',
  'api/extend/recommend/findCategoryRecommend',
  'api/settle/web/settleSalesmanCommission/queryCommission',
];

const DEVICE_ID_TIME_LIMIT = 2_000;

type Routing = (path: string, env: EnvConfig, hasConsent: boolean) => string;

const asBuyer: Routing = (path, { url, vendorUrl }, hasConsent) =>
  hasConsent && VENDOR_URL_PATHS.includes(path) ? vendorUrl : url;

const asSupplier: Routing = (path, { url, vendorUrl }, hasConsent) =>
  hasConsent && BUYER_URL_PATHS.some((part) => path.includes(part)) ? url : vendorUrl;

const named = (server: Server | undefined, { url, vendorUrl }: EnvConfig) =>
  server && { buyer: url, supplier: vendorUrl }[server];

/** Buyer mode. Resolves once the consent is read; calls wait until the configuration holds. */
export const initNetWork = () => install(asBuyer);

/** The same for the supplier mode. */
export const initSupplierNetWork = () => install(asSupplier);

/** Supplier mode if a supplier is logged in, else buyer mode. Resolves with whether one is. */
export async function initNetWorkOfSupplier(): Promise<boolean> {
  const isSupplier = isSupplierIn();
  await install(isSupplier.then((isIn) => (isIn ? asSupplier : asBuyer)));
  return isSupplier;
}

const isSupplierIn = async () =>
  (await appStorage.get(isLoginToSupplierKey)) === LoginToSupplierType.login;

async function install(routing: Routing | Promise<Routing>): Promise<void> {
  const consent = appStorage.get(AGREE_PRIVACY).then(
    (text) => Number(text) === 1,
    () => false,
  );
  initRequestConfig(
    Promise.all([
      routing,
      consent,
      consent.then((given) => (given ? guestId() : '1')),
      getEnvAsync(),
    ]).then(([serverOf, hasConsent, guestid, env]) => ({
      headers: { guestid, 'device-type': 'APP', appkey: settings.appkey },
      beforeSend: async (path, options) => ({
        url: (named(options.server, env) ?? serverOf(path, env, hasConsent)) + path,
        options,
      }),
      ...requestCommonConfig,
    })),
  );
  await consent;
}

/** The device id; "1" where the device tells none, or none in time. */
const guestId = () =>
  within(DEVICE_ID_TIME_LIMIT, new Promise(getDeviceId)).then(
    ({ DevId }) => DevId || '1',
    () => '1',
  );

function onReceive(body: unknown, { status = 0 }: Answer, { url, errorCB }: SentOptions) {
  const failure = () => new Error(getMessage(body, '响应异常'));
  if (status < 200 || status >= 300) throw failure();
  if (url.includes(UPLOAD_PATH)) return;
  const isSuccess = (body as ResponseEnvelope | null | undefined)?.success === true;
  if (isSuccess || (!body && !errorCB)) return;
  errorCB?.(body as ResponseEnvelope);
  const message = getMessage(body, '');
  throw message ? new Refusal(message) : failure();
}

const convertData = (body: unknown, { keepsNulls }: SentOptions) =>
  typeof body === 'object' && body !== null
    ? readCodes((body as ResponseEnvelope).data, keepsNulls)
    : body;

/** Tells a failure once, in plain words; the first rule that fits decides. */
function onError(error: Error, { status = 0 }: Answer, { url, quiet }: SentOptions) {
  // Logs neither the request's data nor the answer: they carry password digests and SMS codes.
  if (__DEV__) console.log('请求失败：：', url.split('?')[0], status, error.message);

  const text = failureText(error.message, status);
  if (text && !quiet) tellFailure(error, text);
}

function failureText(message: string, status: number): string | undefined {
  if (status === 401) return undefined;
  // The login screens show a notice of their own.
  if (message === '您的账号已被锁定，如有疑问请联系客服') return undefined;
  if (status === 403) return '网络似乎有点慢 \n 请尝试刷新页面或切换您的网络连接';
  if (status >= 500 && message === '系统错误') return '请求遇到了小拥堵，请稍等片刻';
  if (status >= 500) return '网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接';
  if (message === NO_ANSWER) return '网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接';
  return message;
}

/**
 * Opens the login when a server asks for one, and remembers the way back. A call that is not `quiet`
 * counts as one for which the user waits.
 */
export async function unauthorized(
  body: unknown,
  _response: Answer,
  { url = '', preventToLogin, quiet }: Partial<SentOptions>,
): Promise<void> {
  if (preventToLogin) return;
  const current = NavigationService.getCurrentNav();
  if (!current) {
    if (quiet === false) notify.fail(getMessage(body, '未登录'));
    return;
  }
  const { name } = current;
  if (isLoginRoute(name)) {
    // The login is open already: without a message, the tap would seem to have done nothing.
    if (!quiet) notify.info(getMessage(body, '未登录'));
    return;
  }
  // The calls made behind the start screens must not lead past the privacy consent.
  if (name in startRoutes) return;
  if (await isSupplierIn()) return leadSupplierToLogin(url);

  const isForGuests = screensThat.guestsRead.includes(name);
  if (isForGuests && quiet) return;
  if (isForGuests) await openLogin();
  else await openLogin(screensThat.stayBelow.includes(name) ? 'navigate' : 'replace', true);
}

async function leadSupplierToLogin(refusedUrl: string) {
  const { vendorUrl } = await getEnvAsync();
  // The buyers' server refuses all suppliers: that says nothing about this login.
  if (refusedUrl.startsWith(vendorUrl)) await endSupplierLogin();
}

/** Ends a supplier's login that has run out. Unless he logs in again, he is a guest on the buyers' pages. */
export async function endSupplierLogin() {
  const from = await comingBackTo(NavigationService.getCurrentNav());
  if (!(await isSupplierIn()) || isAtLogin()) return;
  NavigationService.reset('SupplierLogin', { from });
  store.set('user', {});
  store.set('authUser', {});
  await initNetWork();
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
}

/** What every configuration shares. */
export const requestCommonConfig = {
  onReceive,
  convertData,
  onError,
  onUnauthorized: unauthorized,
} satisfies Partial<RequestConfig>;
