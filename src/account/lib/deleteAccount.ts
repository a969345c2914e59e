import { toast } from '@/components/overlay/toast';
import { forgetSession, isNobodyIn } from '@/domain/session/session';
import { resetToHome } from '@/kernel/homes';
import { doOnce } from '@/kernel/sending';

/** Has `remove` delete the account; then a guest is on the home, and nothing is left of the user. */
export async function deleteAccount(remove: () => Promise<unknown>): Promise<void> {
  await doOnce(remove(), isNobodyIn);
  await forgetSession();
  resetToHome();
  toast.info('注销成功', 2);
}
