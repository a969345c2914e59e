/*
 * Sends real `request` calls through a replaced `fetch` and checks what goes out, what the user is
 * told and where a refusal leads. Before each test the platform is started again; a test then
 * stores its consent or sets the current route, picks an answer with `answerWith`, and makes its
 * calls. Server choice and headers are read from the recorded calls, messages from spies on
 * `toast`, and the way to the login from spies on `NavigationService` and the stored `LOGIN_FROM`.
 */
import { toast } from '@/components/overlay/toast';
import { startPlatform } from '../../tests/support/platform';
import * as appInfo from './appInfo';
import { AGREE_PRIVACY, LOGIN_FROM } from './constants';
import { NavigationService } from './navigation';
import { writeParam } from './param';
import { quietly, request } from './request';
import { initNetWork, initSupplierNetWork } from './requestSetup';
import type { RouteName } from './routes';
import { settings } from './settings';
import { appStorage } from './storage';

type Sent = { url: string; headers: Record<string, string> };

/** Answers every call with the same body and keeps what was sent. */
function answerWith(body: unknown = { success: true }, status = 200) {
  // Returned while still empty and filled as calls are made, so look into it after awaiting the
  // request.
  const sent: Sent[] = [];
  // A plain assignment, not a spy: `restoreAllMocks` does not undo it.
  globalThis.fetch = (async (url: string, init: { headers: Record<string, string> }) => {
    sent.push({ url, headers: init.headers });
    // Strings go out raw, which lets a test send HTML, cut-off JSON or nothing. Each call gets a
    // new `Response`, as a body can be read just once.
    return new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });
  }) as unknown as typeof fetch;
  return sent;
}

beforeEach(async () => {
  // Besides keeping the output quiet, this is the mock whose calls the log test reads.
  jest.spyOn(console, 'log').mockImplementation(() => {});
  await startPlatform();
});
afterEach(() => jest.restoreAllMocks());

const BROADCAST = '/api/promotion/live/broadcast';
const { buyerUrl, supplierUrl } = settings;

// Without consent every path stays with the server of its mode. With consent, buyer mode compares
// the whole path, so "?a=1" already misses the list, while supplier mode looks for a part:
// "/api/item/footprint/list" contains "api/item/footprint".
test.each([
  ['buyer', false, BROADCAST, buyerUrl],
  ['buyer', true, BROADCAST, supplierUrl],
  ['buyer', true, `${BROADCAST}?a=1`, buyerUrl],
  ['buyer', true, '/api/anything', buyerUrl],
  ['supplier', false, '/api/item/footprint/list', supplierUrl],
  ['supplier', true, '/api/item/footprint/list', buyerUrl],
  ['supplier', true, '/api/anything', supplierUrl],
])('%s mode, consent %p: %s goes to %s', async (mode, consent, path, server) => {
  jest.spyOn(appInfo, 'getDeviceId').mockImplementation((done) => done({ DevId: 'device' }));
  // Has to be stored before the set-up below, which reads the consent once.
  await appStorage.set(AGREE_PRIVACY, consent ? '1' : '0');
  const sent = answerWith();
  await (mode === 'buyer' ? initNetWork() : initSupplierNetWork());
  await request(path);
  expect(sent).toEqual([
    {
      url: server + path,
      headers: { guestid: consent ? 'device' : '1', 'device-type': 'APP', appkey: 'qrbwsama' },
    },
  ]);
});

test('a device id that never comes does not hold up the calls', async () => {
  // The callback is never called, so the configuration waits out its limit of 2,000 ms and falls
  // back to "1". The request waits with it.
  jest.spyOn(appInfo, 'getDeviceId').mockImplementation(() => {});
  await appStorage.set(AGREE_PRIVACY, '1');
  const sent = answerWith();
  await initNetWork();
  await request('/api/anything');
  expect(sent[0]?.headers.guestid).toBe('1');
});

const SLOW = '网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接';

// The last column is the toast, `undefined` meaning none. The status outranks the text: "<html>"
// gives "响应异常" with 200 but the slow-network text with 503.
test.each([
  ['/api/a', 200, { success: false, message: '库存不足' }, '库存不足'],
  ['/api/a', 200, { data: 1 }, '响应异常'],
  ['/api/a', 200, '<html>', '响应异常'],
  ['/api/a', 200, '{"success":true,"da', SLOW],
  ['/api/a', 200, { success: false, message: '您的账号已被锁定，如有疑问请联系客服' }, undefined],
  ['/api/a', 401, { success: false, message: '未登录' }, undefined],
  ['/api/a', 403, {}, '网络似乎有点慢 \n 请尝试刷新页面或切换您的网络连接'],
  ['/api/a', 503, { message: '系统错误' }, '请求遇到了小拥堵，请稍等片刻'],
  ['/api/a', 503, '<html>', SLOW],
])('%s answering %p %p shows %p', async (path, status, body, text) => {
  const info = jest.spyOn(toast, 'info').mockReturnValue(() => {});
  answerWith(body, status);
  // The quiet call comes first, so the list checked at the end holds the toasts of the second call
  // alone.
  await expect(request(path, { quiet: true })).rejects.toThrow();
  expect(info).not.toHaveBeenCalled();
  await expect(request(path)).rejects.toThrow();
  expect(info.mock.calls.map(([shown]) => shown)).toEqual(text ? [text] : []);
});

test('a failure that is told in its own place leaves no toast, however late the call began', async () => {
  const close = jest.fn();
  const info = jest.spyOn(toast, 'info').mockReturnValue(close);
  answerWith({ success: false, message: '库存不足' });
  await expect(quietly(() => request('/api/a'))).rejects.toThrow('库存不足');
  expect(info).not.toHaveBeenCalled();
  const late = async () => {
    // Puts the request off until the synchronous part of `quietly` is over. Its toast may then
    // open, and has to be closed again.
    await null;
    return request('/api/a');
  };
  await expect(quietly(late)).rejects.toThrow('库存不足');
  // `close` can be reached only through the toast, so one call shows that it was opened and taken
  // back.
  expect(close).toHaveBeenCalledTimes(1);
});

test('an empty answer is a success', async () => {
  answerWith('');
  expect(await request('/api/a')).toBe('');
});

test('`errorCB` gets the refusal, and the call still fails', async () => {
  const body = { success: false, message: '价格有变', data: { lines: [] } };
  answerWith(body);
  const errorCB = jest.fn();
  // The callback does not replace the error: `onReceive` calls it with the whole envelope and then
  // throws.
  await expect(request('/api/a', { quiet: true, errorCB })).rejects.toThrow('价格有变');
  expect(errorCB).toHaveBeenCalledWith(body);
});

test('the log of a failure holds nothing that was sent or answered', async () => {
  answerWith({ success: false, message: '验证码错误', data: 'secret-answer' });
  const data = { password: 'secret-digest' };
  // The word "secret" sits in the query, the data and the answer, so a leak from one of them is
  // enough to fail the test.
  await expect(
    request('/api/login?code=secret', { method: 'POST', data, quiet: true }),
  ).rejects.toThrow();
  await expect(request('/api/login', { data, quiet: true })).rejects.toThrow();
  const text = JSON.stringify(jest.mocked(console.log).mock.calls);
  // Makes sure that something was logged; an empty log would pass the next check too.
  expect(text).toContain('验证码错误');
  expect(text).not.toContain('secret');
});

describe('without a login', () => {
  const params = { orderId: 3 };
  let current: { name: RouteName; params: typeof params } | undefined;
  const open = jest.fn();
  beforeEach(async () => {
    open.mockClear();
    answerWith({ success: false, message: '请先登录' }, 401);
    jest.spyOn(NavigationService, 'getCurrentNav').mockImplementation(() => current);
    // Moves `current` to the login as a real navigator would. The second refused call then finds a
    // login route and opens nothing more.
    const goTo = (way: string) => (name: unknown) => {
      open(way, name);
      current = { name: 'Login', params };
    };
    jest.spyOn(NavigationService, 'navigate').mockImplementation(goTo('navigate'));
    jest.spyOn(NavigationService, 'replace').mockImplementation(goTo('replace'));
  });
  // Two calls at once, as a screen often makes them; `allSettled` because both reject.
  const call = (options = {}) =>
    Promise.allSettled([request('/api/a', options), request('/api/b', options)]);
  // Gives the opening of the login and the write to the storage time to finish, and a second
  // opening time to show up.
  const settle = () => new Promise((done) => setTimeout(done, 20));

  test.each<[RouteName, string]>([
    ['OrderDetail', 'replace'],
    ['UserCenterV2', 'navigate'],
  ])('%s: the login screen opens once, by %s, and knows the way back', async (name, way) => {
    current = { name, params };
    await call();
    await settle();
    expect(open.mock.calls).toEqual([[way, 'Login']]);
    expect(JSON.parse((await appStorage.get(LOGIN_FROM)) ?? '')).toEqual({
      routeName: name,
      params,
    });
  });

  test('the way back holds no hidden parameter', async () => {
    const card = { bankaccounts: '6222000100010001234' };
    // Spreading the extra key keeps TypeScript from rejecting it as unknown to `params`.
    current = { name: 'YLQBBankCodeList', params: { orderId: 3, ...{ param: writeParam(card) } } };
    await call();
    await settle();
    expect(JSON.parse((await appStorage.get(LOGIN_FROM)) ?? '')).toEqual({
      routeName: 'YLQBBankCodeList',
      params: { orderId: 3 },
    });
  });

  // Two different rules apply: guests may read the first two, where a quiet call is ignored, while
  // `Privacy` is a start route and stays for loud calls too.
  test.each<RouteName>(['ItemDetail', 'HomeBusiness', 'Privacy'])(
    '%s stays when something in the background is refused',
    async (name) => {
      current = { name, params };
      await call({ quiet: true });
      await settle();
      expect(open).not.toHaveBeenCalled();
      expect(await appStorage.get(LOGIN_FROM)).toBeNull();
    },
  );

  test.each<RouteName>(['ItemDetail', 'HomeBusiness'])(
    'what a tap on %s has sent opens the login on top of it',
    async (name) => {
      current = { name, params };
      await call();
      await settle();
      expect(open.mock.calls).toEqual([['navigate', 'Login']]);
    },
  );

  test('nothing leads past the privacy consent', async () => {
    current = { name: 'Privacy', params };
    await call();
    await settle();
    expect(open).not.toHaveBeenCalled();
  });

  test.each<RouteName>(['Login', 'SignUp'])(
    'the form of %s stays, and what nothing else would answer is told',
    async (name) => {
      const info = jest.spyOn(toast, 'info').mockReturnValue(() => {});
      current = { name, params };
      await request('/api/a', { quiet: true }).catch(() => {});
      expect(info).not.toHaveBeenCalled();
      // A single request instead of `call()`, which would bring two toasts.
      await request('/api/a').catch(() => {});
      await settle();
      expect(info.mock.calls).toEqual([['请先登录']]);
      expect(open).not.toHaveBeenCalled();
    },
  );

  test('a call may ask to stay', async () => {
    current = { name: 'OrderDetail', params };
    await call({ preventToLogin: true });
    await settle();
    expect(open).not.toHaveBeenCalled();
  });

  test('before there is a screen, only a call that is not quiet on purpose is told', async () => {
    const fail = jest.spyOn(toast, 'fail').mockReturnValue(() => {});
    current = undefined;
    // Leaves `quiet` undefined, which here counts as silent; only an explicit `false` is told,
    // through `fail` rather than `info`.
    await call();
    expect(fail).not.toHaveBeenCalled();
    await request('/api/a', { quiet: false }).catch(() => {});
    expect(fail.mock.calls).toEqual([['请先登录']]);
  });
});
