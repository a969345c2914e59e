/*
 * Answers a salesman's questions about goods, channels, the shops he serves and the orders they
 * placed. The search reuses the general goods search with the buying terms of the call and
 * reshapes its entries. The two order statistics both start from soldHere: the first groups the
 * sales by shop, and the second takes one of those shops and groups its sales by order.
 */
import type { Page } from '@/components/list/requestPage';
import type { SentFound } from '@/domain/goods/readGoods';
import type { SearchResult } from '@/domain/goods/types';
import type {
  ChannelNode,
  CustomerStore,
  ItemOrder,
  ItemOrderStore,
  PriceBinding,
} from '@/team/goodsApi';
import type { Call, Routes } from '../call';
import { channels } from '../data/channels';
import { byItemId } from '../rules/goods/cards';
import { search } from '../rules/goods/search';
import { findSku } from '../rules/goods/stock';
import { servedShops } from '../rules/orders/customerOrders';
import { pageOf } from '../rules/pages';
import { buyingOf } from '../rules/people/buying';
import { currentRelation } from '../rules/people/relations';
import { salesmanOf } from '../rules/people/salesmen';
import { groupSales, sales } from '../rules/suppliers/sales';
import { timeText } from '../time';

/** A salesman looks up his customers' prices, and who has ordered some goods. */
export const priceLookupRoutes: Routes = {
  'GET /api/item/salesman/bind_type': (call): { result: PriceBinding } => {
    const { id, looksUpChannels } = salesmanOf(call);
    return { result: { sdPriceType: looksUpChannels ? 3 : 1, userId: id } };
  },

  'GET /api/item/salesman/search': (call): SentFound<SearchResult> => {
    salesmanOf(call);
    const buying = buyingOf(call);
    // found is taken out by name so that it does not slip into the answer with the rest of the
    // fields.
    const { found: _, entities, ...more } = search(call.state, call.query, buying, call.origin);
    return { ...more, entities: { ...entities, data: entities.data.map(byItemId) } };
  },

  'GET /api/item/channel/channelTree': ({ query }): ChannelNode[] =>
    channels
      .filter(({ pid }) => pid === Number(query.pid))
      .map(({ id, name }) => ({
        current: { id, name },
        children: channels.filter(({ pid }) => pid === id).map((each) => ({ ...each })),
      })),

  'GET /api/user/web/userRegionRelations/getUserInfo': (call): Page<CustomerStore> => {
    const { shopname = '' } = call.query;
    // The set limits the search to shops this salesman serves. Its members are compared as
    // numbers, hence the conversion of shop.id below.
    const ids = new Set(servedShops(call).map(({ authId }) => authId));
    const found = call.state.certifications.filter(
      (shop) => ids.has(Number(shop.id)) && shop.shopName.includes(shopname),
    );
    const data = pageOf(found, call.query).map(
      ({ id, shopName, channelName, tel, address, isTemp }): CustomerStore => ({
        ...{ id: Number(id), shopName, channelName, tel, address },
        // Temporary shops have no SD code.
        extra: isTemp ? null : JSON.stringify({ idCode: `SD${id}` }),
      }),
    );
    // total counts all matches and not just the page, so that the client can tell whether more
    // follow.
    return { data, total: found.length };
  },

  'POST /api/trade/item/order/statisticItemOrderStores': (call): Page<ItemOrderStore> => {
    // Sales without a shop form a group too; the empty array makes flatMap drop it.
    const stores = [...groupSales(soldHere(call), ({ shop }) => shop)].flatMap(([shop]) =>
      shop ? { buyerAuthId: Number(shop.id), buyerShopName: shop.shopName } : [],
    );
    return { data: pageOf(stores, call.body), total: stores.length };
  },

  'POST /api/trade/item/order/statisticItemOrderStoresDetail': (call): ItemOrder[] => {
    const storeId = Number(call.body.buyerAuthId);
    // A sale without a shop gives NaN here, which equals nothing, so it never joins a store's
    // orders.
    const own = soldHere(call).filter(({ shop }) => Number(shop?.id) === storeId);
    // One entry per order: if an order has two lines of these goods, it appears once with two
    // entries in skuList.
    return [...groupSales(own, ({ order }) => order)].map(([order, lines]) => ({
      createdAt: timeText(order.placedAt),
      skuList: lines.map(({ line, pieces }) => ({
        attrs: findSku(call.state, line.skuId)?.sku.values.map((attrVal) => ({ attrVal })),
        basePrice: line.price,
        quantity: pieces,
      })),
    }));
  },
};

/** The sales of some goods at the salesman's operator, the newest first. */
function soldHere(call: Call) {
  salesmanOf(call);
  // Without a current relation this is undefined, and sales whose provider has a sellerId then all
  // drop out.
  const operatorId = currentRelation(call)?.sellerId;
  // Both statistics must send itemId in the body, as it is read here. The sort works on the new
  // array that filter returns.
  return sales(call.state)
    .filter(
      ({ goods, provider }) =>
        goods.id === Number(call.body.itemId) && provider.sellerId === operatorId,
    )
    .sort((one, other) => other.order.placedAt - one.order.placedAt);
}
