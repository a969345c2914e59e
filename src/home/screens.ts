import type { ScreenLoaders } from '@/kernel/routes';

export const homeScreens = {
  HomeBusiness: () => import('./screens/BusinessHome'),
} satisfies ScreenLoaders;
