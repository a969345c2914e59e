/*
 * Draws the app's pictures in a grid with their names, gathered from the keys of the two image
 * tables, and puts a coloured background behind those whose names match a pattern.
 */
import { Text, View } from 'react-native';
import { Picture, type PictureName } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { pictures } from '@/images';
import { drawings } from '@/images/drawings';

/**
 * The two loading names are listed by hand beside the keys of the tables. The cast is needed
 * because Object.keys gives plain strings.
 */
const names = [
  'loading',
  'blue_loading',
  ...Object.keys(drawings),
  ...Object.keys(pictures),
] as PictureName[];
/**
 * Names matching this get the dark background. The alternatives match beginnings, except `icon$`,
 * which matches only the exact name `icon`.
 */
const white = /^(toast_success|del|light_|company_logo|icon$)/;

/** The app's own pictures by name. */
export const PictureSection = () => (
  <View style={styles.grid}>
    {names.map((name) => (
      <View key={name} style={styles.cell}>
        <Picture name={name} style={[styles.picture, white.test(name) && styles.dark]} />
        <Text style={styles.name}>{name}</Text>
      </View>
    ))}
  </View>
);

const styles = createStyle({
  grid: { flexDirection: 'row', flexWrap: 'wrap', backgroundColor: '$white' },
  cell: { width: '33.3%', alignItems: 'center', paddingVertical: 12 },
  picture: { width: 96, height: 96 },
  dark: { backgroundColor: '$primaryColor' },
  name: { marginTop: 4, fontSize: 10, color: '$inkFaint' },
});
