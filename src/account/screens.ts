import type { ScreenLoaders } from '@/kernel/routes';

export const accountScreens = {
  AddressManage: () => import('./screens/AddressManage'),
  SelectAddress: () => import('./screens/SelectAddress'),
  CreateAddress: () => import('./screens/CreateAddress'),
  LocateSelectAddress: () => import('./screens/LocateSelectAddress'),
  InvoiceList: () => import('./screens/InvoiceList'),
  InvoiceSelect: () => import('./screens/InvoiceSelect'),
  InvoiceCreate: () => import('./screens/InvoiceCreate'),
} satisfies ScreenLoaders;
