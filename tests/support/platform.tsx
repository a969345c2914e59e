/**
 * Tests of screens and services run against a platform of their own:
 *
 *   const platform = await startPlatform('certified shop');   // who is logged in; 'guest': nobody
 *   platform.switches.failing['/api/user/files/upload'] = 500; // upset it
 *   renderScreen(<MyScreen />);                                // with the providers it needs
 *   expect(await screen.findByText('惠民便利店')).toBeTruthy();
 *   expect(platform.log).toContainEqual(expect.objectContaining({ path: '/api/...' }));
 *
 * `platform.state` is the platform's whole memory, free to read and to change. The session
 * lasts from `startPlatform` to the end of the test, as a phone's cookies would keep it.
 */
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { createPlatform, type Platform } from '../../server/platform';
import type { SeedName } from '../../server/state';

const realFetch = globalThis.fetch;
afterEach(() => {
  globalThis.fetch = realFetch;
});

export async function startPlatform(seed: SeedName = 'guest'): Promise<Platform> {
  const platform = createPlatform(seed);
  globalThis.fetch = phoneFetch(platform);
  const { initNetWork } = await import('@/kernel/requestSetup');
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

const PHONE = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 24, bottom: 0, left: 0, right: 0 },
};

export const renderScreen = (screen: ReactElement) =>
  render(<SafeAreaProvider initialMetrics={PHONE}>{screen}</SafeAreaProvider>);
