import type { Id } from '@/kernel/id';
import { quietly } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { addFootPrint } from './api';

/** What a guest has come to by a shop's link. */
const SHARED_GOODS = 'sharedGoods';

type Visit = [itemId: Id, operatorId: Id, sharerId?: Id];

// Nobody waits for it, or hears of its failure.
const tell = (visit: Visit) => quietly(() => addFootPrint(...visit)).catch(() => {});

/** Remembers what a user has looked at, and whose link has led him there. */
export async function leaveFootprint(isGuest: boolean, ...visit: Visit): Promise<void> {
  const [, , sharerId] = visit;
  if (!isGuest) {
    await appStorage.remove(SHARED_GOODS);
    await tell(visit);
  } else if (sharerId) await appStorage.set(SHARED_GOODS, JSON.stringify(visit));
}

/** Guests log in before they buy: the shop whose link has led them there earns all the same. */
export async function tellSharedGoods(): Promise<void> {
  const kept = await appStorage.get(SHARED_GOODS);
  if (!kept) return;
  await appStorage.remove(SHARED_GOODS);
  await tell(JSON.parse(kept));
}
