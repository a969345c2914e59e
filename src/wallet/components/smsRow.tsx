/*
 * Describes the form row for an SMS code of at most six digits, with its checks and the button
 * that sends the code.
 */
import type { TextDescriptor } from '@/components/form/PackInputForm';
import { createStyle } from '@/components/theme';
import { SmsCodeButton } from '@/domain/session/SmsCodeButton';
import { MOBILE_SMS_REG } from '@/kernel/constants';

/** The row of a form for a code that is sent by SMS. */
export const smsRow = <Name extends string>(
  name: Name,
  onSendSms: () => Promise<unknown>,
): TextDescriptor<Record<Name, string>> & { name: Name } => ({
  name,
  type: 'digit',
  keepsName: true,
  text: '短信验证码',
  maxLength: 6,
  keyboardType: 'number-pad',
  autoComplete: 'one-time-code',
  rules: [
    { required: true, message: '请输入短信验证码' },
    { pattern: MOBILE_SMS_REG, message: '请输入正确的短信验证码' },
  ],
  // The button gets the callback as it is, so the caller checks the phone number before sending,
  // as BankModify does.
  operateEle: () => <SmsCodeButton onSendSms={onSendSms} style={styles.button} />,
});

const styles = createStyle({ button: { right: 15 } });
