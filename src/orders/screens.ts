import type { ScreenLoaders } from '@/kernel/routes';

export const ordersScreens = {
  Orders: () => import('./screens/Orders'),
  SearchOrders: () => import('./screens/SearchOrders'),
  OrderDetail: () => import('./screens/OrderDetail'),
} satisfies ScreenLoaders;
