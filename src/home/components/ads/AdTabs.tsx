import { Pressable, Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  names: (string | undefined)[];
  selected: number;
  onSelect: (at: number) => void;
  /** The colours of the selected tab, and of the others. */
  colours: [string, string];
  fontSize: number;
};

/** Up to four tabs, each a quarter of the row. */
export const AdTabs = ({ names, selected, onSelect, colours, fontSize }: Props) => (
  <View accessibilityRole="tablist" style={styles.row}>
    {names.map((name, at) => (
      <Pressable
        // biome-ignore lint/suspicious/noArrayIndexKey: a tab is its place
        key={at}
        accessibilityRole="tab"
        aria-selected={at === selected}
        onPress={() => onSelect(at)}
        style={styles.tab}
      >
        <Text
          numberOfLines={1}
          style={[styles.name, { fontSize, color: colours[at === selected ? 0 : 1] }]}
        >
          {name}
        </Text>
        {at === selected ? <View style={styles.bar} /> : null}
      </Pressable>
    ))}
  </View>
);

const styles = createStyle({
  row: { flexDirection: 'row' },
  tab: { width: '25%', height: 40, alignItems: 'center', justifyContent: 'center' },
  // Room for five characters on the smallest phones, too.
  name: { maxWidth: '96%', fontWeight: 'bold' },
  bar: {
    position: 'absolute',
    bottom: 2,
    left: 25,
    right: 25,
    height: 3,
    borderRadius: 2,
    backgroundColor: '$primaryColor',
  },
});
