import { NavigationService } from '@/kernel/navigation';

/** Puts the business home in the place of the current screen. */
export async function goHome(): Promise<void> {
  NavigationService.replace('MainForBusiness', { screen: 'HomeBusiness' });
}

/** Leaves the business home as the only route. */
export const resetToHome = () => NavigationService.reset('MainForBusiness');
