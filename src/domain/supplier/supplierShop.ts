import { toast } from '@/components/overlay/toast';
import { NavigationService } from '@/kernel/navigation';
import { NO_ANSWER, quietly } from '@/kernel/request';
import { endSupplierLogin } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { businessModeKey, CurrentSupplierIdkey } from '@/kernel/supplierConstants';
import { within } from '@/kernel/utils';
import { readUser } from '../session/user';
import { getSupplierInfo, type SupplierShop } from './supplierApi';

declare module '@/kernel/storeItems' {
  interface CommonItems {
    /** The shop of the supplier who is logged in; a record without `id` where he has none. */
    supplierShop: Partial<SupplierShop>;
  }
}

export async function loadSupplierShop(): Promise<Partial<SupplierShop>> {
  // The `user` in the store may come from the buyers' server, which is asked at the start of the app.
  const user = await readUser();
  if (!user) throw new Error(NO_ANSWER);
  if (!user.id) {
    // After a login has run out, the platform doesn't refuse this call, but answers with a guest.
    await endSupplierLogin();
    throw new Error(NO_ANSWER);
  }
  const shopId = user.affiliations?.[0]?.shopId;
  return (shopId && (await quietly(() => getSupplierInfo(shopId)))) || {};
}

/** Stores what this app, and others, read from the phone's storage. */
export function keepSupplierShop(shop: Partial<SupplierShop>) {
  if (!shop.id) return;
  appStorage.set(CurrentSupplierIdkey, String(shop.id));
  appStorage.set(businessModeKey, isQualified(shop) ? String(shop.businessMode) : null);
}

const isQualified = ({ businessMode }: Partial<SupplierShop>) =>
  [0, 1, 2, 3, 4, 5, 6].some((mode) => mode === businessMode);

/** How long a tap waits for the platform, in milliseconds. */
const PATIENCE = 6_000;

/**
 * Before a supplier creates anything: true where its business model is known. Any other is led to
 * the form for its papers, or told that the platform does not answer.
 */
export async function checkQualification(): Promise<boolean> {
  if (await appStorage.get(businessModeKey)) return true;

  const page = NavigationService.getCurrentNav()?.name;
  const close = toast.loading('', 0, undefined, false);
  const shop = await within(PATIENCE, store.know('supplierShop')).catch(() => undefined);
  close();
  if (NavigationService.getCurrentNav()?.name !== page) return false;

  if (!shop) toast.info('网络似乎有点慢 \n 请尝试刷新页面或检查您的网络连接');
  else if (isQualified(shop)) return true;
  else NavigationService.navigate('AuthenticationInformation');
  return false;
}
