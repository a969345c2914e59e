import { openUserAuth } from '@/domain/session/userAuth';
import { isSessionKnown, learnSession } from '@/domain/session/whoIsThere';
import { LOGIN_FROM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';

/** Only the newest tap is still waited for. */
let taps = 0;

/** A tap on a tab that is for everybody. */
export function openFreely() {
  taps++;
}

/**
 * Keeps a tab of the business home closed to those whom it is not for. Where it is not known yet
 * who is there, that is asked first.
 */
export async function guardTab(
  event: { preventDefault: () => void },
  home: { isFocused: () => boolean },
  name: string,
) {
  const tap = ++taps;
  void appStorage.set(LOGIN_FROM, JSON.stringify({ routeName: name }));
  if (isSessionKnown()) {
    if (leadAway()) event.preventDefault();
    return;
  }
  event.preventDefault();
  const isTold = await learnSession();
  if (isTold && tap === taps && home.isFocused() && !leadAway())
    NavigationService.navigate('MainForBusiness', { screen: name });
}

/** Guests log in, and shop owners certify their shop, before they get on. */
function leadAway(): boolean {
  const user = store.get('user');
  const status = String(store.get('authUser')?.authenticationStatus);
  if (!user?.id) NavigationService.navigate('Login');
  else if (user.sourceType !== 'SalesMan' && ['3', '4'].includes(status)) openUserAuth();
  else return false;
  return true;
}
