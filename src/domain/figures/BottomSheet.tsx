/*
 * Lays out the inside of a bottom sheet as a head with a cross, the caller's children and one wide
 * button. The cross hides the modal by itself, while the button only calls `onPress`. A caller
 * whose button should also close the sheet therefore calls `hide` in its handler, as the date
 * range picker does once its checks have passed.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { useModal } from '@/components/overlay/ModalProvider';
import { SheetHead } from '@/components/overlay/SheetHead';
import { createStyle } from '@/components/theme';

type Props = {
  title: string;
  button: string;
  onPress: () => unknown;
  /**
   * Comes after the sheet's own style, so it may override the padding at the bottom.
   */
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The content of `showBottom` with a title, a cross and one blue button. */
export function BottomSheet({ title, button, onPress, style, children }: Props) {
  const { hide } = useModal();
  return (
    <View style={[styles.sheet, style]}>
      <SheetHead title={title} onClose={hide} />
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

const styles = createStyle({
  sheet: { paddingBottom: 16 },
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
