import type { ScreenLoaders } from '@/kernel/routes';

export const startScreens = {
  Privacy: () => import('./screens/Privacy'),
  Guide: () => import('./screens/Guide'),
  Advertisement: () => import('./screens/Advertisement'),
} satisfies ScreenLoaders;
