import type { ReactNode } from 'react';
import { createStyle } from '../theme';
import { Field, type FieldControl, type FieldProps } from './Field';
import { TextInputField, type TextInputFieldProps } from './TextInputField';

export interface InputFieldProps extends Omit<FieldProps, 'children'>, InputProps {
  /** Draws the field in place of the plain input. */
  component?: (control: FieldControl, props: InputProps) => ReactNode;
}

interface InputProps extends Omit<TextInputFieldProps, 'value' | 'onChange'> {
  /** The placeholder. */
  text?: string;
}

/**
 * A line of text in an `AppForm`, or what `component` draws in its place; `PackInputForm` makes its rows
 * of it. The `InputField` in `dataForm` is another one: it draws a field from its description.
 */
export function InputField(all: InputFieldProps) {
  const { name, rules, order, isFleeting, component, ...props } = all;
  const { text, style, ...input } = props;
  return (
    <Field name={name} rules={rules} order={order} isFleeting={isFleeting}>
      {(control) =>
        component ? (
          component(control, props)
        ) : (
          <TextInputField
            placeholder={text}
            {...input}
            {...control}
            style={[styles.input, style]}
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
