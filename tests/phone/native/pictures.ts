import { Buffer } from 'node:buffer';
import { CACHE, read, write } from './files';
import { send } from './http';

type Size = { width: number; height: number };

/** The size of pictures that are packed into the app. They have a name instead of an address. */
const PACKED: Size = { width: 100, height: 100 };

const sizes = new Map<string, Promise<Size>>();

/** The size of a picture; rejects if there is none. Each is loaded only once. */
export function sizeOf(uri: string): Promise<Size> {
  const known = sizes.get(uri);
  if (known) return known;
  const size = measure(uri);
  size.catch(() => sizes.delete(uri));
  sizes.set(uri, size);
  return size;
}
export const isKept = (uri: string) => sizes.has(uri);

async function measure(uri: string): Promise<Size> {
  if (uri.startsWith('file:')) return sizeIn(Buffer.from(read(uri)));
  if (!/^https?:/.test(uri)) return PACKED;
  const { status, body } = await send({ url: uri });
  if (status !== 200) throw new Error(`HTTP ${status}`);
  return sizeIn(body);
}

/** Reads the size from an SVG of the stand-in platform, or from a JPEG of the camera. */
function sizeIn(picture: Buffer): Size {
  if (picture.includes('ftypheic')) return PACKED;
  const frame = picture.indexOf(FRAME);
  if (picture[0] === 0xff)
    return { height: picture.readUInt16BE(frame + 5), width: picture.readUInt16BE(frame + 7) };
  const [head = ''] = /<svg[^>]*>/.exec(picture.toString()) ?? [];
  const [, , width, height] = /viewBox="([^"]+)"/.exec(head)?.[1]?.split(/\s+/).map(Number) ?? [];
  if (!width || !height) throw new Error('This is no picture');
  return { width, height };
}

/** The part of a JPEG with its height and width, here 3 and 4. */
const FRAME = Buffer.from([0xff, 0xc0, 0, 11, 8]);
const PICTURE = Buffer.concat([
  FRAME,
  Buffer.from([0, 3, 0, 4, 1, 1, 0x11, 0]),
  Buffer.from([0xff, 0xda, 0, 8, 1, 1, 0, 0, 63, 0, 0, 0xff, 0xd9]),
]);
const START = Buffer.from([0xff, 0xd8]);
const NOTES = Buffer.from('Exif\0\0 GPS 30.2741 120.1551');
const NOTED = Buffer.concat([Buffer.from([0xff, 0xe1, 0, NOTES.length + 2]), NOTES]);

let made = 0;
function keep(folder: string, content: Buffer) {
  const fileName = `${Date.now()}-${++made}.jpeg`;
  const uri = `${CACHE}${folder}${fileName}`;
  write(uri, content);
  return { uri, fileName, fileSize: content.length, ...sizeIn(content) };
}

type Original = { fileName: string; mimeType: string };

/** Larger than most forms accept, as photos of cameras are. */
const ORIGINAL_SIZE = 12_000_000;
const PHOTO = Buffer.concat([START, NOTED, PICTURE]);
const HEIC = Buffer.concat([Buffer.from('\0\0\0\x18ftypheic'), NOTES]);

/** Every other photo of the album is a HEIC, as on many phones. */
export const album: readonly Original[] = Array.from({ length: 12 }, (_, at) =>
  at % 2
    ? { fileName: `IMG_${at}.jpg`, mimeType: 'image/jpeg' }
    : { fileName: `IMG_${at}.HEIC`, mimeType: 'image/heic' },
);

/** The camera's photo, in the picker's folder, with the place where it was taken. */
export const takePhoto = () => keep('ImagePicker/', Buffer.concat([PHOTO], ORIGINAL_SIZE));

/**
 * The picker's copy of a photo: a JPEG, or the original if `quality` is 1. Name, size and type stay those of
 * the original. MediaHandler.kt: handleImage.
 */
export function copyPhoto({ fileName, mimeType }: Original, quality: number) {
  const isRaw = quality === 1;
  const original = mimeType === 'image/heic' ? HEIC : PHOTO;
  const copy = keep('ImagePicker/', isRaw ? Buffer.concat([original], ORIGINAL_SIZE) : PHOTO);
  return { ...copy, fileName, mimeType, fileSize: ORIGINAL_SIZE, type: 'image' };
}

/** The address of a picture that the phone has drawn, such as a captured view. */
export const drawPicture = () => keep('', Buffer.concat([START, PICTURE])).uri;
