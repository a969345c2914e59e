/*
 * Supplies SignUpPage with a register function that creates the account, logs its owner in and
 * then ends the visit in one of two ways. In the browser a dialog offers the app; in the app a
 * toast appears and the page is left. A rejected createAccount passes through to the form, which
 * stays open.
 */
import { Linking } from 'react-native';
import type { FormFieldDescriptor } from '@/components/form/PackInputForm';
import { errorModal } from '@/components/overlay/dialogs';
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { loginAgainByUserId } from '@/domain/session/api';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import { isWeb } from '@/kernel/platform';
import type { ScreenProps } from '@/kernel/routes';
import { settings } from '@/kernel/settings';
import { readChannel } from '../lib/channel';
import { createAccount, enterNewAccount, type SignUpValues } from '../signUp/registration';
import { SignUpPage } from '../signUp/SignUpPage';

const inviter: FormFieldDescriptor<SignUpValues> = {
  name: 'salesManTel',
  type: 'text',
  text: '请输入邀请人账号(可不填)',
  keyboardType: 'number-pad',
  autoComplete: 'off',
  clean: typedMobile,
  rules: [{ pattern: MOBILE_NUMBER_REG, message: '请输入正确的邀请人账号手机号' }],
};

/** Registers a shop owner who was led here by a campaign or another user. */
export default function SignUp({ navigation, route }: ScreenProps<'SignUp'>) {
  // What is left of the parameters goes to readChannel as one object.
  const { confirm, sid = '', sid2 = '', ...channel } = route.params;

  async function register(values: SignUpValues) {
    // The spread comes last, so a key that readChannel returns replaces the channel, sid or sid2
    // above it.
    const answer = await createAccount(values, {
      channel: sid,
      sid,
      sid2,
      ...(await readChannel(channel)),
    });
    // False means that the account exists but the login failed. enterNewAccount has already shown
    // the way to the login page by then, so no success is announced here.
    if (!(await enterNewAccount(answer, { logIn: loginAgainByUserId }))) return;
    if (isWeb) offerApp();
    else {
      toast.success('注册成功');
      leave(navigation);
    }
  }

  function offerApp() {
    const download = () => {
      leave(navigation);
      Linking.openURL(settings.downloadUrl);
    };
    errorModal('注册成功', '下载APP可以查看更多商品优惠信息', download, {
      okText: '免费下载APP',
      activeOk: true,
    });
  }

  // A sid2 already names who led the user here, so the row for an inviter is shown only without
  // one.
  return (
    <SignUpPage
      submitText="注  册"
      isAgreed={Boolean(confirm)}
      sid2={sid2}
      moreRows={sid2 ? [] : [inviter]}
      register={register}
    />
  );
}
