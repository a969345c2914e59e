import { Text, TouchableOpacity, View } from 'react-native';
import { createStyle } from '@/components/theme';

/** A link below a form; without `onPress` it is plain text. */
export type FormLink = { title: string; onPress?: () => unknown };

/** Two links below the button of a form. */
export function LinkRow({ links }: { links: readonly FormLink[] }) {
  return (
    <View style={styles.row}>
      {links.map(({ title, onPress }) => (
        <TouchableOpacity
          key={title}
          accessibilityRole={onPress ? 'button' : 'text'}
          disabled={!onPress}
          onPress={onPress}
          style={styles.link}
        >
          <Text style={styles.text}>{title}</Text>
        </TouchableOpacity>
      ))}
    </View>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 20 },
  link: { height: 44, justifyContent: 'center' },
  text: { fontSize: 14, color: '$gray' },
});
