import { appStorage } from '@/kernel/storage';

/** The advertising channel that brought the user: what the link names, else what one left. */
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
