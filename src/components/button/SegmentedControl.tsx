/*
 * Shows labels side by side as a radio group and reports the one that is tapped. The selected
 * index comes from the owner if given, else from the control's own state, and decides the colours
 * of each segment. A tap first tells the handlers and then updates that state.
 */
import { useState } from 'react';
import {
  type ColorValue,
  Pressable,
  type StyleProp,
  Text,
  View,
  type ViewStyle,
} from 'react-native';
import { createStyle, themes } from '@/components/theme';

/**
 * The labels must differ from each other, because each is also the key of its segment.
 */
export type SegmentedControlProps = {
  /** The labels, from left to right. */
  values: readonly string[];
  /** Given, the owner holds the choice; else the control keeps its own. */
  selectedIndex?: number;
  /**
   * Read only on mounting; a later change has no effect.
   */
  defaultSelectedIndex?: number;
  /**
   * Called on every tap, also on the segment that is already selected.
   */
  onChange?: (event: { nativeEvent: { selectedSegmentIndex: number; value: string } }) => unknown;
  onValueChange?: (value: string) => unknown;
  /**
   * Colours the border, the dividers, the selected segment's fill and the text of the others.
   */
  tintColor?: ColorValue;
  selectedTextColor?: ColorValue;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** A choice between a few things that are seen side by side. */
export function SegmentedControl({
  values,
  selectedIndex,
  defaultSelectedIndex = 0,
  onChange,
  onValueChange,
  tintColor = themes.$primaryColor,
  selectedTextColor = themes.$white,
  disabled = false,
  style,
}: SegmentedControlProps) {
  const [own, setOwn] = useState(defaultSelectedIndex);
  // With `||` an owner's index 0 would be lost: given 0 and an own choice of 2, the result must be
  // 0.
  const selected = selectedIndex ?? own;
  const choose = (index: number, value: string) => {
    onChange?.({ nativeEvent: { selectedSegmentIndex: index, value } });
    onValueChange?.(value);
    // Stored even while the owner holds the choice; it shows only when `selectedIndex` is
    // undefined.
    setOwn(index);
  };
  return (
    <View
      accessibilityRole="radiogroup"
      style={[styles.row, { borderColor: tintColor }, disabled && styles.disabled, style]}
    >
      {values.map((value, index) => {
        // An index outside `values`, such as -1, leaves no segment selected.
        const isSelected = index === selected;
        return (
          <Pressable
            key={value}
            accessibilityRole="radio"
            aria-checked={isSelected}
            disabled={disabled}
            hitSlop={{ top: 8, bottom: 8 }}
            onPress={() => choose(index, value)}
            style={({ pressed }) => [
              styles.segment,
              index > 0 && { borderLeftWidth: 1, borderColor: tintColor },
              isSelected && { backgroundColor: tintColor },
              pressed && styles.pressed,
            ]}
          >
            <Text
              numberOfLines={1}
              style={[styles.text, { color: isSelected ? selectedTextColor : tintColor }]}
            >
              {value}
            </Text>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = createStyle({
  row: {
    height: 32,
    flexDirection: 'row',
    borderWidth: 1,
    borderRadius: 2,
    overflow: 'hidden',
  },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 4 },
  text: { fontSize: 15 },
  pressed: { opacity: 0.6 },
  disabled: { opacity: 0.5 },
});
