/*
 * Runs the request client against a replaced `fetch` and checks which configuration a call uses,
 * what goes out, what comes back and when a call is given up. `configure` builds a configuration
 * whose parts a test can override. `answer` decides the reply of the faked network, and `sent`
 * keeps what reached it, in order. Tests of time limits switch to fake timers, which are switched
 * back after each test.
 */
import type { Answer, RequestConfig, RequestOptions } from './request';

const realFetch = globalThis.fetch;
let sent: { url: string; init: RequestInit }[] = [];
let answer: (url: string) => Promise<Response>;
const respond = (body: unknown, status = 200) =>
  new Response(typeof body === 'string' ? body : JSON.stringify(body), { status });

let client: typeof import('./request');

beforeEach(() => {
  // The client keeps its configuration and its waiting calls in module variables. A fresh copy per
  // test starts without a configuration, so nothing leaks from one test to the next.
  jest.resetModules();
  client = require('./request');
  sent = [];
  answer = async () => respond({ success: true, data: 'data' });
  globalThis.fetch = (async (url: string, init: RequestInit) => {
    // Recorded before the reply is asked for, so calls that fail or stay open are listed too.
    sent.push({ url, init });
    return answer(url);
  }) as typeof fetch;
});
afterEach(() => {
  jest.useRealTimers();
  globalThis.fetch = realFetch;
});

const configure = (server: string, parts: Partial<RequestConfig> = {}): RequestConfig => ({
  headers: { appkey: 'key' },
  beforeSend: async (path, options) => ({ url: server + path, options }),
  // Throwing here is what makes an answer count as a failure: `request` passes the error to
  // `onError` and rejects with it.
  onReceive: (body, { status }: Answer) => {
    if (status !== 200) throw new Error(client.getMessage(body, 'fallback'));
  },
  // The upload answer is plain text without a `data` field, so it passes through as it is.
  convertData: (body) => (typeof body === 'string' ? body : (body as { data: unknown }).data),
  onError: () => {},
  onUnauthorized: () => {},
  ...parts,
});

const later = <T>(wait: number, value: T) =>
  new Promise<T>((done) => setTimeout(() => done(value), wait));

describe('the configuration', () => {
  test('asked for last holds, whichever is ready first', async () => {
    client.initRequestConfig(later(40, configure('first:')));
    client.initRequestConfig(later(5, configure('second:')));
    await client.request('/a');
    // By now the first configuration has become ready as well, at 40 ms. It was asked for earlier
    // than the one in force (turn 1 against 2), so it is dropped and '/b' still goes to 'second:'.
    await later(60, undefined);
    await client.request('/b');
    expect(sent.map(({ url }) => url)).toEqual(['second:/a', 'second:/b']);
  });

  test('holds back calls made before the first one and while one is pending', async () => {
    // Not awaited yet: the call waits for a configuration that is asked for only on the next line,
    // so awaiting it here would hold the test up.
    const early = client.request('/early');
    client.initRequestConfig(configure('buyer:'));
    await early;
    client.initRequestConfig(later(20, configure('supplier:')));
    await client.request('/next');
    expect(sent.map(({ url }) => url)).toEqual(['buyer:/early', 'supplier:/next']);
  });

  test('that fails or never comes leaves the one before in force', async () => {
    client.initRequestConfig(configure('old:'));
    // A rejected configuration installs nothing but still ends the waiting, so '/a' goes out with
    // the old one.
    client.initRequestConfig(Promise.reject(new Error('no environment')));
    await client.request('/a');

    jest.useFakeTimers();
    client.initRequestConfig(new Promise(() => {}));
    const call = client.request('/b');
    // This promise stays open for good. The call stops waiting for it after 5 seconds, well within
    // these 10, and falls back to the configuration in force.
    await jest.advanceTimersByTimeAsync(10_000);
    await call;
    expect(sent.map(({ url }) => url)).toEqual(['old:/a', 'old:/b']);
  });

  test('that is never asked for does not hold a call for ever', async () => {
    jest.useFakeTimers();
    // The expectation is attached before the clock moves, so the rejection already has a handler
    // when it comes.
    const call = expect(client.request('/a')).rejects.toThrow('Network request failed');
    await jest.advanceTimersByTimeAsync(10_000);
    await call;
  });
});

// The path has a query already, so GET data is joined with '&'. In the first row 0 is kept, null
// is left out and the array repeats its key: d=1&d=2. The other methods leave the URL alone and
// send JSON.
test.each<[string, RequestOptions, string, Partial<RequestInit>]>([
  [
    'GET data',
    { data: { a: '茶&', b: 0, c: null, d: [1, 2] } },
    '/p?x=1&a=%E8%8C%B6%26&b=0&d=1&d=2',
    { method: 'GET', body: undefined },
  ],
  ['POST data', { method: 'POST', data: { a: 1 } }, '/p?x=1', { method: 'POST', body: '{"a":1}' }],
  [
    'DELETE data',
    { method: 'DELETE', data: { a: 1 } },
    '/p?x=1',
    { method: 'DELETE', body: '{"a":1}' },
  ],
])('%s', async (_name, options, url, init) => {
  client.initRequestConfig(configure(''));
  // The call's own `appkey` is laid over the configured 'key'.
  await client.request('/p?x=1', { ...options, headers: { appkey: 'own' } });
  expect(sent[0]?.url).toBe(url);
  expect(sent[0]?.init).toMatchObject({
    ...init,
    credentials: 'include',
    headers: { appkey: 'own' },
  });
});

test('a form travels as it is, and the upload answer comes back as text', async () => {
  const body = new FormData();
  answer = async () => respond('{"a.jpg":"https://pictures/a.jpg"}');
  client.initRequestConfig(configure(''));
  // The answer would parse as JSON, but a successful answer from the upload path skips parsing and
  // stays text.
  const result = await client.request(client.UPLOAD_PATH, { method: 'POST', body });
  expect(result).toBe('{"a.jpg":"https://pictures/a.jpg"}');
  expect(sent[0]?.init.body).toBe(body);
  // For a form, `fetch` must write this header itself, because it holds the boundary between the
  // parts.
  expect(sent[0]?.init.headers).not.toHaveProperty('content-type');
});

test('a refused call tells the handlers and rejects', async () => {
  // A 401 takes two steps: `onUnauthorized` gets the body first, then `onReceive` throws and the
  // failure goes through `onError`.
  answer = async () => respond({ success: false, message: '未登录' }, 401);
  const onError = jest.fn();
  const onUnauthorized = jest.fn();
  client.initRequestConfig(configure('buyer:', { onError, onUnauthorized }));
  await expect(client.request('/a', { quiet: true })).rejects.toThrow('未登录');
  const options = expect.objectContaining({ quiet: true, url: 'buyer:/a' });
  expect(onUnauthorized).toHaveBeenCalledWith(
    { success: false, message: '未登录' },
    expect.objectContaining({ status: 401 }),
    options,
  );
  expect(onError).toHaveBeenCalledTimes(1);
});

// A `timeout` of the call goes first, then a form, then the method: the photo is a POST too, yet
// gets 120 seconds instead of 30.
test.each<[string, RequestOptions, number]>([
  ['a question', {}, 15_000],
  ['an order, which the server may still be at work on,', { method: 'POST', data: {} }, 30_000],
  ['a photo', { method: 'POST', body: new FormData() }, 120_000],
  ['a call that names its time', { timeout: 3_000 }, 3_000],
])('%s is given up after its own time, and no sooner', async (_name, options, limit) => {
  jest.useFakeTimers();
  answer = () => new Promise<never>(() => {});
  client.initRequestConfig(configure(''));
  const given = jest.fn();
  client.request('/a', options).catch(given);
  // One millisecond short of the limit, 14,999 for the question, the call must still be open; the
  // next one ends it.
  await jest.advanceTimersByTimeAsync(limit - 1);
  expect(given).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(given).toHaveBeenCalledWith(expect.objectContaining({ message: client.NO_ANSWER }));
});

test.each([
  ['an unreachable server', async () => Promise.reject(new TypeError('failed to fetch'))],
  ['a server that never answers', () => new Promise<never>(() => {})],
  [
    'an answer that never ends',
    async () => ({ status: 200, text: () => new Promise<never>(() => {}) }) as unknown as Response,
  ],
])('%s fails the call in time', async (_name, behave) => {
  jest.useFakeTimers();
  answer = behave;
  const onError = jest.fn();
  client.initRequestConfig(configure('', { onError }));
  const call = expect(client.request('/a')).rejects.toThrow('Network request failed');
  // Longer than the 15 seconds that a GET gets.
  await jest.advanceTimersByTimeAsync(20_000);
  await call;
  // The response is the empty object, as no answer arrived to take a status from.
  expect(onError).toHaveBeenCalledWith(expect.any(Error), {}, expect.anything());
  // `send` aborts on any failure, so the signal is set even where `fetch` itself rejected.
  expect(sent[0]?.init.signal?.aborted).toBe(true);
});
