import type { Id } from '@/domain/area/positionApi';
import { readConfiguration } from '@/domain/service/configuration';
import { request } from '@/kernel/request';

/** One provider of a province, and what the supplier sold through it. Amounts are in yuan. */
export type OperatorSalesEntry = {
  operatorId: number;
  operatorName: string;
  /** 1 opened, 2 in process, 3 open for an application. */
  status: number;
  orderAmount: number;
  orderAvgAmount: number;
  /** The shops that it serves. */
  storeNum: number;
  orderCount: number;
  avgDeliverTime: string;
  businessScale: string;
  salesAreaCount: number;
  salesAreaName: string;
};

type OpenRegion = {
  operatorSalesList: OperatorSalesEntry[];
  /** Providers that the supplier has not opened yet, and the shops that they serve. */
  noBindOperatorCount: number;
  noBindOperatorStoreCount: number;
};

export type ProvinceOperators = OpenRegion & { provinceId: number; provinceName: string };

export const getChinaMapData = () =>
  request<ProvinceOperators[]>('/api/trade/order/vendor/dashboard/operatorsByProvinceMap');

/** How far the platform reaches. */
export type PlatformOverview = {
  provinceNum?: number;
  cityNum?: number;
  areaNum?: number;
  operatorStoreNum?: number;
};

export const getPlatformOverview = async (): Promise<PlatformOverview> =>
  (await readConfiguration({ platformOverview: {} })).platformOverview;

/** Asks providers of a province to sell the supplier's goods; tells how the province stands then. */
export const applicationArea = (data: {
  provinceId: Id;
  vendorAppList: readonly { operatorId: Id }[];
}) => request<{ result: OpenRegion }>('/api/item/advert/application', { method: 'POST', data });
