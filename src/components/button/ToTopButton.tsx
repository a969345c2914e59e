import { Pressable, type StyleProp, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';

type Props = {
  onPress: () => unknown;
  /** By default it stands 20 above the lower edge. */
  style?: StyleProp<ViewStyle>;
};

/** Leads back from far down a page; the page shows it there. */
export const ToTopButton = ({ onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel="回到顶部"
    onPress={onPress}
    style={({ pressed }) => [styles.button, pressed && styles.pressed, style]}
  >
    <Icon type="arrow_up" size={22} color={themes.$inkSoft} />
  </Pressable>
);

const styles = createStyle({
  button: {
    position: 'absolute',
    right: 12,
    bottom: 20,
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
