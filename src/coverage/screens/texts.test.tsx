/*
 * Gives the coverage screens made-up answers and checks the texts they turn them into, mainly as
 * rows of neighbouring texts. The answers are set before the page opens, so its first load already
 * gets them. Codes, amounts and missing values are chosen so that a wrong label or a raw undefined
 * would show. Two tests also record requests, to see which filters are sent and that a tap on a
 * pending operator sends nothing.
 */
import { screen, waitFor } from '@testing-library/react-native';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { answerWith, listenTo, seeInRow, tap } from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test('a partner stands in the list and on his page with his own terms', async () => {
  // The codes must come out as words: status -1 as 不可用, cooperationMode 2 as 服务费模式 with its 6.5%,
  // logisticsMode 1 as 集货模式. The partner carries just the id of his industry, whose name 百货 comes
  // from a second answer.
  const partner = {
    ...{ industryId: 7, name: '洛阳中心', status: -1, address: '九都路', salesAreaName: '洛阳市' },
    ...{ storeNum: 12, businessScale: '中型', avgDeliverTime: '2天', contactName: '李' },
    ...{ contactMobile: '13800000005', cooperationMode: 2, feeRate: 6.5 },
    ...{ settlementPeriod: 'T+7', logisticsMode: 1 },
  };
  answerWith(platform, 'operatorPaging', { data: [partner], total: 1 });
  answerWith(platform, 'industry/query/id', { name: '百货' });
  await openScreen('SupplierAreaManage');
  await seeInRow(
    ...['不可用', '洛阳中心', '合作模式：服务费模式（6.5%）', '销售区域：洛阳市'],
    ...['覆盖门店：12', '业务规模：中型', '平均送达时间：2天'],
  );
  await tap('洛阳中心');
  await seeInRow(
    ...['不可用', '洛阳中心', '九都路', '销售区域：洛阳市', '联系人', '李'],
    ...['联系电话', '13800000005', '所属行业', '百货', '合作模式', '服务费模式', '费率', '6.5%'],
    ...['结算周期', 'T+7', '物流模式', '集货模式'],
  );
});

test('partners are filtered by their terms and their state together', async () => {
  const sent = listenTo(platform, 'operatorPaging');
  await openScreen('SupplierAreaManage');
  // The taps go in pairs, the filter first and then its entry. The second choice must keep the
  // first.
  for (const name of ['选择合作模式', '服务费模式', '选择状态', '不可用']) await tap(name);
  const all = { pageNo: '1', pageSize: '20' };
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...all, cooperationMode: '2', status: '-1' }));
  // Before a choice is made the filters are left out of the request altogether, not sent empty.
  expect(sent[0]).toEqual(all);
});

test('a province tells what is sold through each of its operators, and 0 of what nobody counts', async () => {
  const opened = { operatorId: 1, operatorName: '南昌', status: 1 };
  const told = {
    ...{ orderAmount: 99.5, orderAvgAmount: 49.75, storeNum: 12, orderCount: 2 },
    ...{ avgDeliverTime: '2天', businessScale: '中型', salesAreaCount: 3, salesAreaName: '红谷滩' },
  };
  // One operator with figures, one without and one under way. Later keys win in a spread, so the
  // status 2 of the third replaces the 1 from opened.
  const operatorSalesList = [
    { ...opened, ...told },
    { ...opened, operatorId: 2, operatorName: '九江' },
    { ...opened, ...told, operatorId: 3, operatorName: '赣州', status: 2 },
  ];
  const province = { provinceId: 36, provinceName: '江西省', operatorSalesList };
  // Stands first in the answer, so the test has to choose 江西省 itself.
  const others = { provinceId: 35, provinceName: '福建省', noBindOperatorCount: 9 };
  answerWith(platform, 'operatorsByProvinceMap', [
    others,
    { ...province, noBindOperatorCount: 4, noBindOperatorStoreCount: 56 },
  ]);
  await openScreen('SupplierAreaBindShow');
  await tap('江西省');
  const sold = ['覆盖门店：12', '订单量：2', '平均送达时间：2天', '业务规模：中型'];
  await seeInRow('江西省', '可开通区域：4', '可覆盖门店数：56');
  await seeInRow('南昌', '已开通', '销售金额：¥99.5', '客单价：¥49.75', ...sold);
  await seeInRow('销售区域：', '收起(3)', '红谷滩');
  // Figures that are missing from the answer must read as 0, with the currency sign kept for
  // amounts.
  await seeInRow('九江', '已开通', '销售金额：¥0', '客单价：¥0', '覆盖门店：0', '订单量：0');
  // Listening begins right before the tap, so an empty record means that this tap sent nothing.
  const applied = listenTo(platform, '/advert/application');
  await tap('赣州，处理中');
  expect(applied).toEqual([]);
  await seeInRow('赣州', '处理中', '覆盖门店：12', '业务规模：中型', '平均送达时间：2天');
  // Catches a missing value that was put into a text anywhere on the page, beyond the rows checked
  // above.
  expect(screen.queryByText(/undefined|null/)).toBeNull();
});

test('a provider tells who he is, and what was agreed with him', async () => {
  const areaDetailInfo = {
    ...{ status: 1, name: '洛阳', salesAreaName: '洛阳市', storeNum: 12, categoryNames: ['水饮'] },
    ...{ skuCount: 34, contractPeriodAt: '2028-02-29' },
  };
  const operatorShopDetailInfo = {
    ...{ area: '河南省', address: '九都路', userName: '李', phone: '010-1234', industry: '百货' },
    ...{ logisticsMode: '自行发货', orderMode: '快递订单' },
  };
  // Several values are put together or translated: dayType T and tdays 7 give T+7, cooperationMode
  // 1 gives 底价服务费, status 1 gives 是 and settleMethod 1 gives 自动分账.
  const operatorRuleHeadInfo = {
    ...{ cooperationMode: 1, status: 1, orderStatus: '已完成', dayType: 'T', tdays: 7 },
    ...{ executionDays: 2, channelRate: '0.6%', regionServiceRate: '5%' },
    ...{ platformServiceRate: '1%', settleMethod: 1 },
  };
  const told = { areaDetailInfo, operatorShopDetailInfo, operatorRuleHeadInfo };
  answerWith(platform, 'operator/detail', told);
  // The ids are arbitrary, as the answer is the same for whatever is asked.
  await openScreen('SupplierServiceInfo', { vendorPartnershipId: 1, operatorId: 2 });
  await seeInRow('已覆盖', '洛阳');
  await tap('基础信息');
  await seeInRow(
    ...['服务区域', '洛阳市', '服务门店', '12家', '品类', '水饮', 'SKU数量', '34'],
    ...['服务合同期限', '2028-02-29', '所在省市区', '河南省', '详细地址', '九都路', '联系人', '李'],
    ...['联系电话', '010-1234', '所属行业', '百货', '物流模式', '自行发货', '门店配送模式'],
    ...['快递订单', '合作模式', '底价服务费', '是否分账', '是', '订单状态', '已完成', '结算周期'],
    ...['T+7', '间隔时间', '2', '通道费率', '0.6%', '区域运营商服务费率', '5%'],
    ...['平台服务费率', '1%', '分账方式', '自动分账'],
  );
});

test('a region tells how many of its shops are reached, of each kind', async () => {
  // The country and the province share these counts, so 30/1,200 must appear in both rows, with a
  // separator for thousands. The kind of shop has its own 4/50.
  const shops = { count: 30, totalCount: 1200 };
  const statisticDetailInfoList = [{ channelName: '便利店', count: 4, totalCount: 50 }];
  const row = { ...shops, statisticName: '河南省', statisticType: 1, statisticId: 41, status: 1 };
  const topStatisticInfo = { ...row, statisticName: '全国', statisticType: 0 };
  const vendorMarketingStatisticInfoList = [{ ...row, statisticDetailInfoList }];
  answerWith(platform, 'statisticVendorAuth', {
    result: { topStatisticInfo, vendorMarketingStatisticInfoList },
  });
  await openScreen('SupplierAreaManager');
  await seeInRow('全国', '整体覆盖情况', '30/1,200', '河南省');
  await seeInRow('整体覆盖情况', '30/1,200', '便利店', '4/50');
});

// Both cases carry a rate and an order mode, but they count only in the first. With
// cooperationMode 1 and logisticsMode 1 the phone must follow 委托服务商配送 directly, which proves that
// neither is told.
test.each([
  [
    { cooperationMode: 2, feeRate: 6.5, logisticsMode: 2, orderMode: 2 },
    ['服务费模式', '物流模式', '自行发货', '门店配送模式', '线下配送', '拟合作服务费率', '6.5%'],
  ],
  [
    { cooperationMode: 1, feeRate: 6.5, logisticsMode: 1, orderMode: 2 },
    ['底价模式', '物流模式', '委托服务商配送'],
  ],
])('terms that are agreed, %j, are told as they were sent', async (terms, texts) => {
  // Two operators, to see their names joined as 郑州、洛阳.
  const operatorsList = [
    { id: 1, name: '郑州' },
    { id: 2, name: '洛阳' },
  ];
  const result = { ...terms, applicantTel: '010-1234', operatorsList };
  answerWith(platform, 'getCoverOperators', { result });
  const statisticDetailInfoList = [{ channelName: '便利店', totalCount: 50 }];
  // Status 1 opens the summary in place of the form. The shop counts come from this row and not
  // from the loaded terms, and 1200 is shown here without a separator.
  await openScreen('SupplierAreaManagerCover', {
    ...{ statisticName: '河南省', statisticType: 1, statisticId: 41, status: 1, totalCount: 1200 },
    statisticDetailInfoList,
  });
  await seeInRow('河南省', '1200 终端', '便利店', '50', '覆盖服务商', '郑州、洛阳');
  await seeInRow('合作模式', ...texts, '联系电话', '010-1234');
});
