import { Text } from 'react-native';
import { showConfirmDialog } from '@/components/overlay/dialogs';
import { createStyle } from '@/components/theme';

/** Asks whether goods have really arrived: what is confirmed can't be taken back. */
export const showReceiptDialog = (onOk: () => unknown) =>
  showConfirmDialog(
    '确认收到货了吗？',
    <Text style={styles.hint}>为保障您的售后权益，请检查后在确认收货</Text>,
    onOk,
  );

const styles = createStyle({
  hint: { fontSize: 15, lineHeight: 22, color: '$colorTextNote', textAlign: 'center' },
});
