import type { ScreenLoaders } from '@/kernel/routes';

export const loginScreens = {
  Login: () => import('./screens/Login'),
  OperatorList: () => import('./screens/OperatorList'),
} satisfies ScreenLoaders;
