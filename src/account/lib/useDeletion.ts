import { toast } from '@/components/overlay/toast';
import { forgetSession } from '@/domain/session/session';
import { resetToHome } from '@/kernel/homes';
import { store } from '@/kernel/store';
import { useSendOnce } from '@/kernel/useSendOnce';

const isGone = async () => (await store.reload('user')) && !store.get('user')?.id;

/** Has `remove` delete the account; then a guest is on the home, and nothing is left of the user. */
export function useDeletion() {
  const sendOnce = useSendOnce(isGone);
  return async (remove: () => Promise<unknown>) => {
    await sendOnce(remove);
    await forgetSession();
    resetToHome();
    toast.info('注销成功', 2);
  };
}
