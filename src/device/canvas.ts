export type PictureFormat = 'jpg' | 'png';

/** Writes what a canvas shows into a picture file, and resolves with the file's address. */
export async function writeCanvas(
  canvas: HTMLCanvasElement,
  format: PictureFormat,
): Promise<string> {
  const type = format === 'png' ? 'image/png' : 'image/jpeg';
  const blob = await new Promise<Blob | null>((done) => canvas.toBlob(done, type, 0.9));
  if (!blob) throw new Error('The drawing could not be written');
  return URL.createObjectURL(blob);
}
