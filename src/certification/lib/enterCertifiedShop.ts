import { isChangingShop } from '@/domain/entry/ownChanges';
import { agreeOnShop } from '@/domain/entry/sameShop';
import { enterShop } from '@/domain/entry/session';
import { getOperatorList, loginAgainByUserId, type OperatorRelation } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { operatorInfoOf } from '@/domain/session/relations';
import { STORAGE_B_BIND_CATEGORY, STORAGE_LITTLE_B_AUTH_COMMITTED } from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import type { RequestError } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { groupRelationsByShop, type ShopEntry } from './groupRelationsByShop';

/**
 * Whether the shop has to be entered anew: once after each certification that was sent. Sending one stores
 * 'n', entering the shop 'y'.
 */
export const isEntryDue = async () =>
  (await appStorage.get(STORAGE_LITTLE_B_AUTH_COMMITTED)) !== 'y';

const settle = () => appStorage.set(STORAGE_LITTLE_B_AUTH_COMMITTED, 'y');

/** The shop in which the user works, with the operator that serves him there; else his only one. */
async function shopToEnter(shops: readonly ShopEntry[]): Promise<OperatorRelation | undefined> {
  const [only, ...others] = shops;
  // The user may have chosen another shop meanwhile, here or on another phone.
  if (others.length && ((await agreeOnShop()) === 'left' || isChangingShop())) return undefined;
  const { userRegionRelationId } = await readOperatorInfo();
  const current = shops.flatMap(({ list }) => list).find(({ id }) => id === userRegionRelationId);
  return current ?? (others.length ? undefined : only);
}

let isEntering = false;

/** Runs when the list of shops shows. It lives outside that screen, which closes when a shop is entered. */
export async function enterAfterCertification(shops: readonly ShopEntry[]): Promise<void> {
  const userId = store.get('user')?.id;
  if (isEntering || !userId || !shops.length || !(await isEntryDue())) return;
  isEntering = true;
  try {
    const shop = await shopToEnter(shops);
    if (shop) await enterShop(operatorInfoOf(userId, shop));
    await settle();
  } catch {
    // The next show of the list tries again.
  }
  isEntering = false;
}

/** Signs the user in again, enters his shop and opens the home, even if one of these fails. */
export async function goHomeCertified(): Promise<void> {
  const userId = store.get('user')?.id;
  try {
    if (userId && (await isEntryDue())) {
      const relations = await getOperatorList(userId, { quiet: true });
      const shop = await shopToEnter(groupRelationsByShop(relations ?? []));
      if (shop) await signInAgain(userId, shop);
      await settle();
    }
  } catch (failure) {
    // After a 401 the login is open already. After any other failure the home loads what is missing.
    if ((failure as RequestError).status === 401) return;
  }
  resetToHome();
}

async function signInAgain(userId: number, shop: OperatorRelation) {
  await loginAgainByUserId(userId);
  await appStorage.set(STORAGE_B_BIND_CATEGORY, '0');
  await enterShop(operatorInfoOf(userId, shop));
}
