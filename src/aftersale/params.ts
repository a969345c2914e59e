import { flag, id, list, needed, number, oneOf, text } from '@/kernel/param';
import { CLAIM_TABS } from './constants';

const claims = {
  tab: oneOf(...CLAIM_TABS.map(({ key }) => key)),
  orderId: id,
  pageSize: number,
  /** What has opened the list, other than the user centre. */
  source: oneOf('scanCode', 'partialRefund'),
  barcode: text,
};

export const aftersaleParams = {
  AfterSales: claims,
  ResultAfterSales: claims,
  SearchAfterSales: claims,
  ASDetail: { asid: needed(text) },
  AsApply: { tradeOrderId: needed(id), tradeOrderLineId: needed(id), onlyRefund: flag },
  /** `tradeOrderLineIds`: the lines that the caller offers; the platform says which can be claimed for. */
  BatchApply: { tradeOrderId: needed(id), tradeOrderLineIds: list(id), onlyRefund: flag },
  /** `t`: the kind of claim. */
  ReturnDelivery: { roid: needed(text), t: needed(oneOf('return', 'replacement')) },
};

type AftersaleParams = typeof aftersaleParams;
declare module '@/kernel/routes' {
  interface RouteParams extends AftersaleParams {}
}
