import { openUserAuth } from '@/domain/session/userAuth';
import { getWho, needsCertification } from '@/domain/session/who';
import { forgetWaiting, isSessionKnown, whenKnown } from '@/domain/session/whoIsThere';
import { LOGIN_FROM } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';

/** For a tap on a tab that is open to everybody: an earlier tap that still waits is forgotten. */
export const openFreely = forgetWaiting;

/** Opens a tab of the business home only for users who may see it. */
export function guardTab(event: { preventDefault: () => void }, name: string) {
  void appStorage.set(LOGIN_FROM, JSON.stringify({ routeName: name }));
  if (isSessionKnown()) {
    forgetWaiting();
    if (leadAway()) event.preventDefault();
    return;
  }
  event.preventDefault();
  whenKnown(() => leadAway() || NavigationService.navigate('MainForBusiness', { screen: name }));
}

/** Guests log in, and shop owners certify their shop, before they get on. */
function leadAway(): boolean {
  const who = getWho();
  if (who.role === 'guest') NavigationService.navigate('Login');
  else if (needsCertification(who)) openUserAuth();
  else return false;
  return true;
}
