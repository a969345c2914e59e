import { replaceToBusinessHome, replaceToUserCenter } from '@/kernel/homes';
import { store } from '@/kernel/store';

/** To where people buy. Guests get the home, as "我的" would send them to the login. */
export function leaveSellerMode() {
  const isGuest = store.isKnown('user') && !store.get('user')?.id;
  return isGuest ? replaceToBusinessHome() : replaceToUserCenter();
}
