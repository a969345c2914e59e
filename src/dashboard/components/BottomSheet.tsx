/*
 * Lays out a bottom sheet: a centred title with a cross, the caller's content, and one button
 * across the width. The cross closes the sheet through `useModal`, while the button only calls
 * `onPress`, so a caller who wants the sheet gone after it has to hide it.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  button: string;
  /**
   * The result is ignored, so an async function will do, but nothing here waits for it or blocks a
   * second tap.
   */
  onPress: () => unknown;
  /**
   * Applied after the sheet's own style, so it can replace the bottom padding.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The content of `showBottom` with a title, a cross and one blue button. */
export function BottomSheet({ title, button, onPress, style, children }: Props) {
  const { hide } = useModal();
  return (
    <View style={[styles.sheet, style]}>
      <View style={styles.head}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          hitSlop={12}
          onPress={hide}
          style={styles.close}
        >
          <Icon type="bottom-modal-close" size={24} color="#9A9A9A" />
        </Pressable>
      </View>
      {children}
      <Pressable
        accessibilityRole="button"
        onPress={onPress}
        style={({ pressed }) => [styles.button, pressed && styles.pressed]}
      >
        <Text style={styles.buttonText}>{button}</Text>
      </Pressable>
    </View>
  );
}

/**
 * The cross is placed absolutely so that it takes no room and the title stays centred. The
 * button's radius of 22 is half its height of 44, which makes its ends round.
 */
const styles = createStyle({
  sheet: { paddingBottom: 16 },
  head: { height: 56, justifyContent: 'center' },
  title: {
    fontSize: 17,
    lineHeight: 24,
    fontWeight: '600',
    textAlign: 'center',
    color: '$ink',
  },
  close: { position: 'absolute', right: 16 },
  button: {
    height: 44,
    marginTop: 12,
    marginHorizontal: 16,
    borderRadius: 22,
    justifyContent: 'center',
    backgroundColor: '$brand_color',
  },
  pressed: { opacity: 0.7 },
  buttonText: { fontSize: 16, textAlign: 'center', color: '$white' },
});
