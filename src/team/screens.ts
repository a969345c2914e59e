/*
 * Maps the names of the team's screens to loaders; a screen's module is required only when its
 * loader is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  TeamList: () => require('./screens/TeamList'),
  OrderDynamic: () => require('./screens/OrderDynamic'),
  SalesData: () => require('./screens/SalesData'),
  BuyerData: () => require('./screens/BuyerData'),
  BossPartner: () => require('./screens/BossPartner'),
  BossCustomer: () => require('./screens/BossCustomer'),
} satisfies Screens;
