/*
 * Checks which native bridge `PayMent` picks for a channel and what it reports when there is none.
 * Fake bridges are put into `NativeModules` before each test and removed afterwards, so a test may
 * replace one freely.
 */
import { Linking, NativeModules } from 'react-native';
import { PayMent } from './PayMent';

const bridges = ['RNAliPayBridgeModule', 'RNWeiXinBridgeModule', 'RNUnionPayBridgeModule'];
const Pay = jest.fn();
const isInstall = jest.fn((_, tell) => tell(true));

beforeEach(() => {
  // Forgets the calls but keeps the implementations, so `isInstall` goes on answering true.
  jest.clearAllMocks();
  for (const bridge of bridges)
    NativeModules[bridge] = {
      isInstall,
      // Puts the bridge's name before the arguments, so one mock shows which bridge was used.
      Pay: (request: object, tell: () => void) => Pay(bridge, request, tell),
    };
});
afterEach(() => {
  for (const bridge of bridges) delete NativeModules[bridge];
});

test.each([
  ['1', 'RNAliPayBridgeModule', {}],
  ['2', 'RNWeiXinBridgeModule', {}],
  ['3', 'RNUnionPayBridgeModule', {}],
  ['25', 'RNUnionPayBridgeModule', { SEName: '25' }],
])('channel %s pays through %s', (channel, bridge, more) => {
  expect(PayMent.pay({ channel, tradeNo: 'T1' })).toBe(true);
  expect(Pay.mock.calls).toEqual([
    [bridge, { channel, tradeNo: 'T1', ...more }, expect.any(Function)],
  ]);
});

test('a channel that nobody knows fails at once, and an absent bridge says nothing', () => {
  const tell = jest.fn();
  PayMent.pay({}, tell);
  expect(tell).toHaveBeenCalledWith({
    success: false,
    error: 'not available pay channel',
    errorMessage: '未知支付渠道',
  });
  // The check for silence below must not see the call made above.
  tell.mockClear();
  NativeModules.RNWeiXinBridgeModule = {};
  expect(PayMent.pay({ channel: '2' }, tell)).toBe(false);
  // Channel 25 can pay through the UnionPay bridge, but `isInstall` knows no wallet for it and
  // stays silent.
  PayMent.isInstall('25', tell);
  expect(tell).not.toHaveBeenCalled();
  PayMent.isInstall('1', tell);
  // The bridge gets the code as a number, not as the string `'1'`.
  expect(isInstall.mock.calls[0]?.[0]).toBe(1);
  expect(tell).toHaveBeenCalledWith(true);
});

test.each([true, false])(
  'without its bridge, the phone tells whether Alipay is there: %p',
  async (isThere) => {
    // A bridge without `isInstall` leads to the question by link.
    NativeModules.RNAliPayBridgeModule = {};
    const ask = jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(isThere);
    const answer = await new Promise((tell) => PayMent.isInstall('1', tell));
    expect(answer).toBe(isThere);
    expect(ask).toHaveBeenCalledWith('alipays://platformapi/startapp');
  },
);
