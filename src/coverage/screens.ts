import type { Screens } from '@/kernel/routes';

export default {
  SupplierAreaManager: () => require('./screens/SupplierAreaManager'),
  SupplierAreaManagerCover: () => require('./screens/SupplierAreaManagerCover'),
  SupplierServiceInfo: () => require('./screens/SupplierServiceInfo'),
  SupplierAreaBindShow: () => require('./screens/SupplierAreaBindShow'),
} satisfies Screens;
