import { Text, TouchableOpacity, View } from 'react-native';
import { showStatedModal } from '@/components/overlay/statedModal';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import { customerServiceChatUrl } from '../service/customerService';

/** The server's answer for a locked account; the request client leaves it to these screens. */
const ACCOUNT_LOCKED = '您的账号已被锁定，如有疑问请联系客服';

type Props = {
  /** The user's number, for the chat with the customer service. */
  mobile?: string;
  onClose: () => void;
};

export function LockWarning({ mobile = '8000', onClose }: Props) {
  function contact() {
    onClose();
    NavigationService.navigate('CustomerService', { url: customerServiceChatUrl(mobile) });
  }
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        提示
      </Text>
      <Text style={styles.line}>您的账号已被锁定</Text>
      <Text style={styles.line}>如有疑问请联系客服</Text>
      <TouchableOpacity accessibilityRole="button" onPress={contact} style={styles.button}>
        <Text style={styles.buttonText}>联系客服</Text>
      </TouchableOpacity>
    </View>
  );
}

/**
 * Shows a warning if the error is the refusal of a locked account, for which the request client shows
 * nothing. Every login, binding and code request passes its error, with the account that was typed.
 */
export function showLockWarning(error: unknown, account?: string): boolean {
  if ((error as Error | undefined)?.message !== ACCOUNT_LOCKED) return false;
  const modal = showStatedModal({
    maskClosable: true,
    animationType: 'fade',
    style: { width: 320 },
    content: <LockWarning mobile={account} onClose={() => modal.destroy()} />,
  });
  return true;
}

const styles = createStyle({
  card: { minHeight: 180, padding: 20, alignItems: 'center', backgroundColor: '$white' },
  title: { marginBottom: 12, fontSize: 18, fontWeight: 'bold', color: '$textColor' },
  line: { fontSize: 15, lineHeight: 24, color: '$gray' },
  button: {
    alignSelf: 'stretch',
    height: 44,
    marginTop: 20,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$primaryColor',
  },
  buttonText: { fontSize: 16, fontWeight: '600', color: '$white' },
});
