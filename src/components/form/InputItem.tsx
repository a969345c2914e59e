/*
 * Draws a label, a text input and an extra in one pressable row, where a press on the row moves
 * the focus into the input. The text itself stays with the owner: `value` and the other input
 * props pass through `rest`, and typed text goes back through the change callbacks. One inner ref
 * to the input serves both the press on the row and the handle given to the parent.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Wording } from '@/components/text/Wording';
import { createStyle, getThemeValue } from '@/components/theme';

export type InputItemHandle = { focus: () => void; blur: () => void };

export type InputItemProps = Omit<TextInputProps, 'onChange' | 'style'> & {
  /** The label in front of the field. */
  children?: ReactNode;
  /**
   * Takes the plain text, not the native event, which is why the input's own `onChange` is left
   * out of the type above.
   */
  onChange?: (text: string) => unknown;
  /** Drawn behind the field. */
  extra?: ReactNode;
  /**
   * Turns `extra` into a button of its own; without it, a press there counts as one on the row and
   * focuses the input.
   */
  onExtraClick?: () => unknown;
  /** The last row of a group has no line under it. */
  last?: boolean;
  style?: StyleProp<ViewStyle>;
  styles?: {
    text?: StyleProp<TextStyle>;
    input?: StyleProp<TextStyle>;
    extra?: StyleProp<TextStyle>;
  };
  ref?: Ref<InputItemHandle>;
};

/** A row with a label, a text field and something behind it. */
export function InputItem({
  children,
  onChange,
  onChangeText,
  extra,
  onExtraClick,
  last = false,
  style,
  styles: custom,
  ref,
  ...rest
}: InputItemProps) {
  const input = useRef<TextInput>(null);
  // The parent gets these two methods, not the native input. They read the ref when called, so a
  // call while no input is mounted does nothing.
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const drawnExtra = <Wording style={[styles.extra, custom?.extra]}>{extra}</Wording>;
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={() => input.current?.focus()}
      style={[styles.row, last && styles.last, style]}
    >
      <Wording style={[styles.label, custom?.text]}>{children}</Wording>
      <TextInput
        accessibilityLabel={typeof children === 'string' ? children : rest.placeholder}
        placeholderTextColor={getThemeValue('$color_text_placeholder')}
        underlineColorAndroid="transparent"
        {...rest}
        ref={input}
        onChangeText={(text) => {
          // Both callbacks get the same text, `onChange` first. They are taken out of `rest`, so
          // neither can displace this handler.
          onChange?.(text);
          onChangeText?.(text);
        }}
        style={[styles.input, custom?.input]}
      />
      {onExtraClick ? (
        <Pressable accessibilityRole="button" hitSlop={8} onPress={() => onExtraClick()}>
          {drawnExtra}
        </Pressable>
      ) : (
        drawnExtra
      )}
    </Pressable>
  );
}

const styles = createStyle({
  row: {
    minHeight: '$input_height',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderBottomWidth: 0.5,
    borderColor: '$border_color_base',
    backgroundColor: '$white',
  },
  last: { borderBottomWidth: 0 },
  label: {
    marginRight: '$h_spacing_sm',
    fontSize: '$font_size_heading',
    color: '$color_text_base',
  },
  input: {
    flex: 1,
    height: '$input_height',
    padding: 0,
    fontSize: '$input_font_size',
    color: '$color_text_base',
  },
  extra: {
    marginLeft: '$h_spacing_sm',
    fontSize: '$font_size_subhead',
    color: '$color_text_caption',
  },
});
