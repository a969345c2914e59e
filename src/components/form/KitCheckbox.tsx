import type { ReactNode } from 'react';
import { type ColorValue, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { KitIcon } from '@/components/icons/KitIcon';
import { Wording } from '@/components/text/Wording';
import { createStyle, getThemeValue, themes } from '@/components/theme';

export type CheckEvent = { target: { checked: boolean } };

export type KitCheckboxProps = {
  checked?: boolean;
  disabled?: boolean;
  shape?: 'circle' | 'square';
  checkedIconColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  onChange?: (event: CheckEvent) => unknown;
  /** Needed where the box has no label beside it. */
  accessibilityLabel?: string;
  /** The label. */
  children?: ReactNode;
};

/** A round check box. Its owner holds the state. */
export function KitCheckbox({
  checked = false,
  disabled = false,
  shape = 'circle',
  checkedIconColor = themes.$primaryColor,
  style,
  onChange,
  accessibilityLabel,
  children,
}: KitCheckboxProps) {
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={10}
      onPress={() => onChange?.({ target: { checked: !checked } })}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <KitIcon
        type={`${checked ? 'checked' : 'no-checked'}-${shape}`}
        size={getThemeValue<number>('$checkbox_size')}
        color={checked ? checkedIconColor : getThemeValue('$checkbox_border_color')}
      />
      {children ? (
        <View style={styles.content}>
          <Wording style={styles.label}>{children}</Wording>
        </View>
      ) : null}
    </Pressable>
  );
}

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabled: { opacity: '$opacity_disabled' },
  label: { fontSize: 14, color: '$colorText' },
  content: { flexShrink: 1, marginLeft: 8 },
});
