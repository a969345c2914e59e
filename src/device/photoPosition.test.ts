/*
 * Builds small JPEGs byte by byte and checks that withoutNotes drops the notes, keeps the other
 * parts in order and hands back a file without notes untouched. The helpers nest: exif and xmp
 * fill a part, and photo sets the start marker before the parts and the same picture data behind
 * them.
 */
import { withoutNotes } from './photoPosition';

const bytes = (text: string) => [...text].map((sign) => sign.charCodeAt(0));
const part = (mark: number, content: number[]) => [
  0xff,
  mark,
  (content.length + 2) >> 8,
  (content.length + 2) & 0xff,
  ...content,
];
/** Notes of a camera: which way up, and a place. */
const exif = (isLittle: boolean) => {
  // The low byte needs no mask here: Uint8Array.from keeps the lowest eight bits, so 0x0112 ends
  // as 0x12, 0x01.
  const short = (value: number) => (isLittle ? [value, value >> 8] : [value >> 8, value & 0xff]);
  const long = (value: number) => (isLittle ? [value, 0, 0, 0] : [0, 0, 0, value]);
  const entry = (tag: number, value: number) =>
    [...short(tag), ...short(3), ...long(1)].concat(...[short(value), [0, 0]]);
  return part(0xe1, [
    ...bytes('Exif\0\0'),
    ...bytes(isLittle ? 'II' : 'MM'),
    ...short(42),
    ...long(8),
    ...short(2),
    ...entry(0x0112, 6),
    ...entry(0x8825, 1),
    ...long(0),
    ...bytes('39.9042N'),
  ]);
};
const xmp = part(0xe1, bytes('http://ns.adobe.com/xap/1.0/\0 GPSLatitude="39.9042"'));
const colours = part(0xe2, bytes('ICC_PROFILE'));
const table = part(0xdb, [1, 2, 3]);
/**
 * The 0xff, 0xe1 among the pixels looks like notes but must survive: the search for parts ends at
 * 0xda.
 */
const picture = [...part(0xda, [1]), 9, 8, 0xff, 0xe1, 7, 0xff, 0xd9];
const photo = (...parts: number[][]) => Uint8Array.from([0xff, 0xd8, ...parts.flat(), ...picture]);

test.each([
  ['big', exif(false)],
  ['little', exif(true)],
])('a photo loses its place and stays upright, by %s numbers', (_, notes) => {
  const sent = withoutNotes(photo(notes, xmp, colours, table));
  expect(String.fromCharCode(...sent)).not.toContain('39.9042');
  // The rebuilt notes fill 36 bytes after the two of the start marker; the turn is byte 29 of
  // them, so 31 here.
  const [first, turn] = [sent.slice(2, 38), sent[31]];
  expect(turn).toBe(6);
  expect([...sent]).toEqual([...photo([...first], colours, table)]);
  // A second round finds nothing more to take out.
  expect(withoutNotes(sent)).toEqual(sent);
});

test.each([
  ['a photo without notes', photo(colours, table)],
  ['another picture', Uint8Array.from(bytes('\x89PNG\r\n'))],
  ['nothing', Uint8Array.from([])],
])('%s stays as it is', (_, given) => {
  // The very same array must come back, since withoutPosition compares by identity.
  expect(withoutNotes(given)).toBe(given);
});

test('a photo that is cut short harms nobody', () => {
  const whole = photo(exif(true), table);
  for (let length = 0; length < whole.length; length++)
    expect(() => withoutNotes(whole.slice(0, length))).not.toThrow();
});
