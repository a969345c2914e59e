import { isWeb } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';

/** Stores which advertisement led here in a browser. A later registration sends it. */
export function rememberAdvertisement(channel: string | undefined, code: string | undefined): void {
  if (!isWeb) return;
  if (channel) appStorage.set('advChannel', channel);
  if (code) appStorage.set('advChannelCode', code);
}
