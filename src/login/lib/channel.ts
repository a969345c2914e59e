import { appStorage } from '@/kernel/storage';

/** The advertising channel that brought the user: from the link, or else the stored one. */
export async function readChannel({
  advChannel,
  code,
}: {
  advChannel?: string;
  code?: string;
} = {}) {
  const [storedChannel, storedCode] = await Promise.all([
    appStorage.get('advChannel'),
    appStorage.get('advChannelCode'),
  ]);
  return {
    advChannel: advChannel || storedChannel || '',
    advChannelCode: code || storedCode || '',
  };
}
