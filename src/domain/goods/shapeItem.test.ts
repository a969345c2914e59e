/*
 * Checks how the two answers about an item, static and dynamic, are shaped for display. Small
 * builders supply a minimal answer, and each case adds just the fields that matter to it:
 * precedence of names, the promotion that sets the price, the purchasable count, and the grouping
 * of promotions.
 */
import {
  checkUrl,
  formatProviderDynamicData,
  formatProviderStaticData,
  getSelectedSkuLabel,
  shownPrice,
} from './shapeItem';
import type { ItemDynamicRender } from './types';

/**
 * The server's time in every answer, so the results don't depend on the clock.
 */
const NOW = 1_000_000;
/**
 * The chosen SKU 7 is also the one in the list; fields in `render` override the defaults.
 */
const shape = (render: Partial<ItemDynamicRender>) =>
  formatProviderDynamicData(7, { selectedSkuId: 7, currentTime: NOW, ...render }, [
    { id: 7, itemId: 1, price: 0, originalPrice: 0, areaSku: {} },
  ]);
/**
 * With `startAt` 0 it is already running at `NOW`, and it has 5 ms left.
 */
const promotion = (code: string, activityPrice: number, startAt = 0, extra = {}) => ({
  activityForSku: { activityPrice, activity: { code, startAt, expiredAt: NOW + 5, extra } },
});

test("what the operator says of an item goes before the item's own", () => {
  // The operator's status −1 beats the item's 1. SKU 8 has no `areaSku`, so it gets a minimum of
  // 1, and its missing original price counts as 0, which leaves 5 as the maximum.
  const shaped = formatProviderStaticData({
    itemStaticData: {
      item: { id: 1, name: 'own', status: 1, areaItem: { name: 'area', status: -1 }, extra: null },
      skuList: [
        { id: 7, itemId: 1, price: 1, originalPrice: 5, areaSku: { name: 'sku', image: 'a.png' } },
        { id: 8, itemId: 1, price: 1, areaSku: null },
      ],
    },
  });
  expect(shaped).toMatchObject({
    itemInfo: { itemId: 1, itemName: 'area', status: -1, unit: 'pcs', supportOverlay: false },
    skusInfo: [{ name: 'sku', image: 'a.png' }, { areaSku: { minQuantity: 1 } }],
    maxOriginalPrice: 5,
    images: [],
  });
  expect(formatProviderStaticData({ itemStaticData: null })).toBeNull();
});

test.each([
  ['no promotion', {}, { hasSinglePromotion: false, promotionType: null }, 1200],
  ['a price cut', promotion('simple', 990), { promotionType: 'simple', isStart: true }, 990],
  ['one of a category', promotion('simpleCategory', 990), { promotionType: 'simple' }, 990],
  ['one to come', promotion('simple', 990, NOW + 9), { isStart: false, startTimeRest: 9 }, 1200],
  ['a dearer one', promotion('simple', 1300), { hasSinglePromotion: false }, 1200],
  ['an unknown one', promotion('riddle', 1), { hasSinglePromotion: false }, 1200],
  [
    'a presale',
    promotion('presell', 1200, 0, { deposit: '500' }),
    { promotionType: 'presell', presellPay: 500, downloadStartAt: 0, expiredRest: 5 },
    500,
  ],
])('%s is shaped with the price to show', (_, render, expected, price) => {
  // The normal price is 1200: a cut to 990 applies once started, one at 1300 is ignored, and a
  // presale shows its deposit, sent as text, as the number 500.
  const shaped = shape({ channelPrice: 1200, ...render });
  expect(shaped.singlePromotion).toMatchObject(expected);
  expect(shownPrice(shaped)).toBe(price);
});

test.each([
  [{ selectedSkuStock: 30 }, 30],
  [{}, 0],
  [{ purchaseNumLimit: 5, buyOriginalPrice: 0, selectedSkuStock: 30 }, 5],
  // A limit is no stock.
  [{ purchaseNumLimit: 5, buyOriginalPrice: 0, selectedSkuStock: 3 }, 3],
  [{ purchaseNumLimit: 5, buyOriginalPrice: 1, stock: 30, selectedSkuStock: 8 }, 30],
  [{ purchaseNumLimit: 5, buyOriginalPrice: 1, selectedSkuStock: 8 }, 8],
])('of %j %i can be bought', (render, count) => {
  // With a limit of 5 the smaller of limit and stock counts, unless `buyOriginalPrice` is 1: then
  // the limit doesn't cap, and `stock` goes before `selectedSkuStock`.
  expect(shape(render).selectedSkuStock).toBe(count);
});

test('coupons stand apart from the other promotions', () => {
  const [coupon, cut, gift] = [1, 2, 3].map((id) => ({ activity: { id } }));
  // `friendHelp` is left out of the list, so `cut` appears once; `odd` holds no array and adds
  // nothing.
  const { coupons, couponsZB, multiPromotions } = shape({
    activities: { coupon: [coupon], deduction: [cut], friendHelp: [cut], freeGift: [gift], odd: 1 },
  });
  expect({ coupons, couponsZB, multiPromotions }).toEqual({
    coupons: [coupon],
    couponsZB: [],
    multiPromotions: [cut, gift],
  });
});

test('labels and addresses are completed', () => {
  expect(getSelectedSkuLabel([{ attrVal: '红' }, { attrVal: 'XL' }])).toBe('红 / XL');
  expect(getSelectedSkuLabel([])).toBe('默认');
  expect(checkUrl('//host/a.png')).toBe('https://host/a.png');
  expect(checkUrl('http://host/a.png')).toBe('http://host/a.png');
});
