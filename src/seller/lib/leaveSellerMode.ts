import { replaceToBusinessHome, replaceToUserCenter } from '@/kernel/homes';
import { store } from '@/kernel/store';

/** Opens "我的" of the buyers' mode. Guests get the home, as that tab would send them to the login. */
export function leaveSellerMode() {
  const isGuest = store.isKnown('user') && !store.get('user')?.id;
  return isGuest ? replaceToBusinessHome() : replaceToUserCenter();
}
