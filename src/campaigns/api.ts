import { requestList, requestPage } from '@/components/list/requestPage';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

// A supplier's activities for the shops of one regional operator. Money is in fen, times are in ms.

/** The kinds of activities that can be made on the phone; the platform has more. */
export type CampaignKind = 'PER_DEDUCTION' | 'EMIT_FREE_GIFT' | 'FIXED_PRICE';

/** 0 not published, 1 not begun, 2 running, 3 over, 7 in review, 8 refused, −1 ended by hand. */
export type CampaignStatus = 0 | 1 | 2 | 3 | 7 | 8 | -1;

export type ActivityRef = { id: Id; operatorId?: Id; shopId?: Id };

export type ActivityListRow = {
  id: number;
  name: string;
  toolId: Id;
  /** A `CampaignKind`, or a kind that is not made here. */
  toolType: string;
  flowingStatus: CampaignStatus;
  startAt: number;
  /** 00:00 of the last day, which counts in full. */
  expiredAt: number;
  operatorId: number;
  shopId: number;
  orderCount: number;
  orderAmountCount: number;
  /** Of the orders that are completed. */
  orderRealAmountCount: number;
  /** What the shops saved; of free gifts the number of pieces. */
  discountAmountCount: number;
  /** Of the kind AUTU_SET_SHOP only. */
  estimatedBonus?: number;
};

/** A part of the conditions of an activity, or of what it does. */
export type RuleNode = {
  key: string;
  nodeType: 'COMPOUND_CONDITION' | 'ATOM_CONDITION' | 'COMPOUND_ACTION' | 'ATOM_ACTION';
  relationMode?: null;
  opKey?: string | null;
  params: { [name: string]: Id } | null;
  children: RuleNode[] | null;
};
export type RuleTree = { key: 'and'; nodeType: 'TREE'; condition: RuleNode; action: RuleNode };

type ExtraOfAll = {
  importKey: null;
  /** Where its buyers come from, such as "H5,ANDROID". */
  deviceSource: string;
  memberTag: null;
  memberTagValue: null;
  memberGroup: null;
  memberLevel: null;
};
type Head = {
  name: string;
  desc: string;
  brandImage: string;
  toolId: Id;
  startAt: number;
  expiredAt: number;
  warmStartAt: null;
  displayName: null;
  id: null;
};

export type RuleTreeBody = Head & {
  warmEndAt: null;
  code: 'deduction' | 'emitFreeGift';
  operatorId: null;
  subCode: null;
  tree: RuleTree;
  qualifications: [];
  extra: ExtraOfAll & {
    frontDisplay: false;
    couponType: null;
    useRemark: null;
    relativeMonths: null;
  };
};

/** The fixed price of one SKU. */
export type SubActivity = {
  productKeyType: 'SKU_ID';
  feeType: '1';
  productKey: Id;
  discountType: 'FIXED_PRICE';
  extra: Record<string, never>;
  operatorId: Id;
  discountValue: number;
};
export type FixedPriceBody = Head & {
  operatorId: Id;
  subActivities: SubActivity[];
  extra: ExtraOfAll & { entryMode: '1' };
};
export type ActivityBody = RuleTreeBody | FixedPriceBody;

export type ActivityRecord = ActivityListRow & {
  desc?: string;
  /** The badge on its goods. */
  brandImage?: string;
  operatorName?: string;
  createdAt: number;
  extra?: { deviceSource?: string } | null;
  tree?: RuleTree | null;
  subActivities?: Pick<SubActivity, 'operatorId' | 'productKey' | 'discountValue'>[] | null;
};

export type ActivitySku = {
  id: number;
  attrInfo?: string;
  price: number;
  /** Set by the client: whether the SKU takes part, and its fixed price in yuan, as typed. */
  select?: boolean;
  inputValue?: string;
};
export type ActivityGoods = {
  id: number;
  name: string;
  minPrice: number;
  maxPrice: number;
  operatorId?: Id;
  skus: readonly ActivitySku[];
};
export type PromotionSku = {
  skuId: number;
  name: string;
  attrInfo?: string;
  price: number;
  /** Set by the client: how many are given away in all, as it was typed. */
  inputValue?: string;
};
export type AreaOperator = { id: number; name: string };

type Search = { pageNo: number; name?: string };

export const getActivityList = (query: Search & { flowingStatus?: CampaignStatus; toolId?: Id }) =>
  requestPage<ActivityListRow>('/api/promotion/activity/treeInfoPage', {
    data: { ...query, pageSize: 10, group: 0 },
  });

/** Answers the id of the new activity, which nobody sees before it is opened. */
export const createActivity = (data: ActivityBody) =>
  'tree' in data
    ? request<number>('/api/promotion/activity/tree', { method: 'POST', data })
    : request<number>('/api/promotion/activity/simple', { method: 'POST', data });

/** The statuses 7 and then 1 open a new activity, −1 ends one. */
export const updateActivityState = (id: Id, status: 7 | 1 | -1, operatorId: Id) =>
  request<unknown>(
    `/api/promotion/activity/tree/${encodeURIComponent(id)}?status=${status}&operatorId=${encodeURIComponent(operatorId)}`,
    { method: 'PUT' },
  );

export const getActivityDetail = ({ id, operatorId, shopId }: ActivityRef) =>
  request<ActivityRecord>(`/api/promotion/activity/tree/${encodeURIComponent(id)}`, {
    data: { operatorId, shopId },
  });

/** The goods of some SKUs, each with all of its SKUs; a key is "operator:SKU". */
export const getActivityGoods = (shopId: Id | undefined, keys: readonly string[]) =>
  requestList<ActivityGoods>('/api/promotion/item', {
    method: 'POST',
    data: { shopId, productKey: keys.join(','), productKeyType: 'SKU_ID' },
  });

export const getActivitySkus = async (operatorId: Id, skuIds: readonly Id[]) =>
  (
    await requestPage<PromotionSku>('/api/promotion/sku', {
      data: { operatorId, skuIds: skuIds.join(',') },
    })
  ).data;

/** The regional operators through whom the supplier can make activities. */
export const getAreaOperatorList = () =>
  requestList<AreaOperator>('/api/item/shop/areaOperatorList', {
    data: { size: 100, cooperationMode: 2, name: '' },
  });

/** The goods that can take part in an operator's activity. */
export const getGoodsList = (query: Search & { operatorIds?: Id }) =>
  requestPage<ActivityGoods>('/api/promotion/item/list', { data: { ...query, pageSize: 20 } });

/** The SKUs that can be given away at an operator; without one, all of the supplier's. */
export const getPresentGoodsList = (query: Search & { operatorId?: Id }) =>
  requestPage<PromotionSku>('/api/promotion/sku', {
    data: { ...query, pageSize: 20, isCollection: true },
  });
