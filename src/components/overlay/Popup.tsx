import type { ReactNode } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { LayerPortal } from './layers';
import { useEntrance } from './motion';

type Props = {
  /** What screen readers call it where it has no heading. */
  accessibilityLabel?: string;
  /** Asked for by the ring and the back key; the owner takes the popup away. */
  onClose?: () => unknown;
  /** Where the ring stands that closes it; `none` where the content has its own way out. */
  ring?: 'below' | 'corner' | 'none';
  children?: ReactNode;
};

/** A present, a prize or a picture in the middle of the dimmed page, which brings its own look. */
export function Popup({ accessibilityLabel, onClose, ring = 'below', children }: Props) {
  const opacity = useEntrance(200);
  return (
    <LayerPortal kind="modal" onDismiss={onClose}>
      <Animated.View style={[styles.layer, { opacity }]}>
        <View role="dialog" aria-modal accessibilityViewIsModal aria-label={accessibilityLabel}>
          {children}
          {ring === 'none' ? null : (
            <View style={styles[ring]}>
              <CloseRing size={ring === 'corner' ? 25 : 32} onPress={onClose} />
            </View>
          )}
        </View>
      </Animated.View>
    </LayerPortal>
  );
}

type RingProps = { size?: number; onPress?: () => unknown };

/** Closes what stands on a dimmed page. */
export const CloseRing = ({ size = 32, onPress }: RingProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="关闭"
    hitSlop={10}
    onPress={() => onPress?.()}
    style={({ pressed }) => pressed && styles.pressed}
  >
    <Icon type="circl-close" size={size} color="#fff" />
  </Pressable>
);

const styles = createStyle({
  layer: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  below: { alignItems: 'center', marginTop: 30 },
  corner: { position: 'absolute', top: -34, right: 0 },
  pressed: { opacity: 0.7 },
});
