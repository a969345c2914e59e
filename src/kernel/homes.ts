import { NavigationService } from './navigation';

/** A tab of the business home: of the one in the stack, or in the place of the current screen. */
async function toTab(screen: 'HomeBusiness' | 'UserCenterV2') {
  const isThere = NavigationService.getRootState()?.routes.some(
    ({ name }) => name === 'MainForBusiness',
  );
  NavigationService[isThere ? 'navigate' : 'replace']('MainForBusiness', { screen });
}

export const replaceToBusinessHome = () => toTab('HomeBusiness');
export const replaceToUserCenter = () => toTab('UserCenterV2');

/** Leaves the business home as the only route. */
export const resetToHome = () => NavigationService.reset('MainForBusiness');
