/*
 * Describes the items of the common store: where each comes from, which routes it depends on, and
 * what replaces a failed answer. The descriptors that need no install channel are built once at
 * import. `initCommonDataConfigWithChannel` adds the app's configuration and the version check,
 * then hands everything to the store along with the functions for cached items.
 */
import './goods/storeItems';
import '@/kernel/appConfig';
import './service/messageTypes';
import { CART_TYPE } from '@/domain/buying/cartCodes';
import { keepOrder, keptOrder } from '@/domain/checkout/keptOrder';
import { screensThat } from '@/kernel/access';
import { getAppVersionName, getDefaultChannelCode, getPlatformCode } from '@/kernel/appInfo';
import { getChannel, isAndroid, isIOS, platformName } from '@/kernel/platform';
import { settings } from '@/kernel/settings';
import { initCommonDataConfig } from '@/kernel/storeConfig';
import type { ItemDescriptor } from '@/kernel/storeItems';
import { keepSupplierShop, loadSupplierShop } from './supplier/supplierShop';

/**
 * Starts with '&' because it is appended after `appkey`; on other platforms nothing is appended.
 */
const deviceType = isAndroid ? '&deviceType=ANDROID' : isIOS ? '&deviceType=IOS' : '';
/**
 * Any falsy answer, such as null, becomes an empty object, so fields can be read without a check.
 */
const orEmpty = (data: unknown) => data || {};

/** The platform writes the operator as a number or as a text. */
const toAuthUser = (data?: { sellerId?: unknown } | null) =>
  data?.sellerId ? { ...data, sellerId: Number(data.sellerId) } : orEmpty(data);

/** Items that no call fills. Their types stand in `CommonItems`, beside the code that uses them. */
const sessionSlots = [
  'searchCommonWords',
  'cardCommonData',
  'giftCommonData',
  'sellerSettledInfo',
  'easyOrderChoice',
  'createdGoods',
];
/**
 * Unlike the slots above, these are not marked `perSession`.
 */
const localSlots = ['cateHeight', 'changedPosition'];

export const commonDataItems: readonly ItemDescriptor[] = [
  {
    name: 'user',
    url: `/api/user/web/current-user?appkey=${settings.appkey}${deviceType}`,
    excludeRoute: screensThat.needNoUser,
    handleData: orEmpty,
    // The same empty object that `orEmpty` makes of a missing answer.
    onError: () => ({}),
  },
  {
    name: 'authUser',
    url: `/api/user/web/current-user-authentication?appkey=${settings.appkey}&deviceType=${getChannel()}`,
    excludeRoute: ['SignUp', 'SignUpForShop', ...screensThat.needNoUser],
    handleData: toAuthUser,
    onError: () => ({}),
    perSession: true,
  },
  {
    name: 'cartCount',
    url: '/api/trade/cart/query/count',
    options: { data: { cartType: CART_TYPE.online, clientType: getChannel() } },
    includeRoute: [],
    perSession: true,
  },
  {
    name: 'messageTypeList',
    url: '/api/web/misc/message/queryList',
    includeRoute: [],
    // A list here, not an object, as this item holds a list of types.
    onError: () => [],
    perSession: true,
  },
  {
    name: 'supplierShop',
    load: loadSupplierShop,
    includeRoute: [],
    perSession: true,
    cache: true,
  },
  // Not `perSession`: the order is still there after the user had to log in again.
  { name: 'preOrderCommonData', cache: true },
  ...sessionSlots.map((name) => ({ name, perSession: true })),
  ...localSlots.map((name) => ({ name })),
];

/** Sets the store's items up, the check for a new version with the given install channel. */
export function initCommonDataConfigWithChannel(code: number | string, text: string): void {
  // Only 'supplierShop' and 'preOrderCommonData' are marked `cache`. Whatever isn't the shop is
  // kept as the order, so a third cached item needs a branch of its own here. In `channel`,
  // underscores part the given code and text, but the platform code and the default channel code
  // follow each other directly.
  initCommonDataConfig({
    cacheItem: (name, value) =>
      name === 'supplierShop' ? keepSupplierShop(value ?? {}) : keepOrder(value as never),
    // Gives false for other names; the supplier's shop has its own `load` instead.
    getCacheItem: (name) => name === 'preOrderCommonData' && keptOrder(),
    items: [
      ...commonDataItems,
      {
        name: 'appConfig',
        url: '/api/herd/app/config',
        excludeRoute: [],
        handleData: orEmpty,
      },
      {
        name: 'appUpdate',
        url: '/api/misc/app/version/checkNewVersion',
        includeRoute: [],
        options: {
          quiet: true,
          data: {
            platform: platformName,
            currentVersion: getAppVersionName(),
            channel: `lumo_${code}_${text}_${getPlatformCode()}${getDefaultChannelCode()}`,
            clientType: 1,
          },
        },
        handleData: (data) => data || {},
        onError: () => ({}),
      },
    ],
  });
}
