import { showConfirmDialog } from '@/components/overlay/dialogs';
import { logOutToHome } from '@/domain/entry/session';
import type { AuthenticationStatus } from '@/domain/session/api';
import { openUserAuth } from '@/domain/session/userAuth';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';

/** Lets a page that is just being opened, such as that of a tapped notice, come first. */
const DELAY = 300;
const PAUSE = 1000;
const HOMES: readonly string[] = ['Home', 'HomeBusiness', 'Main'];

let isPausing = false;

/** The last reminder may still be open when the home is shown again: it is closed for the new one. */
let shown: { close: () => void } | undefined;

/**
 * Reminds a shop owner on the home page of a certification that is not finished. Two calls
 * within a second open one dialog.
 */
export function checkUserAuth(status: AuthenticationStatus | undefined, isShopOwner: boolean) {
  setTimeout(() => {
    const isHome = HOMES.includes(NavigationService.getCurrentNav()?.name ?? '');
    // If the certification could not be loaded, it isn't called missing.
    const isKnown = store.isKnown('authUser');
    if (!isShopOwner || !isHome || !isKnown || isPausing) return;
    isPausing = true;
    setTimeout(() => {
      isPausing = false;
    }, PAUSE);
    remind(status);
  }, DELAY);
}

function remind(status: AuthenticationStatus | undefined) {
  const toShops = () => NavigationService.navigate('MyShop');
  if (status === '1') return;
  shown?.close();
  if (status === '0') {
    shown = showConfirmDialog('提示', '认证审核中', toShops, { activeOk: true });
  } else if (status === '2') {
    shown = showConfirmDialog('提示', '认证被驳回', toShops, { okText: '去修改', activeOk: true });
  } else {
    const certify = () => openUserAuth({}, 'replace');
    shown = showConfirmDialog('提示', '尚未被认证,请前往认证', certify, {
      okText: '去认证',
      activeOk: true,
      cancelText: '退出登录',
      onCancel: logOutToHome,
    });
  }
}
