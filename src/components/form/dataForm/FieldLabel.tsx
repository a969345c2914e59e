import { type StyleProp, Text, type TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';

type Props = {
  label?: string;
  required?: boolean;
  /** Puts the mark outside, before the name, so that the names of all rows begin at the same place. */
  isMarkFirst?: boolean;
  style?: StyleProp<TextStyle>;
};

/** The name of a field, with a red mark where it has to be filled. */
export const FieldLabel = ({ label, required, isMarkFirst, style }: Props) => {
  const mark = required ? <Text style={styles.mark}>*</Text> : null;
  return (
    <Text style={[styles.label, style, required && isMarkFirst && styles.hanging]}>
      {isMarkFirst && mark}
      {label}
      {!isMarkFirst && mark}
    </Text>
  );
};

const styles = createStyle({
  label: { fontSize: 14, color: '$ink' },
  mark: { color: '#CC342C' },
  hanging: { marginLeft: -7 },
});
