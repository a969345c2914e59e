import { Image } from 'react-native';
import { onPhone } from './phone';

/** Loads a picture ahead of its display; false when it can't be had. */
export async function prefetchImage(url: string): Promise<boolean> {
  if (onPhone) return (await import('expo-image')).Image.prefetch(url, 'memory-disk');
  return Image.prefetch(url).then(Boolean, () => false);
}

/** Whether the picture shows at once. */
export async function isImageCached(url: string): Promise<boolean> {
  if (!url) return false;
  if (onPhone) return !!(await (await import('expo-image')).Image.getCachePathAsync(url));
  return !!(await Image.queryCache?.([url]))?.[url];
}
