import { showLockWarning } from '@/domain/entry/LockWarning';
import type { LoginAnswer } from '@/domain/session/api';
import { JVerification, type LoginEventListener } from '@/domain/session/oneKeyLogin';
import { isIOS } from '@/kernel/platform';
import { bindSmsCode, loginTokenVerify } from '../api';
import { readChannel } from './channel';
import { androidLoginLayout, bindLayout, customViews, iosLoginLayout } from './oneKeyLayouts';

const TOKEN_GIVEN = 6000;

/** Time for the SDK to take over the listener and the layout before its page opens. */
const OPENING_DELAY = 100;

let opening: ReturnType<typeof setTimeout> | undefined;

export const checkOneKeyLoginEnable = (callback: (enabled: boolean) => void) =>
  JVerification.checkLoginEnable(true, ({ enable }) => callback(enable === true));

/** Opens the carrier's page, on which the user confirms the number of his SIM card. */
export function executeOneKeyLogin(listener: LoginEventListener, isBind: boolean) {
  JVerification.setLoggerEnable(__DEV__);
  JVerification.addLoginEventListener(listener);
  const loginLayout = isIOS ? iosLoginLayout : androidLoginLayout;
  JVerification.addLoginCustomConfig(isBind ? bindLayout() : loginLayout(), customViews);
  clearTimeout(opening);
  opening = setTimeout(() => JVerification.login(true), OPENING_DELAY);
}

/** Sends the token of the carrier's page to the server: `take` gets a function that makes this call. */
export const getOneKeyLoginListener =
  (
    take: (prove: () => Promise<LoginAnswer>) => Promise<unknown>,
    isBind: boolean,
  ): LoginEventListener =>
  async (event) => {
    if (event?.code !== TOKEN_GIVEN) return;
    const verify = isBind ? bindSmsCode : loginTokenVerify;
    const prove = async () => {
      const { advChannel, advChannelCode } = await readChannel();
      return verify(event.content, advChannel, advChannelCode);
    };
    await take(prove).catch((error) => showLockWarning(error));
  };
