import type { StackScreenProps } from '@react-navigation/stack';
import { login } from '@/domain/session/userApi';
import type { LoginPage } from '../lib/buyerLogin';
import {
  createAccount,
  enterNewAccount,
  openCertification,
  type SignUpValues,
} from '../signUp/registration';
import { SignUpPage } from '../signUp/SignUpPage';

type Props = StackScreenProps<{ SignUpForShop: undefined }, 'SignUpForShop'>;

/** Registers a shop owner and leads him straight on to the certification of his shop. */
export default function SignUpForShop({ navigation }: Props) {
  async function register(values: SignUpValues, page: LoginPage) {
    const answer = await createAccount(values);
    const logIn = () => login(values.mobile, values.password);
    if (await enterNewAccount(answer, page, logIn)) openCertification();
  }
  return (
    <SignUpPage navigation={navigation} submitText="注册并认证" isAgreed register={register} />
  );
}
