import { isWeb } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';

/** Whoever registers in the browser tells where he has seen the advertisement that led him here. */
export function rememberAdvertisement(channel: string | undefined, code: string | undefined): void {
  if (!isWeb) return;
  if (channel) appStorage.set('advChannel', channel);
  if (code) appStorage.set('advChannelCode', code);
}
