import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { NavigationService } from '@/kernel/navigation';

/** Puts the business home in the place of the current screen. */
export async function goHome(): Promise<void> {
  NavigationService.replace('MainForBusiness', { screen: 'HomeBusiness' });
}

/** Leaves the business home as the only route of the navigator. */
export function resetToHome(navigation: Pick<NavigationProp<ParamListBase>, 'reset'>): void {
  navigation.reset({ index: 0, routes: [{ name: 'MainForBusiness' }] });
}
