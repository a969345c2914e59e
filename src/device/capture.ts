import type { View } from 'react-native';
import type { PictureFormat } from './canvas';
import { onPhone } from './phone';

/**
 * Takes a picture of a view as it is drawn: the address of a file. Only a PNG keeps what can be seen
 * through. A view that is captured has `collapsable={false}`.
 */
export async function captureView(
  view: View | null,
  format: PictureFormat = 'jpg',
): Promise<string> {
  if (!view) throw new Error('Nothing to take a picture of');
  // A test draws nothing.
  if (!onPhone) return `file:///captured.${format}`;
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format, quality: 1 });
}
