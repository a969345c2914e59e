const channels = (colour: string) =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** From 0, black, to 255. */
const brightness = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return red * 0.3 + green * 0.59 + blue * 0.11;
};
/** White can't be read on it; yellow can be read on what is dark. */
export const isLight = (colour: string) => brightness(colour) > 172;
export const isDark = (colour: string) => brightness(colour) < 105;

/** Towards white for a positive amount of up to 255, towards black for a negative one. */
export function shade(colour: string, amount: number): string {
  const target = amount > 0 ? 255 : 0;
  const part = Math.abs(amount) / 255;
  const mixed = channels(colour).map((value) => Math.round(value + (target - value) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** How wide a text is, in letters as wide as they are high. */
const widthOf = (text: string) =>
  [...text].reduce((sum, sign) => sum + (sign > '\u2000' ? 1 : 0.58), 0);

export const plain = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** A centred line, no larger than `size` and never wider than `room`. */
export function words(text: string, x: number, y: number, room: number, size: number, more = '') {
  const fitting = Math.min(size, room / (widthOf(text) || 1));
  return `<text x="${x}" y="${y}" font-size="${+fitting.toFixed(1)}" text-anchor="middle" dominant-baseline="central" ${more}>${plain(text)}</text>`;
}
