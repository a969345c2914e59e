import type { AddressArea } from '@/domain/area/area';
import { getAddressFromStorage } from '@/domain/area/area';
import type { AddCartAnswer, AddCartLine, MakeUpSkuData } from '@/domain/goods/types';
import { deviceEvents } from '@/kernel/events';
import type { Id } from '@/kernel/id';
import { getChannel, getClientType } from '@/kernel/platform';
import { request } from '@/kernel/request';
import { CART_TYPE } from './cartCodes';
import { REFRESH_CART_PAGE } from './events';
import type { CartRenderData } from './types';

export type MakeUpQuery = { itemId: Id; operatorId?: Id; activityId?: Id; channelId?: Id };

/** The SKUs of an item that are in stock. */
export const getCartSearchSku = (query: MakeUpQuery) =>
  request<MakeUpSkuData>('/api/item/render/make-up/sku/', {
    data: { ...query, detailKind: 'WAP' },
  });

/** Adds one line or several; a salesman names the customer whose cart they go to. */
export const postAddCart = (
  lines: AddCartLine | readonly AddCartLine[],
  userId?: Id,
  customerAuthId?: Id,
) =>
  request<AddCartAnswer>('/api/trade/cart/add', {
    method: 'POST',
    data: {
      cartType: CART_TYPE.online,
      clientType: getChannel(),
      lines: [lines].flat().map((line) => ({ ...line, name: undefined })),
      userId,
      customerAuthId,
    },
  });

/** Pieces in the user's own cart, or in that of one shop of a customer, who may have several. */
export const queryCartCount = (userId?: Id | null, customerAuthId?: Id) =>
  request<{ quantity?: number }>('/api/trade/cart/query/count', {
    data: { cartType: CART_TYPE.online, clientType: getChannel(), userId, customerAuthId },
  });

export type MaxBuyQuery = {
  /** Wanted pieces by item id. */
  itemIdAndNum: Record<string, number>;
  /** 0 adds to the cart, 1 buys now. */
  isCartNum: 0 | 1;
};

/** `over`: a purchase limit is reached. */
export const getMaxBuyCount = (query: MaxBuyQuery) =>
  request<{ itemId: number; over?: boolean }[]>('/api/trade/cart/query/maxBuyCount', {
    method: 'POST',
    data: { ...query, clientType: getChannel(), cartType: CART_TYPE.online },
  });

/** Pages that show a cart reload it even after a failure: the change may have arrived. */
const changeCart = (path: string, data: object) =>
  request(path, { method: 'POST', data }).finally(() => deviceEvents.emit(REFRESH_CART_PAGE, true));

/** Puts the goods of an order into the buyer's cart, or into that of a salesman's customer. */
export const queryBuyAgainAddCart = (orderId: Id, userId?: Id, customerAuthId?: Id) =>
  changeCart('/api/trade/cart/addBatch', {
    cartType: CART_TYPE.online,
    clientType: getChannel(),
    orderId,
    ...(userId && { userId }),
    ...(customerAuthId && { customerAuthId }),
  });

/** What every request about the cart carries. */
export type CartCommonParams = { cartType: string; clientType: string; divisionIds: string };

/** Province, city and district of a delivery area; a level that is missing stays blank. */
export const getDivisionIdsString = (area?: Partial<AddressArea> | null): string =>
  [area?.provinceId, area?.cityId, area?.regionId].map((level) => level || '').join(',');

/** A new object for each call, as callers add fields to it. */
export async function getCommonParams(): Promise<CartCommonParams> {
  return {
    cartType: CART_TYPE.online,
    clientType: getClientType(),
    divisionIds: getDivisionIdsString(await getAddressFromStorage()),
  };
}

export type CartRenderQuery = CartCommonParams & {
  operatorId?: Id;
  /** A salesman's customer, with his shop. */
  userId?: Id;
  customerAuthId?: Id;
  /** The exchange purchase whose page shows the cart. */
  activityId?: Id;
};

/** The whole cart, priced by the platform. All money is in whole fen. */
export const getCartRenderData = (data: CartRenderQuery) =>
  request<CartRenderData>('/api/trade/cart/query/render', { data });

/** The cart without its exchange purchases: for bars that show only the total. */
export const getCartPartialRender = (data: CartRenderQuery) =>
  request<Pick<CartRenderData, 'cartGroup' | 'cartSummary'>>(
    '/api/trade/cart/query/partial-render',
    { data },
  );

/** A salesman's customer, with his shop; without them it is the user's own cart. */
export type CartOwnerParams = { userId?: Id; customerAuthId?: Id };

export type GiftChange = {
  promotionActivityId: number;
  promotionActivityCode: string;
  selectedGiftSkuIdSet: number[];
  /** The cart lines that count towards the promotion. */
  cartLineIdSet: number[];
};

/** Chooses the gifts of a promotion, or the goods of an exchange purchase. */
export const changeGift = (data: CartCommonParams & CartOwnerParams & GiftChange) =>
  changeCart('/api/trade/cart/action/activity-operation', data);
