export type MoneyOptions = {
  /** Groups the digits before the decimal point. */
  section?: boolean;
  sectionSize?: number;
  sectionSeparator?: string;
  precision?: number;
  /** What one unit of the result counts in the given amount: fen in a yuan. */
  originMultiple?: number;
  prefix?: string;
  formatter?: (text: string) => string;
};

/** An amount in fen as a yuan text such as "1,234.56". What is no amount counts as zero. */
export function formatMoney(
  value: number | string | null | undefined,
  {
    section = true,
    sectionSize = 3,
    sectionSeparator = ',',
    precision = 2,
    originMultiple = 100,
    prefix = '',
    formatter,
  }: MoneyOptions = {},
): string {
  const amount = Number.parseFloat(`${value}`) || 0;
  let [whole = '', decimals] = (amount / originMultiple).toFixed(precision).split('.');
  if (section) {
    const groups = new RegExp(`(\\d)(?=(\\d{${sectionSize}})+$)`, 'g');
    whole = whole.replace(groups, (digit) => digit + sectionSeparator);
  }
  const text = prefix + (decimals ? `${whole}.${decimals}` : whole);
  return formatter ? formatter(text) : text;
}
