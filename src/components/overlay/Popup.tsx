import type { ReactNode } from 'react';
import { Animated, Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { LayerPortal } from './layers';
import { useEntrance } from './motion';

type Props = {
  /** What screen readers call it where it has no heading. */
  accessibilityLabel?: string;
  /** Called by the close button and the back key; the owner removes the popup. */
  onClose?: () => unknown;
  /** Place of the round close button; `none` where the content has a way out of its own. */
  ring?: 'below' | 'corner' | 'none';
  children?: ReactNode;
};

/** A present, a prize or a picture over the dimmed page, without a frame of its own. */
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

/** The round close button of a popup. */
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
