import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import {
  Pressable,
  type StyleProp,
  Text,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { BubbleMenu } from '@/components/overlay/BubbleMenu';
import { createStyle, themes } from '@/components/theme';

export type SearchFieldProps = Pick<
  TextInputProps,
  'autoFocus' | 'maxLength' | 'onFocus' | 'onBlur'
> & {
  /** Without it the field keeps its own text, beginning with `defaultValue`. */
  value?: string;
  defaultValue?: string;
  placeholder?: string;
  /** What screen readers call the field; by default the placeholder. */
  label?: string;
  /** In place of the magnifier before the text; null leaves it out. */
  before?: ReactNode;
  /** Two things that can be searched for: a switch between them in place of the magnifier. */
  kinds?: { names: readonly [string, string]; chosen: 0 | 1; onChoose: (at: 0 | 1) => unknown };
  /** Adds a button "搜索" to the field, for users who don't look for it on the keyboard. */
  hasButton?: boolean;
  disabled?: boolean;
  onChange?: (text: string) => unknown;
  /** The typed text, as it stands. */
  onSubmit?: (text: string) => unknown;
  /** Lists search for everything again once the field is empty. */
  onClear?: () => unknown;
  style?: StyleProp<ViewStyle>;
  ref?: Ref<{ focus: () => void; blur: () => void }>;
};

/** A search field. `SearchBar` adds a cancel button beside it. */
export function SearchField({
  value,
  defaultValue = '',
  placeholder = '搜索',
  label = placeholder,
  before,
  kinds,
  hasButton = false,
  disabled = false,
  onChange,
  onSubmit,
  onClear,
  style,
  ref,
  ...rest
}: SearchFieldProps) {
  const [own, setOwn] = useState(defaultValue);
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
    <Pressable
      accessible={false}
      tabIndex={-1}
      style={[styles.field, style]}
      onPress={() => input.current?.focus()}
    >
      {kinds ? (
        <BubbleMenu
          entries={([0, 1] as const).map((at) => ({
            text: kinds.names[at],
            isChosen: at === kinds.chosen,
            onPress: () => {
              kinds.onChoose(at);
              input.current?.focus();
            },
          }))}
        >
          <View style={styles.kind}>
            <Text style={styles.kindName}>{kinds.names[kinds.chosen]}</Text>
            <Icon type="ic-zorva-xiala" size={10} color="#666" />
          </View>
        </BubbleMenu>
      ) : before === undefined ? (
        <Icon type="ic-zorva-search" size={16} color={themes.$lightGray} />
      ) : (
        before
      )}
      <TextInput
        {...rest}
        ref={input}
        role="searchbox"
        accessibilityLabel={label}
        value={text}
        placeholder={placeholder}
        placeholderTextColor={themes.$colorTextNote}
        editable={!disabled}
        returnKeyType="search"
        underlineColorAndroid="transparent"
        onChangeText={change}
        onSubmitEditing={({ nativeEvent }) => onSubmit?.(nativeEvent.text ?? text)}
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
          <Icon type="ic-zorva-yuanshanchu" size={16} color="#C9CDD4" />
        </Pressable>
      ) : null}
      {hasButton ? (
        <>
          <View style={styles.rule} />
          <Pressable
            accessibilityRole="button"
            hitSlop={10}
            onPress={() => {
              // Closes the keyboard: it would cover the results, and take the first tap on them.
              input.current?.blur();
              onSubmit?.(text);
            }}
          >
            <Text style={styles.submit}>搜索</Text>
          </Pressable>
        </>
      ) : null}
    </Pressable>
  );
}

const styles = createStyle({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 34,
    paddingHorizontal: 12,
    columnGap: 8,
    borderRadius: 17,
    backgroundColor: '$fill',
  },
  input: {
    flex: 1,
    // In browsers a field would push what stands beside it out of its row.
    minWidth: 0,
    height: 34,
    paddingVertical: 0,
    fontSize: 14,
    color: '$colorText',
  },
  kind: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  kindName: { fontSize: 14, color: '$darkGray' },
  rule: { width: 1, height: 14, backgroundColor: '#D9D9D9' },
  submit: { fontSize: 14, color: '$primaryColor' },
});
