import type { View } from 'react-native';
import { writeCanvas } from './canvas';

/** Takes a picture of a view as it is drawn: the address of a PNG file. */
export async function captureView(view: View | null): Promise<string> {
  if (!view) throw new Error('Nothing to take a picture of');
  const { default: draw } = await import('html2canvas');
  const canvas = await draw(view as unknown as HTMLElement, {
    useCORS: true,
    backgroundColor: null,
    logging: false,
  });
  return writeCanvas(canvas, 'png');
}
