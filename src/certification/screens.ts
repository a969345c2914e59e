import type { ScreenLoaders } from '@/kernel/routes';

export const certificationScreens = {
  UserAuth: () => import('./screens/UserAuth'),
  UserAuthSuccess: () => import('./screens/UserAuthSuccess'),
  UserAuthDefaultSuccess: () => import('./screens/UserAuthDefaultSuccess'),
  MyShop: () => import('./screens/MyShop'),
  AuthenticationInformation: () => import('./screens/AuthenticationInformation'),
  SelectRegion: () => import('./screens/SelectRegion'),
  ContectUser: () => import('./screens/ContectUser'),
  UserAuthenticate: () => import('./screens/UserAuthenticate'),
} satisfies ScreenLoaders;
