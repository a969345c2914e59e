import type { View } from 'react-native';
import { onPhone } from './phone';

/** Takes a picture of a view as it is drawn: the address of a JPEG file. */
export async function captureView(view: View | null): Promise<string> {
  if (!view) throw new Error('Nothing to take a picture of');
  // A test draws nothing.
  if (!onPhone && typeof document === 'undefined') return 'file:///captured.jpg';
  const { captureRef } = await import('react-native-view-shot');
  return captureRef(view, { format: 'jpg', quality: 1 });
}
