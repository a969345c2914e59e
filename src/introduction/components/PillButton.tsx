import { Pressable, type StyleProp, Text, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, themes } from '@/components/theme';

type Props = {
  title: string;
  /** Name of an icon of the kit, drawn before the title. */
  icon?: string;
  enabled?: boolean;
  onPress: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A button at the lower end of a page. */
export const PillButton = ({ title, icon, enabled = true, onPress, style }: Props) => (
  <Pressable
    accessibilityRole="button"
    aria-disabled={!enabled}
    disabled={!enabled}
    onPress={onPress}
    style={({ pressed }) => [
      styles.pill,
      pressed && styles.pressed,
      !enabled && styles.disabled,
      style,
    ]}
  >
    {icon ? <KitIcon type={icon} size={18} color={themes.$white} /> : null}
    <Text style={styles.title}>{title}</Text>
  </Pressable>
);

const styles = createStyle({
  pill: {
    // In a row, the button takes the room that is left.
    flexGrow: 1,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 6,
    borderRadius: 20,
    backgroundColor: '$primaryColor',
  },
  title: { fontSize: 16, fontWeight: '600', color: '$white' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
});
