import { type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = { label?: string; required?: boolean; style?: StyleProp<TextStyle> };

/** The name of a field, with a red mark where it has to be filled. */
export const FieldLabel = ({ label, required, style }: Props) => (
  <Text style={[styles.label, style]}>
    {label}
    {required ? <Text style={styles.mark}>*</Text> : null}
  </Text>
);

const styles = createStyle({
  label: { fontSize: 14, color: '$ink' },
  mark: { color: '#CC342C' },
});
