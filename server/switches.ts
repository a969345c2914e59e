import { envelope } from './call';

/** How a test or a developer upsets the platform. */
export type Switches = {
  /** Milliseconds that every answer takes. */
  latency: number;
  /**
   * Paths that answer this status, never answer, answer once they are taken out of here, can't be
   * reached, or answer this text. A key that begins with "/" is a whole path or, ending with "/",
   * its beginning; others are a part.
   */
  failing: Record<string, number | 'hang' | 'wait' | 'unreachable' | { text: string }>;
  /** Paths, named in the same way, whose data is empty. */
  empty: string[];
  /** Codes, flags and states are written as texts, as older parts of the platform do. */
  codesAsTexts: boolean;
  /** What the version check offers. */
  update: 'none' | 'optional' | 'forced';
  /** Milliseconds until an order learns that it was paid at an outside wallet. */
  paymentDelay: number;
  /** What the cashier offers. */
  payChannels: string[];
};

export const calm = (): Switches => ({
  latency: 0,
  failing: {},
  empty: [],
  codesAsTexts: false,
  update: 'none',
  paymentDelay: 1500,
  payChannels: ['wechatpay-app', 'adapay-alipay-app', 'masgetpay', 'adapay-b2b-pc'],
});

/** What the switches answer in the platform's place. */
export async function upset(switches: Switches, path: string): Promise<Response | undefined> {
  if (switches.latency) await new Promise((done) => setTimeout(done, switches.latency));
  const find = () => Object.entries(switches.failing).find(([key]) => names(key, path))?.[1];
  while (find() === 'wait') await new Promise((done) => setTimeout(done, 10));
  const failing = find();
  if (failing === 'hang') return new Promise(() => {});
  if (failing === 'unreachable') throw new TypeError('Network request failed');
  if (typeof failing === 'number')
    return envelope({ success: false, message: '系统错误' }, failing);
  if (typeof failing === 'object') return new Response(failing.text);
  if (switches.empty.some((key) => names(key, path)))
    return envelope({ success: true, data: null });
  return undefined;
}

function names(key: string, path: string) {
  if (!key.startsWith('/')) return path.includes(key);
  return key.endsWith('/') ? path.startsWith(key) : path === key;
}
