import { onPhone } from './phone';
import type { PhotoText } from './photoText';

/** What we use of the library, whose own types are sources that our compiler settings refuse. */
type Library = {
  default: {
    markText(options: {
      backgroundImage: { src: string };
      watermarkTexts: {
        text: string;
        position: { X: number; Y: number };
        style: { color: string; fontSize: number };
      }[];
      quality: number;
      saveFormat: 'jpg';
    }): Promise<string>;
  };
};

/** Draws texts onto a copy of a photo: the address of a JPEG file. */
export async function drawOnPhoto(uri: string, texts: readonly PhotoText[]): Promise<string> {
  // A test draws nothing.
  if (!onPhone) return 'file:///drawn.jpg';
  const { default: Marker }: Library = require('react-native-image-marker');
  const path = await Marker.markText({
    backgroundImage: { src: uri },
    watermarkTexts: texts.map(({ position: { x, y }, text, textSize, color }) => ({
      text,
      position: { X: x, Y: y },
      style: { color, fontSize: textSize },
    })),
    quality: 90,
    saveFormat: 'jpg',
  });
  return path.startsWith('/') ? `file://${path}` : path;
}
