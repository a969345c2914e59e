import { type Ref, useEffect, useImperativeHandle, useRef } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { createStyle, getThemeValue } from '@/components/theme';
import { fieldLine } from './fieldLine';

export type TextInputHandle = TextInput;

export interface TextInputFieldProps
  extends Omit<TextInputProps, 'value' | 'onChange' | 'autoComplete'> {
  /** A missing value, null or an empty record shows as the empty text. */
  value?: string | number | object | null;
  onChange?: (text: string) => void;
  /** What the phone or the browser may fill in, by the names that both know. */
  autoComplete?:
    | 'off'
    | 'name'
    | 'tel'
    | 'username'
    | 'current-password'
    | 'new-password'
    | 'one-time-code';
  /** True focuses the input, false takes the focus away. */
  focused?: boolean;
  ref?: Ref<TextInputHandle>;
}

/** The one text field of the client. */
export function TextInputField({
  value,
  onChange,
  onChangeText,
  focused,
  autoFocus,
  style,
  ref,
  ...rest
}: TextInputFieldProps) {
  const input = useRef<TextInput>(null);
  const wasFocused = useRef(false);
  useImperativeHandle(ref, () => input.current as TextInput);

  useEffect(() => {
    if (focused) input.current?.focus();
    else if (wasFocused.current) input.current?.blur();
    wasFocused.current = Boolean(focused);
  }, [focused]);

  return (
    <TextInput
      placeholderTextColor={getThemeValue('$color_text_secondary') as string}
      accessibilityLabel={rest.placeholder}
      {...rest}
      ref={input}
      autoFocus={autoFocus || focused}
      value={value === undefined || value === null || typeof value === 'object' ? '' : `${value}`}
      onChangeText={(text) => {
        onChange?.(text);
        onChangeText?.(text);
      }}
      underlineColorAndroid="transparent"
      style={[styles.input, style, fieldLine({ ...rest, style })]}
    />
  );
}

const styles = createStyle({
  input: {
    // In browsers a field would push what stands beside it out of its row.
    minWidth: 0,
    backgroundColor: 'transparent',
    paddingVertical: 0,
    fontSize: '$font_size_base',
    color: '$color_text_base',
  },
});
