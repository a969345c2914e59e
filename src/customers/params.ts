import { areaFields } from '@/domain/area/areaFields';
import { flag, hidden, id, list, needed, number, oneOf, record, text } from '@/kernel/param';
import { TABS_OF_ALL } from './constants';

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

/** Links bring only the order's id, as they could name wrong prices. Pages of the app add the rest. */
const prices = {
  orderId: id,
  /** The order's lines. */
  modifyPriceRecord: hidden(list(pricedLine)),
  payMoney: hidden(number),
  orderMoney: hidden(number),
  displayShippingFee: hidden(number),
  shopDiscount: hidden(number),
  platformDiscount: hidden(number),
  changeBeforePaidAmount: hidden(number),
  buyerId: hidden(id),
  purchaseOrderId: hidden(id),
};

/** The area in which a shop is. */
const area = record(areaFields);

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
    param: record({
      model: oneOf('create', 'edit', 'query'),
      /** Id of papers to load. Links bring nothing else that counts. */
      id,
      buyerId: id,
      shopName: hidden(text),
      license: hidden(text),
      contact: hidden(text),
      tel: hidden(text),
      address: hidden(text),
      locations: hidden(area),
      shopTypeCode: hidden(text),
      salesManTel: hidden(text),
      salesManName: hidden(text),
      imagess: hidden(list(text)),
    }),
  },
  OrderTrace: {
    tab: oneOf(...TABS_OF_ALL.map(({ key }) => key)),
    /** Shows the old orders, too, of the shop whose papers are `authId`. */
    isQueryHistoryOrder: flag,
    authId: id,
    shopName: text,
  },
  /** `selectCategoryIdx` 1: the keyword is the name of a shop. */
  OrderTraceSearch: { keyword: text, selectCategoryIdx: oneOf(0, 1) },
  OrderTraceDetail: {
    orderId: needed(id),
    orderCode: text,
    /** The state that the list has shown. Hidden from links, which could call an unpaid order paid. */
    orderSts: hidden(text),
    channelName: hidden(text),
    /** The customer's shop, for buying again. */
    authId: id,
    authName: hidden(text),
    channelId: id,
    isQueryHistoryOrder: flag,
  },
  /** `isMerged`: the code pays for several orders. */
  PayQRCode: { purchaseOrderId: needed(id), authName: hidden(text), isMerged: flag },
  CustomOrderList: { buyerid: needed(id), orderPrice: number },
  SalesmanModifyPrice: prices,
  SalesmanModifyPriceRecord: prices,
};

type CustomersParams = typeof customersParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CustomersParams {}
}
