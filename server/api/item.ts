import type { ItemDynamicRender, ItemStaticRender, MakeUpSkuData } from '@/domain/goods/types';
import { type Call, Refusal, type Routes } from '../call';
import type { Goods } from '../data/types';
import { openGoods } from '../rules/deals';
import { dynamicRender, makeUpSkus, staticRender } from '../rules/items';
import { findSku } from '../rules/stock';
import { buyingOf } from './buying';

/** One product: its page, comments on it, footprints. */
export const itemRoutes: Routes = {
  'GET /api/item/render/static/basic/{id}': (call): ItemStaticRender | null => {
    const goods = call.state.goods.get(Number(call.params.id));
    if (!goods) return null;
    openGoods(call.state, goods.id, Date.now());
    return staticRender(call.state, goods, buyingOf(call), call.origin);
  },

  'GET /api/item/render/dynamic': (call): ItemDynamicRender => {
    const skuId = Number(call.query.skuId) || undefined;
    const goods = goodsOf(call, skuId);
    openGoods(call.state, goods.id, Date.now());
    const render = dynamicRender(call.state, goods, buyingOf(call), skuId);
    if (!render) throw new Refusal('该商品在当前区域没有销售');
    return render;
  },

  'GET /api/item/render/make-up/sku/': (call): MakeUpSkuData =>
    makeUpSkus(call.state, goodsOf(call), buyingOf(call), call.origin),
};

function goodsOf({ state, query }: Call, skuId?: number): Goods {
  const goods = skuId ? findSku(state, skuId)?.goods : state.goods.get(Number(query.itemId));
  if (!goods) throw new Refusal('商品不存在');
  return goods;
}
