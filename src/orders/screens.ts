/*
 * Maps the route names of the order pages to functions that require their screens, so importing
 * the map doesn't yet run the modules of those screens.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Orders: () => require('./screens/Orders'),
  SearchOrders: () => require('./screens/SearchOrders'),
  ManageSearchPop: () => require('./screens/ManageSearchPop'),
  OrderDetail: () => require('./screens/OrderDetail'),
  OrderLogistics: () => require('./screens/OrderLogistics'),
  OrderConfirm: () => require('./screens/OrderConfirm'),
  OrderConfirmed: () => require('./screens/OrderConfirmed'),
  CommentList: () => require('./screens/CommentList'),
  CreateComment: () => require('./screens/CreateComment'),
} satisfies Screens;
