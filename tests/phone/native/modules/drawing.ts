import { read } from '../files';
import { drawPicture } from '../pictures';
import { views, within } from '../renderer/view';

/** ViewShot.java of react-native-view-shot. */
export const RNViewShot = {
  async captureRef(tag: number) {
    const view = views.get(tag);
    if (!view) throw new Error(`Failed to resolve view with tag ${tag}`);
    // It draws in software, which can't read the pictures of expo-image.
    if ([...within(view)].some(({ name }) => name.endsWith('ExpoImage')))
      throw new Error('Software rendering does not support hardware bitmaps');
    return drawPicture();
  },
};

type Source = { src: { uri: string } };
type Marking = { backgroundImage: Source; watermarkImages?: Source[] };

/** Resolves with the path, without "file://". ImageMarkerManager.kt of react-native-image-marker. */
async function mark({ backgroundImage, watermarkImages = [] }: Marking) {
  for (const { src } of [backgroundImage, ...watermarkImages]) read(src.uri);
  return drawPicture().replace('file://', '');
}
export const ImageMarker = { markWithText: mark, markWithImage: mark };
