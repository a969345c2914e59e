/*
 * Sends a partial change of the user and, once that has succeeded, merges it into the copy in the
 * store.
 */
import { save } from '@/kernel/sending';
import { store } from '@/kernel/store';
import { updateUserInfo } from '../api';

type Changes = Parameters<typeof updateUserInfo>[0];

/** Saves something of the user, which then shows everywhere. */
export async function saveUser(changes: Changes): Promise<void> {
  // If this rejects, the lines below don't run and the store keeps its old user.
  await save('user', () => updateUserInfo(changes));
  const user = store.get('user');
  // Merged one level deeper, as the plain spread would replace the whole detail: `{a: 1, b: 2}`
  // changed by `{b: 3}` becomes `{a: 1, b: 3}`. Without a detail in the changes this is false, and
  // spreading false adds nothing.
  const userDetail = 'userDetail' in changes && { ...user?.userDetail, ...changes.userDetail };
  store.set('user', { ...user, ...changes, ...(userDetail && { userDetail }) });
}
