/*
 * Maps route names to functions that require their screens, so that a screen's module is evaluated
 * only once its function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  SupplierAreaManager: () => require('./screens/SupplierAreaManager'),
  SupplierAreaManagerCover: () => require('./screens/SupplierAreaManagerCover'),
  SupplierServiceInfo: () => require('./screens/SupplierServiceInfo'),
  SupplierAreaManage: () => require('./screens/SupplierAreaManage'),
  SupplierAreaDetail: () => require('./screens/SupplierAreaDetail'),
  SupplierAreaBindShow: () => require('./screens/SupplierAreaBindShow'),
} satisfies Screens;
