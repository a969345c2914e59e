/*
 * Lets a buyer look through gift orders and hand their portions to receivers. The buyer's handlers
 * find the order or portion through ownGift and ownPortion, which refuse what belongs to someone
 * else, and then leave the change itself to the gift rules. The claim route takes the receiver's
 * side and looks a portion up by order and mobile instead. Answers are drawn from the state on
 * each request, with lists cut to a page before their rows are drawn.
 */
import type { Page } from '@/components/list/requestPage';
import type { GiftForward, GiftOrder } from '@/promotion/giftApi';
import { type Call, Refusal, type Routes, userOf } from '../call';
import {
  cancelPortion,
  changeReceiver,
  claimGift,
  giftIn,
  giftOrdersOf,
  isGiven,
  nameReceivers,
  portionStatus,
  portionsOf,
} from '../rules/deals/gifts';
import { componentsOf } from '../rules/goods/items';
import { stockOf } from '../rules/goods/stock';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import type { Order } from '../state/orders';

const GIFT = '/api/trade/gift/web/forward';

/** Gift sets: the stock, the orders, and their receivers. */
export const giftRoutes: Routes = {
  'GET /api/item/inventory/groupSku': (call): number => {
    const { operatorId, regionId } = buyingOf(call);
    const goods = call.state.goods.get(Number(call.query.itemId));
    // Goods without parts aren't a set, so they get the same refusal as an unknown id.
    if (!goods?.parts) throw new Refusal('商品不存在');
    return stockOf(call.state, operatorId, goods.id, regionId);
  },

  [`GET ${GIFT}/orderList`]: (call): Page<GiftOrder> => {
    const { giftOrderId } = call.query;
    // Without a giftOrderId the whole list passes. The search stays within the user's own gift
    // orders, so another buyer's id finds nothing.
    const found = giftOrdersOf(call.state, userOf(call).id).filter(
      ({ id }) => !giftOrderId || id === Number(giftOrderId),
    );
    const data = pageOf(found, call.query).map((order) => drawGiftOrder(call, order));
    return { data, total: found.length };
  },

  [`POST ${GIFT}/list`]: (call): Page<GiftForward> => {
    const { state, body } = call;
    // ownGift throws before portionsOf runs, so no receivers are read for an order the user
    // doesn't own.
    const found = portionsOf(state, ownGift(call, body.giftOrderId).id);
    // The status is worked out by portionStatus at the time of the answer rather than copied from
    // the portion.
    const data = pageOf(found, body).map((portion) => ({
      id: portion.id,
      mobile: portion.mobile,
      status: portionStatus(state, portion),
      receiveAt: portion.claimedAt,
      updatedAt: portion.updatedAt,
      availableAt: portion.availableAt,
    }));
    return { data, total: found.length };
  },

  [`POST ${GIFT}/create`]: (call) => {
    const { giftOrderId, mobile = '', receiveRemark = '' } = call.body;
    nameReceivers(call.state, ownGift(call, giftOrderId), {
      mobile: String(mobile),
      remark: String(receiveRemark),
    });
    return true;
  },

  [`PUT ${GIFT}/edit`]: (call) => {
    changeReceiver(call.state, ownPortion(call, call.body.id), String(call.body.mobile ?? ''));
    return true;
  },

  [`PUT ${GIFT}/canal/{id}`]: (call) => {
    cancelPortion(call.state, ownPortion(call, call.params.id));
    return true;
  },

  /** A receiver claims his set: {giftOrderId, mobile}. */
  'POST /dev/gift': ({ state, body }) => {
    // String lets a mobile sent as a JSON number match the stored text. If several portions carry
    // the same mobile, the first one is taken.
    const portion = portionsOf(state, Number(body.giftOrderId)).find(
      ({ mobile }) => mobile === String(body.mobile),
    );
    if (!portion) throw new Refusal('没有可领取的礼品');
    claimGift(state, portion);
    return true;
  },
};

function ownGift(call: Call, id: unknown): Order {
  const order = giftOrdersOf(call.state, userOf(call).id).find((each) => each.id === Number(id));
  if (!order) throw new Refusal('礼品订单不存在');
  return order;
}

function ownPortion(call: Call, id: unknown) {
  const portion = call.state.giftPortions.find((each) => each.id === Number(id));
  if (!portion) throw new Refusal('礼品不存在');
  // The returned order isn't needed; the call is here because it throws when the portion's order
  // isn't one of the user's. Without it, a portion id alone would be enough to change someone
  // else's gift.
  ownGift(call, portion.orderId);
  return portion;
}

function drawGiftOrder({ state, origin }: Call, order: Order): GiftOrder {
  const { id, buyerId, operatorId, placedAt } = order;
  const gift = giftIn(state, order);
  // A plain Error, not a Refusal: the orders come from giftOrdersOf, so one without a gift means
  // inconsistent state rather than a mistake by the user.
  if (!gift) throw new Error(`order ${id} has no gift`);
  const { goods, line } = gift;
  const parts = componentsOf(state, goods, { buyerId, operatorId }, origin);
  // defaultPrice is what the parts of one set cost singly: two at 500 and one at 300 make 1300. It
  // isn't multiplied by the number of sets ordered. isSend turns true with the first portion, and
  // isGiven decides isFinish.
  return {
    id,
    orderId: id,
    quantity: line.quantity,
    paidFee: line.price,
    defaultPrice: parts.reduce((sum, { price, number }) => sum + price * number, 0),
    isSend: portionsOf(state, id).length > 0,
    isFinish: isGiven(state, order),
    createdAt: placedAt,
    skuInfo: {
      image: `${origin}/pictures/goods/${goods.id}.svg`,
      skuName: goods.name,
      unit: goods.unit,
      item: { id: goods.id, name: goods.name },
    },
    comboSubItemInfos: parts.map(({ image, price, number }) => ({
      mainImage: image,
      price,
      quantity: number,
    })),
  };
}
