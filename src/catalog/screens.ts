import type { ScreenLoaders } from '@/kernel/routes';

export const catalogScreens = {
  Search: () => import('./screens/Search'),
  SalesPromotion: () => import('./screens/SalesPromotion'),
} satisfies ScreenLoaders;
