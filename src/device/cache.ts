import { loadFiles } from './files';
import { onPhone, standInsAllowed } from './phone';
import { answerOf, standIns } from './standIns';

/**
 * What the app keeps on the phone only to be faster: pictures and other files that it can fetch
 * again. What is stored for the user, the login too, lies elsewhere.
 */
export const appCache = {
  /** In bytes. */
  async getSize(): Promise<number> {
    if (!onPhone) return standInsAllowed ? Number(answerOf('cacheSize')) : 0;
    return (await loadFiles()).Paths.cache.size ?? 0;
  },

  async clear(): Promise<void> {
    if (!onPhone) {
      standIns.always('cacheSize', '0');
      return;
    }
    const { Image } = await import('expo-image');
    await Image.clearMemoryCache();
    await Image.clearDiskCache();
    for (const entry of (await loadFiles()).Paths.cache.list()) entry.delete();
  },
};
