/*
 * Shows a dialog with a title, some lines of explanation and two buttons: one just closes it, the
 * other closes it and goes on to the settings. It keeps no state of its own. The parent decides
 * through `visible` whether it shows, so closing takes effect once `onClose` has made the parent
 * change that value.
 */
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitModal } from '@/components/overlay/KitModal';
import { createStyle, themes } from '@/components/theme';

type Props = {
  visible: boolean;
  title: string;
  /**
   * Each text is also the React key of its line, so the texts in one dialog have to differ.
   */
  lines: readonly string[];
  /**
   * Called from the modal itself and from both buttons, so it must cope with any of these ways
   * out.
   */
  onClose: () => unknown;
  /** Opens the page of the system's settings that helps. */
  onSet: () => unknown;
};

/** Says why the phone can't find its position, and leads to the settings that change it. */
export function LocateDialog({ visible, title, lines, onClose, onSet }: Props) {
  // Closes before it leads away, so that the dialog no longer covers the page when the user
  // returns. `onSet` comes from the same render as `onClose`: a state change made while closing is
  // not yet visible in the values it has closed over.
  const set = () => {
    onClose();
    onSet();
  };
  return (
    <KitModal closable maskClosable visible={visible} onClose={onClose} style={styles.card}>
      <View style={styles.head}>
        <Icon type="ic-zorva-dizhi" size={48} color={themes.$primaryColor} />
      </View>
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      <View style={styles.lines}>
        {lines.map((line) => (
          <Text key={line} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
      <View style={styles.buttons}>
        <Pressable accessibilityRole="button" onPress={() => onClose()} style={styles.button}>
          <Text style={styles.buttonText}>暂不设置</Text>
        </Pressable>
        <Pressable accessibilityRole="button" onPress={set} style={[styles.button, styles.primary]}>
          <Text style={styles.buttonText}>去设置</Text>
        </Pressable>
      </View>
    </KitModal>
  );
}

const styles = createStyle({
  card: { borderRadius: 16 },
  head: { height: 88, alignItems: 'center', justifyContent: 'flex-end' },
  title: {
    marginTop: 12,
    fontSize: 20,
    lineHeight: 28,
    fontWeight: 'bold',
    color: '$textColor',
    textAlign: 'center',
  },
  lines: { marginVertical: 12, alignItems: 'center' },
  line: { fontSize: 14, lineHeight: 22, color: '$gray' },
  buttons: { flexDirection: 'row', paddingHorizontal: 14, paddingBottom: 20 },
  button: {
    flex: 1,
    height: 40,
    marginHorizontal: 6,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#bbb',
  },
  primary: { backgroundColor: '$primaryColor' },
  buttonText: { fontSize: 15, color: '$white' },
});
