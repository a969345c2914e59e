import { readConfiguration } from '@/domain/service/configuration';
import type { OperatorInfo } from '@/domain/session/userApi';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { readParam } from '@/kernel/param';
import { quietly } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';

/**
 * Whether the buyers of the current operator keep and choose their delivery addresses themselves;
 * for others the address of the shop's certification counts. Nothing when that can't be told.
 */
export async function mayChooseAddress(): Promise<boolean | undefined> {
  const defaults = { updateAddressSwitch: [] as (number | string)[] };
  const asked = quietly(() => readConfiguration(defaults)).catch(() => undefined);
  const { sellerId } = readParam<OperatorInfo>(await appStorage.get(STORAGE_OPERATOR_INFO));
  const answer = await asked;
  if (!answer || !sellerId) return undefined;
  return answer.updateAddressSwitch.some((id) => String(id) === String(sellerId));
}
