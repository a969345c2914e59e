import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { useForm } from '@/components/form/Field';
import { PackInputForm, type TextDescriptor } from '@/components/form/PackInputForm';
import { toast } from '@/components/overlay/toast';
import { leave } from '@/components/page/leave';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { ImageCaptcha, type ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import type { ScreenProps } from '@/kernel/routes';
import { useSubmit } from '@/kernel/useSubmit';
import { bindAccountAndPassword, captchaChallenge } from '../api';
import { FormPage } from '../components/FormPage';
import { LinkRow } from '../components/LinkRow';
import { showLockWarning } from '../components/LockWarning';
import { RevealButton } from '../components/RevealButton';
import { SocialProfile } from '../components/SocialProfile';
import { askForMobileData, bindByOneKey } from '../lib/bindByOneKey';
import { finishBinding } from '../lib/binding';
import { useCaptchaNeed } from '../lib/useCaptchaNeed';

type Props = ScreenProps<'BindWXloginAccuntAndPassord'>;

type Values = { account: string; captcha: string; password: string };

/** Binds a social account to an account here, by its name and password. */
export default function BindWXloginAccuntAndPassord({ navigation, route }: Props) {
  const [loading, setLoading] = useState(false);
  const [needsCaptcha, checkCaptcha, awaitCheck] = useCaptchaNeed(captchaChallenge);
  const [token, setToken] = useState('');
  const [isHidden, setHidden] = useState(true);
  const [form] = useForm<Values>();
  const picture = useRef<ImageCaptchaHandle>(null);
  const page = { navigation, setLoading };

  const typed = (name: keyof Values) => form.getFieldValue(name) ?? '';
  const keep = (name: string) => (text: string) => form.setFieldsValue({ [name]: text.trim() });

  function problem() {
    if (!typed('account')) return '请输入用户名';
    if (needsCaptcha && !typed('captcha')) return '请输入验证码';
    return typed('password') ? undefined : '请输入密码';
  }

  const submit = useSubmit(
    async () => {
      const missing = problem();
      if (missing) {
        toast.fail(missing);
        return;
      }
      Keyboard.dismiss();
      setLoading(true);
      await awaitCheck();
      const extra = needsCaptcha ? { captcha: typed('captcha'), token } : undefined;
      finishBinding(await bindAccountAndPassword(typed('account'), typed('password'), extra), page);
    },
    (error) => {
      setLoading(false);
      showLockWarning(error, typed('account'));
      // A captcha serves once, so the next try needs another.
      picture.current?.refresh();
      form.setFieldsValue({ captcha: '' });
      checkCaptcha(typed('account'));
    },
  );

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
    onChange: keep('account'),
    onBlur: () => checkCaptcha(typed('account')),
  };
  const captcha: TextDescriptor<Values> = {
    ...latin,
    name: 'captcha',
    text: '图片验证码',
    maxLength: 4,
    autoComplete: 'off',
    onChange: keep('captcha'),
    operateEle: () => <ImageCaptcha ref={picture} getToken={setToken} />,
  };
  const password: TextDescriptor<Values> = {
    ...latin,
    name: 'password',
    last: true,
    text: '密码',
    secureTextEntry: isHidden,
    autoComplete: 'current-password',
    onChange: keep('password'),
    returnKeyType: 'go',
    onSubmitEditing: submit,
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
      />
      <GradientButton text="确认" onPress={submit} />
      <LinkRow
        links={[
          { title: '本机号码绑定', onPress: () => bindByOneKey(page, askForMobileData) },
          { title: '使用验证码绑定', onPress: () => leave(navigation) },
        ]}
      />
    </FormPage>
  );
}

const styles = createStyle({ eye: { width: 24, height: 24 } });
