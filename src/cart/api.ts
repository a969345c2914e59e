import type { CartCommonParams, CartOwnerParams } from '@/domain/buying/api';
import type { CartRenderData } from '@/domain/buying/types';
import type { SkuAttribute } from '@/domain/goods/types';
import type { Id } from '@/kernel/id';
import { request } from '@/kernel/request';

type Params<Own> = CartCommonParams & CartOwnerParams & Own;

/** Cart changes wait for each other and can be sent again, so they time out sooner than an order. */
const TIME_LIMIT = 15_000;

const post = (path: string, data: object) =>
  request<CartRenderData>(path, {
    method: 'POST',
    data,
    timeout: TIME_LIMIT,
  });

// Each call below answers with the whole changed cart.

/** An empty `cartLineIds` means every line. */
export const updateCheckStatus = (
  data: Params<{ checked: boolean; authId?: Id; cartLineIds: number[] }>,
) => post('/api/trade/cart/action/all/checked', data);

export type QuantityChange = { quantity: number; cartLineId: number };

export const updateCartLineQuantity = (data: Params<{ updateCartLines: QuantityChange[] }>) =>
  post('/api/trade/cart/action/update-quantity', data);

export const deleteProducts = (data: Params<{ cartLineIds: number[] }>) =>
  post('/api/trade/cart/delete', data);

export const addProductsToWishlist = (
  data: Params<{ lines: { cartLineId: number; type?: number }[] }>,
) => post('/api/trade/cart/delete/move-to-wish-list', data);

export const clearInvalidProducts = (data: Params<{ cartLineIds: number[] }>) =>
  post('/api/trade/cart/delete/clean-invalid', data);

export type PromotionSwitch = {
  cartLineId: number;
  shopId?: number;
  shopActivityId: number;
  shopActivityCode: string;
};

export const changeProductPromotion = (data: Params<{ activitySwitchLines: PromotionSwitch[] }>) =>
  post('/api/trade/cart/action/activity-switch', data);

/** An unpaid order from the easy-ordering service: it can join the next checkout. */
export type EasyOrder = {
  /** `paidFee` in fen. */
  order: { orderId: number; paidFee: number };
  orderLines: EasyOrderLine[];
};
export type EasyOrderLine = {
  quantity: number;
  /** What a piece costs, in fen. */
  displayFee: number;
  unit?: string | null;
  skuInfo: {
    itemId: number;
    skuId: number;
    skuImage?: string;
    skuName?: string;
    barcode?: string;
    skuAttr?: SkuAttribute[] | null;
  };
};

/** Finds the user's unpaid easy order, if there is one. */
export const queryEasyOrderList = () =>
  request<{ data?: EasyOrder[] | null }>(
    '/api/trade/order/management/buyer/app/queryEasyOrderList',
    { data: { pageSize: 1, status: 100, thirdPartyType: 2 } },
  );
