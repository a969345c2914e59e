/*
 * Runs SignUpPage with the agreement ticked, and opens the certification only if the new owner
 * could be logged in.
 */
import { openUserAuth } from '@/domain/session/userAuth';
import { login } from '../api';
import { createAccount, enterNewAccount, type SignUpValues } from '../signUp/registration';
import { SignUpPage } from '../signUp/SignUpPage';

/** Registers a shop owner, and opens the certification of his shop. */
export default function SignUpForShop() {
  async function register(values: SignUpValues) {
    const answer = await createAccount(values);
    // Called by enterNewAccount only when the account has a shop to enter.
    const logIn = () => login(values.mobile, values.password);
    if (await enterNewAccount(answer, { logIn })) openUserAuth();
  }
  return <SignUpPage submitText="注册并认证" isAgreed register={register} />;
}
