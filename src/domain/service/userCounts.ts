import { request } from '@/kernel/request';

/** The user's numbers of orders, coupons, goods and messages. */
export type UserHomeCounts = {
  /** Orders to pay, to be sent, to receive, to comment on. */
  payingNum?: number;
  sendingNum?: number;
  receivingNum?: number;
  evaluationNum?: number;
  couponNum?: number;
  viewHistoryNum?: number;
  itemCollectionNum?: number;
  /** Unread messages. */
  unreadNum?: number;
};

export const getOrderStatInfo = () => request<UserHomeCounts>('/api/misc/app/user-home/count');

export const getUnreadCount = () =>
  request<number>('/api/web/misc/message/unreadCount', { quiet: true });
