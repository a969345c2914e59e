import { AGREE_PRIVACY, forceShowPrivacy } from '@/kernel/constants';
import { isWeb } from '@/kernel/platform';
import { appStorage } from '@/kernel/storage';
import { isLoginToSupplierKey } from '@/kernel/supplierConstants';
import { entryFlag } from '@/start/lib/entry';

export type StartRoute = 'Privacy' | 'MainForSupplier' | 'MainForBusiness';

/** Which screen opens first; the web build asks for no consent. */
export async function getStartRoute(): Promise<StartRoute> {
  const [consent, entered, supplier] = await Promise.all(
    [AGREE_PRIVACY, entryFlag(), isLoginToSupplierKey].map(isSet),
  );
  if (!isWeb && forceShowPrivacy && !consent && !entered) return 'Privacy';
  return supplier ? 'MainForSupplier' : 'MainForBusiness';
}

/** Flags are kept as texts; what is no number counts as unset, and so does a failed read. */
const isSet = (key: string) =>
  appStorage.get(key).then(
    (text) => Boolean(Number(text)),
    () => false,
  );
