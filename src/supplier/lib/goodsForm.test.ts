/*
 * Checks the path of goods through the form in both directions, with plain objects and no
 * platform. Typed yuan must pass the price rule, then become the cents, groups and picture fields
 * that are sent. For an edit, a record is first read into form values, and those are merged back
 * into the same record, so the last test covers the whole round trip.
 */
import {
  type GoodsFormData,
  priceProblem,
  toEditPayload,
  toFormData,
  toItemPayload,
} from './goodsForm';

// Prices are compared in cents, not as text: 9.99 against 10 is 999 against 1000, while as strings
// '9.99' would come after '10'. Equal prices are refused, and one cent more is enough. A zero
// floor is reported before the two prices are compared.
test.each([
  ['0', '10', '底价不能为0'],
  ['10', '10', '售价必须大于底价!'],
  ['10', '10.01', undefined],
  ['9.99', '10', undefined],
])('goods at the floor of ¥%s for ¥%s: %s', (defaultBasePrice, defaultPrice, problem) => {
  expect(priceProblem({ defaultBasePrice, defaultPrice })).toBe(problem);
});

test('new goods have one SKU, and tell what their category asks for', () => {
  // The empty unit is sent as undefined, which `toEqual` treats like a missing key, so the
  // expected item has none. The original price isn't typed at all and is expected as 0 cents.
  const form: GoodsFormData = {
    ...{ name: '脆饼', brandName: '绿源', unit: '', images: ['a', 'b'], barcode: '1' },
    ...{ defaultBasePrice: '10', defaultPrice: '19.99', originalPriceUnit: '袋' },
    'attribute-1': '临沂',
  };
  const place = { group: '基本属性', id: 1 };
  // The last id of the chain, 6789, becomes the category, while the whole chain travels as JSON
  // text. The first picture is the main one, which leaves only 'b' for the details.
  expect(toItemPayload(form, [12, 345, 6789], [{ ...place, name: '产地' }])).toEqual({
    item: {
      ...{ name: '脆饼', brandName: '绿源', mainImage: 'a', categoryId: 6789 },
      extra: { supportOverlay: '0', supportReturn: '1', categoryList: '[12,345,6789]' },
      otherAttributes: [
        {
          ...{ group: '基本属性', managed: null },
          otherAttributes: [{ ...place, attrKey: '产地', attrVal: '临沂' }],
        },
      ],
      ...{ skuAttributes: [], deliveryFeeTempId: 0 },
    },
    itemDetail: { images: [{ url: 'b' }] },
    skus: [
      {
        ...{ attributes: [], extra: { minQuantity: 1 }, skuCode: '', barcode: '1', enable: true },
        extraPrice: { defaultBasePrice: 1000, defaultPrice: 1999, defaultOriginalPrice: 0 },
        originalPriceUnit: '袋',
      },
    ],
    itemTypeAndAttributeParam: { itemType: 1 },
  });
});

test('all that the form shows is changed, and nothing else', () => {
  const about = { name: '脆饼', brandName: '绿源', unit: '箱' };
  const place = { group: '基本属性', id: 1, attrKey: '产地' };
  // Neither asked for nor named by the category below, so this entry must come back exactly as it
  // went in.
  const kept = { group: '其他', id: 2, attrKey: '口感', attrVal: '脆' };
  const other = { group: '其他', managed: null, otherAttributes: [kept] };
  // Both attributes lie in one group here, but the first names another group itself. That name
  // wins, so the payload is expected to have two groups. `tags`, `weight` and `levels` stand for
  // fields that the form doesn't know and must not lose.
  const record = {
    imageList: [{ url: 'b' }],
    itemInfo: {
      ...{ ...about, categoryId: 3, mainImage: 'a', tags: ['新'] },
      otherAttributes: [{ ...other, otherAttributes: [{ ...place, attrVal: '临沂' }, kept] }],
    },
    skuInfoList: [
      {
        ...{ barcode: '1', originalPriceUnit: '袋', weight: 5 },
        extraPrice: { defaultBasePrice: 1, defaultPrice: 2, defaultOriginalPrice: 3, levels: [4] },
      },
    ],
  };
  const shown = toFormData(record);
  expect(shown).toMatchObject({ ...about, images: ['a', 'b'], 'attribute-1': '临沂' });
  const changed = { name: '薄饼', brandName: '禾田', unit: '盒' };
  // The old main picture moves to second place and 'b' is dropped: 'c' becomes the main picture
  // and only 'a' stays in the details.
  const form: GoodsFormData = {
    ...{ ...shown, ...changed, images: ['c', 'a'], barcode: '9', originalPriceUnit: '罐' },
    ...{ defaultBasePrice: '10', defaultPrice: '20.5', defaultOriginalPrice: '3.3' },
    'attribute-1': '丹东',
  };
  // Passed twice below: as the attributes of the category, which give group and name, and as those
  // that the form shows, which give the value.
  const asked = [{ id: 1, name: '产地', group: '基本属性' }];
  expect(toEditPayload(form, record, asked, asked, [])).toEqual({
    itemDetailParam: { images: [{ url: 'a' }] },
    itemParam: {
      ...{ ...changed, categoryId: 3, mainImage: 'c', tags: ['新'] },
      otherAttributes: [
        { ...other, group: '基本属性', otherAttributes: [{ ...place, attrVal: '丹东' }] },
        other,
      ],
    },
    skuParamList: [
      {
        ...{ ...changed, barcode: '9', originalPriceUnit: '罐', weight: 5 },
        extraPrice: {
          ...{ defaultBasePrice: 1000, defaultPrice: 2050, defaultOriginalPrice: 330 },
          levels: [4],
        },
      },
    ],
  });
});
