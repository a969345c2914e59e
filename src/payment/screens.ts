/*
 * Maps each payment route to a function that requires its screen, so a screen's module is loaded
 * when that function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Cashier: () => require('./screens/Cashier'),
  Checkout: () => require('./screens/Checkout'),
  B2BPaySelectBankCard: () => require('./screens/B2BPaySelectBankCard'),
  FriendPay: () => require('./screens/FriendPay'),
  PayQRCodeOrderDetail: () => require('./screens/PayQRCodeOrderDetail'),
  OfflineCheckOut: () => require('./screens/OfflineCheckOut'),
} satisfies Screens;
