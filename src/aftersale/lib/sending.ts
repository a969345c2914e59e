import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { NavigationService } from '@/kernel/navigation';
import type { ClaimTab } from '../constants';

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'getState'>;

/** A form that was sent gives way to the list of claims, if it is still in front. */
export function showClaims(navigation: Navigation, tab: ClaimTab) {
  if (!navigation.isFocused()) return;
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'AfterSales');
  if (isBelow) NavigationService.navigate('AfterSales', { tab });
  else NavigationService.replace('AfterSales', { tab });
}
