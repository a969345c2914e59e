/*
 * Draws labels as a row of tab-like buttons and reports a tap by the label's position. It holds no
 * state: the highlight follows `chosen`, so a tap changes nothing on screen until the parent
 * passes a new index.
 */
import { Pressable, type StyleProp, Text, View, type ViewStyle } from 'react-native';
import { createStyle } from '@/components/theme';

/**
 * `Index` lets a caller work with a narrow union such as 0 | 1 | 2. The tapped position is cast to
 * it unchecked, so `labels` must have just as many entries as the union allows. Labels also serve
 * as React keys and must differ.
 */
type Props<Index extends number> = {
  labels: readonly string[];
  chosen: Index;
  onChoose: (index: Index) => void;
  style?: StyleProp<ViewStyle>;
};

/** A few buttons in a row, one of which is the chosen one. */
export const ChoiceBar = <Index extends number>({
  labels,
  chosen,
  onChoose,
  style,
}: Props<Index>) => (
  <View accessibilityRole="tablist" style={[styles.bar, style]}>
    {labels.map((label, index) => {
      const isChosen = index === chosen;
      return (
        <Pressable
          key={label}
          accessibilityRole="tab"
          aria-selected={isChosen}
          hitSlop={{ top: 6, bottom: 6 }}
          onPress={() => onChoose(index as Index)}
          style={({ pressed }) => [
            styles.button,
            isChosen && styles.chosen,
            pressed && styles.pressed,
          ]}
        >
          <Text numberOfLines={1} style={[styles.text, isChosen && styles.chosenText]}>
            {label}
          </Text>
        </Pressable>
      );
    })}
  </View>
);

const styles = createStyle({
  bar: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  button: {
    flexGrow: 1,
    height: 32,
    paddingHorizontal: 8,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '$colorBackground',
  },
  chosen: { backgroundColor: '$brand_color' },
  pressed: { opacity: 0.7 },
  text: { fontSize: 13, lineHeight: 18, color: '$inkSoft' },
  chosenText: { color: '$white' },
});
