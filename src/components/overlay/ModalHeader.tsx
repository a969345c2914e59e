/*
 * Draws a row with a cancel button, a title and a confirm button. It holds no picked value and
 * closes nothing: both presses are passed on to the owner, cancelling directly and confirming by
 * way of `useOnceAtRest` from the wheel code.
 */
import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { useOnceAtRest } from '@/components/wheel/turning';
import { useReadOut } from './modality';

export type ModalHeaderProps = {
  title?: string;
  /**
   * Optional like `handleOk`; without a handler the button stays visible and a press has no
   * effect.
   */
  handleCancel?: () => unknown;
  handleOk?: () => unknown;
};

/** The row on top of a picker sheet. */
export function ModalHeader({ title, handleCancel, handleOk }: ModalHeaderProps) {
  useReadOut(title);
  // Keep confirmation behind this wrapper: calling `handleOk` straight from the press would bypass
  // its coordination with the wheels.
  const confirm = useOnceAtRest(() => handleOk?.());
  return (
    <View style={styles.row}>
      <Pressable
        accessibilityRole="button"
        onPress={() => handleCancel?.()}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.cancel}>取消</Text>
      </Pressable>
      <Text accessibilityRole="header" numberOfLines={1} style={styles.title}>
        {title}
      </Text>
      <Pressable
        accessibilityRole="button"
        onPress={confirm}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.ok}>确定</Text>
      </Pressable>
    </View>
  );
}

/**
 * The title alone may shrink, so a long one is cut to a line and both buttons keep their full
 * width.
 */
const styles = createStyle({
  row: {
    height: 52,
    paddingTop: 10,
    paddingHorizontal: 7,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
    backgroundColor: '$colorBackground',
  },
  button: { paddingVertical: 9, paddingHorizontal: 15 },
  pressed: { opacity: 0.6 },
  cancel: { fontSize: 17, lineHeight: 24, color: '$colorTextNote', textAlign: 'center' },
  ok: { fontSize: 17, lineHeight: 24, color: '$primaryColor' },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 42 },
});
