/*
 * Shows a scrolling row of chips that works as a controlled radio group. A press only reports the
 * value through onChoose, and the mark moves once the parent passes it back as chosen. Each chip
 * records its own offset when it is laid out, and the effect uses these offsets to scroll when the
 * choice changes.
 */
import { useEffect, useRef } from 'react';
import {
  type ColorValue,
  Pressable,
  ScrollView,
  type StyleProp,
  Text,
  type ViewStyle,
} from 'react-native';
import { createStyle } from '@/components/theme';

type Props<Value> = {
  chips: readonly { title: string; value: Value }[];
  chosen?: Value;
  onChoose: (value: Value) => void;
  /** The background and the text colour of the chosen chip. */
  ground: ColorValue;
  color: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** Chips to choose one from, in a row that scrolls sideways and keeps the chosen one in sight. */
export function ChipRow<Value extends string | number>({
  chips,
  chosen,
  onChoose,
  ground,
  color,
  style,
}: Props<Value>) {
  const row = useRef<ScrollView>(null);
  // Left edge of each chip within the scrolled content, by value, so values must be unique. A ref
  // will do, since a new offset needs no new render.
  const places = useRef(new Map<Value | undefined, number>());
  useEffect(() => {
    const x = places.current.get(chosen);
    // A chosen value without a recorded place scrolls nothing. A chip at 200 scrolls to 136, and
    // one at 40 gives −24, which is raised to 0.
    if (x !== undefined) row.current?.scrollTo({ x: Math.max(0, x - BEFORE) });
  }, [chosen]);
  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityRole="radiogroup"
      style={style}
      contentContainerStyle={styles.chips}
    >
      {chips.map(({ title, value }) => {
        const isChosen = value === chosen;
        return (
          <Pressable
            key={value}
            accessibilityRole="radio"
            aria-checked={isChosen}
            hitSlop={{ top: 10, bottom: 10 }}
            onLayout={({ nativeEvent }) => places.current.set(value, nativeEvent.layout.x)}
            onPress={() => onChoose(value)}
            style={[styles.chip, isChosen && { backgroundColor: ground }]}
          >
            <Text style={[styles.text, isChosen && { color }]}>{title}</Text>
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/** How many points before the chosen chip stay in sight. */
const BEFORE = 64;

const styles = createStyle({
  chips: { alignItems: 'center', columnGap: 8, paddingHorizontal: 8 },
  chip: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: '$fill',
  },
  text: { fontSize: 12, lineHeight: 16, color: '$inkSoft' },
});
