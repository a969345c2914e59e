/**
 * The screens of the way in. What they share, the ciphers above all, nobody needs before: the web
 * build keeps it in one file with them, apart from the code that all later screens share.
 */
export const allScreens = {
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
};
