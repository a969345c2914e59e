import type { Page } from '@/components/list/requestPage';
import type { GoodsWithSkus, OwnListEntry } from '@/domain/goods/goodsListItem';
import type { Id } from '@/kernel/id';
import { isIOS } from '@/kernel/platform';
import { request } from '@/kernel/request';

/** One page of a restocking list; what stands beside the goods holds for all of them. */
export type SourceAnswer<Entry = GoodsWithSkus> = {
  entities: Page<Entry>;
  displaySkuRemark?: number;
  displayVendorName?: number;
};
type Answer<Entry> = { result?: SourceAnswer<Entry> | null } | null;

type Shop = {
  operatorId?: Id;
  /** The kind of shop, which sets the prices. */
  channelId?: unknown;
  /** The customer for whom a salesman orders, and his shop. */
  userId?: Id;
  authId?: Id;
};

export const PAGE_SIZE = 20;

/** Goods that the platform has put together: `commonType` names the list. */
export async function requestCommonActivityItemList({
  pageNo,
  commonType,
  operatorId,
  ...shop
}: Shop & { commonType: string; pageNo: number }): Promise<SourceAnswer> {
  const answer = await request<Answer<GoodsWithSkus>>(
    '/api/item/activity/queryCommonActivityItemList',
    { data: { pageSize: PAGE_SIZE, commonType, operatorId, pageNo, ...given(shop) } },
  );
  return withEntries(answer?.result, priceForPhone);
}

/** Where the goods of a user's own list come from, as requests number it: answers have 2 for favourites. */
export const OWN_SOURCES = [
  { key: 'all', title: '全部' },
  { key: 'favorites', title: '最近收藏', source: 1 },
  { key: 'purchases', title: '最近购买', source: 2 },
  { key: 'views', title: '最近浏览', source: 3 },
] as const;
export type OwnSource = (typeof OWN_SOURCES)[number]['key'];

type OwnListQuery = Shop & { source?: number; createdAt: number | null; pageNo: number };

/** What a user has liked, bought and seen since `createdAt`. */
export async function requestCommonItemList({
  userId,
  operatorId,
  source,
  createdAt,
  pageNo,
  ...shop
}: OwnListQuery): Promise<SourceAnswer<OwnListEntry>> {
  const answer = await request<Answer<OwnListEntry>>('/api/item/clear/list/commonItemList', {
    data: {
      userId,
      operatorId,
      createdAt,
      pageNo,
      pageSize: PAGE_SIZE,
      // The platform doesn't know source 3: for a date without a source it lists the viewed goods.
      source: source === 1 || source === 2 ? source : undefined,
      ...given(shop),
    },
  });
  return withEntries(answer?.result, (entry) => ({
    ...entry,
    frontItemWithSkuDTO: priceForPhone(entry.frontItemWithSkuDTO),
  }));
}

/** Takes goods out of a user's own list. */
export const requestDeleteClearListByItemId = (itemId: Id, source: number) =>
  request<unknown>(
    `/api/item/clear/list/deleteClearListByItemId?itemId=${encodeURIComponent(itemId)}&source=${source}`,
    { method: 'POST' },
  );

const given = (fields: object) =>
  Object.fromEntries(Object.entries(fields).filter(([, value]) => value != null && value !== ''));

const withEntries = <Entry>(
  result: Partial<SourceAnswer<Entry>> | null | undefined,
  change: (entry: Entry) => Entry,
): SourceAnswer<Entry> => ({
  ...result,
  entities: { ...result?.entities, data: (result?.entities?.data ?? []).map(change) },
});

const priceForPhone = (goods: GoodsWithSkus): GoodsWithSkus =>
  isIOS ? { ...goods, lowPrice: goods.iosPrice ?? goods.lowPrice } : goods;
