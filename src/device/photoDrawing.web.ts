import type { PhotoText } from './photoText';

/** Draws texts onto a copy of a photo: the address of a JPEG file. */
export async function drawOnPhoto(uri: string, texts: readonly PhotoText[]): Promise<string> {
  const photo = await createImageBitmap(await (await fetch(uri)).blob());
  const canvas = document.createElement('canvas');
  canvas.width = photo.width;
  canvas.height = photo.height;
  const context = canvas.getContext('2d');
  if (!context) throw new Error('Nothing to draw with');
  // A JPEG has no holes to see through.
  context.fillStyle = '#fff';
  context.fillRect(0, 0, photo.width, photo.height);
  context.drawImage(photo, 0, 0);
  photo.close();
  context.textBaseline = 'top';
  for (const { position, text, textSize, color } of texts) {
    context.fillStyle = color;
    context.font = `${textSize}px sans-serif`;
    context.fillText(text, position.x, position.y);
  }
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, 'image/jpeg', 0.9));
  if (!blob) throw new Error('The drawing could not be written');
  return URL.createObjectURL(blob);
}
