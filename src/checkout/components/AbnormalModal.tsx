/*
 * Draws a small dialog card that explains a problem with a promotion and offers two ways out. One
 * button just closes the dialog; the other closes it and dials the given number. It takes hide
 * from useModal, so it has to be shown where that modal context exists.
 */
import { Pressable, Text, View } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { createStyle } from '@/components/theme';
import { dial } from '@/device/dialler';

/** The message with which the platform sends a buyer to his salesman. */
export const ABNORMAL_ACTIVITY = '商城优惠活动异常，联系业务员';

/** Content for `showMid`: something is wrong with a promotion, and the salesman can help. */
export function AbnormalModal({ mobile = '' }: { mobile?: string }) {
  const { hide } = useModal();
  // The dialog is closed first, so it is already gone when the dialler opens or the toast appears.
  // A rejected dial ends in that toast, which asks the buyer to get in touch by himself.
  const call = () => {
    hide();
    dial(mobile).catch(() => toast.info('出错了：设备不支持，请手动联系业务员'));
  };
  return (
    <View style={styles.card}>
      <Text accessibilityRole="header" style={styles.title}>
        提示
      </Text>
      <Text style={styles.message}>{ABNORMAL_ACTIVITY}</Text>
      <View style={styles.buttons}>
        <Pressable accessibilityRole="button" onPress={hide} style={styles.button}>
          <Text style={styles.text}>我知道了</Text>
        </Pressable>
        <Pressable accessibilityRole="button" onPress={call} style={[styles.button, styles.call]}>
          <Text style={styles.callText}>联系业务员</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * The automatic top margin of the buttons pushes them to the bottom when the message is too short
 * to fill the minimum height of 180.
 */
const styles = createStyle({
  card: {
    width: 320,
    maxWidth: '100%',
    minHeight: 180,
    paddingVertical: 24,
    paddingHorizontal: 20,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  title: { fontSize: 17, fontWeight: 'bold', textAlign: 'center', color: '$darkGray' },
  message: {
    marginVertical: 20,
    fontSize: 15,
    lineHeight: 22,
    textAlign: 'center',
    color: '$darkGray',
  },
  buttons: { flexDirection: 'row', columnGap: 12, marginTop: 'auto' },
  button: {
    flex: 1,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 20,
    backgroundColor: '$fill',
  },
  call: { backgroundColor: '$primaryColor' },
  text: { fontSize: 14, color: '$inkSoft' },
  callText: { fontSize: 15, color: '$white' },
});
