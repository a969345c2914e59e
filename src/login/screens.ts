import type { ScreenLoaders } from '@/kernel/routes';

type Name = keyof typeof import('./allScreens')['allScreens'];
const screen = (name: Name) => async () => (await import('./allScreens')).allScreens[name]();

export const loginScreens = {
  Login: screen('Login'),
  OperatorList: screen('OperatorList'),
  OneKeyLoginWeb: screen('OneKeyLoginWeb'),
  SupplierLogin: screen('SupplierLogin'),
  BindAccount: screen('BindAccount'),
  BindWXloginAccuntAndPassord: screen('BindWXloginAccuntAndPassord'),
  BindWXloginOneKey: screen('BindWXloginOneKey'),
  SignUp: screen('SignUp'),
  SignUpForShop: screen('SignUpForShop'),
  ForgetPassword: screen('ForgetPassword'),
} satisfies ScreenLoaders;
