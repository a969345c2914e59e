import type { ScreenLoaders } from '@/kernel/routes';

export const designScreens = {
  Activity: () => import('./screens/Activity'),
  ActivityWeb: () => import('./screens/ActivityWeb'),
  Article: () => import('./screens/Article'),
  WebPage: () => import('./screens/WebPage'),
} satisfies ScreenLoaders;
