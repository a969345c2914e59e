/*
 * Draws a button of one of four kinds, with an optional spinner before its label. `type` picks
 * both the box style and the label colour, while `size` changes height, padding, font size and
 * touch area. Disabled and loading both block presses, but only disabled fades the button.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  Pressable,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';

export type KitButtonProps = {
  /**
   * A new kind needs an entry of the same name in both `styles` and `labelColors`.
   */
  type?: 'default' | 'primary' | 'warning' | 'ghost';
  size?: 'large' | 'small';
  disabled?: boolean;
  loading?: boolean;
  /**
   * Laid over everything else, so an opacity given here also replaces the pressed and disabled
   * ones.
   */
  style?: StyleProp<ViewStyle>;
  /**
   * Can replace the label's colour; the spinner keeps the one from `labelColors`.
   */
  textStyle?: StyleProp<TextStyle>;
  /**
   * Called without the touch event, so a handler with an optional parameter doesn't receive one by
   * accident.
   */
  onPress?: () => unknown;
  accessibilityLabel?: string;
  /** The label: a text or an element. */
  children?: ReactNode;
};

export function KitButton({
  type = 'default',
  size = 'large',
  disabled = false,
  loading = false,
  style,
  textStyle,
  onPress,
  accessibilityLabel,
  children,
}: KitButtonProps) {
  // Loading counts as idle, so that a second tap can't start the same work again while `loading`
  // is set.
  const idle = disabled || loading;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      aria-disabled={idle}
      aria-busy={loading}
      disabled={idle}
      hitSlop={size === 'small' ? 10 : 0}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.button,
        size === 'small' && styles.small,
        styles[type],
        pressed && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      {loading ? (
        <ActivityIndicator size="small" color={labelColors[type]} style={styles.spinner} />
      ) : null}
      <Wording
        numberOfLines={1}
        style={[
          styles.label,
          size === 'small' && styles.smallLabel,
          { color: labelColors[type] },
          textStyle,
        ]}
      >
        {children}
      </Wording>
    </Pressable>
  );
}

/**
 * Serves the label and the spinner, which both have to stand out from the fill of their kind.
 */
const labelColors = {
  default: themes.$colorText,
  primary: themes.$white,
  warning: themes.$white,
  ghost: themes.$primaryColor,
} as const;

const styles = createStyle({
  button: {
    height: '$button_height',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: '$button_radius',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
  },
  small: { height: '$button_height_sm', paddingHorizontal: 8 },
  default: { backgroundColor: '$white', borderColor: '$border_color_base' },
  primary: { backgroundColor: '$primary_button_fill', borderColor: '$primary_button_fill' },
  warning: { backgroundColor: '$warning_button_fill', borderColor: '$warning_button_fill' },
  ghost: { backgroundColor: 'transparent', borderColor: '$ghost_button_color' },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
  spinner: { marginRight: 8 },
  label: { fontSize: '$button_font_size_lg' },
  smallLabel: { fontSize: '$button_font_size_sm' },
});
