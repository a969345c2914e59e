/*
 * Maps the names of the login pages to functions that load their modules. A module is required
 * when its function is called, not when this table is imported; `satisfies` checks the table
 * against `Screens` and still keeps its exact keys.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Login: () => require('./screens/Login'),
  OperatorList: () => require('./screens/OperatorList'),
  OneKeyLoginWeb: () => require('./screens/OneKeyLoginWeb'),
  SupplierLogin: () => require('./screens/SupplierLogin'),
  BindAccount: () => require('./screens/BindAccount'),
  BindWXloginAccuntAndPassord: () => require('./screens/BindWXloginAccuntAndPassord'),
  BindWXloginOneKey: () => require('./screens/BindWXloginOneKey'),
  SignUp: () => require('./screens/SignUp'),
  SignUpForShop: () => require('./screens/SignUpForShop'),
  ForgetPassword: () => require('./screens/ForgetPassword'),
  InviteShopVerify: () => require('./screens/InviteShopVerify'),
  SaleInviteShopVerify: () => require('./screens/SaleInviteShopVerify'),
} satisfies Screens;
