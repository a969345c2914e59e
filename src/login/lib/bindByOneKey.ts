import { toast } from '@/components/overlay/toast';
import { bind } from './binding';
import { checkOneKeyLoginEnable, executeOneKeyLogin, getOneKeyLoginListener } from './oneKeyLogin';

/** Opens the carrier's page, which binds the number of the phone's card to the social account. */
export function bindByOneKey(onDisabled = () => {}) {
  checkOneKeyLoginEnable((enabled) => {
    if (enabled) executeOneKeyLogin(getOneKeyLoginListener(bind, true), true);
    else onDisabled();
  });
}

export const askForMobileData = () => toast.info('请打开手机流量');
