import { homeModeOf, NavigationService } from './navigation';

/** Opens a tab of the business home, which replaces the current screen where it isn't in the stack. */
const toTab = async (screen: 'HomeBusiness' | 'UserCenterV2') =>
  NavigationService.returnTo('MainForBusiness', { screen });

export const replaceToBusinessHome = () => toTab('HomeBusiness');
export const replaceToUserCenter = () => toTab('UserCenterV2');

/** The home of the mode to which the current screen belongs. */
export function goHome() {
  const mode = homeModeOf(NavigationService.getCurrentNav());
  if (mode === 'MainForBusiness') replaceToBusinessHome();
  else NavigationService.returnTo(mode);
}

/** Opens the business home and closes everything else. */
export const resetToHome = () => NavigationService.reset('MainForBusiness');
