import type { StyleProp, TextStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { TextInputField } from '../TextInputField';
import { InputWrap } from './InputWrap';
import { type TextEntry, useTextEntry } from './useTextEntry';

export interface FormTextInputProps extends TextEntry {
  label?: string;
  placeholder?: string;
  required?: boolean;
  labelStyle?: StyleProp<TextStyle>;
}

/** A labelled box with a line of text. */
export function FormTextInput({
  label,
  placeholder,
  required,
  labelStyle,
  ...field
}: FormTextInputProps) {
  const entry = useTextEntry(field);
  return (
    <InputWrap
      label={label}
      required={required}
      labelStyle={labelStyle}
      node={
        <TextInputField
          accessibilityLabel={label}
          placeholder={placeholder}
          {...entry}
          style={[boxStyles.box, styles.input]}
        />
      }
    />
  );
}

/** The frame of what is typed into a box. */
export const boxStyles = createStyle({
  box: { borderWidth: 1, borderColor: '$line', borderRadius: 8, backgroundColor: '$white' },
});

const styles = createStyle({ input: { height: 44, paddingHorizontal: 12 } });
