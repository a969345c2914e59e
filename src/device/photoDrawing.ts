import { onPhone } from './phone';
import type { PhotoText } from './photoText';

/** What we use of the library: its own types don't pass our compiler settings. */
type Library = {
  default: {
    markText(
      options: Output & {
        watermarkTexts: {
          text: string;
          position: { position: 'center' };
          style: { color: string; fontSizeRatio: number };
        }[];
      },
    ): Promise<{ uri: string }>;
    markImage(
      options: Output & {
        watermarkImages: {
          src: { uri: string };
          position: { position: 'bottomLeft'; edgeInset: number };
        }[];
      },
    ): Promise<{ uri: string }>;
  };
};
type Output = {
  /** Shrunk to 2048 pixels in its longer side. */
  backgroundImage: { src: { uri: string } };
  quality: number;
  saveFormat: 'jpg' | 'png';
  filename?: string;
};

const loadMarker = () => (require('react-native-image-marker') as Library).default;
/** The library may answer with a mere path. */
const addressOf = (path: string) => (path.startsWith('/') ? `file://${path}` : path);

/** Writes a text across a copy of a photo: the address of a JPEG file. */
export async function writeOnPhoto(photo: string, line: PhotoText): Promise<string> {
  // A test draws nothing.
  if (!onPhone) return 'file:///drawn.jpg';
  const { uri } = await loadMarker().markText({
    backgroundImage: { src: { uri: photo } },
    watermarkTexts: [
      {
        text: line.text,
        position: { position: 'center' },
        style: { color: line.color, fontSizeRatio: line.size },
      },
    ],
    quality: line.quality ?? 90,
    saveFormat: 'jpg',
  });
  return addressOf(uri);
}

/**
 * Lays a picture, such as one of `captureView`, over the lower left corner of a copy of a photo,
 * pixel by pixel: the address of a JPEG file.
 */
export async function stampPhoto(photo: string, stamp: string): Promise<string> {
  if (!onPhone) return 'file:///stamped.jpg';
  const { uri } = await loadMarker().markImage({
    backgroundImage: { src: { uri: photo } },
    watermarkImages: [{ src: { uri: stamp }, position: { position: 'bottomLeft', edgeInset: 20 } }],
    quality: 90,
    saveFormat: 'jpg',
    filename: `stamped-${Date.now()}`,
  });
  return addressOf(uri);
}
