import type { User } from '@/domain/session/user';
import { store } from '@/kernel/store';
import { sendAndAsk } from '@/kernel/useSendOnce';
import { updateUserInfo } from '../api';

type Changes = Parameters<typeof updateUserInfo>[0];

/** Saves something of the user, which then shows everywhere. */
export async function saveUser(changes: Changes): Promise<void> {
  await sendAndAsk(
    () => updateUserInfo(changes),
    async () => (await store.reload('user')) && has(store.get('user'), changes),
  );
  const user = store.get('user');
  const userDetail = 'userDetail' in changes && { ...user?.userDetail, ...changes.userDetail };
  store.set('user', { ...user, ...changes, ...(userDetail && { userDetail }) });
}

/** Servers write some numbers as texts. */
const has = (user: User | undefined, changes: object): boolean =>
  Object.entries(changes).every(([name, value]) =>
    typeof value === 'object' ? has(user?.[name], value) : `${user?.[name]}` === `${value}`,
  );
