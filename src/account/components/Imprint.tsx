/*
 * Draws the given lines and, below them, the registration record from the settings as a link that
 * opens its page.
 */
import { Linking, Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle, themes } from '@/components/theme';
import { settings } from '@/kernel/settings';

/**
 * Read once, when the module loads: a later change of the settings doesn't show here.
 */
const { record, recordUrl } = settings.imprint;

/** The lines at the foot of a page about the app that the law asks for. */
export function Imprint({ lines }: { lines: readonly string[] }) {
  // Each line is its own key, so the lines must differ from each other. If the link can't be
  // opened, the failure is only logged and the user sees nothing.
  return (
    <View style={styles.foot}>
      {lines.map((line) => (
        <Text key={line} style={styles.line}>
          {line}
        </Text>
      ))}
      <Pressable
        accessibilityRole="link"
        hitSlop={10}
        onPress={() => Linking.openURL(recordUrl).catch(console.warn)}
        style={styles.record}
      >
        <Text style={styles.line}>{record}</Text>
        <Icon type="ic-zorva-rightx" size={10} color={themes.$lightGray} />
      </Pressable>
    </View>
  );
}

const styles = createStyle({
  foot: { alignItems: 'center', paddingHorizontal: 24, paddingBottom: 24 },
  line: { fontSize: 12, lineHeight: 20, color: '$lightGray', textAlign: 'center' },
  record: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
