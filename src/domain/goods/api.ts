import { getAddressFromStorage } from '@/domain/area/area';
import type { Id } from '@/kernel/id';
import { isIOS } from '@/kernel/platform';
import { request } from '@/kernel/request';
import type { GoodsWithSkus } from './goodsListItem';
import { readFound, readGoods, type SentGoods } from './readGoods';
import { argsStrify } from './searchArgs';
import type {
  ActivityImageConfig,
  CommentPage,
  ItemDynamicRender,
  ItemStaticRender,
  MallGoodsItem,
  SearchArgs,
  SearchResult,
} from './types';

/** Escapes an id for a URL path: an id from a link must not change the path. */
export const part = (id: Id) => encodeURIComponent(id);

// Searches

export const getSearchResult = (args: SearchArgs) => search('/api/item/mall/search', args);

/** Like `getSearchResult`, but each item comes with its SKUs in stock. */
export const requestCategoryResult = (args: SearchArgs) =>
  search<GoodsWithSkus>('/api/item/mall/search-with-sku', args);

async function search<Goods extends MallGoodsItem = MallGoodsItem>(path: string, args: SearchArgs) {
  const result = readFound<SearchResult<Goods>>(await request(path, { data: argsStrify(args) }));
  if (!isIOS) return result;
  const data = result.entities.data.map((item) => ({
    ...item,
    lowPrice: item.iosPrice ?? item.lowPrice,
  }));
  return { ...result, entities: { ...result.entities, data } };
}

export const getSearchTip = (keyword: string) =>
  request<{ name: string }[]>('/api/item/mall/suggest', { data: { keyword, type: '0_1_2_3' } });

export type CommonWords = { hotWords: string[]; defaultWord: string };

export const getHotWords = (size: number, clientType = '1') =>
  request<CommonWords>('/api/misc/app/img/findWords', { data: { size, clientType } });

export type RecommendationQuery = { itemIds: Id; pageNo: number; pageSize: number };
export type Recommendations = { data: MallGoodsItem[]; total?: number };
export type SentRecommendations = { data?: SentGoods[] | null; total?: number };

/** Goods that visitors of the `itemIds` viewed, too. */
export const getBrowseSearch = (data: RecommendationQuery) =>
  recommendations('/api/item/mall/recommend/browse/search', data);

/** Goods that buyers of the `itemIds` bought, too. */
export const getPurchaseSearch = (data: RecommendationQuery) =>
  recommendations('/api/item/mall/recommend/purchase/search', data);

async function recommendations(path: string, data: object): Promise<Recommendations> {
  const page = await request<SentRecommendations | null>(path, { data });
  return { ...page, data: (page?.data ?? []).map(readGoods) };
}

/** Pages that recommend goods, but are not about certain goods themselves. */
export type RecommendationTarget = 'cart' | 'my' | 'settlement' | 'addedCart';

export const findRecommendPageByTargetType = (data: {
  targetType: RecommendationTarget;
  operatorId: Id;
  pageNo: number;
  pageSize: number;
}) => recommendations('/api/extend/recommend/findRecommendPageByTargetType', data);

export type ComboQuery = {
  pageNo: number;
  pageSize: number;
  combineItem: 1;
  sourceType: 1;
  inStock: 1;
  /** Gift sets, in place of brand bundles. */
  prezzie?: 1;
  /** Only groups that hold this SKU. */
  childrenSkuId?: Id;
};

/** Goods groups, with the goods that are in them. */
export const getComboWithSubItemInfos = async <Goods extends MallGoodsItem>(data: ComboQuery) =>
  readFound<SearchResult<Goods>>(await request('/api/item/mall/search', { data }));

/** `type`: 1 flash sales, 2 bundle sale, 7 timed deals, 8 group buys, 11 prize wheel. */
export const getActivyImage = (data: { type: number }) =>
  request<ActivityImageConfig | null>('/api/promotion/web/activityImageConfig/view', {
    method: 'POST',
    data,
  });

/** The pictures and settings of the gift set page. */
export const getEventInformation = () => getActivyImage({ type: 10 });

// One item

export const getItemBaseInfo = (itemId: Id, operatorId: Id) =>
  request<ItemStaticRender | null>(`/api/item/render/static/basic/${part(itemId)}`, {
    data: { operatorId },
  });

export type ItemDynamicQuery = {
  itemId?: Id;
  skuId?: Id;
  operatorId?: Id;
  /** The shop of the customer for whom a salesman orders. */
  authId?: Id;
  customerId?: Id;
  channelId?: Id;
  provinceId?: Id;
  cityId?: Id;
  regionId?: Id;
};

export async function getItemDynamicInfo(query: ItemDynamicQuery): Promise<ItemDynamicRender> {
  const { provinceId, cityId, regionId } = await getAddressFromStorage();
  return request('/api/item/render/dynamic', {
    data: { provinceId, cityId, regionId, ...query },
    headers: { 'device-type': 'H5' },
  });
}

/** The first comments. A failure shows no message: the page does without them. */
export const getCommentSummary = (itemId: Id, pageSize = 3) =>
  request<CommentPage | null>('/api/item/comment/detail-render', {
    data: { itemId, pageSize },
    quiet: true,
  });

/** The goods of a goods group. */
export const queryChildrenList = <Component>(data: { itemId: Id; operatorId: Id }) =>
  request<Component[]>('/api/web/areaSku/queryChildrenList', { data });

export type RecommendedItem = { itemId: number; status?: number; [other: string]: unknown };

export const getCategoryRecommendList = (data: { categoryId?: Id; itemId: Id; operatorId?: Id }) =>
  request<{ itemRecommendDetails?: RecommendedItem[] | null } | null>(
    '/api/extend/recommend/findCategoryRecommend',
    { data },
  );

/** Yuan that a salesman earns with an item, as a text; "" or "0.00" for nothing. */
export async function getSalesmanCommission(
  itemId: Id,
  operatorId: Id,
  userRegionRelationId: Id = 0,
  skuId?: Id,
): Promise<string> {
  const { provinceId, cityId, regionId } = await getAddressFromStorage();
  return request('/api/settle/web/settleSalesmanCommission/queryCommission', {
    data: { itemId, operatorId, userRegionRelationId, provinceId, cityId, regionId, SkuId: skuId },
    headers: { 'device-type': 'H5' },
  });
}

export const getPolicy = (id: Id) =>
  request<{ policy?: string } | null>(`/api/item/outer-category/${part(id)}`);

// Favourites and footprints

export const ofItem = (itemId: Id, operatorId?: Id) =>
  `itemId=${part(itemId)}${operatorId === undefined ? '' : `&operatorId=${part(operatorId)}`}`;

/** `sharerId`: the shop whose link led to the item; it earns a share of the purchase. */
export const addFootPrint = (itemId: Id, operatorId: Id, sharerId?: Id) => {
  const sharedBy = sharerId ? `&shareType=rch&shareUserId=${part(sharerId)}` : '';
  return request(`/api/item/footprint?${ofItem(itemId, operatorId)}${sharedBy}`, {
    method: 'POST',
  });
};
