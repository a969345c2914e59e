import { NO_ANSWER } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { getShowIsInitialPassword } from '../goodsApi';

/** A supplier's account at the back office, which he uses at a computer. */
export type Account = {
  username: string;
  /** The password that the back office has given him, unless he has changed it. */
  firstPassword?: string;
};

export async function loadAccount(): Promise<Account> {
  // Asks the suppliers' server: at the start of the app it was the buyers' one.
  if (!(await store.reload('authUser'))) throw new Error(NO_ANSWER);
  const { username = '', mobile } = store.get('authUser') ?? {};
  const isFirst = await getShowIsInitialPassword(mobile);
  return { username, firstPassword: isFirst ? settings.backOffice.firstPassword : undefined };
}

/** The account as a text for a mail or a chat. */
export function accountText({ username, firstPassword }: Account): string {
  const lines = ['电脑端网址：', settings.backOffice.supplierUrl, '用户名：', username];
  return [...lines, ...(firstPassword ? ['初始密码：', firstPassword] : [])].join('\n');
}
