/*
 * Answers a user's personal pages by filtering the shared arrays of `call.state` down to the
 * records that carry his id. Handlers that touch personal records get the user from `userOf`,
 * which throws for guests, so nothing is changed before the login is known. Nothing is counted in
 * advance: counters and lists are worked out from the state at each call, so a message marked as
 * read is missing from the next unread count. Favourites and footprints go through one listing
 * function, and a few HTML pages are answered as whole responses.
 */
import type { Page } from '@/components/list/requestPage';
import type { SentGoods } from '@/domain/goods/readGoods';
import type { IntegralAccount } from '@/domain/promotion/integral';
import type { CustomerServiceSettings } from '@/domain/service/customerService';
import type { UserHomeCounts } from '@/domain/service/userCounts';
import { settings } from '@/kernel/settings';
import type { WKJConfig } from '@/usercenter/api';
import type { GoodsRecord } from '@/usercenter/goodsApi';
import type { Message } from '@/usercenter/messageApi';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { operators } from '../data/operators';
import { plain } from '../pictures/ink';
import { usedStatusOf } from '../rules/deals/coupons';
import { asRemembered, byItemId, cardMaker } from '../rules/goods/cards';
import { mayComment } from '../rules/goods/comments';
import { pointsOf } from '../rules/money/balances';
import { statusOf } from '../rules/orders/orders';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import type { Interest } from '../state/interests';
import { digestOf } from '../state/people';
import { timeText } from '../time';

/** The user centre 我的: counters, messages, favourites and footprints. */
export const userCenterRoutes: Routes = {
  'GET /api/misc/app/user-home/count': (call): UserHomeCounts => {
    const { state } = call;
    const { id } = userOf(call);
    // Works for records of any type that have a `userId`. Orders name their owner `buyerId`, so
    // they are filtered separately below.
    const own = <Record extends { userId: number }>(records: Record[]) =>
      records.filter(({ userId }) => userId === id);
    const orders = state.orders.filter(({ buyerId }) => buyerId === id);
    // The status comes from `statusOf` for each order, and several statuses add up to one counter.
    // With orders in 100, 201 and 300, `count(100, 201)` gives 2.
    const count = (...statuses: number[]) =>
      orders.filter((order) => statuses.includes(statusOf(order))).length;
    // The three status lists share no number, so an order raises at most one of the first three
    // counters, and an order with another status raises none of them.
    return {
      payingNum: count(100, 201),
      sendingNum: count(200),
      receivingNum: count(300, 302, 401),
      evaluationNum: orders.filter((order) => mayComment(state, order)).length,
      couponNum: own(state.coupons).filter((mine) => usedStatusOf(state, mine, Date.now()) === 0)
        .length,
      viewHistoryNum: own(state.footprints).length,
      itemCollectionNum: own(state.favourites).length,
      unreadNum: unreadBy(call),
    };
  },

  'GET /api/web/misc/message/messageList': (call) => {
    const { id } = userOf(call);
    const { page, pageSize, messageTypeId } = call.query;
    // Query values are texts, so the type is converted before the strict comparison: '2' keeps
    // messages of type 2. Without a type, all of the user's messages stay.
    const all = call.state.messages.filter(
      (message) =>
        message.userId === id &&
        (!messageTypeId || message.messageTypeId === Number(messageTypeId)),
    );
    // Only the requested page is converted. `pageOf` is given `pageNo`, while this query calls it
    // `page`. An image path gets the origin in front, but a missing one stays missing instead of
    // turning into a bare origin.
    const data = pageOf(all, { pageNo: page, pageSize }).map((message) => ({
      messageId: message.messageId,
      messageTypeId: message.messageTypeId,
      messageType: messageTypes[message.messageTypeId],
      messageTitle: message.messageTitle,
      messageContent: message.messageContent,
      sendTime: timeText(message.sentAt),
      unread: message.isRead ? 0 : 1,
      redirectUrl: message.redirectUrl,
      imageUrl: message.imageUrl && call.origin + message.imageUrl,
      imageSize: message.isLarge ? 1 : 0,
    }));
    // The total counts the filtered list and not the page, so it stays the same from page to page.
    return { data, total: all.length } satisfies Page<Message>;
  },
  'POST /api/web/misc/message/markAllRead': (call) => {
    const { id } = userOf(call);
    const unread = call.state.messages.filter(({ userId, isRead }) => userId === id && !isRead);
    // `filter` keeps references to the state's own objects, so setting the flag here changes the
    // stored messages. The answer is true only if something was unread; a second call in a row
    // gives false.
    for (const message of unread) message.isRead = true;
    return unread.length > 0;
  },
  'POST /api/web/misc/message/markSingleRead': (call) => {
    const { id } = userOf(call);
    // Matching the owner together with the id means that another user's message is refused in the
    // same words as one that doesn't exist.
    const message = call.state.messages.find(
      ({ userId, messageId }) => userId === id && messageId === Number(call.query.messageId),
    );
    if (!message) throw new Refusal('消息不存在');
    message.isRead = true;
    return true;
  },

  'GET /api/item/footprint/paging': (call) => recordsOf(call, call.state.footprints),
  'DELETE /api/item/footprint': (call) => {
    const { id } = userOf(call);
    // Accepts a single id or a list, as numbers or texts: 5 gives {5}, and ['5', 6] gives {5, 6}.
    // A missing list gives only NaN, so no footprint is removed.
    const gone = new Set([call.body.itemIdList].flat().map(Number));
    // Keeps an entry if it belongs to somebody else or isn't in the set. The array is replaced and
    // not changed in place, so a reference taken earlier still shows the old entries.
    call.state.footprints = call.state.footprints.filter(
      ({ userId, itemId }) => userId !== id || !gone.has(itemId),
    );
    return true;
  },
  'DELETE /api/item/footprint/empty': (call) => {
    const { id } = userOf(call);
    call.state.footprints = call.state.footprints.filter(({ userId }) => userId !== id);
    return true;
  },
  'GET /api/item/favorites/item/paging': (call) => recordsOf(call, call.state.favourites),
  'PUT /api/item/favorites/item/cancel/empty': (call) => {
    const { id } = userOf(call);
    // Removes all favourites of this user whatever the request's body says, and succeeds as well
    // if there were none.
    call.state.favourites = call.state.favourites.filter(({ userId }) => userId !== id);
    return true;
  },

  'GET /api/promotion/web/integralUserAccount/findUserIntegralAccount': (
    call,
  ): IntegralAccount => ({
    remainingIntegral: pointsOf(call.state, userOf(call).id),
    integralSwitch: 1,
    integralRuleDesc: pointRules,
  }),

  'GET /api/user/web/userAuthentication/getAppReportPermissonPhones': (call) =>
    Boolean(userOf(call).mayReadReports),
  'GET /api/item/shop/isMemberEnable': (call) => userOf(call).kind === 'salesman',
  'GET /api/item/shop/wkj/wxConfig': (call): WKJConfig => {
    // The user who gets every pop-up also has a prize to claim.
    const isNeedRedeem = userOf(call).id === 20009;
    return { isNeedRedeem, wxOriginalAppId: settings.miniProgram, wxPath: '/pages/prize/index' };
  },
  'POST /api/promotion/web/newCouponActivity/getEffectiveActivity': (call) =>
    userOf(call).kind === 'buyer' ? { id: 9301 } : null,
  'POST /api/promotion/web/newCouponActivity/getActivity': () => null,

  'GET /api/user/web/buyer/sign-up/xhjSignUp': (call) => {
    const { timestamp, mobile, sign } = call.query;
    // The order of the parts matters: whoever signs has to put the mobile first, then the
    // timestamp, then the key, as any other order gives a different digest.
    const text = `mobile=${mobile}&timestamp=${timestamp}&key=${settings.crossBusiness.signingKey}`;
    if (digestOf(text) !== sign) throw new Refusal('签名错误');
    return { url: `${call.origin}/pictures/business.html?mobile=${mobile}` };
  },

  /** The outside chat; the page names the agent that would answer. */
  'GET /pictures/chat.html': ({ query }) => {
    // `otherParams` is JSON text inside the query. The fallback keeps `JSON.parse` from throwing
    // when it is missing or empty.
    const { agent, peerId } = JSON.parse(query.otherParams || '{}');
    return page(
      '在线客服',
      `您好！正在为您接通客服 ${agent}（${peerId}）`,
      `客户：${query.clientId ?? '访客'}`,
    );
  },
  'GET /pictures/shopkeeper/upgrade': () =>
    page('融采汇开店', '跨界选品，一件代发', '用手机号升级为店主'),
  'GET /pictures/business.html': ({ query }) =>
    page('融采汇开店', '跨界选品，一件代发', `为 ${query.mobile} 开通店铺`),

  'GET /api/user/web/config/health': () => true,
  'GET /api/promotion/health': () => true,
  'GET /api/trade/order/health': () => true,
  'GET /api/ipm/vendor/warehouse/health': () => true,
  'GET /api/item/health': () => true,
  'GET /api/wallet/web/veskWalletPayOrder/health': () => true,

  'GET /api/web/misc/message/unreadCount': (call) => unreadBy(call),

  'GET /api/item/shop/getCustomerService': ({ query }): CustomerServiceSettings => {
    const { accessId, agent, peerId } = settings.chat;
    // A missing `operatorId` becomes NaN, which equals no seller's id. Then, and also for an
    // operator without a chat agent of his own, the default agent is used.
    const operator = operators.find(({ sellerId }) => sellerId === Number(query.operatorId));
    return { accessId, agent: operator?.chatAgent ?? agent, peerId };
  },
};

/**
 * Serves both the home counters and the separate unread count, so the two can't disagree.
 */
function unreadBy(call: Call): number {
  const { id } = userOf(call);
  return call.state.messages.filter(({ userId, isRead }) => userId === id && !isRead).length;
}

/**
 * The line breaks of this template are part of the answer, so indenting the lines would change
 * what the user gets.
 */
const pointRules = `1. 每天完成“做任务赚积分”中的任务即可获得积分，同一任务每天奖励一次。
2. 积分可以兑换优惠券，兑换后立即发放到“我的-优惠券”，不支持退回。
3. 下单时每100积分抵扣1元，订单取消或退款后积分原路退回。
4. 积分长期有效，账号注销后清零。`;

/**
 * A new type of message needs an entry here, otherwise its `messageType` in the list is undefined.
 */
const messageTypes = { 1: '订单消息', 2: '活动消息', 3: '系统通知' } as const;

/** A user's favourites or footprints, including goods that are no longer sold. */
function recordsOf(call: Call, interests: Interest[]) {
  const { id } = userOf(call);
  const own = interests.filter(({ userId }) => userId === id);
  const toCard = cardMaker(call.state, buyingOf(call), call.origin);
  // Paging comes before the lookup, so cards are made only for the entries of one page. Goods that
  // are off sale but still in the state are kept; an entry whose goods are gone from it yields
  // nothing.
  const data = pageOf(own, call.query).flatMap(({ itemId, at }): SentGoods<GoodsRecord>[] => {
    const goods = call.state.goods.get(itemId);
    if (!goods) return [];
    const card = toCard(goods);
    // Any status other than 1 is reported as -3.
    const extra = { status: goods.status === 1 ? 1 : -3, inStock: 1 };
    // The card is spread first, so that these fields win over fields of the same name in it.
    return [{ ...asRemembered(byItemId(card)), targetId: itemId, visitAt: at, extra }];
  });
  // `empty` describes this page and `total` the whole list, so `empty` can be true while `total`
  // is above 0.
  return { data, total: own.length, empty: !data.length };
}

/**
 * Callers pass constant titles, which are inserted as they are. The lines can hold values from the
 * query, so each goes through `plain` first.
 */
const page = (title: string, ...lines: string[]) =>
  new Response(
    `<!doctype html><html lang="zh"><meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1"><title>${title}</title>
<style>body{margin:0;padding:24px 16px;font:15px/1.7 sans-serif;color:#1D2129;background:#F7F8FA}
p{max-width:80%;padding:10px 14px;border-radius:4px 14px 14px;background:#fff}</style>
<h1 style="font-size:18px">${title}</h1>${lines.map((line) => `<p>${plain(line)}</p>`).join('')}</html>`,
    { headers: { 'content-type': 'text/html; charset=utf-8' } },
  );
