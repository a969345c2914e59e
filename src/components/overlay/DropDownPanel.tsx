import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { Beside } from './Beside';

type Props = {
  visible: boolean;
  closeFunc: () => void;
  /** Of the whole panel. */
  wrapStyle?: StyleProp<ViewStyle>;
  /** Of the box with the content; its top is the lower edge of the bar that opens it. */
  contentStyle?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/**
 * Unfolds over the list below a bar, and darkens the rest of it. It fills the view that the bar
 * stands in; the bar itself stays in reach with `aboveDropDown`.
 */
export function DropDownPanel({ visible, closeFunc, wrapStyle, contentStyle, children }: Props) {
  if (!visible) return null;
  return (
    <View style={[styles.panel, wrapStyle]}>
      <Beside onClose={closeFunc} />
      <View style={[styles.content, contentStyle]}>{children}</View>
    </View>
  );
}

const styles = createStyle({
  panel: {
    ...StyleSheet.absoluteFill,
    zIndex: 1,
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
    pointerEvents: 'box-none',
  },
  content: {
    marginTop: 170,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    backgroundColor: '$colorBackground',
    overflow: 'hidden',
  },
});

export const aboveDropDown = { zIndex: 2 } as const;
