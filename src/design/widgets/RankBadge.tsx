/*
 * Draws a small ribbon with a number on it, laid over the corner of its parent and letting touches
 * through to what lies below.
 */
import { Text, View } from 'react-native';
import { Path, Svg } from '@/components/picture/svg';
import { createStyle } from '@/components/theme';

/**
 * Looked up by `place - 1`, so places count from 1. From the fourth on there is no entry, and the
 * fallback colour is used.
 */
const COLOURS = ['#F5A300', '#8FA3BF', '#C98A54'];

/** A ribbon with a place in a ranking: gold, silver and bronze for the first three. */
export const RankBadge = ({ place }: { place: number }) => (
  <View style={styles.badge} pointerEvents="none">
    <Svg width={24} height={28} viewBox="0 0 24 28">
      <Path d="M0 0h24v28l-12-6-12 6Z" fill={COLOURS[place - 1] ?? '#F58A7B'} />
    </Svg>
    <Text style={styles.place}>{place}</Text>
  </View>
);

const styles = createStyle({
  badge: { position: 'absolute', left: 8, top: 0, width: 24, height: 28 },
  place: {
    position: 'absolute',
    top: 3,
    width: 24,
    fontSize: 13,
    lineHeight: 18,
    fontWeight: '700',
    textAlign: 'center',
    color: '$white',
  },
});
