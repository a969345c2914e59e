import type { ScreenLoaders } from '@/kernel/routes';

export const itemScreens = {
  ItemDetail: () => import('./screens/ItemDetail'),
} satisfies ScreenLoaders;
