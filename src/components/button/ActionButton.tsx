/*
 * Draws a small pressable label whose fill, border and text colour follow from its flags. The
 * caller's style is read once for its height and then laid over the computed look, with the
 * pressed opacity last. A primary button gets its fill from a separate layer behind the text.
 */
import {
  Pressable,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyle, themes } from '@/components/theme';

export type ActionButtonProps = {
  actionText: string;
  /** Filled with the primary colour. */
  isPrimary?: boolean;
  /** Border and text in the primary colour. */
  isHighlight?: boolean;
  isEnable?: boolean;
  /** The `height` also sets the corner radius. */
  styles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  onPress?: () => unknown;
};

/** The small rounded button of order cards and detail pages. */
export function ActionButton({
  actionText,
  isPrimary = false,
  isHighlight = false,
  isEnable = true,
  styles: custom,
  textStyle,
  onPress,
}: ActionButtonProps) {
  // Flattened because the height may sit in a nested style array. Without a numeric height 30 is
  // assumed, which gives a radius of 15; a height of 40 gives 20.
  const size = StyleSheet.flatten(custom) ?? {};
  const borderRadius = (typeof size.height === 'number' ? size.height : 30) / 2;
  // The label "修改价格" is accented whatever the flags say, even when disabled; other labels need
  // both flags.
  const accent = actionText === '修改价格' || (isHighlight && isEnable);
  const look = {
    borderRadius,
    borderWidth: isPrimary ? 0 : 1,
    borderColor: accent ? themes.$primaryColor : '#d9d9d9',
  };
  // Not used by primary buttons, whose text is white.
  const color = accent ? themes.$primaryColor : isEnable ? '#333' : '#999';

  return (
    <Pressable
      accessibilityRole="button"
      aria-disabled={!isEnable}
      disabled={!isEnable}
      hitSlop={5}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.button, look, custom, pressed && styles.pressed]}
    >
      {isPrimary ? (
        <View
          style={[
            StyleSheet.absoluteFill,
            { borderRadius, backgroundColor: isEnable ? themes.$primaryColor : '#ccc' },
          ]}
        />
      ) : null}
      <Text
        numberOfLines={1}
        style={[styles.text, { color: isPrimary ? themes.$white : color }, textStyle]}
      >
        {actionText}
      </Text>
    </Pressable>
  );
}

const styles = createStyle({
  button: { minWidth: 40, height: 30, margin: 5, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  text: { paddingHorizontal: 10, fontSize: 14 },
});
