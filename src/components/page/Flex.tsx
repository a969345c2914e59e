/*
 * Lays out children by short names for the flexbox values, as a plain `View` or, once `onPress` is
 * given, as a `Pressable` that dims while pressed. The caller's style comes after the layout and
 * can override it. `Flex.Item` is the child that grows into the room left.
 */
import { Pressable, type PressableProps, View, type ViewProps, type ViewStyle } from 'react-native';

const PLACES = {
  start: 'flex-start',
  center: 'center',
  end: 'flex-end',
  between: 'space-between',
  around: 'space-around',
  stretch: 'stretch',
  baseline: 'baseline',
} as const;

export type FlexProps = ViewProps & {
  direction?: ViewStyle['flexDirection'];
  wrap?: ViewStyle['flexWrap'];
  justify?: 'start' | 'center' | 'end' | 'between' | 'around';
  align?: 'start' | 'center' | 'end' | 'stretch' | 'baseline';
  onPress?: PressableProps['onPress'];
};

/** A row whose items stand side by side, centred across. */
export function Flex({
  direction = 'row',
  wrap = 'nowrap',
  justify = 'start',
  align = 'center',
  onPress,
  style,
  ...rest
}: FlexProps) {
  const layout: ViewStyle = {
    flexDirection: direction,
    flexWrap: wrap,
    justifyContent: PLACES[justify],
    alignItems: PLACES[align],
  };
  // Adding or dropping `onPress` between renders changes the element type, which remounts the
  // children and loses their state.
  if (!onPress) return <View {...rest} style={[layout, style]} />;
  // The role stands before `rest`, so a caller can set another one.
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      onPress={onPress}
      style={({ pressed }) => [layout, style, pressed && { opacity: 0.7 }]}
    />
  );
}

/** Takes an equal share of the row. */
function Item({ style, ...rest }: ViewProps) {
  return <View {...rest} style={[{ flex: 1 }, style]} />;
}

Flex.Item = Item;
