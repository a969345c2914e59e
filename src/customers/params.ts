import { flag, hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';
import { ORDER_STATES } from './constants';

/** A line of an order whose prices a salesman changes. */
const pricedLine = record({
  orderLineId: needed(id),
  goodsid: id,
  goodsname: text,
  goodsUrl: text,
  attributes: list(record({ attrVal: text })),
  /** Fen for a piece, and what was taken off them all. */
  price: needed(number),
  basePrice: number,
  originalDiscount: number,
  changedUnitPrice: number,
  qty: needed(number),
  unit: text,
  cooperationMode: number,
  masterId: number,
  isGift: flag,
  supportReturn: flag,
});
export type PricedLine = NonNullable<ReturnType<typeof pricedLine>>;

const prices = {
  orderId: id,
  /** The order's lines. */
  modifyPriceRecord: list(pricedLine),
  payMoney: number,
  orderMoney: number,
  displayShippingFee: number,
  shopDiscount: number,
  platformDiscount: number,
};

/** Where a certification is, as it was chosen. */
const area = record({
  provinceId: id,
  province: text,
  cityId: id,
  city: text,
  regionId: id,
  region: text,
  streetId: id,
  street: text,
});

export const customersParams = {
  /** The screen loads the papers itself: a link could have invented them. */
  SalesmanUserAuth: {
    param: needed(record({ authId: needed(id), booleanEdit: flag, editAddressOnly: flag })),
  },
  CustomAuthData: {
    param: hidden(
      record({
        shopName: text,
        license: text,
        contact: text,
        tel: text,
        address: text,
        salesManTel: text,
        salesManName: text,
        imagess: list(text),
      }),
    ),
  },
  CustomAuthHandle: {
    param: hidden(
      record({
        model: oneOf('create', 'edit', 'query'),
        id,
        buyerId: id,
        shopName: text,
        license: text,
        contact: text,
        tel: text,
        address: text,
        locations: area,
        shopTypeCode: text,
        salesManTel: text,
        salesManName: text,
        imagess: list(text),
      }),
    ),
  },
  OrderTrace: {
    tab: oneOf(...ORDER_STATES.map(({ key }) => key)),
    /** The old orders of the shop whose papers are `authId`. */
    isQueryHistoryOrder: flag,
    authId: id,
    shopName: text,
  },
  /** `selectCategoryIdx` 1: the keyword is the name of a shop. */
  OrderTraceSearch: { keyword: text, selectCategoryIdx: oneOf(0, 1) },
  OrderTraceDetail: {
    orderId: needed(id),
    orderCode: text,
    orderSts: text,
    channelName: text,
    /** For buying again: the customer's shop. */
    authId: id,
    authName: text,
    channelId: id,
    isQueryHistoryOrder: flag,
  },
  PayQRCode: { purchaseOrderId: needed(id), authName: text },
  CustomOrderList: { buyerid: needed(id), orderPrice: number },
  SalesmanModifyPrice: { ...prices, buyerId: id, purchaseOrderId: id },
  SalesmanModifyPriceRecord: { ...prices, changeBeforePaidAmount: number },
};

type CustomersParams = typeof customersParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CustomersParams {}
}
