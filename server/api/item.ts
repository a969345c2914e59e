/*
 * Serves what the page of some goods shows, and records the visitor's footprints and favourites.
 * The static, dynamic and SKU answers are rendered from the goods in the state together with what
 * `buyingOf` tells about the buyer. The static calls answer null for unknown goods, whereas those
 * that go through `goodsOf` refuse. Footprints and favourites share the record built by
 * `interestOf` and hold one entry for each user and item, newest first.
 */
import type {
  CommentPage,
  ItemDynamicRender,
  ItemStaticRender,
  MakeUpSkuData,
} from '@/domain/goods/types';
import type { CommentList, ItemMoreInfo } from '@/item/api';
import { type Call, Refusal, type Routes, userOf } from '../call';
import type { Goods } from '../data/types';
import { openGoods } from '../rules/deals/deals';
import { brandPicture } from '../rules/goods/cards';
import { commentsOn } from '../rules/goods/comments';
import { datesOf, dynamicRender, introduce, makeUpSkus, staticRender } from '../rules/goods/items';
import { findSku } from '../rules/goods/stock';
import { buyingOf } from '../rules/people/buying';
import { comeByLink } from '../rules/people/income';

/** The page of some goods, their reviews, and footprints. */
export const itemRoutes: Routes = {
  'GET /api/item/render/static/basic/{id}': (call): ItemStaticRender | null => {
    const goods = call.state.goods.get(Number(call.params.id));
    if (!goods) return null;
    // Called for its effect on the state, so it has to come before the rendering that reads the
    // state, here as in the dynamic call.
    openGoods(call.state, goods.id, Date.now());
    return staticRender(call.state, goods, buyingOf(call), call.origin);
  },

  'GET /api/item/render/dynamic': (call): ItemDynamicRender => {
    // A missing, zero or non-numeric id becomes undefined, which makes `goodsOf` fall back on
    // `itemId`.
    const skuId = Number(call.query.skuId) || undefined;
    const goods = goodsOf(call, skuId);
    openGoods(call.state, goods.id, Date.now());
    const render = dynamicRender(call.state, goods, buyingOf(call), skuId);
    if (!render) throw new Refusal('该商品在当前区域没有销售');
    return { ...render, ...datesOf(goods), brandImage: brandPicture(goods, call.origin) };
  },

  'GET /api/item/render/make-up/sku/': (call): MakeUpSkuData =>
    makeUpSkus(call.state, goodsOf(call), buyingOf(call), call.origin),

  'GET /api/item/render/static/detail/{id}': ({ state, params, origin }): ItemMoreInfo | null => {
    const goods = state.goods.get(Number(params.id));
    return goods ? introduce(goods, origin) : null;
  },

  'GET /api/item/comment/detail-render': ({ state, query, origin }): CommentPage => {
    // The preview shows three reviews unless the query asks for another number; a page size of 0
    // also gives 3.
    const asked = { itemId: Number(query.itemId), pageSize: Number(query.pageSize) || 3 };
    return commentsOn(state, asked, origin).itemCommentRenderInfoPaging ?? {};
  },

  'GET /api/item/comment/h5/detail-render': ({ state, query, origin }): CommentList =>
    commentsOn(
      state,
      {
        itemId: Number(query.itemId),
        pageNo: Number(query.pageNo) || 1,
        pageSize: Number(query.pageSize) || 10,
        withImage: query.withImage === 'true',
        withPursue: query.withPursue === 'true',
      },
      origin,
    ),

  'POST /api/item/footprint': (call) => {
    const visit = interestOf(call);
    const { state } = call;
    const isSame = ({ userId, itemId }: typeof visit) =>
      userId === visit.userId && itemId === visit.itemId;
    // The older visit to the same item is dropped before the new one goes in front, so coming back
    // moves an item to the top instead of listing it twice.
    state.footprints = [visit, ...state.footprints.filter((each) => !isSame(each))];
    const { shareType, shareUserId } = call.query;
    if (shareType === 'rch') comeByLink(state, visit, Number(shareUserId));
    return true;
  },

  'GET /api/item/favorites/item/check': (call) => {
    const { userId, itemId } = interestOf(call);
    return call.state.favourites.some((each) => each.userId === userId && each.itemId === itemId);
  },
  'POST /api/item/favorites/item': (call) => {
    // Marking an item again replaces the earlier mark, so it moves to the front with the present
    // time and no duplicate arises.
    const mark = interestOf(call);
    removeMark(call);
    call.state.favourites.unshift(mark);
    return true;
  },
  'PUT /api/item/favorites/item': (call) => removeMark(call),
};

/** The record of a user's favourite or footprint. */
const interestOf = (call: Call) => ({
  userId: userOf(call).id,
  itemId: Number(call.query.itemId),
  operatorId: buyingOf(call).operatorId,
  at: Date.now(),
});

function removeMark(call: Call) {
  const { userId, itemId } = interestOf(call);
  const { state } = call;
  // A mark stays if either the user or the item differs. Removing one that does not exist changes
  // nothing and still succeeds.
  state.favourites = state.favourites.filter(
    (each) => each.userId !== userId || each.itemId !== itemId,
  );
  return true;
}

/**
 * A SKU id takes precedence over the query's `itemId`, which then is not looked at.
 */
function goodsOf({ state, query }: Call, skuId?: number): Goods {
  const goods = skuId ? findSku(state, skuId)?.goods : state.goods.get(Number(query.itemId));
  if (!goods) throw new Refusal('商品不存在');
  return goods;
}
