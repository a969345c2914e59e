import type { ScreenLoaders } from '@/kernel/routes';

export const paymentScreens = {
  Cashier: () => import('./screens/Cashier'),
  Checkout: () => import('./screens/Checkout'),
} satisfies ScreenLoaders;
