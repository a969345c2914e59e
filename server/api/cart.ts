/*
 * Shows and changes the cart, and lists a buyer's unpaid easy orders. `cartOwnerOf` works out
 * whose cart a call means, and the cart rules then work on `call.state` for that owner. Most
 * changing routes are made by `after`, which runs the change and answers with the cart as it is
 * then; adding goods instead answers with the new lines and the number of pieces. Guests can look
 * at a cart but get an empty count.
 */
import type { EasyOrder } from '@/cart/api';
import type { CartRenderData } from '@/domain/buying/types';
import type { AddCartAnswer } from '@/domain/goods/types';
import type { CommonItems } from '@/kernel/storeItems';
import { type Call, type Routes, userOf, visitorOf } from '../call';
import {
  chooseExtras,
  moveToFavourites,
  removeLines,
  setQuantities,
  switchPromotion,
  tick,
} from '../rules/carts/cartActions';
import { renderCart } from '../rules/carts/cartRender';
import { addToCart, isOverLimit, piecesInCart } from '../rules/carts/carts';
import { findSku } from '../rules/goods/stock';
import { statusOf } from '../rules/orders/orders';
import { buyingOf, checkCertified, type Shop, shopOf } from '../rules/people/buying';

/** The status of an unpaid order. */
const UNPAID = 100;

const render = (call: Call): CartRenderData => {
  const { operatorId } = call.query;
  // Guests have no cart yet.
  const owner = visitorOf(call) ? cartOwnerOf(call) : buyingOf(call);
  // An operator named in the query wins over the owner's, so the same buyer's cart can be drawn
  // for another shop. Without one, or with 0, the owner's operator stays.
  const buying = {
    ...owner,
    operatorId: Number(operatorId) || owner.operatorId,
  };
  return renderCart(call.state, buying, call.origin, Number(call.query.activityId) || undefined);
};

/** Makes the route for a change: it answers with the changed cart. */
const after =
  (change: (call: Call, owner: Shop) => unknown) =>
  (call: Call): CartRenderData => {
    // The owner is worked out once and used for both the change and the drawing, so the answer
    // shows the cart that was changed. What the change returns is dropped; if it throws, no cart
    // is drawn. Unlike `render`, the activity in the query has no part here.
    const owner = cartOwnerOf(call);
    change(call, owner);
    return renderCart(call.state, owner, call.origin);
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
    // Draws the whole cart and keeps two parts, so both always agree with the full route.
    const { cartGroup, cartSummary } = render(call);
    return { cartGroup, cartSummary };
  },

  'POST /api/trade/cart/add': (call): AddCartAnswer => {
    const owner = cartOwnerOf(call);
    const { state, body } = call;
    // Comes before `addToCart`, so that a failed check leaves the cart as it was.
    checkCertified(call, owner);
    // `lines` may be one line or a list: wrapping it and flattening one level gives a list either
    // way. Ids and quantities may come as text and are turned into numbers.
    const lines = [body.lines ?? []].flat().map(({ skuId, quantity }) => ({
      skuId: Number(skuId),
      quantity: Number(quantity),
    }));
    // The pieces are counted after adding, so the number includes the new ones.
    const added = addToCart(state, owner, lines);
    return { addedCartLines: added.map(({ id }) => id), quantity: piecesInCart(state, owner) };
  },

  'POST /api/trade/cart/action/all/checked': after(({ state, body }, owner) =>
    tick(state, owner, body.cartLineIds ?? [], body.checked === true),
  ),
  'POST /api/trade/cart/action/update-quantity': after(({ state, body }, owner) =>
    setQuantities(state, owner, body.updateCartLines ?? []),
  ),
  'POST /api/trade/cart/action/activity-switch': after(({ state, body }, owner) => {
    // The pairs are applied one after the other, and the cart is drawn once when all are done.
    for (const { cartLineId, shopActivityId } of body.activitySwitchLines ?? [])
      switchPromotion(state, owner, cartLineId, shopActivityId);
  }),
  'POST /api/trade/cart/action/activity-operation': after(({ state, body }, owner) =>
    chooseExtras(
      state,
      owner,
      body.promotionActivityId,
      body.selectedGiftSkuIdSet ?? [],
      body.cartLineIdSet ?? [],
    ),
  ),
  'POST /api/trade/cart/delete': after(({ state, body }, owner) =>
    removeLines(state, owner, body.cartLineIds ?? []),
  ),
  'POST /api/trade/cart/delete/clean-invalid': after(({ state, body }, owner) =>
    removeLines(state, owner, body.cartLineIds ?? []),
  ),
  'POST /api/trade/cart/delete/move-to-wish-list': after(({ state, body }, owner) =>
    moveToFavourites(
      state,
      owner,
      (body.lines ?? []).map(({ cartLineId }: { cartLineId: unknown }) => cartLineId),
    ),
  ),

  'GET /api/trade/order/management/buyer/app/queryEasyOrderList': (
    call,
  ): { data: EasyOrder[]; total: number } => {
    const { state, origin } = call;
    const { id: buyerId } = userOf(call);
    const waiting = state.orders.filter(
      (order) => order.kind === 'easy' && order.buyerId === buyerId && statusOf(order) === UNPAID,
    );
    // One order by default; the total tells how many are waiting in all.
    const data = waiting.slice(0, Number(call.query.pageSize) || 1).map((order): EasyOrder => {
      const orderLines = order.lines.map(({ skuId, quantity, price }) => {
        // If the SKU can't be found, the line stays with its price and quantity but gets goods id
        // 0 and no name, so the sum below still covers the whole order. Attribute values are
        // matched to attribute names by position.
        const { goods, sku } = findSku(state, skuId) ?? {};
        return {
          quantity,
          displayFee: price,
          unit: goods?.unit,
          skuInfo: {
            itemId: goods?.id ?? 0,
            skuId,
            skuImage: `${origin}/pictures/goods/${skuId}.svg`,
            skuName: goods?.name,
            barcode: sku?.barcode,
            skuAttr: goods?.attributes.map(({ name }, at) => ({
              attrKey: name,
              attrVal: sku?.values[at] ?? '',
            })),
          },
        };
      });
      // Price times pieces over all lines: 2 at 300 and 1 at 500 make 1100.
      const paidFee = orderLines.reduce((sum, line) => sum + line.displayFee * line.quantity, 0);
      return { order: { orderId: order.id, paidFee }, orderLines };
    });
    return { data, total: waiting.length };
  },

  'POST /api/trade/cart/query/maxBuyCount': (call): { itemId: number; over: boolean }[] => {
    const owner = cartOwnerOf(call);
    const { itemIdAndNum = {}, isCartNum } = call.body;
    // `itemIdAndNum` maps goods ids to pieces, and the keys of an object are text, hence the
    // `Number`. The last argument turns the flag round: `isCartNum` of 1 gives false; 0 or no
    // value gives true.
    return Object.entries(itemIdAndNum).map(([itemId, wanted]) => ({
      itemId: Number(itemId),
      over: isOverLimit(call.state, owner, Number(itemId), Number(wanted), !Number(isCartNum)),
    }));
  },
};

/**
 * The visitor's own cart, or that of a customer whom he serves as a salesman. `regionId` is the district of
 * delivery, on which the stock depends.
 */
export function cartOwnerOf(call: Call): Shop {
  // The body is spread last, so its values win over those of the query. This lets reading and
  // changing routes share the function, wherever they send the fields.
  const { userId, customerAuthId, divisionIds } = { ...call.query, ...call.body };
  // The third part of the division ids is the district: "3,31,310" gives 310. With fewer parts the
  // result is NaN, which becomes undefined, so no region is set.
  const regionId = Number(String(divisionIds ?? '').split(',')[2]) || undefined;
  return { ...shopOf(call, userId, customerAuthId), regionId };
}
