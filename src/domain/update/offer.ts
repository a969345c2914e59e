import { appStorage } from '@/kernel/storage';
import type { AppUpdate } from './appUpdate';

const PUT_OFF_VERSION = 'appUpdateCancelVersion';

/** The newest `appUpdate` about which the user needn't be asked any more. */
let last: AppUpdate | undefined;
let waiting: (() => void)[] = [];

/** A version that was put off is not offered again, unless the platform now insists on it. */
export async function isOffered(update?: AppUpdate): Promise<boolean> {
  if (!update?.isUpgradePop) return false;
  return !!update.forcedUpdate || (await appStorage.get(PUT_OFF_VERSION)) !== update.version;
}

export async function putOff(update?: AppUpdate): Promise<void> {
  await appStorage.set(PUT_OFF_VERSION, update?.version);
  letGo(update);
}

/** Says that the user won't be asked about this update any more: other pop-ups may show. */
export function letGo(update?: AppUpdate): void {
  last = update;
  const held = waiting;
  waiting = [];
  for (const goOn of held) goOn();
}

/** Other pop-ups wait for this, so that they don't cover the offer of an update. */
export async function untilPutOff(update?: AppUpdate): Promise<void> {
  if (update === last || !(await isOffered(update))) return;
  await new Promise<void>((done) => waiting.push(done));
}
