/*
 * Asks for an account and its password, and for a captcha where the account needs one. Leaving the
 * account field starts that check; its result adds or removes the captcha row. `submit` first
 * looks for empty fields, then waits for a running check inside `bind` before it sends the
 * request. After a failure the captcha is replaced and the need for it is checked anew, so the
 * next try starts from fresh values.
 */
import { useRef, useState } from 'react';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm } from '@/components/form/Field';
import { PackInputForm, type TextDescriptor } from '@/components/form/PackInputForm';
import { toast } from '@/components/overlay/toast';
import { FormPage } from '@/components/page/FormPage';
import { leave } from '@/components/page/leave';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { ImageCaptcha, type ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import { typedAccount } from '@/domain/session/typedText';
import type { ScreenProps } from '@/kernel/routes';
import { bindAccountAndPassword, captchaChallenge } from '../api';
import { LinkRow } from '../components/LinkRow';
import { RevealButton } from '../components/RevealButton';
import { SocialProfile } from '../components/SocialProfile';
import { askForMobileData, bindByOneKey } from '../lib/bindByOneKey';
import { bind } from '../lib/binding';
import { useIsLoggingIn } from '../lib/progress';
import { enterOnce } from '../lib/quickLogin';
import { useCaptchaNeed } from '../lib/useCaptchaNeed';

type Props = ScreenProps<'BindWXloginAccuntAndPassord'>;

type Values = { account: string; captcha: string; password: string };

/** Binds a social account to an account here, by its name and password. */
export default function BindWXloginAccuntAndPassord({ navigation, route }: Props) {
  const loading = useIsLoggingIn();
  const [needsCaptcha, checkCaptcha, awaitCheck] = useCaptchaNeed(captchaChallenge);
  // Belongs to the picture on show: `ImageCaptcha` sets it, and it is sent along with the
  // characters typed for that picture.
  const [token, setToken] = useState('');
  const [isHidden, setHidden] = useState(true);
  const [form] = useForm<Values>();
  const picture = useRef<ImageCaptchaHandle>(null);

  // Reads the form at the moment of the call, so a blur or a failure gets the latest text. An
  // untouched field counts as ''.
  const typedName = () => form.getFieldValue('account') ?? '';

  async function submit({ account = '', captcha, password = '' }: Partial<Values>) {
    // The first problem in the order of the rows wins: with account and password both empty, the
    // toast asks for the account. With nothing missing the whole expression is false.
    const problem =
      (!account && '请输入用户名') ||
      (needsCaptcha && !captcha && '请输入验证码') ||
      (!password && '请输入密码');
    if (problem) {
      toast.fail(problem);
      return;
    }
    await bind(async () => {
      // The account may have been typed just before sending, with its check still under way, so
      // the request waits for it.
      await awaitCheck();
      // `needsCaptcha` is the value from the drawing in which the form was sent; waiting for the
      // check doesn't change it within this call.
      const proof = needsCaptcha ? { captcha, token } : undefined;
      return enterOnce(account, bindAccountAndPassword(account, password, proof));
    });
  }

  function onFailure(error: unknown) {
    showLockWarning(error, typedName());
    // A captcha serves once, so the next try needs another.
    picture.current?.refresh();
    form.setFieldsValue({ captcha: '' });
    // A failed try can change whether the account needs a captcha, so this asks again without
    // waiting for another blur.
    checkCaptcha(typedName());
  }

  // `as const` keeps 'email-address' and 'none' as literal types, which the descriptors that
  // spread this need.
  const latin = {
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoCorrect: false,
  } as const;
  const account: TextDescriptor<Values> = {
    ...latin,
    name: 'account',
    text: '用户名',
    maxLength: 32,
    autoComplete: 'username',
    clean: typedAccount,
    onBlur: () => checkCaptcha(typedName()),
  };
  const captcha: TextDescriptor<Values> = {
    ...latin,
    name: 'captcha',
    isFleeting: true,
    text: '图片验证码',
    maxLength: 4,
    autoComplete: 'off',
    clean: trim,
    // The ref is empty while this row isn't shown, which is why `onFailure` refreshes with `?.`.
    operateEle: () => <ImageCaptcha ref={picture} getToken={setToken} />,
  };
  const password: TextDescriptor<Values> = {
    ...latin,
    name: 'password',
    isFleeting: true,
    last: true,
    text: '密码',
    secureTextEntry: isHidden,
    autoComplete: 'current-password',
    clean: trim,
    returnKeyType: 'go',
    // One state drives both the eye and `secureTextEntry`, so the icon can't disagree with what
    // the field shows.
    operateEle: () => (
      <RevealButton isHidden={isHidden} onChange={setHidden}>
        <Picture name={isHidden ? 'eye_close' : 'eye_open'} style={styles.eye} />
      </RevealButton>
    ),
  };

  return (
    <FormPage title="绑定手机" loading={loading}>
      <SocialProfile {...route.params.param} />
      <PackInputForm
        form={form}
        packInputArray={needsCaptcha ? [account, captcha, password] : [account, password]}
        onSubmit={submit}
        onFailure={onFailure}
      />
      <GradientButton text="确认" onPress={form.submit} />
      <LinkRow
        links={[
          { title: '本机号码绑定', onPress: () => bindByOneKey(askForMobileData) },
          { title: '使用验证码绑定', onPress: () => leave(navigation) },
        ]}
      />
    </FormPage>
  );
}

const trim = (text: string) => text.trim();

const styles = createStyle({ eye: { width: 24, height: 24 } });
