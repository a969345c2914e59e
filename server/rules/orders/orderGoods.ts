/*
 * Turns a priced quote into the nested goods lists of the checkout: an entry for each parcel, in
 * it one for each promotion, and in that the goods apart from the gifts. `drawWarehouseOrders`
 * walks the parcels and `drawActivityOrders` groups their lines, with `matched` and `drawGoods`
 * filling in the promotion and the single lines. Prices and quantities are taken from the quote as
 * they stand, and nothing in it is changed.
 */
import type { ActivityOrder, OrderGoods, WarehouseOrder } from '@/domain/checkout/api';
import { codeOf, displayOf } from '../carts/cartLines';
import type { QuotedLine } from '../carts/lines';
import { activityTypeOf } from '../deals/deals';
import { groupOf, type PromotionGroup } from '../deals/promotions';
import { brandPicture } from '../goods/cards';
import type { Parcel, Quote } from '../money/quote';
import { EBOOK_ORDER } from './orderRecords';
import { masterIdOf } from './placeOrder';

/** The goods of an order for the checkout, grouped by warehouse and promotion. */
export const drawWarehouseOrders = (priced: Quote, origin: string): WarehouseOrder[] =>
  priced.parcels.map((parcel) => ({
    warehouseInfo: {
      warehouseCode: parcel.warehouse.code,
      warehouseName: parcel.warehouse.name,
      isSelfSupport: !parcel.warehouse.vendorId,
    },
    activityOrderList: drawActivityOrders(priced, parcel, origin),
  }));

function drawActivityOrders(priced: Quote, { lines }: Parcel, origin: string): ActivityOrder[] {
  const together = new Map<number | undefined, QuotedLine[]>();
  for (const line of lines) {
    // Gifts and exchange goods carry the id of their promotion, so they land beside the goods of
    // that promotion. Lines without one share the key `undefined`. Goods in promotion 7, a gift
    // with `giftOf` 7 and a plain line thus make two entries: 7 with two lines, and `undefined`
    // with one.
    const key = line.giftOf ?? line.exchangeOf ?? groupOf(priced.groups, line)?.promotion.id;
    together.set(key, [...(together.get(key) ?? []), line]);
  }
  // A `Map` keeps the order of insertion, so the entries follow the first line of each promotion.
  return [...together].map(([id, members]) => {
    const gifts = members.filter(({ giftOf }) => giftOf);
    const goods = members.filter(({ giftOf }) => !giftOf);
    const group = priced.groups.find(({ promotion }) => promotion.id === id);
    // Used when the quote has no group for the id: the exchange id alone then makes a small match
    // that counts as satisfied. Entries with neither get null.
    const exchange = members.find(({ exchangeOf }) => exchangeOf)?.exchangeOf;
    return {
      activityExist: Boolean(group),
      activityMatchedLine:
        (group && matched(priced, group)) ??
        (exchange ? { activity: { id: exchange, code: 'exchange', satisfied: true } } : null),
      orderLineGroups: [
        {
          orderLineList: goods.map((line) => drawGoods(line, origin)),
          giftOrderLineList: gifts.map((line) => drawGoods(line, origin)),
        },
      ],
      orderLineGroupSize: goods.length,
      orderLineQuantitySize: piecesIn(goods),
      giftOrderLineQuantitySize: piecesIn(gifts),
    };
  });
}

const piecesIn = (lines: QuotedLine[]) => lines.reduce((sum, { quantity }) => sum + quantity, 0);

function matched({ lines }: Quote, group: PromotionGroup): ActivityOrder['activityMatchedLine'] {
  const { promotion, isReached } = group;
  // Counts over the whole quote, not just this parcel, so a promotion spread over two warehouses
  // shows the same number of gifts in both. Gifts with a problem don't count.
  const gifts = lines.filter(({ giftOf, problem }) => giftOf === promotion.id && !problem);
  return {
    activity: {
      id: promotion.id,
      code: codeOf(promotion),
      label: promotion.label,
      satisfied: isReached,
    },
    display: displayOf(group, piecesIn(gifts)),
  };
}

function drawGoods(line: QuotedLine, origin: string): OrderGoods {
  const { goods, sku, isMemberPrice, deal } = line;
  // `oldCostPrice` is the price to compare with: at a normal price of 100 and a member price of
  // 80, a line with `isMemberPrice` 1 gets 100 and any other gets 80. Attributes and `sku.values`
  // are paired by position, so their order must agree; a missing value becomes an empty text.
  return {
    lineId: line.id,
    skuName: goods.name,
    mainImage: `${origin}/pictures/goods/${sku.id}.svg`,
    brandImage: brandPicture(goods, origin),
    supportReturn: !goods.isNotReturnable,
    barcode: sku.barcode,
    attrs: goods.attributes.map(({ name }, at) => ({
      attrKey: name,
      attrVal: sku.values[at] ?? '',
    })),
    extra: goods.parts ? { sourceType: 1, comboItem: 1 } : {},
    masterId: masterIdOf(line),
    marketingActivityType: deal && activityTypeOf(deal),
    isMemberPrice,
    preferSalePrice: line.price,
    oldCostPrice: isMemberPrice === 1 ? line.normalPrice : line.memberPrice,
    unit: goods.unit,
    quantity: line.quantity,
    ...(goods.isEbook && { bizCode: EBOOK_ORDER }),
  };
}
