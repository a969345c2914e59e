import { useState } from 'react';
import { Text } from 'react-native';
import { KitModal } from '@/components/overlay/KitModal';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { createStyle, themes } from '@/components/theme';
import { showLockWarning } from '@/domain/entry/LockWarning';
import { type LoginAnswer, sendSmsForNoRegisterLogin } from '@/domain/session/api';
import { SmsCodeButton } from '@/domain/session/SmsCodeButton';
import { typedSmsCode } from '@/domain/session/typedText';
import { MOBILE_SMS_REG } from '@/kernel/constants';
import { useSubmit } from '@/kernel/useSubmit';
import { FieldRow } from '../components/FieldRow';
import { loginByCode } from '../lib/quickLogin';

type Props = {
  mobile: string;
  /** The user whose link or QR code led here. */
  sid2?: string;
  onClose: () => void;
  onLogin: (answer: LoginAnswer) => unknown;
};

/**
 * Creates an account for a number that has one in another app of the platform. The SMS code logs in, and
 * creates the account on the way, so only the phone's owner can do it.
 */
export function QuickCreation({ mobile, sid2, onClose, onLogin }: Props) {
  const [smsCode, setSmsCode] = useState('');
  const [loading, setLoading] = useState(false);

  /** The notice about a locked account replaces this dialog. */
  function tell(error: unknown) {
    if (showLockWarning(error, mobile)) onClose();
  }

  const send = () =>
    sendSmsForNoRegisterLogin(mobile).catch((error) => {
      tell(error);
      throw error;
    });

  const submit = useSubmit(async () => {
    if (!MOBILE_SMS_REG.test(smsCode)) {
      toast.fail('请输入正确的验证码');
      return;
    }
    setLoading(true);
    const answer = await loginByCode(mobile, smsCode, { sid2 }).finally(() => setLoading(false));
    onClose();
    onLogin(answer);
  }, tell);

  return (
    <KitModal
      visible
      title="短信验证"
      style={styles.box}
      bodyStyle={styles.body}
      onClose={onClose}
      footer={[
        { text: '取消', onPress: onClose },
        {
          text: '确定',
          onPress: submit,
          style: { color: themes.$white, backgroundColor: themes.$primaryColor },
        },
      ]}
    >
      <Text style={styles.text}>验证码将发送至 {mobile}</Text>
      <FieldRow
        value={smsCode}
        onChange={(text) => setSmsCode(typedSmsCode(text))}
        placeholder="请输入验证码"
        keyboardType="number-pad"
        autoComplete="one-time-code"
        autoFocus
        returnKeyType="go"
        onSubmitEditing={submit}
        rowStyle={styles.field}
      >
        <SmsCodeButton sendsAtOnce onSendSms={send} style={styles.send} />
      </FieldRow>
      <LoadingOverlay loading={loading} />
    </KitModal>
  );
}

const styles = createStyle({
  // Above the middle of the screen, where neither the keyboard nor a toast covers it.
  box: { width: 320, marginBottom: 320 },
  body: { paddingHorizontal: 20, paddingBottom: 24 },
  text: { marginTop: 12, fontSize: 14, color: '$gray', textAlign: 'center' },
  field: { marginTop: 16 },
  send: { position: 'relative', top: 0, height: 44, paddingHorizontal: 0, borderWidth: 0 },
});
