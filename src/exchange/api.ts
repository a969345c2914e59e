import { type Page, readPage } from '@/components/list/requestPage';
import type { AuthUser } from '@/domain/session/user';
import { insist, request } from '@/kernel/request';
import type { ListingStatus, OperateEvent, TabNumber } from './constants';

/** Surplus goods that a shop offers to others. */
export type ExchangeListing = {
  id: number;
  goodsName: string;
  quantity: number;
  unit: string;
  residueValidPeriod: string;
  /** For all of the goods, in fen. 0 or nothing is to be agreed on. */
  price?: number | null;
  contactPerson?: string | null;
  contactWay: string;
  remark?: string | null;
  /** 1 listed, 2 delisted. */
  status: number;
  updatedAt: number | string;
  /** 0 until the current shop has said that it wants the goods. */
  collectStatus: number;
  wantCount: number;
  /** The owner has not yet seen all shops that want the goods. */
  isUnread: boolean;
};

/** What the owner fills in. */
export type ListingDraft = Pick<
  ExchangeListing,
  | 'goodsName'
  | 'quantity'
  | 'unit'
  | 'residueValidPeriod'
  | 'contactPerson'
  | 'contactWay'
  | 'remark'
  | 'status'
> & { price: number; id?: number };

/** A shop's message that it wants the goods of a listing, with its contact. */
export type WantRecord = {
  id: number;
  /** Only in the list of all that the shop wants. */
  goods?: ExchangeListing | null;
  /** 0 until the listing's owner has seen it. */
  status: number;
  contactPerson?: string | null;
  contactWay: string;
  updatedAt: number | string;
};

/** A listing on the board; in the tab of what the shop wants, with its `WantRecord`. */
export type BoardRow = ExchangeListing & { wantId?: number; wantContactWay?: string };

const post = <Answer>(path: string, data: object, options: { quiet?: boolean } = {}) =>
  request<Answer>(path, { method: 'POST', data, ...options });

const postPage = async <Row>(path: string, data: object) =>
  readPage(await post<Page<Row> | null>(path, data));

/** Fails unless the platform answers with true. */
const change = (path: string, data: object) =>
  insist(post<boolean>(path, data), '操作失败，请稍后重试');

const PAGE_SIZE = 20;

/** Tab 0 has the operator's listings, 1 those that the shop wants, 2 its own. */
export async function getExchangeGoodsList(
  tab: TabNumber,
  pageNo: number,
): Promise<Page<BoardRow>> {
  const paging = { pageSize: PAGE_SIZE, pageNo };
  if (tab !== 1)
    return postPage<BoardRow>(
      tab === 0 ? '/api/item/goods/exchange/operator/page' : '/api/item/goods/exchange/user/page',
      paging,
    );
  const { data, ...answer } = await postPage<WantRecord>(
    '/api/item/goods/want/record/user/page',
    paging,
  );
  // `id` stays that of the listing, which every later call needs.
  return {
    ...answer,
    data: data.map(({ id, goods, contactWay }) => ({
      ...(goods as ExchangeListing),
      wantId: id,
      wantContactWay: contactWay,
    })),
  };
}

export const getWantList = (pageNo: number, exchangeGoodsId: number) =>
  postPage<WantRecord>('/api/item/goods/want/record/goods/page', {
    pageSize: 50,
    pageNo,
    exchangeGoodsId,
  });

export const createWantGoods = (exchangeGoodsId: number, contactWay: string, shopId?: number) =>
  change('/api/item/goods/want/record/create', { exchangeGoodsId, contactWay, shopId });

export const deleteWantGoods = (id: number) => change('/api/item/goods/want/record/delete', { id });

/** Marks all who want the listing as seen. */
export const recordWantStatus = (exchangeGoodsId: number) =>
  post<unknown>(
    '/api/item/goods/want/record/update',
    { status: 1, exchangeGoodsId },
    { quiet: true },
  );

export const deleteExchangeGoods = (id: number) =>
  change('/api/item/goods/exchange/delete', { id });

export const updateExchangeGoodsStatus = (data: { id: number; status: ListingStatus }) =>
  change('/api/item/goods/exchange/update/status', data);

/** `result` is a word in the text that the platform does not allow. */
export const checkStrValid = (data: { content: string }) =>
  request<{ result?: string | null } | null>('/api/item/goods/exchange/check/content', { data });

export const createExchange = (listing: ListingDraft) =>
  change('/api/item/goods/exchange/create', listing);

export const updateExchangeGoodsInfo = (listing: ListingDraft) =>
  change('/api/item/goods/exchange/update', listing);

/** Tells the platform which functions are used. Its failures don't matter. */
export const baiduOperateLog = (
  { shopId, shopName, sellerId, operatorName }: AuthUser = {},
  eventType: OperateEvent,
) =>
  void post(
    '/api/item/goods/exchange/operate/log/create',
    { storeId: shopId, storeName: shopName, operatorId: sellerId, operatorName, eventType },
    { quiet: true },
  ).catch(() => {});
