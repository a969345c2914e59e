/** A name as strangers may read it: many are phone numbers. */
export function maskName(name = ''): string {
  const letters = [...name];
  const { length } = letters;
  const isLong = length > 5;
  const from = isLong ? Math.floor((length - 4) / 2) : 1;
  const to = isLong ? from + 4 : Math.max(1, length - 1);
  return `${letters.slice(0, from).join('')}****${letters.slice(to).join('')}`;
}
