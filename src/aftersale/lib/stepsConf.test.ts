/*
 * Pins down which step titles stepsConf gives for a kind of claim and a status code, and which
 * index it calls the present one. The conf helper builds a small claim and reduces the result to
 * titles and index, which both tests then compare.
 */
import { stepsConf } from './stepsConf';

const GOODS = ['提交申请', '商家审核', '商家收货'];

const conf = (value: string, code: number, isOnePieceShipping = '1') => {
  const { stepConfig, current } = stepsConf({
    reverseOrderId: 1,
    orderId: 1,
    reverseType: { value },
    status: { code },
    extra: { isOnePieceShipping },
  });
  return [stepConfig.map(({ title }) => title), current];
};

// An index equal to the count means that all steps are done, as for a return at 191. The toString
// row guards the own-property check: without it the lookup would find a method inherited from
// Object.prototype.
test.each<[kind: string, code: number, steps: string[], current: number]>([
  ['return', 100, [...GOODS, '退款处理', '售后完成'], 0],
  ['return', 130, ['提交申请', '商家审核', '待商家验货', '退款处理', '售后完成'], 2],
  ['return', 161, [...GOODS, '待平台退款', '售后完成'], 3],
  ['return', 191, [...GOODS, '退款处理', '售后完成'], 5],
  ['return', 200, [...GOODS, '退款处理', '售后完成'], -1],
  ['return', -191, [...GOODS, '退款处理', '退款失败'], 4],
  ['replacement', 170, [...GOODS, '待商家换货', '售后完成'], 3],
  ['replacement', 191, [...GOODS, '退款处理', '售后完成'], 5],
  ['replacement', 210, [...GOODS, '售后完成'], 3],
  ['only_refund', 102, ['提交申请', '商家审核', '售后取消'], 2],
  ['only_refund', 210, ['提交申请', '商家审核', '退款处理', '售后完成'], 3],
  ['only_refund', -191, ['提交申请', '商家审核', '退款处理', '售后完成', '退款失败'], 4],
  ['cod_cancel', 210, ['提交申请', '待商家审核', '售后完成', '售后完成'], 3],
  ['cod_cancel', -191, ['提交申请', '待商家审核', '售后完成', '退款失败'], 4],
  ['toString', 110, [], -1],
])('a claim for %s at %i has its steps', (kind, code, steps, current) => {
  expect(conf(kind, code)).toEqual([steps, current]);
});

// The pick-up claim comes first on purpose: if its title were written into the shared steps, the
// second call would show it too.
test('goods that the merchant fetches wait for him, in this claim alone', () => {
  expect(conf('return', 130, '0')[0]).toContain('待商家取货');
  expect(conf('return', 130)[0]).toContain('待商家验货');
});
