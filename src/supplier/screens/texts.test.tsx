/*
 * Checks which texts each supplier page makes of one known answer. A single table names the page,
 * the taps that lead to the part in question, the path whose answer is replaced, and the texts
 * expected. Because the fixtures use distinct figures, a text that shows the wrong field can't
 * pass for the right one.
 */
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { answerWith, seeInRow, tap } from '../../../tests/support/steps';

const sold = { orderCount: 3, quantity: 17, totalAmount: 45.6 };
const attributes = [{ attrKey: '口味', attrVal: '原味' }];
/**
 * Prices are in hundredths: 100, 200 and 300 must read ¥1, ¥2 and ¥3. The three quantities differ
 * so that real, warning and sellable stock can't be mixed up.
 */
const sku = {
  ...{ operatorId: 1004, status: 1, attributes },
  ...{ basePrice: 100, originalPrice: 200, defaultPrice: 300 },
  ...{ realQuantity: 40, warningQuantity: 50, sellableQuantity: 60 },
};
/**
 * The same three prices under the names that the goods' own detail uses, where they must come out
 * as the same texts.
 */
const extraPrice = { defaultBasePrice: 100, defaultOriginalPrice: 200, defaultPrice: 300 };
/**
 * Shop 20005 is the logged-in supplier's own, and status -2 must be told as 停止销售.
 */
const item = {
  ...{ id: 201901, name: '脆饼', status: -2, version: 7, categoryName: '零食', brandName: '绿源' },
  skuInfos: [{ id: 1, shopId: 20005, attributes, extraPrice }],
};
/**
 * Numbers and lists need wording here: 31 becomes 31家, and the two categories are joined as 水饮、乳品.
 */
const provider = {
  ...{ vendorPartnershipId: 1, operatorId: 2, name: '洛阳', status: 0, salesAreaName: '洛阳市' },
  ...{
    storeNum: 31,
    categoryNames: ['水饮', '乳品'],
    skuCount: 32,
    contractPeriodAt: '2028-02-29',
  },
};
/**
 * Business mode 5 must read 批发商. Only the front of the identity card is given, so the expected
 * texts don't mention it.
 */
const shop = {
  ...{ id: 20005, name: '绿源', shopNames: '绿源食品厂', sloganInfo: '好味道', address: '临沂' },
  ...{ extra: { contactName: '李', contactMobile: '13800000005' }, businessMode: 5 },
  ...{ companyName: '绿源公司', tin: '9137', identificationFrontUrl: 'front.png' },
};

/** In none of the answers two figures are alike. */
test.each([
  {
    ...{ page: 'TabSupplierGoods', taps: [], path: 'searchItemStatistics' },
    answer: {
      data: [
        { id: 1, name: '在售', isPublish: true, status: -1, ...sold },
        { id: 2, name: '停售', isPublish: false, status: -2, ...sold },
      ],
      total: 2,
    },
    texts: [
      ...['在售', '订单量：3', '销售件数：17', 'GMV：¥ 45.6'],
      ...['停止销售', '未发布', '停售', '订单量：3'],
    ],
  },
  {
    ...{ page: 'SupplierGoodsDetail', taps: ['上架概况'], path: 'publishedAreaSkus' },
    answer: [
      { operatorName: '朝阳', onShelfCount: 1, areaSkuList: [sku] },
      { operatorName: '西湖', onShelfCount: 0, areaSkuList: [{ ...sku, status: -1 }] },
    ],
    texts: [
      ...['已发布区域 （共 2个， 1个已上架）', '朝阳', '口味: 原味 ', '已上架'],
      ...['底价：¥1', '建议零售价：¥2', '售价：¥3', '实际库存：40', '预警库存：50', '可销库存：60'],
      ...['商品详情预览', '西湖', '口味: 原味 ', '未上架'],
    ],
  },
  {
    ...{ page: 'SupplierGoodsDetail', taps: ['上架概况'], path: 'publishedAreaSkus', answer: null },
    texts: ['已发布区域 （共 0个， 0个已上架）'],
  },
  {
    ...{ page: 'SupplierSetStock', taps: [], path: 'queryBySkuId', answer: null },
    texts: ['设置库存', '商品发布后才能设置库存'],
  },
  {
    ...{ page: 'SupplierGoodsDetail', taps: ['商品属性'], path: 'itemDetail', answer: item },
    texts: ['口味：原味', '底价：¥1', '建议零售价：¥2', '售价：¥3'],
  },
  {
    ...{ page: 'SupplierGoodsDetail', taps: ['商品属性', '其他属性'], path: 'itemDetail' },
    answer: item,
    texts: [
      ...['商品ID', '201901', '所属类目', '零食', '品牌', '绿源', '是否可退', '否'],
      ...['商品状态', '停止销售'],
    ],
  },
  {
    ...{ page: 'TabSupplierInfo', taps: [], path: 'operator/page', answer: [provider] },
    texts: [
      ...['入驻中', '洛阳', '服务区域', '洛阳市', '服务门店', '31家', '品类', '水饮、乳品'],
      ...['SKU数量', '32', '服务商合同期限', '2028-02-29'],
    ],
  },
  {
    ...{ page: 'TabSupplierInfo', taps: [], path: 'operator/page', answer: null },
    texts: ['待处理', '暂无服务商'],
  },
  {
    ...{ page: 'SupplierBrandInfo', taps: [], path: 'item/shop/single', answer: shop },
    texts: [
      ...['品牌商名称', '绿源', '品牌商全称', '绿源食品厂', '品牌宣传语', '好味道'],
      ...['联系人', '李', '手机号', '13800000005', '地址', '临沂', '经营模式', '批发商'],
      // One side of an identity card alone proves nothing.
      ...['公司名称', '绿源公司', '社会统一信用代码', '9137', '如需编辑品牌信息，请联系客服协助'],
    ],
  },
  {
    ...{ page: 'TabSupplierBrandEngine', taps: ['全部功能'], path: 'sales/group/0' },
    answer: {
      data: [{ salesAmount: 12345.6, orderAvgAmount: 3, orderCount: 4, buyerCount: 2 }],
    },
    texts: ['GMV', '1.23万', '订单量', '4', '57', '终端覆盖', '客单价', '3', '下单门店数', '2'],
  },
])('what $page tells of $path after $taps', async ({ page, taps, path, answer, texts }) => {
  // The answer is in place before the page opens, as the page asks at once. A null answer must
  // lead to an empty state or zero counts, not to a crash.
  answerWith(await startPlatform('supplier'), path, answer);
  // Every page gets the same parameters, whether it reads them or not; the casts fit them to the
  // type of one page.
  await openScreen(
    page as 'SupplierGoodsDetail',
    { itemId: 201901, skuId: 1 } as { itemId: number },
  );
  // Taps run in turn, since a later one may exist only after an earlier one, as 其他属性 after 商品属性.
  for (const name of taps) await tap(name);
  // The order of the texts is part of the expectation, so each value is tied to its label. Large
  // sums are shortened on the way: 12345.6 is expected as 1.23万.
  await seeInRow(...texts);
});
