/*
 * Collects a name and a mobile number and hands them to `onSend`. Both fields start from the
 * stored user and then live in this component's state. The number is passed through `typedMobile`
 * at each change, and tested against the full pattern only when the button is pressed. Sending,
 * closing and the busy state belong to the parent.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { TextInputField, type TextInputFieldProps } from '@/components/form/TextInputField';
import { SheetHead } from '@/components/overlay/SheetHead';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { typedMobile } from '@/domain/session/typedText';
import { MOBILE_NUMBER_REG } from '@/kernel/mobileNumber';
import { store } from '@/kernel/store';
import { ApplicationKind } from '../constants';

type Props = {
  type: ApplicationKind;
  isBusy: boolean;
  /**
   * Gets the name trimmed, and a number that matched the pattern.
   */
  onSend: (userName: string, mobile: string) => unknown;
  onClose: () => unknown;
};

/** The name and number of the applicant, whom the platform calls back. */
export function SettleLeadForm({ type, isBusy, onSend, onClose }: Props) {
  // Read once at mount, so a later change in the store can't overwrite what was typed.
  const [user] = useState(() => store.get('user'));
  // A user without a nickname starts with an empty field, which keeps the button disabled until a
  // name is typed.
  const [name, setName] = useState(
    type === ApplicationKind.brand ? '店老板' : (user?.nickname ?? ''),
  );
  const [mobile, setMobile] = useState(() => typedMobile(user?.mobile ?? ''));

  // The button is disabled while a field is blank, so only the number's form is left to test. If
  // it fails, the form stays open with its input.
  const send = () => {
    if (MOBILE_NUMBER_REG.test(mobile)) onSend(name.trim(), mobile);
    else toast.fail('请输入正确的手机号');
  };

  return (
    <>
      <SheetHead title="填写信息，我们会马上联系您" onClose={onClose} />
      <View style={styles.body}>
        <Row
          label="姓名"
          placeholder="请输入您的名字"
          autoComplete="name"
          maxLength={32}
          value={name}
          onChange={setName}
        />
        <Row
          label="手机号"
          placeholder="请输入您的手机号"
          autoComplete="tel"
          keyboardType="number-pad"
          value={mobile}
          onChange={(text) => setMobile(typedMobile(text))}
        />
        <KitButton
          type="primary"
          disabled={!name.trim() || !mobile}
          loading={isBusy}
          style={styles.button}
          textStyle={styles.buttonText}
          onPress={send}
        >
          下一步
        </KitButton>
      </View>
    </>
  );
}

/**
 * The visible label isn't tied to the input, so the input gets it again for screen readers.
 */
const Row = ({ label, ...input }: TextInputFieldProps & { label: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <TextInputField {...input} accessibilityLabel={label} style={styles.input} />
  </View>
);

/**
 * The input's height of 46 is the row's 48 less its two borders.
 */
const styles = createStyle({
  body: { paddingHorizontal: 16, paddingTop: 8, paddingBottom: 20, gap: 14 },
  row: {
    height: 48,
    paddingHorizontal: 14,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    borderColor: '$line',
  },
  label: { width: 64, fontSize: 15, color: '$ink' },
  input: { flex: 1, height: 46, fontSize: 16, color: '$ink' },
  button: { height: 46, marginTop: 6 },
  buttonText: { fontSize: 16 },
});
