/*
 * Lays out label and value pairs, one per line, in a panel.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { Panel } from '@/domain/figures/Panel';

/**
 * Null, undefined and an empty string are shown as "--". Zero is a real value and is shown as 0,
 * so callers needn't prepare either case.
 */
type Value = string | number | null | undefined;

/** A card with rows of a label and its value. */
export const InfoBlock = ({
  rows,
}: {
  /**
   * The label serves as React key, so one block can't hold the same label twice.
   */
  rows: readonly (readonly [label: string, value: Value])[];
}) => (
  <Panel>
    {rows.map(([label, value]) => (
      <View key={label} style={styles.row}>
        <Text style={styles.label}>{label}</Text>
        <Text style={styles.value}>{value || value === 0 ? value : '--'}</Text>
      </View>
    ))}
  </Panel>
);

const styles = createStyle({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 12,
    paddingVertical: 10,
  },
  label: { flexShrink: 1, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  value: { maxWidth: '70%', fontSize: 14, lineHeight: 20, textAlign: 'right', color: '$ink' },
});
