import { toastNotifier } from '@/components/overlay/toast';
import { registerNotifier } from '@/kernel/notify';
import { initNetWork } from '@/kernel/requestSetup';
import { createPlatform, type Platform } from '../../server/platform';
import { checkBooks } from '../../server/rules/books';
import type { SeedName } from '../../server/state';

const realFetch = globalThis.fetch;
let started: Platform[] = [];

// Whatever a test was about: goods and money must add up afterwards.
afterEach(() => {
  globalThis.fetch = realFetch;
  const faults = started.flatMap(({ state }) => checkBooks(state));
  started = [];
  expect(faults).toEqual([]);
});

export async function startPlatform(seed: SeedName = 'guest'): Promise<Platform> {
  const platform = createPlatform(seed);
  started.push(platform);
  globalThis.fetch = phoneFetch(platform);
  registerNotifier(toastNotifier);
  await initNetWork();
  return platform;
}

/** Calls the platform as the phone's HTTP stack does: with its cookies, and to be given up. */
function phoneFetch(platform: Platform): typeof fetch {
  const cookies = new Map<string, string>();
  return async (input, init) => {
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
}

const abortOf = (signal: AbortSignal) =>
  new Promise<never>((_, fail) => {
    signal.addEventListener('abort', () => fail(new TypeError('Network request failed')));
  });
