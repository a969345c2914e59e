import type { ScreenLoaders } from '@/kernel/routes';

export const catalogScreens = {
  SalesPromotion: () => import('./screens/SalesPromotion'),
} satisfies ScreenLoaders;
