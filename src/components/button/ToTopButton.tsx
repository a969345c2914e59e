import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Aside } from '@/components/page/Aside';
import { createStyle, themes } from '@/components/theme';

type Props = {
  /** Moves the button aside while the user scrolls on: see `useAside`. */
  isAside?: boolean;
  onPress: () => unknown;
  /** By default it stands 20 above the lower edge. */
  style?: StyleProp<ViewStyle>;
};

/** Scrolls back to the top; pages show it only far down. */
export const ToTopButton = ({ isAside = false, onPress, style }: Props) => (
  <Aside isAside={isAside} x={70} style={[styles.place, style]}>
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="回到顶部"
      onPress={onPress}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Icon type="arrow_up" size={22} color={themes.$inkSoft} />
    </Pressable>
  </Aside>
);

const styles = createStyle({
  place: { position: 'absolute', right: 12, bottom: 20 },
  button: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255, 255, 255, 0.95)',
    boxShadow: '0 2px 8px rgba(0, 0, 0, 0.14)',
  },
  pressed: { opacity: 0.7 },
});
