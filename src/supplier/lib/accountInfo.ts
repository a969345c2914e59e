import { NO_ANSWER } from '@/kernel/request';
import { settings } from '@/kernel/settings';
import { store } from '@/kernel/store';
import { getShowIsInitialPassword } from '../goodsApi';

/** With what a supplier works at a computer. */
export type Account = {
  username: string;
  /** The password that the back office has given him, unless he has changed it. */
  firstPassword?: string;
};

export async function loadAccount(): Promise<Account> {
  // At the start of the app the buyers' server was asked who is there.
  if (!(await store.reload('authUser'))) throw new Error(NO_ANSWER);
  const { username = '', mobile } = store.get('authUser') ?? {};
  const isFirst = await getShowIsInitialPassword(mobile);
  return { username, firstPassword: isFirst ? settings.backOffice.firstPassword : undefined };
}

/** What is pasted into a mail or a chat. */
export function accountText({ username, firstPassword }: Account): string {
  const lines = ['电脑端网址：', settings.backOffice.supplierUrl, '用户名：', username];
  return [...lines, ...(firstPassword ? ['初始密码：', firstPassword] : [])].join('\n');
}
