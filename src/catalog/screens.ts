import type { ScreenLoaders } from '@/kernel/routes';

export const catalogScreens = {
  GoodsSource: () => import('./screens/GoodsSource'),
  Search: () => import('./screens/Search'),
  SearchPop: () => import('./screens/SearchPop'),
  ScanPage: () => import('./screens/ScanPage'),
  BrandsWall: () => import('./screens/BrandsWall'),
  SalesPromotion: () => import('./screens/SalesPromotion'),
} satisfies ScreenLoaders;
