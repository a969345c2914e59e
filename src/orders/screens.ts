import type { ScreenLoaders } from '@/kernel/routes';

export const ordersScreens = {
  Orders: () => import('./screens/Orders'),
  SearchOrders: () => import('./screens/SearchOrders'),
  ManageSearchPop: () => import('./screens/ManageSearchPop'),
  OrderDetail: () => import('./screens/OrderDetail'),
  OrderLogistics: () => import('./screens/OrderLogistics'),
  OrderConfirm: () => import('./screens/OrderConfirm'),
  OrderConfirmed: () => import('./screens/OrderConfirmed'),
  CommentList: () => import('./screens/CommentList'),
  CreateComment: () => import('./screens/CreateComment'),
} satisfies ScreenLoaders;
