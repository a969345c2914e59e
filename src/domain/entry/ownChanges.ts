import { appStorage } from '@/kernel/storage';

// While this phone logs somebody in, or changes his shop, the platform is ahead of what is kept here. Nobody
// is sent out or asked for that.

/** When the last login was sent, until it has ended. */
export const LOGIN_SENT = 'loginSent';
const LONGEST_LOGIN = 60_000;

/** A login is on its way, or was cut off just now by a reload of the page or the end of the app. */
export const isLoginSent = async () =>
  Date.now() - Number(await appStorage.get(LOGIN_SENT)) < LONGEST_LOGIN;

let changes = 0;
export const isChangingShop = () => changes > 0;

/** Does what gives the platform's user another shop. */
export async function changeHere<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  changes++;
  try {
    return await change();
  } finally {
    changes--;
  }
}
