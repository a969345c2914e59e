import type { ScreenLoaders } from '@/kernel/routes';

export const designScreens = {
  Article: () => import('./screens/Article'),
} satisfies ScreenLoaders;
