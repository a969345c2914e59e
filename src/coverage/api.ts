import { requestList, requestPage } from '@/components/list/requestPage';
import { readConfiguration } from '@/domain/service/configuration';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** One provider of a province, and what the supplier sold through it. Amounts are in yuan. */
export type OperatorSalesEntry = {
  operatorId: number;
  operatorName: string;
  /** 1 opened, 2 in process, 3 open for an application. */
  status: number;
  orderAmount?: number;
  orderAvgAmount?: number;
  /** The shops that it serves. */
  storeNum: number;
  orderCount: number;
  avgDeliverTime: string;
  businessScale: string;
  salesAreaCount?: number;
  salesAreaName: string;
};

export type ProvinceOperators = {
  provinceId: number;
  provinceName: string;
  operatorSalesList?: OperatorSalesEntry[];
  /** Providers that the supplier has not opened yet, and the shops that they serve. */
  noBindOperatorCount?: number;
  noBindOperatorStoreCount?: number;
};

export const getChinaMapData = () =>
  requestList<ProvinceOperators>('/api/trade/order/vendor/dashboard/operatorsByProvinceMap');

/** How far the platform reaches. */
export type PlatformOverview = {
  provinceNum?: number;
  cityNum?: number;
  areaNum?: number;
  operatorStoreNum?: number;
};

export const getPlatformOverview = async (): Promise<PlatformOverview> =>
  (await readConfiguration({ platformOverview: {} })).platformOverview;

/** Asks providers of a province to sell the supplier's goods. */
export const applicationArea = (data: {
  provinceId: Id;
  vendorAppList: readonly { operatorId: Id }[];
}) => request<unknown>('/api/item/advert/application', { method: 'POST', data });

/** 1 the operator buys at a floor price, 2 he takes a fee of the sales. */
export const cooperationMode = { floorPrice: 1, serviceFee: 2 } as const;
/** 1 the goods lie in the operator's warehouse and he sends them, 2 the supplier sends them. */
export const logisticsMode = { byOperator: 1, bySupplier: 2 } as const;
/** How the supplier sends them: 1 by courier, 2 by his own drivers. */
export const orderMode = { courier: 1, own: 2 } as const;

/** How much of the country the supplier covers. */
export type ProvinceCoverageMap = {
  /** 0 coverable, 1 partly covered, 2 covered. */
  operatorBindInfo?: { provinceName: string; bindType: number }[];
  /** Places with a provider that covers the supplier, and all with a provider. */
  provinceBindOperatorCount?: number;
  provinceOperatorCount?: number;
  cityBindOperatorCount?: number;
  cityOperatorCount?: number;
  regionBindOperatorCount?: number;
  regionOperatorCount?: number;
};

export const getChinaMapDataNew = () =>
  request<ProvinceCoverageMap>('/api/trade/order/vendor/cockpit/operatorsByProvinceMapNew');

/** What a row of the coverage statistics is about. */
export const statisticType = { country: 0, province: 1, region: 2, provider: 3 } as const;

type Terminals = { count?: number; totalCount?: number };

/** How many shops of a region or a provider the supplier reaches, and how many there are. */
export type CoverageStatisticRow = Terminals & {
  statisticName: string;
  statisticType: number;
  /** The id of the region or the provider. The country has none. */
  statisticId?: number;
  status?: number;
  /** Whether a provider covers the supplier only by association ("已关联覆盖"). */
  isRel?: boolean;
  statisticDetailInfoList?: (Terminals & { channelName: string })[] | null;
  /** Where a provider delivers. */
  regionName?: string;
  /** The id of the agreement, or the application, between a provider and the supplier. */
  vendorPartnershipId?: number;
};

export type CoverageStatisticQuery = {
  /** A `ServiceProviderStatus`; an empty text is for all. */
  status: number | '';
  statisticType: number;
  statisticId?: Id;
};

export type CoverageStatisticAnswer = {
  result?: {
    topStatisticInfo?: CoverageStatisticRow | CoverageStatisticRow[] | null;
    vendorMarketingStatisticInfoList?: CoverageStatisticRow[] | null;
  } | null;
};

const statistics =
  <Query extends CoverageStatisticQuery>(path: string) =>
  (data: Query) =>
    request<CoverageStatisticAnswer>(path, { method: 'POST', data });

/** A region, and those one level below it. */
export const getServiceWithData = statistics('/api/trade/order/vendor/cockpit/statisticVendorAuth');

/** The providers of a region whose names hold a text. */
export const getServiceDetailWithData = statistics<CoverageStatisticQuery & { name: string }>(
  '/api/trade/order/vendor/cockpit/statisticVendorAuthDetail',
);

/** The details of a provider, and what the supplier has agreed with him. */
export type ServiceProviderDetail = {
  areaDetailInfo?: {
    status?: number;
    name?: string;
    salesAreaName?: string;
    storeNum?: number;
    categoryNames?: string[] | null;
    skuCount?: number;
    contractPeriodAt?: string | null;
  } | null;
  operatorShopDetailInfo?: {
    area?: string;
    address?: string;
    userName?: string;
    phone?: string;
    industry?: string;
    logisticsMode?: string;
    orderMode?: string;
  } | null;
  operatorRuleHeadInfo?: {
    cooperationMode?: number | string | null;
    /** Whether sales are divided between both. */
    status?: number | string | null;
    orderStatus?: string | null;
    dayType?: string | null;
    tdays?: number | string | null;
    executionDays?: number | string | null;
    channelRate?: string | null;
    regionServiceRate?: string | null;
    platformServiceRate?: string | null;
    settleMethod?: number | string | null;
  } | null;
};

export const getSupplierServiceInfo = (vendorPartnershipId: Id) =>
  request<ServiceProviderDetail | null>('/api/trade/order/vendor/cockpit/operator/detail', {
    data: { vendorPartnershipId },
  });

/** Goods that a supplier offers to providers. Money is in fen. */
export type SupplyGoodsItem = {
  id: number;
  name: string;
  mainImage?: string;
  brandName?: string;
  lowBasePrice?: number;
  lowPrice?: number;
  highPrice?: number;
  unit?: string;
};

export type CoverQuery = {
  statisticType?: number;
  vendorPartnershipId?: Id;
  statisticId?: Id;
  operatorId: Id;
};

/** The operators whom an application reaches, and the terms of the supplier's last one. */
export type CoverBasics = {
  cooperationMode?: number | null;
  logisticsMode?: number | null;
  orderMode?: number | null;
  /** In per cent. */
  feeRate?: number | null;
  businessAdvantages?: string | null;
  applicantTel?: string | null;
  supplySkuInfos?: SupplyGoodsItem[] | null;
  operatorsList?: { id: number; name: string }[] | null;
};

export const getCoverBasicData = (data: CoverQuery) =>
  request<{ result?: CoverBasics | null }>('/api/trade/order/vendor/cockpit/getCoverOperators', {
    method: 'POST',
    data,
  });

export type CoverBody = {
  registrationChannel: 1;
  operatorIds: Id[];
  cooperationMode: number;
  logisticsMode: number;
  orderMode: number | null;
  vendorPartnershipId?: Id;
  feeRate?: string | null;
  businessAdvantages?: string;
  applicantTel: string;
  /** The ids joined by "_". */
  skuids: string;
};

/** Truthy when the application was taken. */
export const coverService = (data: CoverBody) =>
  request<unknown>('/api/item/vendor/partnership/batchCover', { method: 'POST', data });

/** Withdraws an application. */
export const cancelSend = (id: Id) =>
  request<unknown>('/api/item/vendor/partnership/cancel', { method: 'POST', data: { id } });

export const getGoodsData = (pageNo: number) =>
  requestPage<SupplyGoodsItem>('/api/item/item/supplyGoods/search', {
    method: 'POST',
    data: { pageNo, pageSize: 20 },
  });

/** An operator through whom the supplier sells, or whom he has asked to sell. */
export type VendorPartnership = {
  industryId?: number;
  name: string;
  address?: string;
  salesAreaName?: string;
  contactName?: string;
  contactMobile?: string;
  storeNum?: number;
  businessScale?: string;
  avgDeliverTime?: string;
  cooperationMode?: number;
  /** In per cent. */
  feeRate?: number | string | null;
  settlementPeriod?: string | null;
  logisticsMode?: number;
  /** 0 under review, 1 in force, −1 ended, −2 refused. */
  status?: number;
};

export const getVendorAreaList = (query: {
  pageNo: number;
  cooperationMode?: string;
  status?: string;
}) =>
  requestPage<VendorPartnership>('/api/item/seller/vendor/partnership/operatorPaging', {
    data: { ...query, pageSize: 20 },
  });

/** The industry of an operator. */
export const getVendorAreaDetail = (id: Id) =>
  request<{ name?: string } | null>('/api/item/industry/query/id', { data: { id } });
