/*
 * Checks the messages of the stocking form and its award steps, one table row per case. The first
 * table overrides fields of a complete form, so each answer comes from the single gap in that row.
 */
import { awardFault } from './awards';
import { emptyStocking, type StockingForm, stockingAnswer } from './stocking';

/**
 * Prices and description stay empty, which proves that they are optional.
 */
const complete: StockingForm = {
  ...emptyStocking,
  name: '铺店',
  areas: [{ id: 1, name: '' }],
  products: [{ skuId: 1, name: '', price: 1 }],
  ...{ shops: '10', pieces: '2', startDay: '2028-02-01', endDay: '2028-02-29' },
  awards: [{ rateInput: '80', moneyInput: '100' }],
};

test.each<[Partial<StockingForm>, string]>([
  [{}, '抱歉，您登录的是演示账号，仅用于功能展示'],
  [{ name: '' }, '请输入活动名称'],
  [{ areas: [] }, '请选择参与活动区域'],
  [{ products: [] }, '请选择铺店商品'],
  [{ shops: '' }, '请输入下单门店数'],
  [{ pieces: '' }, '请输入单门店商品采购数'],
  [{ startDay: '' }, '请设置活动时间'],
  [{ endDay: '' }, '请设置活动时间'],
  [{ awards: [] }, '请设置奖励'],
])('a task with %j is answered with %s', (change, answer) => {
  expect(stockingAnswer({ ...complete, ...change })).toBe(answer);
});

// The tested step follows a valid one.
test.each([
  ['0.5', '0.01', undefined],
  ['0', '100', '任务奖励必须大于0%'],
  ['', '100', '任务奖励必须大于0%'],
  ['80', '0', '奖励金额必须大于0'],
])('a step at %s%% for ¥%s: %s', (rateInput, moneyInput, fault) => {
  expect(awardFault([...complete.awards, { rateInput, moneyInput }])).toBe(fault);
});
