import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { TextInputField, type TextInputFieldProps } from '../TextInputField';
import { createStyle } from '../theme';
import { Field, type FieldControl, type FieldProps } from './Field';

export interface InputFieldProps
  extends Omit<FieldProps, 'children'>,
    Omit<TextInputFieldProps, 'value' | 'onChange'> {
  /** The placeholder. */
  text?: string;
  /** Draws the field in place of the plain input. */
  component?: (control: FieldControl, props: InputRowProps) => ReactNode;
}

export interface InputRowProps extends Omit<TextInputFieldProps, 'onChange'> {
  style?: StyleProp<TextStyle>;
  text?: string;
}

/** A text field of a form. */
export function InputField({ name, rules, order, component, ...input }: InputFieldProps) {
  return (
    <Field name={name} rules={rules} order={order}>
      {(control) =>
        component ? (
          component(control, input)
        ) : (
          <TextInputField
            placeholder={input.text}
            {...input}
            {...control}
            style={[styles.input, input.style]}
          />
        )
      }
    </Field>
  );
}

const styles = createStyle({
  input: {
    height: '$input_height',
    paddingVertical: '$v_spacing_md',
    borderBottomWidth: '$border_width_md',
    borderBottomColor: '$border_color_base',
    fontSize: '$input_font_size',
  },
});
