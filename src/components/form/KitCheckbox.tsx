/*
 * Draws a check mark with an optional label and reports the opposite of `checked` when pressed.
 * Nothing is stored here, so the mark changes when the owner passes a new `checked`. A label that
 * comes with an `accessibilityLabel` leads to a card whose title carries the checkbox role;
 * otherwise one pressable holds the role, mark and label together.
 */
import type { ReactNode } from 'react';
import { type ColorValue, Pressable, type StyleProp, View, type ViewStyle } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { KitIcon } from '@/components/icons/KitIcon';
import { Wording } from '@/components/text/Wording';
import { createStyle, getThemeValue, themes } from '@/components/theme';

/**
 * Has the form of a browser's change event, so handlers read `event.target.checked`.
 */
export type CheckEvent = { target: { checked: boolean } };

export type KitCheckboxProps = {
  checked?: boolean;
  disabled?: boolean;
  shape?: 'circle' | 'square';
  /**
   * Applies while the box is checked; an unchecked mark keeps the theme's border colour.
   */
  checkedIconColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  onChange?: (event: CheckEvent) => unknown;
  /** Needed where the box has no label beside it, or one with links in it. */
  accessibilityLabel?: string;
  /** The label. */
  children?: ReactNode;
};

/** A round check box. Its owner holds the state. */
export function KitCheckbox({
  checked = false,
  disabled = false,
  shape,
  checkedIconColor,
  style,
  onChange,
  accessibilityLabel,
  children,
}: KitCheckboxProps) {
  const mark = <CheckMark checked={checked} shape={shape} color={checkedIconColor} />;
  const label = children ? (
    <View style={styles.content}>
      <Wording style={styles.label}>{children}</Wording>
    </View>
  ) : null;
  // With `checked` true this sends `{ target: { checked: false } }`. Until the owner passes the
  // new value, a further press sends the same again.
  const change = () => onChange?.({ target: { checked: !checked } });
  // The title wraps the mark alone, so the label stays outside the element with the checkbox role.
  // Here `disabled` works by leaving out `onPress`.
  if (label && accessibilityLabel)
    return (
      <PressCard
        style={[styles.row, disabled && styles.disabled, style]}
        onPress={disabled ? undefined : change}
      >
        <CardTitle role="checkbox" name={accessibilityLabel} aria-checked={checked}>
          {mark}
        </CardTitle>
        {label}
      </PressCard>
    );
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={checked}
      aria-disabled={disabled}
      disabled={disabled}
      hitSlop={10}
      onPress={change}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      {mark}
      {label}
    </Pressable>
  );
}

type MarkProps = Pick<KitCheckboxProps, 'checked' | 'shape'> & { color?: ColorValue };

/** The mark alone, for rows that are ticked as a whole. */
export const CheckMark = ({
  checked,
  shape = 'circle',
  color = themes.$primaryColor,
}: MarkProps) => (
  <KitIcon
    type={`${checked ? 'checked' : 'no-checked'}-${shape}`}
    size={getThemeValue<number>('$checkbox_size')}
    color={checked ? color : getThemeValue('$checkbox_border_color')}
  />
);

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center' },
  disabled: { opacity: '$opacity_disabled' },
  label: { fontSize: 14, color: '$colorText' },
  content: { flexShrink: 1, marginLeft: 8 },
});
