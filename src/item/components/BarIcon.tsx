/*
 * Draws an icon above a short label as one pressable entry, with a count on the icon. It holds no
 * state: the caller supplies the colour and the count and reacts to the tap.
 */
import { Pressable, Text } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Badge } from '@/components/text/Badge';
import { createStyle } from '@/components/theme';

type Props = {
  icon: string;
  label: string;
  color?: string;
  /**
   * A count also goes into the spoken label: 购物车 with 3 is read as "购物车，3件", while 0 leaves the
   * label alone.
   */
  badge?: number;
  /**
   * Called without arguments, so the press event never reaches the handler.
   */
  onPress: () => unknown;
};

/** A small button with an icon, at the left of the bar. */
export const BarIcon = ({ icon, label, color = '#666666', badge = 0, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={badge ? `${label}，${badge}件` : label}
    onPress={() => onPress()}
    style={({ pressed }) => [styles.entry, pressed && styles.pressed]}
  >
    <Badge text={badge} style={styles.badge}>
      <Icon type={icon} size={22} color={color} />
    </Badge>
    <Text style={styles.label}>{label}</Text>
  </Pressable>
);

const styles = createStyle({
  entry: {
    paddingTop: 6,
    width: 44,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    rowGap: 2,
  },
  pressed: { opacity: 0.5 },
  badge: { alignSelf: 'center' },
  label: { fontSize: 10, lineHeight: 14, color: '#666666' },
});
