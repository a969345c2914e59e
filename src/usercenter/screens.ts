import type { ScreenLoaders } from '@/kernel/routes';

export const usercenterScreens = {
  UserCenterV2: () => import('./screens/UserCenterV2'),
  MessageCenter: () => import('./screens/MessageCenter'),
  MessageList: () => import('./screens/MessageList'),
  BrowseRecord: () => import('./screens/BrowseRecord'),
  MyCollection: () => import('./screens/MyCollection'),
  weComPoster: () => import('./screens/weComPoster'),
  MoreBusiness: () => import('./screens/MoreBusiness'),
  CustomerService: () => import('./screens/CustomerService'),
  UserSalesMan: () => import('./screens/UserSalesMan'),
  Test0: () => import('./screens/Test0'),
  Test1: () => import('./screens/Test1'),
  Test2: () => import('./screens/Test2'),
  Test3: () => import('./screens/Test3'),
} satisfies ScreenLoaders;
