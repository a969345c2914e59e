/**
 * Markers of a JPEG's parts: those with notes of cameras and photo programs, and the one that begins the
 * picture itself.
 */
const NOTES = [0xe1, 0xed];
const PIXELS = 0xda;

/**
 * The photo without its camera's notes, above all the place where it was taken. Only the note which way
 * up it is stays. A file that is no JPEG, or has no notes, comes back unchanged.
 */
export function withoutNotes(photo: Uint8Array<ArrayBuffer>): Uint8Array<ArrayBuffer> {
  const view = new DataView(photo.buffer, photo.byteOffset, photo.byteLength);
  if (photo.length < 4 || view.getUint16(0) !== 0xffd8) return photo;
  const kept: Uint8Array[] = [];
  let turn: number | undefined;
  let hasNotes = false;
  let at = 2;
  while (at + 4 <= photo.length && photo[at] === 0xff && photo[at + 1] !== PIXELS) {
    const end = at + 2 + view.getUint16(at + 2);
    const part = photo.subarray(at, end);
    if (NOTES.includes(photo[at + 1] ?? 0)) {
      hasNotes = true;
      turn ??= turnIn(part);
    } else kept.push(part);
    at = end;
  }
  if (!hasNotes) return photo;
  const parts = [
    photo.subarray(0, 2),
    ...(turn ? [turned(turn)] : []),
    ...kept,
    photo.subarray(at),
  ];
  const rest = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let filled = 0;
  for (const part of parts) {
    rest.set(part, filled);
    filled += part.length;
  }
  return rest;
}

/** The tag that says which way up the photo is. */
const TURN = 0x0112;
const HEAD = 10;

/** Which way up the photo is, from 1 to 8, if its notes say so. */
function turnIn(notes: Uint8Array): number | undefined {
  const isExif = String.fromCharCode(...notes.subarray(4, 8)) === 'Exif';
  if (!isExif || notes.length < HEAD + 8) return undefined;
  const view = new DataView(notes.buffer, notes.byteOffset + HEAD, notes.byteLength - HEAD);
  const isLittle = view.getUint16(0) === 0x4949;
  const list = view.getUint32(4, isLittle);
  if (list + 2 > view.byteLength) return undefined;
  const last = Math.min(view.byteLength, list + 2 + view.getUint16(list, isLittle) * 12) - 12;
  for (let entry = list + 2; entry <= last; entry += 12)
    if (view.getUint16(entry, isLittle) === TURN) return view.getUint16(entry + 8, isLittle);
  return undefined;
}

/** Notes that say which way up the photo is, and nothing else. */
const turned = (turn: number) =>
  Uint8Array.from([
    ...[0xff, 0xe1, 0, 34, 0x45, 0x78, 0x69, 0x66, 0, 0],
    ...[0x4d, 0x4d, 0, 42, 0, 0, 0, 8],
    ...[0, 1, 0x01, 0x12, 0, 3, 0, 0, 0, 1, 0, turn, 0, 0, 0, 0, 0, 0],
  ]);
