/*
 * Fills a box of fixed size with equal dashes, one below the other, and clips what sticks out at
 * the bottom.
 */
import {
  type ColorValue,
  type StyleProp,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';

type Props = Pick<ViewProps, 'onLayout'> & {
  /** With a `width` and a `height`. */
  style: ViewStyle & { width: number; height: number };
  dashColor: ColorValue;
  dashLength: number;
  dashGap: number;
  dashStyle?: StyleProp<ViewStyle>;
};

/** A vertical dashed line. */
export function DashedLine({ style, dashColor, dashLength, dashGap, dashStyle, onLayout }: Props) {
  // Rounded up, so that the line reaches the end: a height of 50 with dashes of 4 and gaps of 3
  // gives 50 / 7, thus 8 dashes. They need 56, and `overflow: 'hidden'` cuts the rest. Dash and
  // gap together must be more than 0.
  const count = Math.ceil(style.height / (dashGap + dashLength));
  const dash = {
    width: style.width,
    height: dashLength,
    marginBottom: dashGap,
    backgroundColor: dashColor,
  };
  return (
    <View style={[style, { overflow: 'hidden' }]} onLayout={onLayout}>
      {Array.from({ length: count }, (_, at) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all dashes are alike
        <View key={at} style={[dash, dashStyle]} />
      ))}
    </View>
  );
}
