/*
 * Draws a row of chips that scrolls sideways, with an optional button at its end for showing them
 * all. The choice belongs to the parent: a press reports an id, and the row changes once `chosen`
 * comes back as a prop. Chips record their positions as they are laid out, and an effect uses
 * those positions to scroll to the chosen one.
 */
import { useEffect, useRef } from 'react';
import { Pressable, ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';

export type Chip = { id: string; name: string };

type Props = {
  chips: readonly Chip[];
  chosen: string;
  onChoose: (id: string) => void;
  /** Shows all chips at once; with a few there is no need. */
  onUnfold?: () => void;
  isUnfolded?: boolean;
};

/** Narrows the goods below to one of several kinds. The chosen chip stays in sight. */
export function ChipRow({ chips, chosen, onChoose, onUnfold, isUnfolded = false }: Props) {
  const row = useRef<ScrollView>(null);
  // Left edge of the chips by id, within the scrolled content. It is a ref because a measurement
  // needs no new render.
  const places = useRef(new Map<string, number>());
  useEffect(() => {
    // Leaves 48 points to the left of the chosen chip, so that part of the one before it shows: a
    // chip at 200 scrolls the row to 152, one at 8 to 0 instead of -40. An id without a measured
    // place counts as 0 and brings the row to its start.
    row.current?.scrollTo({ x: Math.max(0, (places.current.get(chosen) ?? 0) - 48) });
  }, [chosen]);

  return (
    <View style={styles.bar}>
      <ScrollView
        ref={row}
        horizontal
        showsHorizontalScrollIndicator={false}
        contentContainerStyle={styles.chips}
      >
        {chips.map(({ id, name }) => (
          <Pressable
            key={id}
            accessibilityRole="button"
            accessibilityState={{ selected: id === chosen }}
            style={[styles.chip, id === chosen && styles.chosen]}
            onLayout={({ nativeEvent }) => places.current.set(id, nativeEvent.layout.x)}
            onPress={() => id !== chosen && onChoose(id)}
          >
            <Text style={[styles.text, id === chosen && styles.chosenText]} numberOfLines={1}>
              {name}
            </Text>
          </Pressable>
        ))}
      </ScrollView>
      {onUnfold && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="全部分类"
          aria-expanded={isUnfolded}
          hitSlop={8}
          style={styles.unfold}
          onPress={onUnfold}
        >
          <Icon type={isUnfolded ? 'ic-zorva-shang1' : 'ic-zorva-xia1'} size={12} color="#86909C" />
        </Pressable>
      )}
    </View>
  );
}

const styles = createStyle({
  bar: { flexDirection: 'row', alignItems: 'center', height: 44 },
  chips: { alignItems: 'center', columnGap: 8, paddingHorizontal: 8 },
  chip: {
    minWidth: 68,
    maxWidth: 120,
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 14,
    backgroundColor: '#F5F5F5',
  },
  chosen: { backgroundColor: '#FCEFEC' },
  text: { fontSize: 12, textAlign: 'center', color: '$darkGray' },
  chosenText: { color: '$primaryColor' },
  unfold: { width: 32, height: 28, alignItems: 'center', justifyContent: 'center' },
});
