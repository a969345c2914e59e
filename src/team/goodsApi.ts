import { requestPage } from '@/components/list/requestPage';
import { readFound } from '@/domain/goods/readGoods';
import { argsStrify } from '@/domain/goods/searchArgs';
import type { SearchArgs, SearchResult } from '@/domain/goods/types';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

/** What the prices that a salesman looks up depend on: 3 the channel, 0 nothing, any other the store. */
export type PriceBinding = { sdPriceType?: number; userId?: number };
export const BY_CHANNEL = 3;

export const getBindType = () =>
  request<{ result?: PriceBinding | null } | null>('/api/item/salesman/bind_type');

/** A store that a salesman serves; `id` is that of its certification. */
export type CustomerStore = {
  id: number;
  shopName: string;
  channelName?: string | null;
  tel?: string | null;
  address?: string | null;
  /** JSON text with the store's SD code, `idCode`: only stores with one have prices of their own. */
  extra?: string | null;
};

export const getCustomerStores = (shopname: string, pageNo: number) =>
  requestPage<CustomerStore>('/api/user/web/userRegionRelations/getUserInfo', {
    data: { shopname, pageNo, pageSize: 10 },
  });

export type Channel = { id: number; name: string };
export type ChannelNode = { current: Channel; children?: Channel[] | null };

export const getChannelTree = () =>
  request<ChannelNode[] | null>('/api/item/channel/channelTree', { data: { pid: 1 } });

/** Goods at the prices of one store, `authId`, or of one channel, `channelId`. */
export const getSearchResult = async (args: SearchArgs) =>
  readFound<SearchResult>(await request('/api/item/salesman/search', { data: argsStrify(args) }));

/** A store that has ordered some goods. */
export type ItemOrderStore = { buyerAuthId: number; buyerShopName: string };

export const getStatisticItemOrderStores = (itemId: Id, pageNo: number) =>
  requestPage<ItemOrderStore>('/api/trade/item/order/statisticItemOrderStores', {
    method: 'POST',
    data: { itemId, pageNo, pageSize: 50 },
  });

/** One order of the goods, with the SKUs that were ordered. Prices are in fen. */
export type ItemOrder = {
  createdAt: string | number;
  skuList: { attrs?: { attrVal: string }[] | null; basePrice: number; quantity: number }[];
};

export const getStatisticItemOrderStoresDetail = (buyerAuthId: Id, itemId: Id) =>
  request<ItemOrder[] | null>('/api/trade/item/order/statisticItemOrderStoresDetail', {
    method: 'POST',
    data: { buyerAuthId, itemId },
  });
