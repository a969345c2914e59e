/*
 * Shows a phone number in a panel with two buttons: one only closes the panel, the other closes it
 * and then dials. The number comes in as a prop and goes unchanged to both the text and `call`, so
 * what the user reads is what gets dialled. Closing goes through `useModal`, so the panel has to
 * be rendered where that hook works.
 */
import { Text, TouchableOpacity, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { call } from './call';

type Props = { serviceNum: string; modalTitle?: string };

/** Content for `showMid`: the platform's service phone, to be dialled. */
export function ServicePhoneDialog({ serviceNum, modalTitle = '平台客服电话' }: Props) {
  const { hide } = useModal();
  function dial() {
    // The panel is told to close first, so the message that `call` shows when dialling fails comes
    // after it. `call` handles that failure itself, so its promise needs no catch here.
    hide();
    call(serviceNum);
  }
  return (
    <View style={styles.panel}>
      <Text accessibilityRole="header" style={styles.title}>
        {modalTitle}
      </Text>
      <Text style={styles.number}>{serviceNum}</Text>
      <View style={styles.row}>
        <TouchableOpacity accessibilityRole="button" onPress={hide} style={styles.button}>
          <Text style={styles.cancelText}>取消</Text>
        </TouchableOpacity>
        <TouchableOpacity
          accessibilityRole="button"
          onPress={dial}
          style={[styles.button, styles.call]}
        >
          <Text style={styles.callText}>拨打电话</Text>
        </TouchableOpacity>
      </View>
    </View>
  );
}

/**
 * The panel shrinks below 320 when its parent is narrower. With `flex: 1` both buttons share the
 * row equally, and the radius of 22, half their height of 44, rounds their ends fully.
 */
const styles = createStyle({
  panel: {
    width: 320,
    maxWidth: '100%',
    minHeight: 180,
    padding: 20,
    borderRadius: 12,
    justifyContent: 'space-between',
    backgroundColor: '$white',
  },
  title: { fontSize: 16, textAlign: 'center', color: '$gray' },
  number: {
    marginVertical: 16,
    fontSize: 26,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '$textColor',
  },
  row: { flexDirection: 'row', gap: 12 },
  button: {
    flex: 1,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$backgroundColorBase',
  },
  call: { backgroundColor: '$primaryColor' },
  cancelText: { fontSize: 16, color: '$gray' },
  callText: { fontSize: 16, fontWeight: '600', color: '$white' },
});
