/*
 * Acts out the loading of pictures for two kinds of image views: it finds the size of the picture
 * at a view's address and reports the progress as events. Both kinds share `loading` and the map
 * of requested addresses, and differ in the events for success.
 */
import { sizeOf } from '../pictures';
import { emit } from '../renderer/events';
import { propsOf, type View } from '../renderer/view';
import type { NativeView } from './nativeView';

type Source = { uri?: string } | string | undefined;

function addressOf(view: View): string | undefined {
  const { source } = propsOf(view) as { source?: Source | Source[] };
  const first = Array.isArray(source) ? source[0] : source;
  return typeof first === 'string' ? first : first?.uri;
}

const addresses = new WeakMap<View, string | undefined>();

/** Loads a picture when its view appears, and again when the address changes. */
const loading = (
  tell: (view: View, uri: string, size: { width: number; height: number }) => void,
): NativeView => ({
  async update(view) {
    const uri = addressOf(view);
    if (!uri || addresses.get(view) === uri) return;
    // Stored before the wait, so that a change of other props meanwhile doesn't load the same
    // picture again.
    addresses.set(view, uri);
    emit(view, 'topLoadStart');
    try {
      const size = await sizeOf(uri);
      // If the address changes from A to B while A is loading, the result of A is dropped.
      if (addresses.get(view) === uri) tell(view, uri, size);
    } catch (error) {
      emit(view, 'topError', { error: String(error) });
    }
  },
});

/** GlideRequestListener.kt of expo-image. */
export const expoImage = loading((view, url, size) => {
  emit(view, 'topLoad', { cacheType: 'none', source: { url, ...size, mediaType: null } });
  emit(view, 'topDisplay');
});

/** ReactImageView.kt. */
export const imageView = loading((view, uri, size) => {
  emit(view, 'topLoad', { source: { uri, ...size } });
  emit(view, 'topLoadEnd');
});
