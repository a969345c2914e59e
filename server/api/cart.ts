import type { CartRenderData } from '@/domain/goods/cart';
import type { AddCartAnswer } from '@/domain/goods/types';
import type { CommonItems } from '@/kernel/storeItems';
import { type Call, Refusal, type Routes, visitorOf } from '../call';
import { renderCart } from '../rules/cartRender';
import { addToCart, isOverLimit, piecesInCart } from '../rules/carts';
import { type Shop, shopOf } from './buying';

const render = (call: Call): CartRenderData => {
  const { operatorId, regionId } = call.query;
  const owner = cartOwnerOf(call);
  const buying = {
    ...owner,
    operatorId: Number(operatorId) || owner.operatorId,
    regionId: Number(regionId) || undefined,
  };
  return renderCart(call.state, buying, call.origin, Number(call.query.activityId) || undefined);
};

/** The cart's lines, ticks, gifts and exchanges. */
export const cartRoutes: Routes = {
  'GET /api/trade/cart/query/count': (call): CommonItems['cartCount'] => ({
    quantity: visitorOf(call) ? piecesInCart(call.state, cartOwnerOf(call)) : 0,
  }),

  'GET /api/trade/cart/query/render': render,

  'GET /api/trade/cart/query/partial-render': (
    call,
  ): Pick<CartRenderData, 'cartGroup' | 'cartSummary'> => {
    const { cartGroup, cartSummary } = render(call);
    return { cartGroup, cartSummary };
  },

  'POST /api/trade/cart/add': (call): AddCartAnswer => {
    const owner = cartOwnerOf(call);
    const { state, body } = call;
    if (owner.status !== '1') throw new Refusal('您尚未通过认证，认证之后才可以购买商品');
    const lines = [body.lines ?? []].flat().map(({ skuId, quantity }) => ({
      skuId: Number(skuId),
      quantity: Number(quantity),
    }));
    const added = addToCart(state, owner, lines);
    return { addedCartLines: added.map(({ id }) => id), quantity: piecesInCart(state, owner) };
  },

  'POST /api/trade/cart/query/maxBuyCount': (call): { itemId: number; over: boolean }[] => {
    const owner = cartOwnerOf(call);
    const { itemIdAndNum = {}, isCartNum } = call.body;
    return Object.entries(itemIdAndNum).map(([itemId, wanted]) => ({
      itemId: Number(itemId),
      over: isOverLimit(call.state, owner, Number(itemId), Number(wanted), !Number(isCartNum)),
    }));
  },
};

/** The visitor's own cart, or that of a customer whom he serves as his salesman. */
export function cartOwnerOf(call: Call): Shop {
  const { userId, customerAuthId } = { ...call.query, ...call.body };
  return shopOf(call, userId, customerAuthId);
}
