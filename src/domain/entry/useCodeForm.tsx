import { useRef, useState } from 'react';
import type { FormInstance } from '@/components/form/formStore';
import type { TextDescriptor } from '@/components/form/PackInputForm';
import { showFieldError } from '@/components/form/useFormSubmit';
import { createStyle } from '@/components/theme';
import {
  IMG_CAPTCHA_REG,
  MOBILE_NUMBER_REG,
  MOBILE_SMS_REG,
  PASSWORD_REG,
} from '@/kernel/constants';
import { ImageCaptcha, type ImageCaptchaHandle } from '../session/ImageCaptcha';
import { SmsCodeButton } from '../session/SmsCodeButton';
import { typedMobile, typedSmsCode } from '../session/typedText';
import { showLockWarning } from './LockWarning';

export type CodeValues = { mobile: string; captcha: string; smsCode: string };

/** What a user typed to have an SMS code sent: the captcha's characters and its token. */
export type CaptchaProof = { mobile: string; captcha: string; token: string };

/**
 * The rows with which a user proves that a mobile number is his: the number, the characters of a
 * captcha picture, and the SMS code, which is sent once both are filled in:
 *
 *   const [form] = useForm<CodeValues>();
 *   const { rows, tell } = useCodeForm(form, sendPasswordSms);
 *   <PackInputForm form={form} packInputArray={[rows.mobile, rows.captcha, rows.smsCode]}
 *     onSubmit={...} onFailure={tell} />
 */
export function useCodeForm(
  form: FormInstance<CodeValues>,
  sendSms: (proof: CaptchaProof) => Promise<unknown>,
) {
  const picture = useRef<ImageCaptchaHandle>(null);
  const [token, setToken] = useState('');
  const [isCodeAwaited, setCodeAwaited] = useState(false);

  /** Warns the user of a locked account. */
  const tell = (reason: unknown) => void showLockWarning(reason, form.getFieldValue('mobile'));

  async function send() {
    const typed = await form.validateFields(['mobile', 'captcha']);
    return sendSms({ ...typed, token });
  }

  async function sendCode() {
    setCodeAwaited(false);
    const result = await send().catch((reason) => {
      // A picture serves once, so what was typed for it is of no use any more.
      picture.current?.refresh();
      form.setFieldsValue({ captcha: '' });
      showFieldError(reason);
      tell(reason);
      throw reason;
    });
    setCodeAwaited(true);
    return result;
  }

  const captcha: TextDescriptor<CodeValues> = {
    name: 'captcha',
    isFleeting: true,
    text: '图片验证码',
    maxLength: 4,
    // The one keyboard that offers Latin letters first on every phone.
    keyboardType: 'email-address',
    autoCapitalize: 'none',
    autoCorrect: false,
    autoComplete: 'off',
    operateEle: () => <ImageCaptcha ref={picture} getToken={setToken} />,
    rules: [
      { required: true, message: '请输入图片验证码' },
      { pattern: IMG_CAPTCHA_REG, message: '请输入正确的图片验证码' },
    ],
  };
  const smsCode: TextDescriptor<CodeValues> = {
    name: 'smsCode',
    isFleeting: true,
    text: '短信验证码',
    keyboardType: 'number-pad',
    autoComplete: 'one-time-code',
    focused: isCodeAwaited,
    clean: typedSmsCode,
    operateEle: () => <SmsCodeButton onSendSms={sendCode} style={styles.send} />,
    rules: [
      { required: true, message: '请输入短信验证码' },
      { pattern: MOBILE_SMS_REG, message: '请输入正确的短信验证码' },
    ],
  };
  return { rows: { mobile, captcha, smsCode }, tell };
}

const mobile: TextDescriptor<CodeValues> = {
  name: 'mobile',
  isFleeting: true,
  text: '手机号',
  keyboardType: 'number-pad',
  autoComplete: 'tel',
  clean: typedMobile,
  rules: [
    { required: true, message: '请输入手机号' },
    { pattern: MOBILE_NUMBER_REG, message: '请输入正确的手机号' },
  ],
};

/** The row of a new password, trimmed as the login trims what is typed there. */
export const newPassword = <Name extends string>(
  name: Name,
  text: string,
  missing: string,
): TextDescriptor<Record<Name, string>> => ({
  name,
  type: 'password',
  isFleeting: true,
  text,
  autoComplete: 'new-password',
  autoCapitalize: 'none',
  clean: (typed) => typed.trim(),
  rules: [
    { required: true, message: missing },
    { pattern: PASSWORD_REG, message: '建议使用字母、数字和符号两种及以上的组合，6-16个字符' },
  ],
});

const styles = createStyle({
  send: {
    position: 'relative',
    top: 0,
    height: 44,
    paddingHorizontal: 0,
    marginLeft: 12,
    borderWidth: 0,
  },
});
