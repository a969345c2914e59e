/*
 * Checks the payment rules that turn platform data into rows, names and texts, without drawing a
 * screen. The tables feed one input per row through the same call, so a new case is usually one
 * more row. Two small builders fill in just the fields a rule reads. The last test is about time
 * rather than text: it runs `askPatiently` on fake timers against an answer that is slow and then
 * one that fails.
 */
import type { PayResult } from '@/domain/payment/api';
import { askPatiently } from '@/domain/payment/askPatiently';
import { payStateOf } from '@/domain/payment/friendPay';
import type { CashierDetail } from '../api';
import { stateOf, toChannelRows } from './channelRows';
import { orderNumbers, payMethodText } from './resultTexts';
import { timeLeftText } from './voucher';

const detail = (...names: string[]): Partial<CashierDetail> => ({
  payChannelGroups: names.map((channelName) => ({ payChannels: [{ channelName }] })),
});

// Two channels go in and three rows come out: the friend row has no channel of its own in the
// input but is added behind WeChat.
test('the cashier lists what it knows, and a friend after WeChat', () => {
  const names = (...channels: string[]) =>
    toChannelRows(detail(...channels)).map(({ name }) => name);
  expect(names('adapay-wechatpay-app', 'masgetpay')).toEqual([
    '微信支付',
    '邀请微信好友代付',
    '银联钱包',
  ]);
  // `toString` exists on every plain object, so a lookup by channel name must not take an
  // inherited property for a known channel.
  expect(names('alipay-wap', 'toString')).toEqual([]);
});

// The threshold is inclusive: 499999 fen is one too few, 500000 is enough. A threshold of 0 still
// counts as set, and without `b2bPayEnable` the row shows as absent whatever the amount.
test.each([
  [499999, { b2bPayEnable: true, b2bPayThreshold: 500000 }, 'greyed'],
  [500000, { b2bPayEnable: true, b2bPayThreshold: 500000 }, 'usable'],
  [1, { b2bPayEnable: true, b2bPayThreshold: 0 }, 'usable'],
  [500000, { b2bPayThreshold: 500000 }, 'absent'],
])('online banking for %d fen with %j is %s', (amount, shop, state) => {
  const [row] = toChannelRows(detail('adapay-b2b-pc'));
  expect(row && stateOf(row, amount, shop)).toBe(state);
});

const result = (more: Partial<PayResult>): PayResult => ({ orderId: 9, ...more });
const entry = (payChannel: string, payStatus = 'PAY_SUCCESS') => ({ payChannel, payStatus });

// Only paid entries are named, and each name once, so the app and web channels of one wallet give
// a single 支付宝. A list with nothing but unpaid entries gives an empty text, while an empty list
// gives the general one.
test.each([
  [
    [entry('adapay-alipay-app'), entry('adapay-alipay-app'), entry('masgetpay', 'UNPAID')],
    '支付宝',
  ],
  [[entry('adapay-alipay-app'), entry('masgetpay')], '支付宝、银联钱包'],
  [[entry('adapay-alipay-wap'), entry('adapay-alipay-app')], '支付宝'],
  [[entry('adapay-wechatpay-h5')], '微信支付'],
  [[entry('masgetpay', 'UNPAID')], ''],
  [[], '线上支付'],
])('%j was paid by %j', (paidJournalList, text) => {
  expect(payMethodText(result({ paidJournalList }), false)).toBe(text);
  expect(payMethodText(result({ paidJournalList }), true)).toBe('货到付款');
});

test('a result names its orders, else the purchase', () => {
  expect(orderNumbers(result({ subOrderIds: [1, 2] }))).toBe('1、2');
  expect(orderNumbers(result({}))).toBe('9');
});

test.each([
  [[100, 201], 'unpaid'],
  [[200, 300, 301, 302, 400, 401], 'paid'],
  [[500, 501, 502, 503, 504, 505], 'closed'],
  [[506, 101, undefined], 'other'],
])('orders in the states %j are %s for whoever was asked to pay', (codes, state) => {
  // Comparing whole lists shows which code of a group went wrong, where a single flag would not.
  expect(codes.map(payStateOf)).toEqual(codes.map(() => state));
});

// Days lose their leading zero, while hours, minutes and seconds keep it.
test.each([
  [{ d: '01', h: '02', m: '00', s: '09' }, '1天02小时09秒'],
  [{ d: '00', h: '00', m: '05', s: '09' }, '05分09秒'],
  [{ d: '00', h: '00', m: '00', s: '00' }, '00秒'],
])('%j is left: %s', (parts, text) => {
  expect(timeLeftText(parts)).toBe(text);
});

test('on a slow network an answer from before the payment is not the last word', async () => {
  jest.useFakeTimers();
  let state = 'UNPAID';
  const ask = jest.fn(async () => {
    const answer = state;
    await new Promise((done) => setTimeout(done, 3100));
    return answer;
  });
  // The first answer is fixed as UNPAID at 0 ms but arrives at 3100, after the state changed at
  // 1500. A second question takes another 3100 ms, which fits into the 8000 ms that are advanced
  // in total.
  const asking = askPatiently(ask, (answer) => answer === 'PAY_SUCCESS');
  await jest.advanceTimersByTimeAsync(1500);
  state = 'PAY_SUCCESS';
  await jest.advanceTimersByTimeAsync(6500);
  expect(await asking).toBe('PAY_SUCCESS');

  // If no answer comes at all, it isn't tried for another 30 seconds.
  ask
    .mockClear()
    .mockImplementation(
      () => new Promise((_, fail) => setTimeout(() => fail(new Error()), 30_000)),
    );
  // Every answer would be final here, so just the missing one can lead to undefined. The failure
  // comes at 30 seconds and must not reject.
  const failing = askPatiently(ask, () => true);
  await jest.advanceTimersByTimeAsync(31_000);
  expect(await failing).toBeUndefined();
  expect(ask).toHaveBeenCalledTimes(1);
  jest.useRealTimers();
});
