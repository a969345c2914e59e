/*
 * Puts a search field and a cancel button in one row and holds the text that both work with. The
 * text is the caller's `value` if there is one, otherwise the state kept here, and the field below
 * gets it as a controlled value. Edits in the field come back through `change`, which stores them
 * and tells the caller. Focus events pass through here as well, because they decide whether the
 * button is drawn.
 */
import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';
import { SearchField, type SearchFieldProps } from './SearchField';

type Handle = { focus: () => void; blur: () => void };

export type SearchBarProps = Omit<SearchFieldProps, 'hasButton' | 'onFocus' | 'onBlur' | 'ref'> & {
  /** Keeps the cancel button; otherwise it shows while the bar has the focus. */
  showCancelButton?: boolean;
  cancelText?: ReactNode;
  onCancel?: (text: string) => unknown;
  onFocus?: () => unknown;
  onBlur?: () => unknown;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<Handle>;
};

/** A search field across the page, with a button that ends the search. */
export function SearchBar({
  value,
  defaultValue = '',
  showCancelButton = false,
  cancelText = '取消',
  style,
  onChange,
  onCancel,
  onFocus,
  onBlur,
  ref,
  ...field
}: SearchBarProps) {
  const [own, setOwn] = useState(defaultValue);
  const [focused, setFocused] = useState(false);
  const input = useRef<Handle>(null);
  // The field fills `input` in its own layout phase, which runs before that of its parent, so the
  // handle is there to be passed on.
  useImperativeHandle(ref, () => input.current as Handle);
  // An empty `value` still wins over `own`, since `??` skips only null and undefined: '' and 'tea'
  // give ''.
  const text = value ?? own;
  const change = (newest: string) => {
    setOwn(newest);
    onChange?.(newest);
  };

  return (
    <View style={[styles.bar, style]}>
      <SearchField
        {...field}
        ref={input}
        value={text}
        onChange={change}
        onFocus={() => {
          setFocused(true);
          onFocus?.();
        }}
        onBlur={() => {
          setFocused(false);
          onBlur?.();
        }}
        style={styles.field}
      />
      {showCancelButton || focused ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => {
            input.current?.blur();
            // A given `onCancel` replaces the clearing: it gets the text as it stood, and the text
            // stays. Without it the text is emptied through `change`, so `onChange` hears '', but
            // `onClear` isn't called.
            if (onCancel) onCancel(text);
            else change('');
          }}
          style={({ pressed }) => [styles.cancel, pressed && styles.pressed]}
        >
          <Text style={styles.cancelText}>{cancelText}</Text>
        </Pressable>
      ) : null}
    </View>
  );
}

const styles = createStyle({
  bar: {
    height: '$search_bar_height',
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  field: { flex: 1 },
  cancel: { paddingLeft: 12 },
  pressed: { opacity: 0.6 },
  cancelText: { fontSize: 15, color: '$colorText' },
});
