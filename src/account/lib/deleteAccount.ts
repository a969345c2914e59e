import { toast } from '@/components/overlay/toast';
import { forgetSession } from '@/domain/session/session';
import { resetToHome } from '@/kernel/homes';
import { doOnce } from '@/kernel/sending';
import { store } from '@/kernel/store';

const isGone = async () => (await store.reload('user')) && !store.get('user')?.id;

/** Has `remove` delete the account; then a guest is on the home, and nothing is left of the user. */
export async function deleteAccount(remove: () => Promise<unknown>): Promise<void> {
  await doOnce(remove, isGone);
  await forgetSession();
  resetToHome();
  toast.info('注销成功', 2);
}
