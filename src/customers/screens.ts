/*
 * Maps route names to functions that require the screens, so importing this map evaluates none of
 * their modules; that waits until a function is called. `satisfies` checks the map against
 * `Screens` and still keeps its exact keys in the type.
 */
import type { Screens } from '@/kernel/routes';

export default {
  CustomAuth: () => require('./screens/CustomAuth'),
  SalesmanUserAuth: () => require('./screens/SalesmanUserAuth'),
  CustomAuthData: () => require('./screens/CustomAuthData'),
  CustomAuthHandle: () => require('./screens/CustomAuthHandle'),
  CustomList: () => require('./screens/CustomList'),
  CustomOrderList: () => require('./screens/CustomOrderList'),
  OrderTrace: () => require('./screens/OrderTrace'),
  OrderTraceDetail: () => require('./screens/OrderTraceDetail'),
  OrderTraceSearch: () => require('./screens/OrderTraceSearch'),
  OrderTraceSearchPop: () => require('./screens/OrderTraceSearchPop'),
  SalesmanModifyPrice: () => require('./screens/SalesmanModifyPrice'),
  SalesmanModifyPriceRecord: () => require('./screens/SalesmanModifyPriceRecord'),
  PayQRCode: () => require('./screens/PayQRCode'),
} satisfies Screens;
