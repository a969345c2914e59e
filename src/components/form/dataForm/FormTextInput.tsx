/*
 * Joins a label, a framed line of text and an optional unit into one block of a form. The binding
 * to the form comes from `useTextEntry`, whose result is spread into the input, while `InputWrap`
 * places the label above. The frame is exported because `MultiLineText` draws its box with it too.
 */
import { type StyleProp, Text, type TextStyle, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { TextInputField } from '../TextInputField';
import { InputWrap } from './InputWrap';
import { type TextEntry, useTextEntry } from './useTextEntry';

export interface FormTextInputProps extends TextEntry {
  label?: string;
  placeholder?: string;
  /**
   * Only draws the mark at the label; the text isn't checked here.
   */
  required?: boolean;
  /** Stands at the end of the box: "%". */
  unit?: string;
  labelStyle?: StyleProp<TextStyle>;
}

/** A labelled box with a line of text. */
export function FormTextInput({
  label,
  placeholder,
  required,
  unit,
  labelStyle,
  ...field
}: FormTextInputProps) {
  // `field` is whatever the parameters above don't take out. A new prop for the layout has to be
  // taken out there, or it ends up in the hook.
  const entry = useTextEntry(field);
  return (
    <InputWrap
      label={label}
      required={required}
      labelStyle={labelStyle}
      node={
        <View style={[boxStyles.box, styles.row]}>
          <TextInputField
            accessibilityLabel={label}
            placeholder={placeholder}
            {...entry}
            style={styles.input}
          />
          {unit ? <Text style={styles.unit}>{unit}</Text> : null}
        </View>
      }
    />
  );
}

/** The frame of a text box. */
export const boxStyles = createStyle({
  box: { borderWidth: 1, borderColor: '$line', borderRadius: 8, backgroundColor: '$white' },
});

const styles = createStyle({
  row: { height: 44, flexDirection: 'row', alignItems: 'center' },
  input: { flex: 1, height: '100%', paddingHorizontal: 12 },
  unit: { marginRight: 12, fontSize: 14, lineHeight: 20, color: '$inkSoft' },
});
