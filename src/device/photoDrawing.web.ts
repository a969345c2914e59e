import { writeCanvas } from './canvas';
import type { PhotoText } from './photoText';

/** Photos are shrunk as on a phone, whose memory a larger one would fill. */
const LONGEST_SIDE = 2048;
const STAMP_INSET = 20;

/** Writes a text across a copy of a photo: the address of a JPEG file. */
export async function writeOnPhoto(photo: string, line: PhotoText): Promise<string> {
  const { canvas, context } = await copyOf(photo);
  context.textAlign = 'center';
  context.textBaseline = 'middle';
  context.fillStyle = line.color;
  context.font = `${line.size * canvas.width}px sans-serif`;
  context.fillText(line.text, canvas.width / 2, canvas.height / 2);
  return writeCanvas(canvas, 'jpg');
}

/** Lays a picture over the lower left corner of a copy of a photo: the address of a JPEG file. */
export async function stampPhoto(photo: string, stamp: string): Promise<string> {
  const { canvas, context } = await copyOf(photo);
  const picture = await read(stamp);
  context.drawImage(picture, STAMP_INSET, canvas.height - picture.height - STAMP_INSET);
  picture.close();
  return writeCanvas(canvas, 'jpg');
}

const read = async (address: string) => createImageBitmap(await (await fetch(address)).blob());

async function copyOf(address: string) {
  const photo = await read(address);
  const scale = Math.min(1, LONGEST_SIDE / Math.max(photo.width, photo.height));
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(photo.width * scale);
  canvas.height = Math.round(photo.height * scale);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('Nothing to draw with');
  // Transparent parts would turn black in a JPEG.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, canvas.width, canvas.height);
  context.drawImage(photo, 0, 0, canvas.width, canvas.height);
  photo.close();
  return { canvas, context };
}
