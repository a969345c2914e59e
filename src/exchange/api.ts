import type { Page } from '@/components/list/pager';
import { readPage } from '@/components/list/requestPage';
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
  /** 0 until the current shop wants it. */
  collectStatus: number;
  wantCount: number;
  /** Some of those who want it, the owner has not seen yet. */
  isUnread: boolean;
};

/** What the owner writes himself. */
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

/** That a shop wants a listing, and how its owner reaches that shop. */
export type WantRecord = {
  id: number;
  /** There on the shop's own page. */
  goods?: ExchangeListing | null;
  /** 0 until the listing's owner has seen it. */
  status: number;
  contactPerson?: string | null;
  contactWay: string;
  updatedAt: number | string;
};

/** A listing as the board shows it; with the shop's own want, where the row stands for that. */
export type BoardRow = ExchangeListing & { wantId?: number; wantContactWay?: string };

const post = <Answer>(path: string, data: object, options: { quiet?: boolean } = {}) =>
  request<Answer>(`/api/item/goods/${path}`, { method: 'POST', data, ...options });

const postPage = async <Row>(path: string, data: object) =>
  readPage(await post<Page<Row> | null>(path, data));

/** Whatever is not answered with a yes has not been done. */
const change = (path: string, data: object) =>
  insist(post<boolean>(path, data), '操作失败，请稍后重试');

const PAGE_SIZE = 20;

/** One page of a tab. */
export async function getExchangeGoodsList(
  tab: TabNumber,
  pageNo: number,
): Promise<Page<BoardRow>> {
  const paging = { pageSize: PAGE_SIZE, pageNo };
  if (tab !== 1)
    return postPage<BoardRow>(`exchange/${tab === 0 ? 'operator' : 'user'}/page`, paging);
  const { data, ...answer } = await postPage<WantRecord>('want/record/user/page', paging);
  // The record has an id of its own: whatever is done with the goods needs theirs.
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
  postPage<WantRecord>('want/record/goods/page', { pageSize: 50, pageNo, exchangeGoodsId });

export const createWantGoods = (exchangeGoodsId: number, contactWay: string, shopId?: number) =>
  change('want/record/create', { exchangeGoodsId, contactWay, shopId });

export const deleteWantGoods = (id: number) => change('want/record/delete', { id });

/** Marks all who want the listing as seen. */
export const recordWantStatus = (exchangeGoodsId: number) =>
  post<unknown>('want/record/update', { status: 1, exchangeGoodsId }, { quiet: true });

export const deleteExchangeGoods = (id: number) => change('exchange/delete', { id });

export const updateExchangeGoodsStatus = (data: { id: number; status: ListingStatus }) =>
  change('exchange/update/status', data);

/** `result` is a word in the text that the platform does not allow. */
export const checkStrValid = (data: { content: string }) =>
  request<{ result?: string | null } | null>('/api/item/goods/exchange/check/content', { data });

export const createExchange = (listing: ListingDraft) => change('exchange/create', listing);

export const updateExchangeGoodsInfo = (listing: ListingDraft) =>
  change('exchange/update', listing);

/** Tells the platform what is used. Nobody waits for it, and nobody misses it. */
export const baiduOperateLog = (
  { shopId, shopName, sellerId, operatorName }: AuthUser = {},
  eventType: OperateEvent,
) =>
  void post(
    'exchange/operate/log/create',
    { storeId: shopId, storeName: shopName, operatorId: sellerId, operatorName, eventType },
    { quiet: true },
  ).catch(() => {});
