/*
 * Draws one choice of a group and hands its `value` to the owner when pressed. The row knows
 * nothing of its siblings: the owner keeps the chosen value and passes `checked` to the row that
 * matches. Pressing a row that is already checked reports nothing, so a choice can't be undone by
 * a second press.
 */
import type { ReactNode } from 'react';
import { Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { Wording } from '@/components/text/Wording';
import { createStyle, getThemeValue, themes } from '@/components/theme';

export type KitRadioProps<Value> = {
  /** The group that the row belongs to. */
  name?: string;
  /**
   * Handed to `onChange` as it is, so it need not be a string.
   */
  value?: Value;
  checked?: boolean;
  disabled?: boolean;
  /** Called with the row's own value when the row is chosen. */
  onChange?: (value: Value) => unknown;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
  children?: ReactNode;
};

/** One row of a group of which one is chosen: the label, and the mark at the right. */
export function KitRadio<Value = string>({
  value,
  checked = false,
  disabled = false,
  onChange,
  style,
  accessibilityLabel,
  children,
}: KitRadioProps<Value>) {
  // Disabling fades the label and the mark separately, not the row, whose background stays opaque.
  // The caller's `style` comes last, so a background colour given there also covers the pressed
  // one.
  return (
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={accessibilityLabel}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      onPress={() => !checked && onChange?.(value as Value)}
      style={({ pressed }) => [styles.row, pressed && styles.pressed, style]}
    >
      <View style={[styles.content, disabled && styles.disabled]}>
        <Wording style={styles.label}>{children}</Wording>
      </View>
      <KitIcon
        type={checked ? 'checked-circle' : 'no-checked-circle'}
        size={getThemeValue<number>('$radio_size')}
        color={checked ? themes.$primaryColor : getThemeValue('$checkbox_border_color')}
        style={disabled && styles.disabled}
      />
    </Pressable>
  );
}

const styles = createStyle({
  row: {
    minHeight: '$list_item_height',
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 8,
    paddingHorizontal: 12,
    backgroundColor: '$white',
  },
  content: { flex: 1, marginRight: 12 },
  label: { fontSize: 15, lineHeight: 22, color: '$colorText' },
  pressed: { backgroundColor: '$fill_grey' },
  disabled: { opacity: '$opacity_disabled' },
});
