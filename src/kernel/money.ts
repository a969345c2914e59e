import { formatPrice } from './format';
import { accDiv, accMul } from './utils';

// Amounts as people type them, and as the dashboards tell them. `formatPrice` writes prices.

/** What stays of a typed amount in yuan: digits, one point, two decimals. */
export function filterMoneyInput(text: string): string {
  if (text.startsWith('.')) return '';
  const [whole = '', ...decimals] = text
    .replace(/^0\d+/, '0')
    .replace(/[^\d.]/g, '')
    .split('.');
  return decimals.length > 0 ? `${whole}.${decimals.join('').slice(0, 2)}` : whole;
}

/** What stays of a typed count. */
export const filterDigitInput = (text: string) => text.replace(/\D/g, '');

/** A typed amount in fen: "19.99" is 1999. Nothing typed is 0. */
export const toCents = (yuan: string | number | null | undefined) => accMul(yuan || 0, 100);

/** An amount in fen as it stands in an input: 1990 is "19.9". */
export const toYuan = (fen: number | null | undefined) => `${accDiv(fen ?? 0, 100)}`;

/** A figure of the dashboards, an amount in yuan or a count: 123456.78 is "12.35万". */
export function formatShowPric(figure: number | null | undefined): string {
  const value = figure ?? 0;
  if (value > 10000) return `${formatPrice(Math.round(Math.round(value) / 100))}万`;
  return formatPrice(Math.round(toCents(value)));
}
