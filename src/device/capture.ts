import type { View } from 'react-native';
import { onPhone } from './phone';

/**
 * Takes a picture of a view as it is drawn: the address of a PNG file, in which transparent parts, as
 * beside round corners, stay transparent. The view needs `collapsable={false}`, and its pictures have to
 * be `PosterImage`s.
 */
export async function captureView(view: View | null): Promise<string> {
  if (!view) throw new Error('Nothing to take a picture of');
  // A test draws nothing.
  if (!onPhone) return 'file:///captured.png';
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'png' });
}
