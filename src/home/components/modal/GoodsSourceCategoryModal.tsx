/*
 * Lays out category titles in a grid of three columns and marks the one at `oneLevelIndex`. A tap
 * reports the index to the caller and then closes the panel. The panel keeps no state: the mark
 * moves only when the caller passes another index.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { createStyle } from '@/components/theme';
import { SafeTopInset } from '@/kernel/constants';

type Props = {
  /**
   * Categories are known by their place in `dataSource`, so the caller has to read the reported
   * index against the same list. Titles serve as keys and must be unique.
   */
  exactData: {
    dataSource: readonly { title: string }[];
    oneLevelIndex: number;
    oneLevelAction: (index: number) => void;
  };
  close: () => void;
};

/** All categories, in a panel at the top of the screen. */
export function GoodsSourceCategoryModal({ exactData, close }: Props) {
  const { dataSource, oneLevelIndex, oneLevelAction } = exactData;
  // The 64 is the grid's padding of 16 on both sides plus two gaps of 16. A window 375 wide gives
  // cells of (375 - 64) / 3, about 103.7, and the aspect ratio makes them about 35.9 high. Change
  // this number together with `grid`.
  const width = (useWindowDimensions().width - 64) / 3;
  const choose = (index: number) => {
    oneLevelAction(index);
    close();
  };
  return (
    <View style={styles.panel}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          全部分类
        </Text>
        <Pressable
          accessibilityRole="button"
          accessibilityLabel="关闭"
          onPress={close}
          style={styles.close}
        >
          <Icon type="close" size={24} color="#333" />
        </Pressable>
      </View>
      <ScrollView contentContainerStyle={styles.grid}>
        {dataSource.map(({ title }, index) => {
          // An index outside the list, such as -1, marks no cell.
          const isChosen = index === oneLevelIndex;
          return (
            <Pressable
              key={title}
              accessibilityRole="radio"
              aria-checked={isChosen}
              onPress={() => choose(index)}
              style={[styles.cell, { width }, isChosen && styles.chosen]}
            >
              <Text numberOfLines={1} style={[styles.name, isChosen && styles.chosenName]}>
                {title}
              </Text>
            </Pressable>
          );
        })}
      </ScrollView>
    </View>
  );
}

/**
 * The inset is added to the header's height and also used as its padding, which leaves 44 for the
 * title and the close button below the status bar.
 */
const styles = createStyle({
  panel: { maxHeight: 400, backgroundColor: '$white' },
  header: {
    height: 44 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingLeft: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  title: { fontSize: 16, color: '$darkGray' },
  close: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 16, padding: 16 },
  cell: {
    aspectRatio: 26 / 9,
    borderRadius: 4,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#EFEFEF',
  },
  chosen: { backgroundColor: 'rgba(234,84,87,0.25)' },
  name: { paddingHorizontal: 4, fontSize: 16, color: '$darkGray' },
  chosenName: { color: '$primaryColor2' },
});
