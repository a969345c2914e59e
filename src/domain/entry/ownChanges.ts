import { appStorage } from '@/kernel/storage';

// While this phone logs somebody in or changes the shop, the platform is ahead of it. That difference doesn't
// end the session, nor is the user asked about it.

/** Stores when the last login was sent, until it has ended. */
export const LOGIN_SENT = 'loginSent';
const LONGEST_LOGIN = 60_000;

/** A login is on its way, or was cut off just now by a reload of the page or the end of the app. */
export const isLoginSent = async () =>
  Date.now() - Number(await appStorage.get(LOGIN_SENT)) < LONGEST_LOGIN;

let changes = 0;
export const isChangingShop = () => changes > 0;

/** Runs a call that changes the user's shop on the platform. */
export async function changeHere<Answer>(change: () => Promise<Answer>): Promise<Answer> {
  changes++;
  try {
    return await change();
  } finally {
    changes--;
  }
}
