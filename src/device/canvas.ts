export type PictureFormat = 'jpg' | 'png';

/** What a canvas shows, for a browser's twins of the phone's abilities: the address of a file. */
export async function writeCanvas(
  canvas: HTMLCanvasElement,
  format: PictureFormat,
): Promise<string> {
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, type, 0.9));
  if (!blob) throw new Error('The drawing could not be written');
  return URL.createObjectURL(blob);
}
