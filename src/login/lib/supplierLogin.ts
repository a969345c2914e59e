import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { toast } from '@/components/overlay/toast';
import { resetToHome } from '@/components/page/goHome';
import { initNetWork, initSupplierNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import type { Refresh } from '@/kernel/store';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import { type SupplierLogin, supplierLogin, supplierLogout } from '../api';

type Page = { navigation: Pick<NavigationProp<ParamListBase>, 'reset'>; refresh: Refresh };

/**
 * Logs a supplier in and opens the supplier's home. The supplier configuration is in force for
 * the attempt; when it fails, the buyer's is again.
 */
export async function loginAsSupplier(record: SupplierLogin, { navigation, refresh }: Page) {
  await initSupplierNetWork();
  try {
    await supplierLogin(record);
  } catch (error) {
    await initNetWork();
    throw error;
  }
  refresh(['user', 'authUser']);
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.login);
  navigation.reset({ index: 0, routes: [{ name: 'MainForSupplier' }] });
}

/** Logs the supplier out and leads to the buyers' home; a refused logout changes nothing. */
export async function logoutAsSupplier({ navigation, refresh }: Page) {
  if (!(await supplierLogout())) {
    toast.info('退出登录失败，请重试');
    return;
  }
  await Promise.all([refresh('user', {}), refresh('authUser', {})]);
  await initNetWork();
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  resetToHome(navigation);
}
