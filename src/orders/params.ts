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
  /** The ids of the order lines that were received. */
  OrderConfirmed: { olids: list(id) },
  /**
   * An order, or a single parcel with the name and code of its courier and its tracking number. The page
   * shows all three as they are, so links can't set them.
   */
  OrderLogistics: { orderId: id, nm: hidden(text), no: hidden(text), tno: hidden(text) },
  CommentList: { initialPage: oneOf(0, 1) },
  CreateComment: {
    orderLineIds: list(id),
    /** The comment to which another one is added. */
    parentId: number,
    from: oneOf('comment-center'),
  },
};

type OrdersParams = typeof ordersParams;
declare module '@/kernel/routes' {
  interface RouteParams extends OrdersParams {}
}
