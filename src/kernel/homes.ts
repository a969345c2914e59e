import { NavigationService } from './navigation';

/** A tab of the business home: of the one in the stack, or in the place of the current screen. */
const toTab = async (screen: 'HomeBusiness' | 'UserCenterV2') =>
  NavigationService.returnTo('MainForBusiness', { screen });

export const replaceToBusinessHome = () => toTab('HomeBusiness');
export const replaceToUserCenter = () => toTab('UserCenterV2');

/** Leaves the business home as the only route. */
export const resetToHome = () => NavigationService.reset('MainForBusiness');
