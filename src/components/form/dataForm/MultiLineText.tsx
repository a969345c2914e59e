/*
 * Draws a framed text box with an optional counter, either bare or in a labelled block.
 * `useTextEntry` supplies the text, which the input and the counter share; in the "singleExample"
 * scenario the hook is handed the caller's `value` as well. The box is built once, and only the
 * last step decides whether `InputWrap` goes around it.
 */
import { type StyleProp, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { TextInputField } from '../TextInputField';
import { boxStyles } from './FormTextInput';
import { InputWrap } from './InputWrap';
import { type TextEntry, useTextEntry } from './useTextEntry';

export interface MultiLineTextProps extends Omit<TextEntry, 'name'> {
  name?: string;
  label?: string;
  placeholder?: string;
  required?: boolean;
  /**
   * False unless asked for, even though the box is high.
   */
  multiline?: boolean;
  /** Shows how much has been typed, too. */
  maxLength?: number;
  labelStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  /** With "singleExample" the field shows `value` and needs no form. */
  usageScenarios?: 'singleExample';
  value?: string;
  /** The box stands alone with "multiLineNoLabel". */
  multiLineStyleType?: 'multiLabeled' | 'multiLineNoLabel';
}

/** A high box for a longer text. */
export function MultiLineText({
  name = '',
  keyboardType,
  onChange,
  label,
  placeholder,
  required,
  multiline = false,
  maxLength,
  labelStyle,
  containerStyle,
  inputStyle,
  usageScenarios,
  value,
  multiLineStyleType = 'multiLabeled',
}: MultiLineTextProps) {
  // The second argument is an object even if `value` is undefined, which keeps this scenario
  // distinct from a field of a form.
  const entry = useTextEntry(
    { name, keyboardType, onChange },
    usageScenarios === 'singleExample' ? { value } : undefined,
  );
  // The counter is capped at the limit: 120 characters with a `maxLength` of 100 show "100/100". A
  // `maxLength` of 0 sets no limit on the input, yet the counter is drawn as "0/0".
  const box = (
    <View style={[boxStyles.box, styles.box, containerStyle]}>
      <TextInputField
        accessibilityLabel={label}
        placeholder={placeholder}
        multiline={multiline}
        maxLength={maxLength || undefined}
        {...entry}
        style={[styles.input, inputStyle]}
      />
      {maxLength === undefined ? null : (
        <Text style={styles.count}>
          {`${Math.min(entry.value.length, maxLength)}/${maxLength}`}
        </Text>
      )}
    </View>
  );
  // In the bare box `label` is still the name for screen readers, while `required` and
  // `labelStyle` have no effect.
  if (multiLineStyleType !== 'multiLabeled') return box;
  return <InputWrap label={label} required={required} labelStyle={labelStyle} node={box} />;
}

const styles = createStyle({
  box: { paddingHorizontal: 12, paddingVertical: 8 },
  input: { height: 70, textAlignVertical: 'top' },
  count: { fontSize: 12, textAlign: 'right', color: '$lightGray' },
});
