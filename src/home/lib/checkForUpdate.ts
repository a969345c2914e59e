import { initCommonDataConfigWithChannel } from '@/domain/storeItems';
import { untilPutOff } from '@/domain/update/offer';
import { getChannelName, getChannelText } from '@/kernel/permissions';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';

/** How long the greeting waits for the check. */
const PATIENCE = 3000;

let checking: Promise<unknown> = Promise.resolve();

/** Asks for a new version of the app, as offered by its install channel. */
export function checkForUpdate(): void {
  checking = check();
}

async function check() {
  const channel = await getChannelName();
  initCommonDataConfigWithChannel(channel, getChannelText(channel));
  await store.reload('appUpdate');
}

/** Resolves once there is no new version, or the user has put it off. */
export async function untilUpdateAnswered(): Promise<void> {
  await within(PATIENCE, checking).catch(() => {});
  await untilPutOff(store.get('appUpdate'));
}
