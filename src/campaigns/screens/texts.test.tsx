/*
 * Opens the marketing list and the activity details as a supplier and checks the texts that these
 * screens show. The list test replaces the answer of `treeInfoPage` with fixed rows, while the
 * tests of the details use campaigns that the started platform already holds. The platform has to
 * be started before a screen is opened, since the screen gets its data from there.
 */
import { formatStringTime } from '@/kernel/format';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { answerWith, seeInRow, tap } from '../../../tests/support/steps';

const row = {
  ...{ operatorId: 1004, shopId: 20005, toolId: '20101' },
  ...{ startAt: formatStringTime('2028-02-01'), expiredAt: formatStringTime('2028-02-29') },
  ...{ orderCount: 7, orderAmountCount: 12300, orderRealAmountCount: 4500 },
  ...{ discountAmountCount: 670, estimatedBonus: 8900 },
};
/**
 * The three tool types read the same `row` differently: `discountAmountCount` 670 is money for the
 * first (¥6.7) but a number of gifts for the second (670), and the third shows `estimatedBonus`
 * 8900 as ¥89.
 */
const rows = [
  { ...row, id: 1, name: '满减', toolType: 'PER_DEDUCTION', flowingStatus: 1 },
  { ...row, id: 2, name: '满赠', toolType: 'EMIT_FREE_GIFT', flowingStatus: 3 },
  { ...row, id: 3, name: '铺店', toolType: 'AUTU_SET_SHOP', flowingStatus: 7 },
];
const days = '活动时间：2028-02-01至2028-02-29';
/**
 * Amounts are given in fen: 12300 shows as ¥123 and 4500 as ¥45.
 */
const orders = ['订单总金额：¥123', '完成订单金额：¥45'];

test('activities tell what came of them, and what can still be done', async () => {
  const platform = await startPlatform('supplier');
  answerWith(platform, 'treeInfoPage', { data: rows, total: 3 });
  await openScreen('TabSupplierMarketing');
  await seeInRow(
    ...['满减', '未开始', days, '下单总数：7', '优惠总金额：¥6.7', ...orders],
    ...['使失效', '查看', '复制活动'],
    ...['满赠', '已结束', days, '下单总数：7', '已赠商品数：670', ...orders, '查看', '复制活动'],
    ...['铺店', '待审核', days, '下单总数：7', '预估奖金：¥89', ...orders, '查看', '复制活动'],
  );
});

test('what is over can be copied, not ended', async () => {
  const platform = await startPlatform('supplier');
  const id = platform.state.campaigns.find(({ body }) => body.name === '双十二满减')?.id ?? 0;
  await openScreen('ActivityDetail', { item: { id, operatorId: 1001, shopId: 20005 } });
  await seeInRow('满减活动', '已结束', '活动名称', '双十二满减');
  await seeInRow('活动相关订单详情请在PC端查看', '复制活动');
});

test.each([
  [
    92023,
    ['使用条件', '金额大于或等于300元', '活动商品', '已选2个商品，共2个规格'],
    ['优惠方式', '扣减金额30元', '活动时间'],
  ],
  [
    92022,
    ['使用条件', '金额大于或等于150元', '活动商品', '已选1个商品，共1个规格'],
    ['优惠方式', '单笔订单可领取赠品1pcs', '赠送商品', '已选2个规格', '活动时间'],
  ],
  [92021, ['商品优惠设置', '已选1个商品，共1个规格', '活动时间'], ['用户来源', 'H5/微信/IOS/安卓']],
])('the details of %i', async (id, ...parts) => {
  await startPlatform('supplier');
  await openScreen('ActivityDetail', { item: { id, operatorId: 1004, shopId: 20005 } });
  for (const texts of parts) await seeInRow(...texts);
  await tap('使失效');
  await seeInRow('失效后活动停止，确认失效？');
});
