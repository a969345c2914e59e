/*
 * Draws a centred picture with a line of text below it, without props or state.
 */
import { Text, View } from 'react-native';
import { SafeImage } from '@/components/picture/SafeImage';
import { createStyle } from '@/components/theme';
import { no_data_available } from './pictures';

/** In the place of a table without rows. */
export const NoFigures = () => (
  <View style={styles.place}>
    <SafeImage source={{ uri: no_data_available }} style={styles.picture} />
    <Text style={styles.text}>暂无数据</Text>
  </View>
);

/**
 * The picture needs its fixed size, since React Native doesn't size an image from a URI by its
 * content.
 */
const styles = createStyle({
  place: { alignItems: 'center', paddingVertical: 20 },
  picture: { width: 240, height: 180 },
  text: { fontSize: 14, lineHeight: 20, color: '$inkFaint' },
});
