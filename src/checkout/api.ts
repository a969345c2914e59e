import type { OrderGoods } from '@/domain/order/orderApi';
import { request } from '@/kernel/request';

export type OrderGoodsQuery = {
  /** Of the rendered order, which the platform keeps. */
  cacheKey: string;
  warehouseCode: string;
  /** The place of the goods in the `activityOrderList` of the warehouse. */
  arrayIndex: number;
  isGift: 0 | 1;
};
export type OrderGoodsPage = { orderLineList?: OrderGoods[] | null; pageCount?: number };

export const getOrderGoodsList = (pageNo: number, query: OrderGoodsQuery) =>
  request<OrderGoodsPage>('/api/trade/buy/render-order-list', {
    method: 'POST',
    data: { pageNo, pageSize: 6, ...query },
  });
