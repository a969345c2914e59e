import type { ScreenLoaders } from '@/kernel/routes';

export const checkoutScreens = {
  PreOrder: () => import('./screens/PreOrder'),
  PreorderDetailGoods: () => import('./screens/PreorderDetailGoods'),
  ChangeMobile: () => import('./screens/ChangeMobile'),
} satisfies ScreenLoaders;
