import type { ScreenLoaders } from '@/kernel/routes';

export const paymentScreens = {
  Cashier: () => import('./screens/Cashier'),
  Checkout: () => import('./screens/Checkout'),
  B2BPaySelectBankCard: () => import('./screens/B2BPaySelectBankCard'),
  FriendPay: () => import('./screens/FriendPay'),
  PayQRCodeOrderDetail: () => import('./screens/PayQRCodeOrderDetail'),
  OfflineCheckOut: () => import('./screens/OfflineCheckOut'),
} satisfies ScreenLoaders;
