import { Pressable, Text, View } from 'react-native';
import { SvgaPlayer } from '@/components/players/SvgaPlayer';
import { createStyle } from '@/components/theme';

type Props = {
  name: string;
  /** The address of the tile's animation. */
  source: string;
  isMoving: boolean;
  size: number;
  onPress: () => unknown;
};

/** A button on the suppliers' first page that opens a part of their work. */
export const HubTile = ({ name, source, isMoving, size, onPress }: Props) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={name}
    onPress={onPress}
    style={({ pressed }) => [styles.tile, pressed && styles.pressed]}
  >
    <View style={{ width: size, height: size }}>
      <View style={[styles.disc, { borderRadius: size }]} />
      {isMoving ? <SvgaPlayer source={source} style={{ width: size, height: size }} /> : null}
    </View>
    <Text style={styles.name}>{name}</Text>
  </Pressable>
);

const styles = createStyle({
  tile: { alignItems: 'center' },
  pressed: { opacity: 0.7 },
  // Stands there until the animation has loaded.
  disc: {
    position: 'absolute',
    top: '14%',
    left: '14%',
    right: '14%',
    bottom: '14%',
    backgroundColor: '#2E6BE6',
  },
  name: { fontSize: 13, lineHeight: 18, fontWeight: '600', color: '$white' },
});
