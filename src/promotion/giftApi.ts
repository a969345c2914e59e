import { requestPage } from '@/components/list/requestPage';
import { getAddressFromStorage } from '@/domain/area/area';
import type { ComboGoodsItem, ComboSubItem } from '@/domain/cards/combos/types';
import { getComboWithSubItemInfos } from '@/domain/goods/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import type { Id } from '@/kernel/id';
import { insist, request } from '@/kernel/request';

// Gift sets: a shop buys them, names who may claim one each, and follows who has. All money is in fen.

type PageQuery = { pageNo: number; pageSize: number };

export type GiftGoods = ComboGoodsItem & {
  /** 1: ordered in multiples of `minQuantity`. */
  supportOverlay?: number | null;
};

const GIFTS = { combineItem: 1, sourceType: 1, inStock: 1, prezzie: 1 } as const;

export const getMallSearch = (data: PageQuery) =>
  getComboWithSubItemInfos<GiftGoods>({ ...GIFTS, ...data });

/** How many sets are in stock for the shop's delivery area. */
export async function getGroupSku(data: { itemId: Id }) {
  const [{ provinceId, cityId, regionId }, { sellerId }] = await Promise.all([
    getAddressFromStorage(),
    readOperatorInfo(),
  ]);
  return request<number>('/api/item/inventory/groupSku', {
    data: { ...data, provinceId, cityId, regionId, operatorId: sellerId },
  });
}

/** Gift sets that a shop has paid for. */
export type GiftOrder = {
  id: number;
  /** The id that other calls take as `giftOrderId`. */
  orderId: number;
  /** Sets, each for another receiver. */
  quantity?: number;
  /** What a set cost, and what its goods cost one by one. */
  paidFee?: number;
  defaultPrice?: number;
  /** Its receivers are known. */
  isSend?: boolean;
  /** Nothing of it is left to be given. */
  isFinish?: boolean;
  createdAt?: number;
  skuInfo?: {
    image?: string;
    skuName?: string;
    unit?: string | null;
    item?: { id: number; name: string };
  };
  comboSubItemInfos?: ComboSubItem[] | null;
};

export const queryOrderList = (data: PageQuery & { giftOrderId?: Id }) =>
  requestPage<GiftOrder>('/api/trade/gift/web/forward/orderList', { data });

export const getGiftOrder = async (giftOrderId: Id): Promise<GiftOrder | undefined> =>
  (await queryOrderList({ pageSize: 5, pageNo: 1, giftOrderId })).data[0];

/** One set for one receiver. */
export type GiftForward = {
  id: number;
  mobile: string;
  /** One of `CLAIM`. */
  status: number;
  receiveAt?: number | null;
  updatedAt?: number | null;
  /** Until then it can be claimed. */
  availableAt?: number | null;
};

export const CLAIM = { open: 0, claimed: 1, cancelled: 2 } as const;

const send = (method: 'POST' | 'PUT', path: string, data?: object) =>
  insist(request<boolean>(path, { method, data }), '操作失败，请稍后重试');

export const postForwardList = (data: PageQuery & { giftOrderId: Id }) =>
  requestPage<GiftForward>('/api/trade/gift/web/forward/list', { method: 'POST', data });

/** All sets of a gift order on one page: there are some dozens at most. */
export const findForwards = async (giftOrderId: Id) =>
  (await postForwardList({ giftOrderId, pageNo: 1, pageSize: 200 })).data;

/** `mobile` has all numbers, parted by "，". */
export const postCreateForward = (data: {
  giftOrderId: Id;
  mobile?: string;
  receiveRemark?: string;
}) => send('POST', '/api/trade/gift/web/forward/create', data);

export const editForward = (data: { id: number; mobile: string; giftOrderId: Id }) =>
  send('PUT', '/api/trade/gift/web/forward/edit', data);

/** Cancels a set that is not claimed yet; the buyer gets its price back. */
export const canalForward = ({ id }: { id: number }) =>
  send('PUT', `/api/trade/gift/web/forward/canal/${id}`);
