/*
 * Lays out a label, an amount or a given element, and a narrow column for the arrow. A number is
 * formatted as a price with colour, sign and strike-through, while an element is shown untouched
 * and ignores those three props. With onPress the whole row becomes a button, otherwise it is a
 * plain view.
 */
import type { ReactNode } from 'react';
import { type ColorValue, Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Wording } from '@/components/text/Wording';
import { createStyle, themes } from '@/components/theme';
import { formatPrice } from '@/kernel/format';

type Props = {
  label: ReactNode;
  /** An amount in fen, or an element to show instead. */
  value: number | ReactNode;
  showMinus?: boolean;
  /** Red by default. */
  color?: ColorValue;
  isStruck?: boolean;
  /** Opens the details of the amount. */
  onPress?: () => unknown;
};

/** One row of what an order costs. */
export const PriceLine = ({
  label,
  value = 0,
  showMinus = false,
  color = themes.$price_color,
  isStruck = false,
  onPress,
}: Props) => {
  // A value left out defaults to 0 and so counts as a sum. The minus sign needs an amount above 0:
  // with showMinus, 1500 gets '-¥' but 0 gets a plain '¥'.
  const isSum = typeof value === 'number';
  const content = (
    <>
      <View style={styles.label}>
        <Wording numberOfLines={1} style={styles.labelText}>
          {label}
        </Wording>
      </View>
      {isSum ? (
        <Text style={[styles.value, { color }, isStruck && styles.struck]}>
          {showMinus && value > 0 ? '-¥' : '¥'}
          <Text style={styles.figure}>{formatPrice(value)}</Text>
        </Text>
      ) : (
        value
      )}
      <View style={styles.end}>
        {onPress ? <Icon type="item-right-go-arrow" size={20} color={themes.$lightGray} /> : null}
      </View>
    </>
  );
  // A given element may be a button, which screen readers wouldn't find inside another one.
  if (!onPress)
    return (
      <View accessible={isSum} style={styles.row}>
        {content}
      </View>
    );
  // The handler is called without the press event, so a callback with optional parameters doesn't
  // receive one by accident.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() => onPress()}
      style={({ pressed }) => [styles.row, pressed && styles.pressed]}
    >
      {content}
    </Pressable>
  );
};

/**
 * The end column keeps its 20 points without an arrow too, so the amounts of all rows line up.
 */
const styles = createStyle({
  row: { minHeight: 40, flexDirection: 'row', alignItems: 'center' },
  pressed: { opacity: 0.7 },
  label: { flex: 1, flexDirection: 'row', alignItems: 'center', marginRight: 12 },
  labelText: { fontSize: 14, color: '$darkGray' },
  value: { fontSize: 12, fontWeight: '500' },
  figure: { fontSize: 16 },
  struck: { textDecorationLine: 'line-through' },
  end: { width: 20, alignItems: 'flex-end' },
});
