import { appStorage } from '@/kernel/storage';
import type { AppUpdate } from './appUpdate';

const PUT_OFF_VERSION = 'appUpdateCancelVersion';

/** The newest answer that is not offered any more; the next check brings another one. */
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

/** Nobody is asked about this answer any more. */
export function letGo(update?: AppUpdate): void {
  last = update;
  const held = waiting;
  waiting = [];
  for (const goOn of held) goOn();
}

/** What else pops up waits for this: it would lie over the offer. */
export async function untilPutOff(update?: AppUpdate): Promise<void> {
  if (update === last || !(await isOffered(update))) return;
  await new Promise<void>((done) => waiting.push(done));
}
