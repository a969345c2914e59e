import { flag, hidden, id, list, needed, number, oneOf, text } from '@/kernel/param';
import { ORDER_TABS } from './constants';

const tab = oneOf(...ORDER_TABS.map(({ key }) => key));

export const ordersParams = {
  Orders: { tab, orderId: id, canComment: flag },
  /** `categoryIdx` 1: the keyword is a bar code. */
  SearchOrders: { tab, keyword: text, categoryIdx: oneOf(0, 1) },
  ManageSearchPop: { activeTab: tab },
  OrderDetail: { orderId: needed(id), operatorId: id },
  OrderConfirm: { orderId: id },
  /** Lines that were received. */
  OrderConfirmed: { olids: list(id) },
  /**
   * An order, or a single parcel: its courier's name and code, and its tracking number. All three stand
   * on the page as they are, and a link could say anything by them.
   */
  OrderLogistics: { orderId: id, nm: hidden(text), no: hidden(text), tno: hidden(text) },
  CommentList: { initialPage: oneOf(0, 1) },
  CreateComment: {
    orderLineIds: list(id),
    /** The comment that is followed up. */
    parentId: number,
    from: oneOf('comment-center'),
  },
};

type OrdersParams = typeof ordersParams;
declare module '@/kernel/routes' {
  interface RouteParams extends OrdersParams {}
}
