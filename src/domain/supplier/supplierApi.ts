import { requestPage } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** A shop that sells: that of a supplier, or that of a regional operator. */
export type SupplierShop = {
  id: number;
  name?: string;
  /** Its full name. */
  shopNames?: string;
  imageUrl?: string;
  backgroundUrl?: string;
  sloganInfo?: string;
  address?: string;
  extra?: {
    contactName?: string;
    contactMobile?: string;
    /** Where an operator delivers. */
    salesAreaName?: string;
  };
  /** JSON text of `ReturnAddress`. */
  returnAddress?: string;
  /** A `ManagementModel`; any other value, or none: the supplier has not sent his papers yet. */
  businessMode?: number | null;
  businessLicenseUrl?: string;
  companyName?: string;
  /** The unified social credit code. */
  tin?: string;
  brandCertificateUrl?: string;
  identificationFrontUrl?: string;
  identificationBackUrl?: string;
  taxpayerCertificateUrl?: string;
  /** Addresses joined by ",". */
  attachmentUrl?: string;
};

export type ReturnAddress = { recipientName?: string; contactNumber?: string; address?: string };

export const getSupplierInfo = (shopId: Id) =>
  request<SupplierShop | null>(`/api/item/shop/single/${encodeURIComponent(shopId)}`);

/** What a supplier's sales are grouped by. */
export const SalesGroupType = {
  total: 0,
  province: 1,
  city: 2,
  district: 3,
  /** Points of one day. */
  hour: 4,
  day: 5,
  month: 6,
  provider: 7,
  storeType: 8,
  brand: 9,
  category: 10,
  goods: 11,
} as const;
export type SalesGroupType = (typeof SalesGroupType)[keyof typeof SalesGroupType];

export type SalesGroupQuery = {
  /** "yyyy-MM-dd HH:mm:ss" */
  startTime: string;
  endTime: string;
  /** What `toAreaIdList` gives; 1 is the whole country. */
  areaIdList: readonly Id[];
  operatorId?: Id | null;
  itemId?: Id | null;
  groupType?: SalesGroupType;
  pageNo: number;
  pageSize: number;
};

/** Amounts are in yuan. */
export type SalesGroupRow = {
  groupName?: string;
  salesAmount: number;
  orderAvgAmount: number;
  orderCount: number;
  /** Shops that ordered. */
  buyerCount: number;
  /** Of goods only. */
  image?: string;
  /** Of the total only: the changes since the period before, in percent, and the newest order. */
  salesAmountMon?: number;
  orderAvgAmountMon?: number;
  orderCountMon?: number;
  buyerCountMon?: number;
  lastTime?: string;
};

/** For figures that the platform leaves out: charts can only draw numbers. */
const nothingSold = { salesAmount: 0, orderAvgAmount: 0, orderCount: 0, buyerCount: 0 };

export async function getSalesGroupData(groupType: SalesGroupType, data: SalesGroupQuery) {
  const page = await requestPage<Partial<SalesGroupRow>>(
    `/api/trade/order/vendor/cockpit/sales/group/${groupType}`,
    { method: 'POST', data },
  );
  return { ...page, data: page.data.map((row) => ({ ...nothingSold, ...row })) };
}

/** How far a supplier's cooperation with an operator is, or his coverage of a region. */
export const ServiceProviderStatus = {
  settling: 0,
  covered: 1,
  coverable: 2,
  /** Of a region with providers whom the supplier can still apply to. */
  coverableAtOnce: 3,
  pending: -2,
} as const;

type Coverage = {
  /** Stores that the supplier reaches. */
  coverageCompleted: number;
  /** Those that he could reach, the former included. */
  coverageTotal: number;
};
export type TerminalCoverage = Coverage & {
  storeTypeCoverages: (Coverage & { storeType: string })[];
};

export const getTerminalCoverage = () =>
  request<TerminalCoverage>('/api/trade/order/vendor/cockpit/sales/statistic/terminalCoverage');

/** A kind of activity that the platform lets suppliers make. */
export type ActivityKind = {
  /** "FIXED_PRICE", "PER_DEDUCTION", "EMIT_FREE_GIFT", "AUTU_SET_SHOP", "LIVE_ENTRY", or a newer one. */
  applyType: string;
  name: string;
  /** What an activity of this kind is sent with. */
  toolId: Id;
};

/** The value is the JSON text of a list of `ActivityKind`. */
export type ActivityOptions = { VENDOR_ACTIVITIES_SHOWS?: { value?: string | null } | null };

/** The kinds in the platform's order. */
export async function getActivityOptions(): Promise<ActivityKind[]> {
  const options = await request<ActivityOptions | null>(
    '/api/trade/order/vendor/dashboard/activityOptions',
  );
  return JSON.parse(options?.VENDOR_ACTIVITIES_SHOWS?.value || '[]');
}

export type LiveBroadcastInfo = {
  /** Where the supplier begins a broadcast. */
  liveUrl?: string;
  androidLiveAppDownloadUrl?: string;
  iosLiveAppDownloadUrl?: string;
  /** Why the supplier can't broadcast now. */
  errorMsg?: string;
};

export const getLiveBroadcast = () => request<LiveBroadcastInfo>('/api/promotion/live/broadcast');
