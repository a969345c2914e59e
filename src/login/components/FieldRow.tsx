/*
 * Wraps a text input in a bordered row with an optional icon before it and the caller's children
 * after it. Focus is tracked here only to colour the border, while the text itself stays with the
 * caller. Other input props pass straight through, except those the row sets itself.
 */
import { type ReactNode, type Ref, useState } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { TextInputField, type TextInputHandle } from '@/components/form/TextInputField';
import { Icon } from '@/components/icons/Icon';
import type { IconProps } from '@/components/icons/IconSvg';
import { createStyle } from '@/components/theme';

/**
 * `style` is left out since the row sets the look of the input; `rowStyle` reaches the outer view
 * instead.
 */
type Props = Omit<React.ComponentProps<typeof TextInputField>, 'style' | 'ref'> & {
  icon?: IconProps['type'];
  rowStyle?: StyleProp<ViewStyle>;
  /** Drawn at the end of the row. */
  children?: ReactNode;
  ref?: Ref<TextInputHandle>;
};

/** One rounded row of a login form. */
export function FieldRow({ icon, rowStyle, children, ref, onBlur, ...input }: Props) {
  const [isFocused, setFocused] = useState(false);
  // The focused style comes last so that its border colour wins over `rowStyle`.
  return (
    <View style={[styles.row, rowStyle, isFocused && styles.focused]}>
      {icon ? <Icon type={icon} size="md" color="#999" /> : null}
      <TextInputField
        {...input}
        ref={ref}
        onFocus={() => setFocused(true)}
        onBlur={(event) => {
          // The spread can't deliver the caller's `onBlur`, as this handler takes its place, so it
          // is called by hand here.
          setFocused(false);
          onBlur?.(event);
        }}
        clearButtonMode="while-editing"
        autoCapitalize="none"
        style={[styles.input, icon && styles.afterIcon]}
      />
      {children}
    </View>
  );
}

const styles = createStyle({
  row: {
    height: 48,
    marginTop: 20,
    paddingHorizontal: 18,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 24,
    borderColor: '$colorBorder',
    backgroundColor: '$white',
  },
  focused: { borderColor: '$primaryColor' },
  input: {
    flex: 1,
    height: 46,
    fontSize: 16,
    color: '$textColor',
  },
  afterIcon: { marginLeft: 10 },
});
