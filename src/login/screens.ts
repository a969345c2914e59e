import type { ScreenLoaders } from '@/kernel/routes';

export const loginScreens = {
  Login: () => import('./screens/Login'),
  OperatorList: () => import('./screens/OperatorList'),
  OneKeyLoginWeb: () => import('./screens/OneKeyLoginWeb'),
  SupplierLogin: () => import('./screens/SupplierLogin'),
  BindAccount: () => import('./screens/BindAccount'),
  BindWXloginAccuntAndPassord: () => import('./screens/BindWXloginAccuntAndPassord'),
  BindWXloginOneKey: () => import('./screens/BindWXloginOneKey'),
  SignUp: () => import('./screens/SignUp'),
  SignUpForShop: () => import('./screens/SignUpForShop'),
  ForgetPassword: () => import('./screens/ForgetPassword'),
} satisfies ScreenLoaders;
