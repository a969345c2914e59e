import { envelope } from './call';

/** How tests and developers change the platform's behaviour. */
export type Switches = {
  /** How many milliseconds each answer takes. */
  latency: number;
  /**
   * Paths that answer this status or text, never answer ("hang"), answer once they are removed here ("wait"),
   * or can't be reached. A key that begins with "/" is a whole path, or the beginning of one if it also ends
   * with "/". Any other key is a part of the path.
   */
  failing: Record<string, number | 'hang' | 'wait' | 'unreachable' | { text: string }>;
  /** Paths whose answer has no data. They are written like those of `failing`. */
  empty: string[];
  /** Writes codes, flags and states as texts, as older parts of the platform do. */
  codesAsTexts: boolean;
  /** The answer to the app's check for a new version. */
  update: 'none' | 'optional' | 'forced';
  /** Milliseconds until the platform learns of a payment at an outside wallet. */
  paymentDelay: number;
  /** The payment channels of the cashier. */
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

/** The answer that the switches give in place of the platform, if any. */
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
