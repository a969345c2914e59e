import { homeModeOf, NavigationService } from './navigation';

/** A tab of the business home: of the one in the stack, or in the place of the current screen. */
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

/** Leaves the business home as the only route. */
export const resetToHome = () => NavigationService.reset('MainForBusiness');
