import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';
import type { OrderLine, OrderOperation } from './orderRecord';

/** Goods of a parcel: an order line, with the fields of its `skuInfo` on the item itself. */
export type ParcelItem = Omit<OrderLine, 'skuInfo'> & OrderLine['skuInfo'];

/** The status of a parcel whose receipt was confirmed. */
export const RECEIVED = 400;

/** Goods that left together. */
export type ShipmentPackage = {
  shipmentInfoId: number;
  /** 300 on its way, 400 received. */
  status?: number;
  corpCode?: string | null;
  corpName?: string | null;
  trackingNum?: string | null;
  /** The driver, if the operator delivers with his own car. */
  driverName?: string | null;
  driverPhone?: string | null;
  items?: ParcelItem[] | null;
  packageOperations?: OrderOperation[] | null;
  postponeConfirmPeriod?: number;
};

export const getPackages = (orderId: Id) =>
  request<ShipmentPackage[] | null>(
    `/api/trade/order/management/shipment/info?orderId=${encodeURIComponent(orderId)}`,
  );
