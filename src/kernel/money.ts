import { formatPrice } from './format';
import { accDiv, accMul } from './utils';

// Amounts as people type them, and as the dashboards tell them. `formatPrice` writes prices.

/** Chinese keyboards write "１９。９" for 19.9. */
export const toPlainNumber = (text: string) =>
  text
    .replace(/[０-９．]/g, (sign) => String.fromCharCode(sign.charCodeAt(0) - 0xfee0))
    .replace(/[。｡]/g, '.');

/**
 * Keeps the digits of a typed amount in yuan, one point and two decimals. A point at the start means
 * "0."; one that is typed before the former amount is dropped.
 */
export function filterMoneyInput(text: string, former = ''): string {
  const digits = toPlainNumber(text).replace(/[^\d.]/g, '');
  if (former && digits === `.${former}`) return former;
  const amount = digits.replace(/^\./, '0.').replace(/^0\d+/, '0');
  const [whole = '', ...decimals] = amount.split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
}

/** What can become an amount of money while it is typed: "0", "12." and ".5" among them. */
export const isMoneyString = (text: string) => /^\d*(\.\d{0,2})?$/.test(text);

/** Keeps the digits of a typed card number or code. */
export const filterDigitInput = (text: string) => text.replace(/\D/g, '');

/**
 * The digits of a typed count, as in "5箱". A text that is no count, such as "12.5" or "-5", gives
 * `former`.
 */
export const filterCountInput = <Former>(text: string, former: Former): string | Former =>
  /\d/.test(text) ? (text.match(/^[^\d.-]*(\d+)\D*$/)?.[1] ?? former) : '';

/** A typed amount in fen: "19.99" is 1999. Nothing typed, or a point alone, is 0. */
export const toCents = (yuan: string | number | null | undefined) => accMul(Number(yuan) || 0, 100);

/** An amount in fen as it stands in an input: 1990 is "19.9". */
export const toYuan = (fen: number | null | undefined) => `${accDiv(fen ?? 0, 100)}`;

/** A figure of the dashboards, an amount in yuan or a count: 123456.78 is "12.35万". */
export function formatShowPric(figure: number | null | undefined): string {
  const value = figure ?? 0;
  if (value > 10000) return `${formatPrice(Math.round(Math.round(value) / 100))}万`;
  return formatPrice(Math.round(toCents(value)));
}
