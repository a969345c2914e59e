import { type Page, readPage, requestPage } from '@/components/list/requestPage';
import type { ModifiedLine, OrderOperation } from '@/domain/order/orderRecord';
import type { StorePapers } from '@/domain/papers/openStorePapers';
import { getAppVersionName } from '@/kernel/appInfo';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import { compressQuery } from '@/kernel/utils';

/** A shop whose papers a salesman looks after. */
export type StoreCertificationRow = {
  authId: number;
  shopName: string;
  /** The owner's mobile number; a longer text where he has closed his account. */
  buyer?: string;
  /** "0" under review, "1" approved, "2" refused; any other, not certified yet. */
  sts: string;
  /** When the salesman has put it on top of his lists. */
  topAt?: string | null;
};

/** "1" not certified yet, "2" under review, "3" approved, "4" refused. */
export type AuthSearchType = '1' | '2' | '3' | '4';

/** All shops in one answer; `id` is the salesman's. */
export const getAuthList = (query: { id: Id; searchType: AuthSearchType; name: string }) =>
  request<StoreCertificationRow[] | null>(
    '/api/user/web/userAuthentication/listBuyerInfoForSalesmanid',
    {
      data: query,
    },
  );

/** A customer and what he has bought, in fen. */
export type CustomerAnalysisRow = {
  buyerid: number;
  buyerName: string;
  registerDate: string;
  money: number;
  orderCount: number;
  userAuthenticationInfos?: StorePapers[] | null;
  lastOrdertime?: string | null;
};

type PageOf = { pageNo: number; pageSize: number };

export const getCustoms = (query: PageOf & { custName?: string; shopName?: string }) =>
  requestPage<CustomerAnalysisRow>('/api/trade/saleman/management/getBuyerAnalyse', {
    data: query,
  });

/** An order in a salesman's lists. All money is in fen. */
export type SalesmanOrderRow = {
  id: number;
  orderid: number;
  orderCode: string;
  /** Its state, as a text to show. */
  orderSts: string;
  ordertime: string;
  buyerId: number;
  /** The shop's papers, its name and its customer channel. */
  authId: number;
  authName: string;
  channelId?: number | null;
  channelName?: string | null;
  /** The salesman who ordered for the shop; 0 means none. */
  valetId?: number | null;
  /** Ordered for the shop by a manufacturer. */
  isFactoryvalet?: boolean | number | null;
  /** 1: cash on delivery. */
  paymentMethod?: number | null;
  /** Of an order with one kind of goods. */
  mainImg?: string | null;
  skuName?: string | null;
  supportReturn?: boolean | null;
  /** Of an order with several kinds, in place of the three above. */
  skuImgs?: string[] | null;
  supportReturns?: (boolean | null)[] | null;
  buyerRemark?: string | null;
  shippingRemark?: string | null;
  /** The operator could not send all. */
  isModifyOrder?: boolean;
  modifyOrderLineInfoList?: ModifiedLine[] | null;
  oldMoney?: number;
  money: number;
  totalQuantity: number;
  operations?: OrderOperation[] | null;
  purchaseOrderId: number;
  payStatus?: string;
  orderStatus?: string;
  /** 0 or none: an ordinary order. */
  orderType?: number | null;
  /** 1: paid together with others. */
  isInGroup?: number;
};

type OrdersQuery = PageOf & {
  /** The state that is asked for; '' asks for all. */
  orderSts: string;
  buyerId?: Id;
};
type OrdersAnswer = { data: Page<SalesmanOrderRow> };

/** What is searched for: an order's number or goods, or the name of a shop. */
export type OrderFilter = { keyword?: string; warehouseNameLike?: string };

/** The newer orders of all the salesman's customers, or every order of the shop `historyOf`. */
export async function getOrdersByState({
  historyOf,
  ...query
}: OrdersQuery & OrderFilter & { historyOf?: Id }): Promise<Page<SalesmanOrderRow>> {
  const { orderSts, ...more } = query;
  const history = historyOf ? { isQueryHistoryOrder: true, authId: historyOf } : {};
  const answer = await request<OrdersAnswer>('/api/trade/saleman/management/getBuyerOrders', {
    data: {
      orderSts,
      ...compressQuery({ ...more, appVersion: getAppVersionName() }),
      ...history,
    },
  });
  return readPage(answer?.data);
}

/** The orders of one customer. */
export async function getOrdersByStateNew(query: OrdersQuery): Promise<Page<SalesmanOrderRow>> {
  const answer = await request<OrdersAnswer>('/api/trade/saleman/management/getBuyerOrderList', {
    data: { ...query, appVersion: getAppVersionName() },
  });
  return readPage(answer?.data);
}

export type SalesmanOrderLine = {
  id: number;
  orderLineId: number;
  /** The SKU. */
  goodsid: number;
  goodsname: string;
  goodsUrl?: string;
  attributes?: { attrKey: string; attrVal: string }[] | null;
  price: number;
  unit?: string | null;
  qty: number;
  supportReturn?: boolean | null;
  masterId?: number | null;
  isGift?: boolean;
  /** What the supplier asks for a piece at least. */
  basePrice?: number;
  /** All that was taken off the line. */
  originalDiscount?: number;
  /** 1 sold above a base price, 2 for a service fee. */
  cooperationMode?: number;
  /** After the salesman's change. */
  changedUnitPrice?: number | null;
  availableShipmentQuantity?: number;
};

/** An order as the salesman sees it. All money is in fen. */
export type SalesmanOrderDetail = {
  orderId: number;
  purchaseOrderId: number;
  buyerId: number;
  buyerName?: string;
  storeName?: string;
  authName?: string;
  valetId?: number | null;
  valetName?: string | null;
  paymentMethod?: number | null;
  shippingAddressInfo?: {
    receiveUserName?: string;
    mobile?: string;
    fullAddressDetail?: string;
  } | null;
  goods: SalesmanOrderLine[];
  buyerRemark?: string | null;
  shippingRemark?: string | null;
  isModifyOrder?: boolean;
  modifyOrderLineInfoList?: ModifiedLine[] | null;
  orderMoney: number;
  displayShippingFee: number;
  /** Freight that is waived for a time. */
  derateMemberShipmentCost?: number;
  shopDiscount: number;
  platformDiscount: number;
  oldPayMoney?: number;
  payMoney: number;
  changeBeforePaidAmount?: number;
  operationInfos?: OrderOperation[] | null;
  payStatus?: string;
  orderStatus?: string;
  orderType?: number | null;
  isInGroup?: number;
};

export async function getOrderDetail(
  orderid: Id,
  isQueryHistoryOrder = false,
): Promise<SalesmanOrderDetail | null> {
  const appVersion = getAppVersionName();
  const answer = await request<{ data?: SalesmanOrderDetail | null } | null>(
    '/api/trade/saleman/management/getBuyerOrderInfo',
    { data: compressQuery({ orderid, isQueryHistoryOrder, appVersion }) },
  );
  return answer?.data ?? null;
}

type NewPrice = { orderLineId: number; skuId?: number; changedUnitPrice: number };

/** Lowers the prices of an unpaid order, which is possible once. Earlier discounts stay. */
export const modifyPrice = (
  order: { orderId?: Id; buyerId?: Id; purchaseOrderId?: Id },
  orderLineChangePriceParams: NewPrice[],
) =>
  request('/api/trade/saleman/management/change/price', {
    method: 'PUT',
    data: { ...order, orderLineChangePriceParams, isOverlayOriginalDiscounts: true },
  });

export const valetsBuyerCancelOrder = (order: { purchaseOrderId: Id; buyerId: Id }) => {
  const [purchaseOrderId, buyerId] = [order.purchaseOrderId, order.buyerId].map(encodeURIComponent);
  const query = `purchaseOrderId=${purchaseOrderId}&buyerId=${buyerId}`;
  return request(`/api/trade/order/management/valets/close?${query}`, { method: 'PUT' });
};

export type SentItem = { orderLineId: Id; quantity?: number };

export type OrderToSend = {
  buyerId?: Id;
  simpleItems?: SentItem[] | null;
  goods?: { orderLineId: Id; availableShipmentQuantity?: number }[] | null;
};

/** A salesman tells that he has sent the goods. */
export function salesManSendOrder({ buyerId, simpleItems, goods }: OrderToSend) {
  const items = goods?.length
    ? goods.map(({ orderLineId, availableShipmentQuantity }) => ({
        orderLineId,
        quantity: availableShipmentQuantity,
      }))
    : simpleItems;
  const courier = { corpCode: '', corpName: '', trackingNum: '', expressType: '3' };
  return request('/api/trade/saleman/management/send/order', {
    method: 'POST',
    data: { buyerId, ...courier, isShowPrint: '0', ...(items?.length && { simpleItems: items }) },
  });
}
