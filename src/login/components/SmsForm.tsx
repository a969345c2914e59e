/*
 * Draws the fields for a mobile number and the code sent to it. The texts belong to the caller and
 * pass through a cleaning function on each edit. The button inside the second row sends the code
 * through `send`, which then moves the focus to the code field.
 */
import { useRef } from 'react';
import type { TextInputHandle } from '@/components/form/TextInputField';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { sendSmsForNoRegisterLogin } from '@/domain/session/api';
import { SmsCodeButton } from '@/domain/session/SmsCodeButton';
import { typedMobile, typedSmsCode } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG } from '@/kernel/constants';
import type { LoginFields } from '../lib/quickLogin';
import { FieldRow } from './FieldRow';

/**
 * Narrowed to two fields, so a page without the other login fields can use the form as well.
 */
type Fields = Pick<LoginFields, 'mobile' | 'smsCode'>;

type Props = {
  fields: Fields;
  onChange: (part: Partial<Fields>) => void;
  onSubmit: () => void;
};

export function SmsForm({ fields: { mobile, smsCode }, onChange, onSubmit }: Props) {
  const codeInput = useRef<TextInputHandle>(null);

  // Hands the answer to the button that called it, and rejects when no code was sent, so that the
  // button can tell the two apart.
  async function send() {
    // Checked before the request: the user sees the toast, and the throw keeps the button from
    // taking this for a sent code.
    if (!MOBILE_NUMBER_REG.test(mobile)) {
      toast.fail('请输入正确的手机号');
      throw new Error('No number to send a code to');
    }
    // Shows the warning, then throws the error again; swallowing it would make a failed request
    // look like a success.
    const result = await sendSmsForNoRegisterLogin(mobile).catch((error) => {
      showLockWarning(error, mobile);
      throw error;
    });
    // Reached only after a successful request, so a failure leaves the focus where it was.
    codeInput.current?.focus();
    return result;
  }

  return (
    <>
      <FieldRow
        icon="login-phone"
        value={mobile}
        onChange={(text) => onChange({ mobile: typedMobile(text) })}
        placeholder="请输入手机号"
        keyboardType="number-pad"
        autoComplete="tel"
        returnKeyType="next"
        submitBehavior="submit"
        onSubmitEditing={() => codeInput.current?.focus()}
      />
      <FieldRow
        ref={codeInput}
        icon="login-smsCode"
        value={smsCode}
        onChange={(text) => onChange({ smsCode: typedSmsCode(text) })}
        placeholder="请输入验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        returnKeyType="go"
        onSubmitEditing={onSubmit}
      >
        <SmsCodeButton onSendSms={send} style={styles.send} />
      </FieldRow>
    </>
  );
}

const styles = createStyle({
  send: { position: 'relative', top: 0, height: 44, paddingHorizontal: 0, borderWidth: 0 },
});
