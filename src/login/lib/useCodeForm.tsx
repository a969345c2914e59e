import { useRef, useState } from 'react';
import type { FormInstance } from '@/components/form/formStore';
import type { TextDescriptor } from '@/components/form/PackInputForm';
import { showFieldError } from '@/components/form/useFormSubmit';
import { createStyle } from '@/components/theme';
import { ImageCaptcha, type ImageCaptchaHandle } from '@/domain/session/ImageCaptcha';
import { SmsCodeButton } from '@/domain/session/SmsCodeButton';
import {
  IMG_CAPTCHA_REG,
  MOBILE_NUMBER_REG,
  MOBILE_SMS_REG,
  PASSWORD_REG,
} from '@/kernel/constants';
import type { CaptchaProof } from '../api';
import { showLockWarning } from '../components/LockWarning';
import { compact } from './typedText';

export type CodeValues = { mobile: string; captcha: string; smsCode: string };

/**
 * The rows with which a user proves that a mobile number is his: the number, the characters of a
 * captcha picture, and the SMS code that both of them have sent.
 */
export function useCodeForm(
  form: FormInstance<CodeValues>,
  sendSms: (proof: CaptchaProof) => Promise<unknown>,
) {
  const picture = useRef<ImageCaptchaHandle>(null);
  const [token, setToken] = useState('');
  const [isCodeAwaited, setCodeAwaited] = useState(false);

  /** The form keeps a text without the blanks that came with it. */
  const keep = (name: string, clean: (text: string) => string) => (text: string) =>
    form.setFieldsValue({ [name]: clean(text) });

  /** Tells what is wrong with the form, or that the account is locked. */
  function tell(reason: unknown) {
    showFieldError(reason);
    showLockWarning(reason, form.getFieldValue('mobile'));
  }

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
      tell(reason);
      throw reason;
    });
    setCodeAwaited(true);
    return result;
  }

  const mobile: TextDescriptor<CodeValues> = {
    name: 'mobile',
    type: 'text',
    text: '手机号',
    keyboardType: 'number-pad',
    autoComplete: 'tel',
    textContentType: 'telephoneNumber',
    onChange: keep('mobile', (text) => compact(text, 11)),
    rules: [
      { required: true, message: '请输入手机号' },
      { pattern: MOBILE_NUMBER_REG, message: '请输入正确的手机号' },
    ],
  };
  const captcha: TextDescriptor<CodeValues> = {
    name: 'captcha',
    type: 'text',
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
    type: 'digit',
    text: '短信验证码',
    keyboardType: 'number-pad',
    autoComplete: 'sms-otp',
    textContentType: 'oneTimeCode',
    focused: isCodeAwaited,
    onChange: keep('smsCode', (text) => compact(text, 6)),
    operateEle: () => <SmsCodeButton onSendSms={sendCode} style={styles.send} />,
    rules: [
      { required: true, message: '请输入短信验证码' },
      { pattern: MOBILE_SMS_REG, message: '请输入正确的短信验证码' },
    ],
  };
  /** A new password, trimmed as the login trims what is typed there. */
  const password = <Name extends string>(
    name: Name,
    text: string,
    missing: string,
  ): TextDescriptor<Record<Name, string>> => ({
    name,
    type: 'password',
    text,
    autoComplete: 'new-password',
    textContentType: 'newPassword',
    autoCapitalize: 'none',
    onChange: keep(name, (typed) => typed.trim()),
    rules: [
      { required: true, message: missing },
      {
        pattern: PASSWORD_REG,
        message: '建议使用字母、数字和符号两种及以上的组合，6-16个字符',
      },
    ],
  });

  return { tell, rows: { mobile, captcha, smsCode, password } };
}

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
