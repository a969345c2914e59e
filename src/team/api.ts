import { type Page, requestPage } from '@/components/list/requestPage';
import { request } from '@/kernel/request';

// All money is in fen. Sums and counts can be missing for somebody without orders.

type Paging = { pageNo: number; pageSize: number };

// The team

/** What a member of the team has sold. */
export type TeamOrders = { name: string; money?: number | null; order?: number | null };
export const getOrderDynamic = (data: Paging) =>
  requestPage<TeamOrders>('/api/trade/saleman/management/getTeamOrder', { data });

/** A member of the team, what he has sold, and who recruited him (`refreeName`). */
export type TeamMember = {
  name: string;
  refreeName?: string | null;
  createTime: string;
  money?: number | null;
};
export const getTeamList = (data: Paging) =>
  requestPage<TeamMember>('/api/trade/saleman/management/getTeamIncome', { data });

// Sales of a month, written as "202701"

export const SCOPE = { own: 0, team: 1 } as const;
export type Scope = (typeof SCOPE)[keyof typeof SCOPE];

export type SalesSummary = {
  validOrderAmount?: number | null;
  deliveryOrderAmount?: number | null;
  receiveOrderAmount?: number | null;
};
export const getSaleOrderStatisticsData = (month: string) =>
  request<{ result?: SalesSummary | null } | null>(
    '/api/trade/web/salerreport/getSaleOrderStatistics',
    {
      data: { month },
    },
  );

/** The first hundred rows of a statistic. */
const statistic =
  <Row>(path: string) =>
  (type: Scope, month: string) =>
    request<{ data?: Row[] | null } | null>(path, {
      data: { type, month, pageNo: '1', pageSize: '100' },
    });

export type SalesGroup = {
  name: string;
  buyerCount: number;
  orderCount: number;
  money: number;
  /** The change against the month before, in hundredths. */
  chain?: number | null;
};
export const getChannelSalesData = statistic<SalesGroup>(
  '/api/trade/web/salerreport/getSellerSell',
);
export const getCategorySalesData = statistic<SalesGroup>(
  '/api/trade/web/salerreport/getCategorySell',
);
export const getBrandRankData = statistic<{ brandName: string; money: number }>(
  '/api/trade/web/salerreport/getBrandSell',
);
export const getGoodsRankData = statistic<{ goodsName: string; money: number }>(
  '/api/trade/web/salerreport/getGoodsSell',
);
export const getSalesmanRankData = statistic<{ name?: string | null; money: number }>(
  '/api/trade/web/salerreport/getSellsRank',
);

// A salesman's customers

export type CustomerCounts = { all?: number; active?: number; newCount?: number };
export const getBuyerCountApi = () =>
  request<{ data?: CustomerCounts | null } | null>(
    '/api/trade/saleman/management/getAuthAnalyseCount',
  );

/** A store and what it has bought. */
export type CustomerSales = {
  shopName?: string | null;
  channelName?: string | null;
  money?: number | null;
  orderCount?: number | null;
  lastOrdertime?: string | null;
};

/** "0" all, "1" those who order, "2" new ones of this month. */
export type CustomerGroup = '0' | '1' | '2';
export const getCustomsApi = (data: Paging & { type: CustomerGroup }) =>
  request<{ data: Page<CustomerSales> }>('/api/trade/saleman/management/getAuthAnalyse', { data });

// All members and customers of the platform, for those who may read the report

export type MemberTotals = {
  salesmanCount?: number;
  sumOrderCount?: number;
  sumCommissionAmount?: number;
  sumMonthAmount?: number;
  sumTotalAmount?: number;
};
export const getSalemanTotalInfo = () =>
  request<{ data?: MemberTotals | null } | null>(
    '/api/trade/saleman/management/getSalemanTotalInfo',
  );

export type MemberRow = {
  mobilePhone: string;
  /** The mobile number of the member who recruited him. */
  reMobilePhone?: string | null;
  commissionAmount?: number;
  monthAmount?: number;
  totalAmount?: number;
  /** His own customers, and those of the members whom he recruited. */
  firstCustomerCount?: number;
  secondCustomerCount?: number;
};
export const getSalemanInfo = (data: Paging) =>
  request<{ data: Page<MemberRow> }>('/api/trade/saleman/management/getSalemanInfo', { data });

export type CustomerTotals = {
  buyerCount?: number;
  sumOrderCount?: number;
  sumMonthAmount?: number;
  sumTotalAmount?: number;
};
export const getCustomerTotalInfo = () =>
  request<{ data?: CustomerTotals | null } | null>(
    '/api/trade/saleman/management/getCustomerTotalInfo',
  );

export type CustomerRow = {
  name?: string;
  mobilePhone: string;
  orderCount?: number;
  /** Shown as they come: the platform writes them in yuan. */
  monthAmount?: number | string;
  totalAmount?: number | string;
};
export const getCustomerInfo = (data: Paging) =>
  request<{ data: Page<CustomerRow> }>('/api/trade/saleman/management/getCustomerInfo', { data });
