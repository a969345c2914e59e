/*
 * Shows a label at the left and its value, which can be selected for copying, at the right.
 */
import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = { label: string; text: string | number | undefined };

export const LabelledRow = ({ label, text }: Props) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text selectable style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * The label keeps its width, while flex with minWidth 0 makes a long value wrap in the space that
 * is left.
 */
const styles = createStyle({
  row: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingVertical: 14,
    marginLeft: 16,
    paddingRight: 16,
    borderBottomWidth: 0.5,
    borderBottomColor: '$line',
  },
  label: { flexShrink: 0, fontSize: 15, lineHeight: 22, color: '$gray' },
  text: {
    flex: 1,
    minWidth: 0,
    marginLeft: 24,
    fontSize: 15,
    lineHeight: 22,
    color: '$colorText',
    textAlign: 'right',
  },
});
