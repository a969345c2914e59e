/** Makes QR codes of one size: 29 by 29 fields, the lowest correction level, and up to 53 letters. */
export const SIDE = 29;
const DATA = 55;
const CORRECTION = 15;
/** The format bits for the lowest correction level with the first mask. */
const FORMAT = 0b111011111000100;

const powers: number[] = [];
for (let at = 0, value = 1; at < 255; at++) {
  powers.push(value);
  value <<= 1;
  if (value > 255) value ^= 0x11d;
}
const multiply = (one: number, other: number) =>
  one && other ? (powers[(powers.indexOf(one) + powers.indexOf(other)) % 255] ?? 0) : 0;

/** The correction bytes, with which a reader restores damaged fields. */
function correctionOf(data: number[]): number[] {
  let divisor = [1];
  for (let at = 0; at < CORRECTION; at++)
    divisor = [...divisor, 0].map(
      (value, place) => value ^ multiply(divisor[place - 1] ?? 0, powers[at] ?? 0),
    );
  const rest = [...data, ...new Array<number>(CORRECTION).fill(0)];
  for (let at = 0; at < data.length; at++) {
    const factor = rest[at] ?? 0;
    divisor.forEach((value, place) => {
      rest[at + place] = (rest[at + place] ?? 0) ^ multiply(value, factor);
    });
  }
  return rest.slice(data.length);
}

function wordsOf(text: string): number[] {
  const letters = [...new TextEncoder().encode(text)].slice(0, DATA - 2);
  // The mode "bytes" (four bits), the number of letters, and the letters. So each letter is split between two
  // bytes.
  const half = [4, letters.length >> 4, letters.length & 15];
  for (const letter of letters) half.push(letter >> 4, letter & 15);
  half.push(0);
  const words = [];
  for (let at = 0; at < half.length; at += 2)
    words.push(((half[at] ?? 0) << 4) | (half[at + 1] ?? 0));
  while (words.length < DATA) words.push((words.length - letters.length) % 2 ? 0x11 : 0xec);
  return [...words, ...correctionOf(words)];
}

/** The fields of a QR code in rows; true is dark. */
export function qrCode(text: string): boolean[][] {
  const fields: (boolean | undefined)[][] = Array.from({ length: SIDE }, () => []);
  const set = (x: number, y: number, isDark: boolean) => {
    const row = fields[y];
    if (row && x >= 0 && x < SIDE) row[x] = isDark;
  };
  const rings = (x: number, y: number, size: number, light: number[]) => {
    for (let dy = -size; dy <= size; dy++)
      for (let dx = -size; dx <= size; dx++)
        set(x + dx, y + dy, !light.includes(Math.max(Math.abs(dx), Math.abs(dy))));
  };
  for (let at = 8; at < SIDE - 8; at++) {
    set(at, 6, at % 2 === 0);
    set(6, at, at % 2 === 0);
  }
  rings(3, 3, 4, [2, 4]);
  rings(SIDE - 4, 3, 4, [2, 4]);
  rings(3, SIDE - 4, 4, [2, 4]);
  rings(SIDE - 7, SIDE - 7, 2, [1]);
  for (let at = 0; at < 15; at++) {
    const isDark = Boolean((FORMAT >> at) & 1);
    set(8, at < 6 ? at : at < 8 ? at + 1 : SIDE - 15 + at, isDark);
    set(at < 8 ? SIDE - 1 - at : at < 9 ? 7 : 14 - at, 8, isDark);
  }
  set(8, SIDE - 8, true);

  const words = wordsOf(text);
  let bit = 0;
  // Fills two columns at a time, from right to left, upwards and downwards in turn. Column 6 is reserved.
  for (let right = SIDE - 1, isUp = true; right > 0; right -= 2, isUp = !isUp) {
    if (right === 6) right--;
    for (let step = 0; step < SIDE; step++) {
      const y = isUp ? SIDE - 1 - step : step;
      for (const x of [right, right - 1]) {
        if (fields[y]?.[x] !== undefined) continue;
        const isDark = ((words[bit >> 3] ?? 0) >> (7 - (bit & 7))) & 1;
        set(x, y, Boolean(isDark) !== ((x + y) % 2 === 0));
        bit++;
      }
    }
  }
  return fields.map((row) => Array.from(row, Boolean));
}
