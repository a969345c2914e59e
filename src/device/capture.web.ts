import type { View } from 'react-native';
import { type PictureFormat, writeCanvas } from './canvas';

/** Takes a picture of a view as it is drawn: the address of a file. */
export async function captureView(
  view: View | null,
  format: PictureFormat = 'jpg',
): Promise<string> {
  if (!view) throw new Error('Nothing to take a picture of');
  const { default: draw } = await import('html2canvas');
  const canvas = await draw(view as unknown as HTMLElement, {
    useCORS: true,
    backgroundColor: format === 'png' ? null : '#fff',
    logging: false,
  });
  return writeCanvas(canvas, format);
}
