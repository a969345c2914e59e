import type { ReactNode } from 'react';
import { type ColorValue, Pressable, StyleSheet, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { KitModal } from './KitModal';

type Props = {
  /** The owner shows and hides the dialog. */
  visible: boolean;
  title?: string;
  content?: ReactNode;
  affirmText?: string;
  cancelText?: string;
  onAffirm?: () => unknown;
  onCancel?: () => unknown;
  /** The confirmed action is running: it can't be confirmed again. */
  btnLoading?: boolean;
  /** The running action can't be cancelled either: nothing closes the dialog until it has ended. */
  isUnderWay?: boolean;
  /** Ground of a button under the finger. */
  underlayColor?: ColorValue;
};

/** A question over the page, whose content may be anything, a field of a form too. */
export function AlertModal({
  visible,
  title,
  content,
  affirmText = '确定',
  cancelText = '取消',
  onAffirm,
  onCancel,
  btnLoading = false,
  isUnderWay = false,
  underlayColor = '#F7F8FA',
}: Props) {
  const isWaiting = btnLoading || isUnderWay;
  const cancel = () => isUnderWay || onCancel?.();
  const ground = ({ pressed }: { pressed: boolean }) => [
    styles.button,
    pressed && { backgroundColor: underlayColor },
  ];
  return (
    <KitModal
      transparent
      visible={visible}
      animationType="fade"
      accessibilityLabel={title}
      onClose={cancel}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
      {content}
      <View style={styles.buttons}>
        <Pressable
          accessibilityRole="button"
          aria-disabled={isUnderWay}
          style={ground}
          onPress={cancel}
        >
          <Text style={[styles.text, isUnderWay && styles.waiting]}>{cancelText}</Text>
        </Pressable>
        <View style={styles.rule} />
        <Pressable
          accessibilityRole="button"
          aria-disabled={isWaiting}
          style={ground}
          onPress={() => isWaiting || onAffirm?.()}
        >
          <Text style={[styles.text, styles.affirm, isWaiting && styles.waiting]}>
            {affirmText}
          </Text>
        </Pressable>
      </View>
    </KitModal>
  );
}

const styles = createStyle({
  title: {
    marginTop: 20,
    marginBottom: 12,
    fontSize: 17,
    fontWeight: 'bold',
    textAlign: 'center',
    color: '$ink',
  },
  buttons: {
    flexDirection: 'row',
    marginTop: 20,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderColor: '$line',
  },
  button: { flex: 1, height: 50, alignItems: 'center', justifyContent: 'center' },
  rule: { width: StyleSheet.hairlineWidth, backgroundColor: '$line' },
  text: { fontSize: 16, color: '$ink' },
  affirm: { color: '#165DFF' },
  waiting: { opacity: 0.4 },
});
