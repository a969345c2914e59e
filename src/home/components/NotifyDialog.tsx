/*
 * Shows a card that invites the user to turn on notices, with a picture, two lines of reasons and
 * a button. It keeps no state of its own: closing is reported to the parent, which takes the
 * dialog away.
 */
import { Pressable, Text, View } from 'react-native';
import { Popup } from '@/components/overlay/Popup';
import { GradientView } from '@/components/page/GradientView';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { askForNotices } from '@/device/notifications';
import { isAndroid } from '@/kernel/platform';

/** Asks to let the app post notices. */
export function NotifyDialog({
  setIsNotifyDialogShow,
}: {
  /**
   * The type admits only false, as the dialog can ask to be hidden but never to be shown.
   */
  setIsNotifyDialogShow: (isShown: false) => void;
}) {
  const close = () => setIsNotifyDialogShow(false);
  function allow() {
    if (!isAndroid) return;
    // Not awaited, so the dialog closes at once, whatever the user answers. A rejection ends as a
    // warning in the console and not as an unhandled one.
    askForNotices().catch(console.warn);
    close();
  }
  return (
    <Popup ring="corner" onClose={close}>
      <View style={styles.card}>
        <Picture name="notices" style={styles.picture} />
        <Text accessibilityRole="header" style={styles.title}>
          开启消息通知
        </Text>
        <View style={styles.lines}>
          <Text style={styles.line}>特卖上新、大牌优惠</Text>
          <Text style={styles.line}>物流状态更新，尽在掌握之中</Text>
        </View>
        <Pressable
          accessibilityRole="button"
          onPress={allow}
          style={({ pressed }) => pressed && styles.pressed}
        >
          <GradientView style={styles.button}>
            <Text style={styles.buttonText}>去开启</Text>
          </GradientView>
        </Pressable>
      </View>
    </Popup>
  );
}

/**
 * The picture is positioned absolutely and takes no room, so the title's margin clears it: 195 +
 * 10 = 205. The card's hidden overflow rounds the picture's upper corners.
 */
const styles = createStyle({
  card: {
    width: 300,
    height: 366,
    borderRadius: 16,
    overflow: 'hidden',
    alignItems: 'center',
    backgroundColor: '$white',
  },
  picture: { position: 'absolute', top: 0, width: 300, height: 195 },
  title: { marginTop: 205, fontSize: 18, lineHeight: 24, color: '$darkGray' },
  lines: { marginTop: 15, alignItems: 'center' },
  line: { fontSize: 14, lineHeight: 20, color: '#A9AEB4' },
  button: {
    width: 230,
    marginTop: 20,
    paddingVertical: 8,
    borderRadius: 23,
    alignItems: 'center',
  },
  buttonText: { fontSize: 17, lineHeight: 22, color: '$white' },
  pressed: { opacity: 0.8 },
});
