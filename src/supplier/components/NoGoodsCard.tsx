/*
 * Shows how to go on at a computer: the supplier's account, a button that copies it as text, and a
 * way to reach customer service. The account and the service number load independently of each
 * other, so the card is drawn before either has arrived. The copy button depends on the account
 * alone, the service dialog on the number alone.
 */
import { Pressable, Text, View } from 'react-native';
import { PrimaryButton } from '@/components/button/PrimaryButton';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { SafeImage } from '@/components/picture/SafeImage';
import { copyAndTell } from '@/components/text/copyAndTell';
import { createStyle, themes } from '@/components/theme';
import { getServicePhone } from '@/domain/service/customerService';
import { ServicePhoneDialog } from '@/domain/service/ServicePhoneDialog';
import { settings } from '@/kernel/settings';
import { useRecord } from '@/kernel/useRecord';
import { accountText, loadAccount } from '../lib/accountInfo';
import { goodsEmpty } from '../pictures';
import { AccountInfo } from './AccountInfo';

/** What a supplier without goods can do: add some here, or at a computer. */
export function NoGoodsCard() {
  const { showMid } = useModal();
  // `loadAccount` rejects if the user record can't be reloaded. The whole record, not just its
  // value, goes to `AccountInfo`, while the button below looks only at the value.
  const account = useRecord(loadAccount, []);
  const phone = useRecord(getServicePhone, []);
  // Undefined as long as there is no account: the copy button is then disabled, and its handler
  // checks once more before it builds the text.
  const { value } = account;
  // The number is read at the press. If none has been loaded by then, the one from the settings is
  // shown, so the dialog never has to wait.
  const callService = () =>
    showMid({ content: <ServicePhoneDialog serviceNum={phone.value ?? settings.servicePhone} /> });
  return (
    <View style={styles.card}>
      <SafeImage source={{ uri: goodsEmpty }} style={styles.picture} />
      <Text style={styles.text}>{'请添加商品，也可在PC电脑端操作\n在个人中心查看账号信息'}</Text>
      <AccountInfo account={account} hint="(忘记密码可在PC电脑端找回)" />
      <PrimaryButton
        title="复制信息"
        enabled={Boolean(value)}
        onPress={() => value && copyAndTell(accountText(value), '复制成功 !')}
        style={styles.button}
      />
      <Pressable
        accessibilityRole="button"
        hitSlop={8}
        onPress={callService}
        style={({ pressed }) => [styles.service, pressed && styles.pressed]}
      >
        <Icon type="action-service-icon" size={18} color={themes.$brand_color} />
        <Text style={styles.serviceText}>联系客服</Text>
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  card: {
    alignItems: 'center',
    marginHorizontal: 12,
    padding: 20,
    borderRadius: 12,
    backgroundColor: '$white',
  },
  picture: { width: 160, height: 120 },
  text: {
    marginVertical: 16,
    fontSize: 14,
    lineHeight: 22,
    textAlign: 'center',
    color: '$inkSoft',
  },
  button: { alignSelf: 'stretch', marginTop: 20, backgroundColor: '$brand_color' },
  service: { flexDirection: 'row', alignItems: 'center', columnGap: 6, marginTop: 16 },
  serviceText: { fontSize: 14, lineHeight: 20, color: '$brand_color' },
  pressed: { opacity: 0.6 },
});
