/*
 * Maps route names to functions that load the page behind each. A page's module is evaluated when
 * its function is first called, not when this table is imported, which keeps start-up short.
 */
import type { Screens } from '@/kernel/routes';

/**
 * The keys are the names given to `navigate`, so renaming one affects its callers. The paths stay
 * literal strings because the bundler has to find them without running the code.
 */
export default {
  AddressManage: () => require('./screens/AddressManage'),
  SelectAddress: () => require('./screens/SelectAddress'),
  CreateAddress: () => require('./screens/CreateAddress'),
  LocateSelectAddress: () => require('./screens/LocateSelectAddress'),
  InvoiceList: () => require('./screens/InvoiceList'),
  InvoiceSelect: () => require('./screens/InvoiceSelect'),
  InvoiceCreate: () => require('./screens/InvoiceCreate'),
  UserInfo: () => require('./screens/UserInfo'),
  UpdateName: () => require('./screens/UpdateName'),
  UpdatePhone: () => require('./screens/UpdatePhone'),
  UpdatePassword: () => require('./screens/UpdatePassword'),
  UserSetting: () => require('./screens/UserSetting'),
  AppSetting: () => require('./screens/AppSetting'),
  About: () => require('./screens/About'),
  CopyRight: () => require('./screens/CopyRight'),
  WriteOff: () => require('./screens/WriteOff'),
  DestroyAccount: () => require('./screens/DestroyAccount'),
  BindAccountManage: () => require('./screens/BindAccountManage'),
  SwitchPosition: () => require('./screens/SwitchPosition'),
} satisfies Screens;
