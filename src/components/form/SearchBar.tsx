import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Pressable, type StyleProp, Text, TextInput, View, type ViewStyle } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { KitIcon } from '@/components/icons/KitIcon';
import { createStyle, getThemeValue } from '@/components/theme';

export type SearchBarProps = {
  /** Without it the bar keeps its own text, beginning with `defaultValue`. */
  value?: string;
  defaultValue?: string;
  placeholder?: string;
  /** Keeps the cancel button; otherwise it shows while the bar has the focus. */
  showCancelButton?: boolean;
  cancelText?: ReactNode;
  autoFocus?: boolean;
  maxLength?: number;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
  onChange?: (text: string) => unknown;
  /** The typed text, when the keyboard's search key is pressed. */
  onSubmit?: (text: string) => unknown;
  onCancel?: (text: string) => unknown;
  onClear?: () => unknown;
  onFocus?: () => unknown;
  onBlur?: () => unknown;
  ref?: Ref<{ focus: () => void; blur: () => void }>;
};

export function SearchBar({
  value,
  defaultValue = '',
  placeholder = '搜索',
  showCancelButton = false,
  cancelText = '取消',
  autoFocus,
  maxLength,
  disabled = false,
  style,
  onChange,
  onSubmit,
  onCancel,
  onClear,
  onFocus,
  onBlur,
  ref,
}: SearchBarProps) {
  const [own, setOwn] = useState(defaultValue);
  const [focused, setFocused] = useState(false);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({
    focus: () => input.current?.focus(),
    blur: () => input.current?.blur(),
  }));
  const text = value ?? own;
  const change = (newest: string) => {
    setOwn(newest);
    onChange?.(newest);
  };

  return (
    <View style={[styles.bar, style]}>
      <View style={styles.field}>
        <Icon type="ic-zorva-search" size={16} color={getThemeValue('$search_color_icon')} />
        <TextInput
          ref={input}
          role="searchbox"
          accessibilityLabel={placeholder}
          value={text}
          placeholder={placeholder}
          placeholderTextColor={getThemeValue('$color_text_placeholder')}
          autoFocus={autoFocus}
          maxLength={maxLength}
          editable={!disabled}
          returnKeyType="search"
          underlineColorAndroid="transparent"
          onChangeText={change}
          onSubmitEditing={() => onSubmit?.(text)}
          onFocus={() => {
            setFocused(true);
            onFocus?.();
          }}
          onBlur={() => {
            setFocused(false);
            onBlur?.();
          }}
          style={styles.input}
        />
        {text && !disabled ? (
          <Pressable
            accessibilityRole="button"
            accessibilityLabel="清除"
            hitSlop={10}
            onPress={() => {
              change('');
              onClear?.();
              input.current?.focus();
            }}
          >
            <KitIcon type="close-circle" size={16} color={getThemeValue('$search_color_icon')} />
          </Pressable>
        ) : null}
      </View>
      {showCancelButton || focused ? (
        <Pressable
          accessibilityRole="button"
          hitSlop={8}
          onPress={() => {
            input.current?.blur();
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
  field: {
    flex: 1,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: '$search_bar_fill',
  },
  input: {
    flex: 1,
    height: 32,
    marginHorizontal: 8,
    paddingVertical: 0,
    fontSize: '$search_bar_font_size',
    color: '$colorText',
  },
  cancel: { paddingLeft: 12 },
  pressed: { opacity: 0.6 },
  cancelText: { fontSize: 15, color: '$colorText' },
});
