import { toast } from '@/components/overlay/toast';
import { clearCookies } from '@/device/cookies';
import { resetToHome } from '@/kernel/homes';
import { NavigationService } from '@/kernel/navigation';
import type { Page } from '@/kernel/openLogin';
import { request } from '@/kernel/request';
import { initNetWork, initSupplierNetWork } from '@/kernel/requestSetup';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { isLoginToSupplierKey, LoginToSupplierType } from '@/kernel/supplierConstants';
import type { LoginAnswer } from '../session/api';
import { forgetSession } from './session';

export type SupplierLogin = {
  identify: string;
  password: string;
  userType: 'vendor';
  isApp: true;
  appVersion?: string;
  captcha?: string;
  token?: string;
};

const supplierLogin = (data: SupplierLogin) =>
  request<LoginAnswer>('/api/user/web/login/identify', {
    method: 'POST',
    data,
    server: 'supplier',
  });

/** Truthy when the supplier is logged out. */
const supplierLogout = () =>
  request<unknown>('/api/user/web/login/logout', { method: 'POST', server: 'supplier' });

/**
 * Logs a supplier in and opens the supplier's home, unless the user has left the login page (`isLeft`).
 * `from` is the form that he was filling in when his login ran out: it opens again.
 */
export async function loginAsSupplier(
  record: SupplierLogin,
  isLeft = () => false,
  from?: Page,
): Promise<void> {
  const answer = await supplierLogin(record);
  if (isLeft()) {
    await supplierLogout();
    return;
  }
  await initSupplierNetWork();
  const form = from?.userId && from.userId === answer?.userId ? from : undefined;
  await forgetSession(Boolean(form));
  // This loads the `user`, too.
  store.reload('supplierShop');
  store.reload('authUser');
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.login);
  NavigationService.reset('MainForSupplier');
  if (form) NavigationService.push(form.name, form.params as never);
}

/**
 * Logs the supplier out and leads to the buyers' home. Resolves with false when the server has
 * refused, which he has been told: then nothing has changed.
 */
export async function logoutAsSupplier(): Promise<boolean> {
  try {
    if (!(await supplierLogout())) {
      toast.info('退出登录失败，请重试');
      return false;
    }
  } catch {
    return false;
  }
  await clearCookies();
  await forgetSession();
  await initNetWork();
  await appStorage.set(isLoginToSupplierKey, LoginToSupplierType.logout);
  resetToHome();
  return true;
}
