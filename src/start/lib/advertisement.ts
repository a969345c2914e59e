import { prefetchImage } from '@/device/imageCache';
import { readParam } from '@/kernel/param';
import { isNative, platformName } from '@/kernel/platform';
import { request } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { mediaAddress } from '@/kernel/url';

/** The splash advertisement: a picture, and the link that a tap on it opens. */
export type AdvertisementRecord = { imageUrl: string; linkUrl: string };

const ADVERTISEMENT = 'advertisement';

/** Loads the current advertisement, to be shown at a later start. */
export async function prefetchAdvertisement(): Promise<void> {
  if (!isNative) return;
  try {
    const record = await request<AdvertisementRecord | null>('/api/misc/app/img/findImg', {
      data: { platform: platformName },
      quiet: true,
    });
    if (record?.imageUrl) prefetchImage(mediaAddress(record.imageUrl)).catch(() => {});
    await appStorage.set(ADVERTISEMENT, record?.imageUrl ? JSON.stringify(record) : '');
  } catch {
    // The advertisement of an earlier start stays.
  }
}

export const readAdvertisement = async (): Promise<Partial<AdvertisementRecord>> =>
  readParam<AdvertisementRecord>(await appStorage.get(ADVERTISEMENT));
