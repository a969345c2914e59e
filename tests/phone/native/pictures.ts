import { Buffer } from 'node:buffer';
import { send } from './http';
import { disk } from './start';

type Size = { width: number; height: number };

/** What comes with the app has a name instead of an address. */
const PACKED: Size = { width: 100, height: 100 };

const sizes = new Map<string, Promise<Size>>();

/** How large a picture is; rejects where there is none. Each is loaded once, as the phone keeps them. */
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
  if (uri.startsWith('file:')) return sizeIn(Buffer.from(disk.files.get(uri) ?? []));
  if (!/^https?:/.test(uri)) return PACKED;
  const { status, body } = await send({ url: uri });
  if (status !== 200) throw new Error(`HTTP ${status}`);
  return sizeIn(body);
}

/** The stand-in platform draws SVG pictures, the phone's camera makes PNG ones. */
function sizeIn(picture: Buffer): Size {
  if (picture[0] === 0x89)
    return { width: picture.readUInt32BE(16), height: picture.readUInt32BE(20) };
  const [head = ''] = /<svg[^>]*>/.exec(picture.toString()) ?? [];
  const [, , width, height] = /viewBox="([^"]+)"/.exec(head)?.[1]?.split(/\s+/).map(Number) ?? [];
  if (!width || !height) throw new Error('This is no picture');
  return { width, height };
}

/** As small as a picture can be. */
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==';

let taken = 0;
/** A new picture on the phone's disk, as the camera and others leave them for the app. */
export function takePicture(): string {
  const uri = `file:///data/user/0/app/cache/picture-${++taken}.png`;
  disk.files.set(uri, new Uint8Array(Buffer.from(PIXEL, 'base64')));
  return uri;
}
