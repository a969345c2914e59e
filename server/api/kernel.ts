/*
 * Supplies what the client asks for while starting: message types, a possible update, article ids,
 * the operator in charge, a splash picture and configuration values. Most answers are fixed or
 * derived from the request, and none changes the state. Guests are served too; where the visitor
 * matters, as for the message types, they get a reduced answer.
 */
import type { AppUpdate } from '@/domain/update/appUpdate';
import type { AppConfig } from '@/kernel/appConfig';
import type { CommonItems } from '@/kernel/storeItems';
import type { AdvertisementRecord } from '@/start/lib/advertisement';
import { type Call, type Routes, visitorOf } from '../call';
import { configuration } from '../data/configuration';
import { deliversTo, operators, PLATFORM_OPERATOR } from '../data/operators';
import { currentRelation } from '../rules/people/relations';
import { reachOf } from '../rules/suppliers/terminals';

/** The calls that the client makes at every start, also for guests. */
export const kernelRoutes: Routes = {
  'GET /api/web/misc/message/queryList': (call): CommonItems['messageTypeList'] =>
    visitorOf(call) ? messageTypes(call.origin) : [],

  'GET /api/misc/app/version/checkNewVersion': ({ platform, query }): AppUpdate => {
    const { update } = platform.switches;
    // Without an update the client's own version comes back, so nothing looks newer. Any other
    // switch offers 9.0.0 with a prompt, and 'forced' also makes it compulsory.
    const version = update === 'none' ? query.currentVersion : '9.0.0';
    return {
      id: update === 'none' ? undefined : 9,
      isUpgradePop: update !== 'none',
      forcedUpdate: update === 'forced',
      version,
      desc: update === 'none' ? '' : '1. 首页加载更快\n2. 补货清单支持一键加购\n3. 修复已知问题',
      storeUrl: 'https://apps.xiaohe.example/xiaohe',
      // An old entry with an http URL, which phones refuse to load.
      pkgUrl: `http://packages.xiaohe.example/xiaohe-${version}.apk`,
    };
  },

  'GET /api/herd/app/config': (): AppConfig => ({
    pointRuleArticleId: 31,
    presellArticle: 7,
    simpleArticle: 58,
    destroyAccountId: 27,
  }),

  'GET /api/user/ov/locationv2': (call) => {
    // A missing, zero or non-numeric id falls back on the visitor's current relation. The searches
    // below then try an exact operator, next one that delivers to the number taken as an area, and
    // finally the platform's operator.
    const wanted = Number(call.query.operatorid) || currentRelation(call)?.sellerId;
    const operator =
      operators.find(({ sellerId }) => sellerId === wanted) ??
      // Some calls name a delivery area instead of its operator.
      operators.find(
        ({ sellerId }) => sellerId !== PLATFORM_OPERATOR && deliversTo(sellerId, wanted ?? 0),
      ) ??
      operators.find(({ sellerId }) => sellerId === PLATFORM_OPERATOR);
    const sellerId = operator?.sellerId;
    return { operatorId: sellerId, location: { sellerId, ...operator?.location } };
  },

  'GET /api/user/web/current-user-industryid': () => 1,

  'GET /api/misc/app/img/findImg': ({ origin }): AdvertisementRecord => ({
    imageUrl: `${origin}/pictures/splash.svg`,
    linkUrl: '/items/100101?operatorId=1001',
  }),

  'GET /api/user/web/config/findByKeys': ({ query, origin, state }) => {
    const known: Record<string, unknown> = {
      ...configuration(origin),
      platformOverview: reachOf(state),
    };
    // Unknown names are left out of the answer instead of failing, and `Object.hasOwn` also keeps
    // out inherited ones such as 'toString'. Names are not trimmed, so a space after a comma makes
    // a name unknown.
    return Object.fromEntries(
      (query.keys ?? '')
        .split(',')
        .filter((key) => Object.hasOwn(known, key))
        .map((key) => {
          // Values are sent as text throughout: strings as they are, anything else as JSON for the
          // client to parse.
          const value = known[key];
          return [key, { key, value: typeof value === 'string' ? value : JSON.stringify(value) }];
        }),
    );
  },
};

/**
 * The position in the list is the id and also names the picture: the first entry gets 0, the last
 * 3. Inserting an entry anywhere but at the end would renumber those after it.
 */
const messageTypes = (origin: Call['origin']) =>
  ['全部消息', '订单消息', '活动消息', '系统通知'].map((messageType, messageTypeId) => ({
    messageTypeId,
    messageType,
    messageIcon: `${origin}/pictures/message/${messageTypeId}.svg`,
  }));
