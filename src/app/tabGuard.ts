import { openUserAuth } from '@/domain/session/userAuth';
import { getWho, needsCertification } from '@/domain/session/who';
import { isSessionKnown, learnSession } from '@/domain/session/whoIsThere';
import { LOGIN_FROM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';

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
  const who = getWho();
  if (who.role === 'guest') NavigationService.navigate('Login');
  else if (needsCertification(who)) openUserAuth();
  else return false;
  return true;
}
