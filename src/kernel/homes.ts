import { NavigationService } from './navigation';

export const replaceToBusinessHome = async () =>
  NavigationService.replace('MainForBusiness', { screen: 'HomeBusiness' });

export const replaceToUserCenter = async () =>
  NavigationService.replace('MainForBusiness', { screen: 'UserCenterV2' });
