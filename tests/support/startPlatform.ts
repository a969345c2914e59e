import { notifier } from '@/components/overlay/notifier';
import { registerNotifier } from '@/kernel/notify';
import { initNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import type { StartOptions } from '../../server/call';
import { createPlatform, type Platform } from '../../server/platform';
import { checkBooks } from '../../server/rules/books';
import type { SeedName } from '../../server/state';
import { calm } from '../../server/switches';

// Kept here, as some tests replace the timers.
const { setImmediate } = globalThis;
const PATIENCE = 500;

let started: Platform[] = [];
const calls = new Set<Promise<unknown>>();

/** Waits for the calls of a test: if they were cut off, the app would repeat them during the next tests. */
async function endCalls() {
  for (const { switches } of started) Object.assign(switches, calm());
  const latest = performance.now() + PATIENCE;
  while (calls.size && performance.now() < latest)
    await new Promise((resolve) => setImmediate(resolve));
}

afterEach(async () => {
  await endCalls();
  // Whatever the test has done, goods and money must add up afterwards.
  const faults = started.flatMap(({ state }) => checkBooks(state));
  started = [];
  expect(faults).toEqual([]);
});

export async function startPlatform(
  seed: SeedName = 'guest',
  start?: StartOptions,
): Promise<Platform> {
  const platform = createPlatform(seed, start);
  started.push(platform);
  platform.switches.codesAsTexts = true;
  globalThis.fetch = phoneFetch(platform);
  registerNotifier(notifier);
  if (seed === 'supplier') await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.login);
  await initNetWork();
  return platform;
}

/** Calls the platform as a phone does: with cookies, and so that a call can be aborted. */
function phoneFetch(platform: Platform): typeof fetch {
  const cookies = new Map<string, string>();
  const send: typeof fetch = async (input, init) => {
    const request = new Request(input, init);
    if (cookies.size)
      request.headers.set('cookie', [...cookies].map((pair) => pair.join('=')).join('; '));
    const response = await Promise.race([platform.handle(request), abortOf(request.signal)]);
    for (const cookie of response.headers.getSetCookie()) {
      const [name = '', value = ''] = cookie.split(';')[0]?.split('=') ?? [];
      cookies.set(name, value);
    }
    return response;
  };
  return (...call) => {
    const answer = send(...call);
    calls.add(answer);
    answer.catch(() => {}).finally(() => calls.delete(answer));
    return answer;
  };
}

const abortOf = (signal: AbortSignal) =>
  new Promise<never>((_, fail) => {
    signal.addEventListener('abort', () => fail(new TypeError('Network request failed')));
  });
