import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { settleForms } from '@/components/form/filled';
import { goHome, replaceToBusinessHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';

type Navigation = Pick<
  NavigationProp<ParamListBase>,
  'isFocused' | 'canGoBack' | 'goBack' | 'getState'
>;

/** Closes a screen while it is in front. Where nothing lies below it, the home opens. */
export function leave(navigation: Navigation) {
  if (!navigation.isFocused()) return settleForms(navigation);
  if (navigation.canGoBack()) navigation.goBack();
  else goHome();
}

/** Leaves for the home, which stays as it is when it lies below. */
export function leaveToHome(navigation: Navigation) {
  if (!navigation.isFocused()) return;
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'MainForBusiness');
  if (isBelow) NavigationService.navigate('MainForBusiness', { screen: 'HomeBusiness' });
  else replaceToBusinessHome();
}
