import { Buffer } from 'node:buffer';
import { runInNewContext } from 'node:vm';

/**
 * Removes everything from Node's globals that Hermes doesn't have. Code that runs beside the bundle has to
 * import what it needs from Node before this.
 */
export function becomeHermes() {
  const language = new Set<string>(runInNewContext('Object.getOwnPropertyNames(globalThis)'));
  const isKept = (name: string) => language.has(name) && !LACKING.includes(name);
  for (const name of Object.getOwnPropertyNames(globalThis))
    if (!isKept(name)) Reflect.deleteProperty(globalThis, name);
  for (const [object, names] of LACKING_IN) for (const name of names) delete object[name];
  Object.assign(globalThis, { TextEncoder, atob, btoa, HermesInternal });
}

const LACKING = [
  'Atomics',
  'FinalizationRegistry',
  'Iterator',
  'SharedArrayBuffer',
  'WebAssembly',
  'console',
];
const LACKING_IN = [
  [Array, ['fromAsync']],
  [Array.prototype, ['toSorted']],
  [Object.getPrototypeOf(Uint8Array.prototype), ['toReversed', 'toSorted', 'with']],
  [ArrayBuffer.prototype, ['resize', 'transfer', 'transferToFixedLength']],
  [Object, ['groupBy']],
  [Map, ['groupBy']],
  [
    Intl,
    ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
  ],
] as [Record<string, unknown>, string[]][];

class TextEncoder {
  encoding = 'utf-8';
  encode = (text = '') => new Uint8Array(Buffer.from(String(text)));
}
const atob = (text: string) => Buffer.from(text, 'base64').toString('latin1');
const btoa = (text: string) => Buffer.from(text, 'latin1').toString('base64');

/** Makes React Native use the promises and stack traces of Hermes. */
const HermesInternal = {
  hasPromise: () => true,
  enablePromiseRejectionTracker() {},
  getRuntimeProperties: () => ({}),
};
