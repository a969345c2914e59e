import type { ScreenLoaders } from '@/kernel/routes';

export const accountScreens = {
  AddressManage: () => import('./screens/AddressManage'),
  SelectAddress: () => import('./screens/SelectAddress'),
  CreateAddress: () => import('./screens/CreateAddress'),
  LocateSelectAddress: () => import('./screens/LocateSelectAddress'),
  InvoiceList: () => import('./screens/InvoiceList'),
  InvoiceSelect: () => import('./screens/InvoiceSelect'),
  InvoiceCreate: () => import('./screens/InvoiceCreate'),
  UserInfo: () => import('./screens/UserInfo'),
  UpdateName: () => import('./screens/UpdateName'),
  UpdatePhone: () => import('./screens/UpdatePhone'),
  UpdatePassword: () => import('./screens/UpdatePassword'),
  UserSetting: () => import('./screens/UserSetting'),
  AppSetting: () => import('./screens/AppSetting'),
  About: () => import('./screens/About'),
  CopyRight: () => import('./screens/CopyRight'),
  WriteOff: () => import('./screens/WriteOff'),
  DestroyAccount: () => import('./screens/DestroyAccount'),
  BindAccountManage: () => import('./screens/BindAccountManage'),
  SwitchPosition: () => import('./screens/SwitchPosition'),
} satisfies ScreenLoaders;
