import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { getChannelName, getChannelText } from '@/kernel/permissions';
import { store } from '@/kernel/store';

/** Asks for a new version as the install channel has it. */
export async function checkForUpdate(): Promise<void> {
  const channel = await getChannelName();
  initCommonDataConfigWithChannel(channel, getChannelText(channel));
  await store.reload('appUpdate');
}
