const channels = (colour: string) =>
  [1, 3, 5].map((at) => Number.parseInt(colour.slice(at, at + 2), 16));

/** The brightness of a colour, from 0 for black to 255. */
const brightness = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = channels(colour);
  return red * 0.3 + green * 0.59 + blue * 0.11;
};
/** White text can't be read on a light colour, yellow text only on a dark one. */
export const isLight = (colour: string) => brightness(colour) > 172;
export const isDark = (colour: string) => brightness(colour) < 105;

/** Mixes a colour with white if the amount is positive, else with black. 255 gives pure white or black. */
export function shade(colour: string, amount: number): string {
  const target = amount > 0 ? 255 : 0;
  const part = Math.abs(amount) / 255;
  const mixed = channels(colour).map((value) => Math.round(value + (target - value) * part));
  return `#${mixed.map((value) => value.toString(16).padStart(2, '0')).join('')}`;
}

/** The width of a text, in Chinese characters. */
const widthOf = (text: string) =>
  [...text].reduce((sum, sign) => sum + (sign > '\u2000' ? 1 : 0.58), 0);

export const plain = (text: string) =>
  text.replaceAll('&', '&amp;').replaceAll('<', '&lt;').replaceAll('>', '&gt;');

/** A centred line of text. It gets smaller than `size` if it would be wider than `room`. */
export function words(text: string, x: number, y: number, room: number, size: number, more = '') {
  const fitting = Math.min(size, room / (widthOf(text) || 1));
  return `<text x="${x}" y="${y}" font-size="${+fitting.toFixed(1)}" text-anchor="middle" dominant-baseline="central" ${more}>${plain(text)}</text>`;
}
