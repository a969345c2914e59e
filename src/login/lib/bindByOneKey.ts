import { toast } from '@/components/overlay/toast';
import { finishBinding } from './binding';
import type { LoginPage } from './buyerLogin';
import { checkOneKeyLoginEnable, executeOneKeyLogin, getOneKeyLoginListener } from './oneKeyLogin';

/** Opens the carrier's page, which binds the number of the phone's card to the social account. */
export function bindByOneKey(page: LoginPage, onDisabled = () => {}) {
  checkOneKeyLoginEnable((enabled) => {
    if (!enabled) {
      onDisabled();
      return;
    }
    const listener = getOneKeyLoginListener(
      (answer) => finishBinding(answer, page),
      page.setLoading,
      true,
    );
    executeOneKeyLogin(listener, true);
  });
}

export const askForMobileData = () => toast.info('请打开手机流量');
