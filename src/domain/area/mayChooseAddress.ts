import { readConfiguration } from '@/domain/service/configuration';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';

/**
 * Whether the buyers of the current operator keep and choose their delivery addresses themselves;
 * for others the address of the shop's certification counts. Nothing when that can't be told.
 */
export async function mayChooseAddress(): Promise<boolean | undefined> {
  const defaults = { updateAddressSwitch: [] as number[] };
  const asked = quietly(() => readConfiguration(defaults)).catch(() => undefined);
  // A link may log a user in and skip the home, which stores his operator: then the platform tells it.
  const sellerId = (await readOperatorInfo()).sellerId ?? (await store.know('authUser'))?.sellerId;
  const answer = await asked;
  if (!answer || !sellerId) return undefined;
  return answer.updateAddressSwitch.includes(Number(sellerId));
}
