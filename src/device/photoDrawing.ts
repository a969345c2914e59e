import { onPhone } from './phone';

/** A line of text on a photo; all lengths are pixels of the photo. */
export type PhotoText = {
  /** Its upper left corner. */
  position: { x: number; y: number };
  text: string;
  textSize: number;
  /** "#RRGGBBAA" */
  color: string;
};

/** Draws texts onto a copy of a photo: the address of a JPEG file. */
export async function drawOnPhoto(uri: string, texts: readonly PhotoText[]): Promise<string> {
  // A test draws nothing.
  if (!onPhone) return 'file:///drawn.jpg';
  const { default: Marker, ImageFormat } = await import('react-native-image-marker');
  const path = await Marker.markText({
    backgroundImage: { src: uri },
    watermarkTexts: texts.map(({ position: { x, y }, text, textSize, color }) => ({
      text,
      position: { X: x, Y: y },
      style: { color, fontSize: textSize },
    })),
    quality: 90,
    saveFormat: ImageFormat.jpg,
  });
  return path.startsWith('/') ? `file://${path}` : path;
}
