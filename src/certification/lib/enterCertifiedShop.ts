import { getOperatorList, loginAgainByUserId } from '@/domain/session/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { isChangingShop } from '@/domain/session/ownChanges';
import { operatorInfoOf } from '@/domain/session/relations';
import { agreeOnShop } from '@/domain/session/sameShop';
import { enterShop } from '@/domain/session/session';
import { STORAGE_B_BIND_CATEGORY, STORAGE_LITTLE_B_AUTH_COMMITTED } from '@/kernel/constants';
import { resetToHome } from '@/kernel/homes';
import type { RequestError } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { groupRelationsByShop, type ShopEntry } from './groupRelationsByShop';

/** After a certification was sent, the shop is entered anew once: the server then knows its state. */
export const isEntryDue = async () =>
  (await appStorage.get(STORAGE_LITTLE_B_AUTH_COMMITTED)) !== 'y';

const settle = () => appStorage.set(STORAGE_LITTLE_B_AUTH_COMMITTED, 'y');

/** The only shop, else the one in which the user works. */
async function shopToEnter(shops: readonly ShopEntry[]): Promise<ShopEntry | undefined> {
  if (shops.length < 2) return shops[0];
  // Another phone may have chosen another one, or he himself meanwhile.
  if ((await agreeOnShop()) === 'left' || isChangingShop()) return undefined;
  const { userRegionRelationId } = await readOperatorInfo();
  return shops.find(({ id }) => id === userRegionRelationId);
}

let isEntering = false;

/** What the list of shops does by itself. It runs outside the screen, which a new shop takes down. */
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

/** Signs the user in again, enters his shop and opens the home, whatever comes of it. */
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
    // Who has to log in is at the login by now. All else that is missing the home asks for.
    if ((failure as RequestError).status === 401) return;
  }
  resetToHome();
}

async function signInAgain(userId: number, shop: ShopEntry) {
  await loginAgainByUserId(userId);
  await appStorage.set(STORAGE_B_BIND_CATEGORY, '0');
  await enterShop(operatorInfoOf(userId, shop));
}
