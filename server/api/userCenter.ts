import type { CustomerServiceSettings } from '@/domain/service/customerService';
import type { UserHomeCounts } from '@/domain/service/userCounts';
import { settings } from '@/kernel/settings';
import { type Call, type Routes, userOf } from '../call';
import { operators } from '../data/operators';
import { isUsed } from '../rules/coupons';
import { statusOf } from '../rules/orders';

/** The tab 我的: counters, messages, favourites, what was viewed. */
export const userCenterRoutes: Routes = {
  'GET /api/misc/app/user-home/count': (call): UserHomeCounts => {
    const { state } = call;
    const { id } = userOf(call);
    const own = <Record extends { userId: number }>(records: Record[]) =>
      records.filter(({ userId }) => userId === id);
    const orders = state.orders.filter(({ buyerId }) => buyerId === id);
    const count = (...statuses: number[]) =>
      orders.filter((order) => statuses.includes(statusOf(order))).length;
    return {
      payingNum: count(100, 201),
      sendingNum: count(200),
      receivingNum: count(300, 302, 401),
      evaluationNum: orders.filter((order) => statusOf(order) === 400 && !order.commentedAt).length,
      couponNum: own(state.coupons).filter((coupon) => !isUsed(state, coupon)).length,
      viewHistoryNum: own(state.footprints).length,
      itemCollectionNum: own(state.favourites).length,
      unreadNum: unreadBy(call),
    };
  },

  'GET /api/web/misc/message/unreadCount': (call) => unreadBy(call),

  'GET /api/item/shop/getCustomerService': ({ query }): CustomerServiceSettings => {
    const { accessId, agent, peerId } = settings.chat;
    const operator = operators.find(({ sellerId }) => sellerId === Number(query.operatorId));
    return { accessId, agent: operator?.chatAgent ?? agent, peerId };
  },
};

function unreadBy(call: Call): number {
  const { id } = userOf(call);
  return call.state.messages.filter(({ userId, isRead }) => userId === id && !isRead).length;
}
