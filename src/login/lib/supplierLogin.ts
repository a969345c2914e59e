import { initNetWork, initSupplierNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import { type SupplierLogin, supplierLogin } from '../api';
import type { LoginPage } from './buyerLogin';

/**
 * Logs a supplier in and opens the supplier's home. The supplier configuration is in force for
 * the attempt; when it fails, the buyer's is again.
 */
export async function loginAsSupplier(
  record: SupplierLogin,
  { navigation, refresh }: Pick<LoginPage, 'navigation' | 'refresh'>,
) {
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
