/*
 * Draws a fixed pill with an icon and a text; it takes no props, so whoever renders it decides
 * whether it applies.
 */
import { Text, View } from 'react-native';
import { SvgIcon } from '@/components/icons/SvgIcon';
import { createStyle } from '@/components/theme';

/** The badge of members who haven't paid for a higher rank. */
export const MemberBadge = () => (
  <View style={styles.badge}>
    <SvgIcon icon="pay-mode-select" size={10} color="#8A6A3B" />
    <Text style={styles.text}>普通会员</Text>
  </View>
);

/**
 * `alignSelf` stops a column from stretching the pill. The radius is half the height, which rounds
 * the ends.
 */
const styles = createStyle({
  badge: {
    height: 18,
    paddingHorizontal: 6,
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 3,
    borderRadius: 9,
    backgroundColor: '#FBE9CE',
  },
  text: { fontSize: 10, lineHeight: 14, color: '#8A6A3B' },
});
