import type { ScreenLoaders } from '@/kernel/routes';

export const articleScreens = {
  HotPoint: () => import('./screens/HotPoint'),
  TabHotPoint: () => import('./screens/HotPoint'),
  HotSearch: () => import('./screens/HotSearch'),
} satisfies ScreenLoaders;
