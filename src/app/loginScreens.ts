/*
 * Merges the login and invited sign-up screens; the latter win shared names.
 */
import invitedSignUp from '@/invitation/signUpScreens';
import type { Screens } from '@/kernel/routes';
import login from '@/login/screens';

export default { ...login, ...invitedSignUp } satisfies Screens;
