import type { ReactNode } from 'react';
import {
  Animated,
  Pressable,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  type ViewStyle,
} from 'react-native';
import { createStyle } from '@/components/theme';
import { LayerPortal, useSystemBar } from './layers';
import { usePresence } from './motion';

export type DrawerProps = {
  open: boolean;
  /** A tap beside the drawer and the back key ask to close it. */
  onOpenChange: (open: boolean) => unknown;
  position?: 'left' | 'right';
  width?: number;
  style?: StyleProp<ViewStyle>;
  /** What screen readers call it where it has no heading. */
  accessibilityLabel?: string;
  /** Created when the drawer opens. */
  children?: ReactNode;
};

/** A panel of the screen's full height that slides in from the side. */
export function Drawer({
  open,
  onOpenChange,
  position = 'right',
  width: given,
  style,
  accessibilityLabel,
  children,
}: DrawerProps) {
  const window = useWindowDimensions();
  const { present, progress } = usePresence(open, 220);
  const paddingBottom = useSystemBar();
  const close = () => onOpenChange(false);
  if (!present) return null;

  const width = given ?? window.width * 0.8;
  const away = position === 'right' ? width : -width;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  return (
    <LayerPortal kind={open ? 'modal' : 'leaving'} onDismiss={close}>
      <Animated.View style={[styles.mask, { opacity: progress }]}>
        <Pressable
          accessible={false}
          tabIndex={-1}
          style={StyleSheet.absoluteFill}
          onPress={close}
        />
      </Animated.View>
      <Animated.View
        accessibilityViewIsModal
        role="dialog"
        aria-modal
        aria-label={accessibilityLabel}
        style={[
          styles.panel,
          { paddingBottom },
          style,
          { width, [position]: 0, transform: [{ translateX }] },
        ]}
      >
        {children}
      </Animated.View>
    </LayerPortal>
  );
}

const styles = createStyle({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: '$fill_mask' },
  panel: { position: 'absolute', top: 0, bottom: 0, backgroundColor: '$white' },
});
