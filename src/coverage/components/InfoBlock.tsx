import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Value = string | number | null | undefined;

/** Facts one under the other: what they are called, and how they are. */
export const InfoBlock = ({
  rows,
}: {
  rows: readonly (readonly [label: string, value: Value])[];
}) => (
  <View style={styles.block}>
    {rows.map(([label, value]) => (
      <View key={label} style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
  </View>
);

const styles = createStyle({
  block: {
    marginTop: 12,
    marginHorizontal: 12,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingVertical: 10,
  },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  value: { maxWidth: '70%', fontSize: 14, lineHeight: 20, textAlign: 'right', color: '$ink' },
});
