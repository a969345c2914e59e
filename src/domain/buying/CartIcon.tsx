/*
 * Draws a cart picture that calls its handler when pressed and turns slightly transparent while
 * held.
 */
import { Pressable } from 'react-native';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';

type Props = {
  /** The name of the goods, for screen readers. */
  name?: string;
  /**
   * Side of the square picture; the touch area reaches 8 further on each side, so 25 gives 41.
   */
  size?: number;
  /**
   * Changes only the picture: a press still calls `onPress`.
   */
  isSoldOut?: boolean;
  onPress: () => void;
};

/** The round cart on goods cards. */
export const CartIcon = ({ name = '', size = 25, isSoldOut = false, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={`加入购物车 ${name}`.trim()}
    hitSlop={8}
    style={({ pressed }) => pressed && styles.pressed}
    onPress={onPress}
  >
    <Picture
      name={isSoldOut ? 'card-cart-off' : 'card-cart'}
      style={{ width: size, height: size }}
    />
  </Pressable>
);

const styles = createStyle({ pressed: { opacity: 0.7 } });
