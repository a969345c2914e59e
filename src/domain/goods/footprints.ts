import type { Id } from '@/kernel/id';
import { quietly } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { addFootPrint } from './api';

/** Keeps the goods that a guest has opened by a shop's link, until he logs in. */
const SHARED_GOODS = 'sharedGoods';

type Visit = [itemId: Id, operatorId: Id, sharerId?: Id];

// Users needn't know of a failure.
const tell = (visit: Visit) => quietly(() => addFootPrint(...visit)).catch(() => {});

/** Remembers what a user has looked at, and whose link has led him there. */
export async function leaveFootprint(isGuest: boolean, ...visit: Visit): Promise<void> {
  const [, , sharerId] = visit;
  if (!isGuest) {
    await appStorage.remove(SHARED_GOODS);
    await tell(visit);
  } else if (sharerId) await appStorage.set(SHARED_GOODS, JSON.stringify(visit));
}

/** Tells after a guest's login whose link he had followed: that shop earns a share of his purchase. */
export async function tellSharedGoods(): Promise<void> {
  const kept = await appStorage.get(SHARED_GOODS);
  if (!kept) return;
  await appStorage.remove(SHARED_GOODS);
  await tell(JSON.parse(kept));
}
