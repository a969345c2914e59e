/*
 * Shows the article categories as a row of tabs that scrolls sideways. It keeps no choice of its
 * own: a press reports the id of the tab, and the parent answers with a new activeTab.
 */
import { Pressable, ScrollView, Text, useWindowDimensions, View } from 'react-native';
import { createStyle } from '@/components/theme';
import type { ArticleCategory } from '../api';

type Props = {
  tabs: readonly ArticleCategory[];
  /**
   * With undefined, or an id that no tab has, no tab is highlighted.
   */
  activeTab: number | undefined;
  handleChangeTab: (id: number) => void;
};

/** A few tabs share the row; of many, five are in sight, and long names get more room. */
const widthOf = ({ name = '' }: ArticleCategory, count: number, row: number) =>
  count > 5 ? row / 5 + (name.length > 3 ? 40 : 0) : row / count;

export function ArticleCategoryTabs({ tabs, activeTab, handleChangeTab }: Props) {
  // The tab widths follow the window. At 400, four tabs get 100 each and five get 80; with eight,
  // each gets 80, or 120 if its name has more than three characters.
  const { width } = useWindowDimensions();
  return (
    <ScrollView
      horizontal
      accessibilityRole="tablist"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
    >
      {tabs.map((tab) => {
        const isActive = tab.id === activeTab;
        return (
          <Pressable
            key={tab.id}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => handleChangeTab(tab.id)}
            style={[styles.tab, { width: widthOf(tab, tabs.length, width) }]}
          >
            <Text numberOfLines={1} style={[styles.name, isActive && styles.active]}>
              {tab.name}
            </Text>
            <View style={[styles.bar, isActive && styles.activeBar]} />
          </Pressable>
        );
      })}
    </ScrollView>
  );
}

/**
 * The active name is larger but keeps the line height of 38, and the bar of an inactive tab is
 * there in the white of the row, so changing tabs doesn't alter their height.
 */
const styles = createStyle({
  row: { flexGrow: 0, maxHeight: 43, backgroundColor: '$white' },
  tab: { alignItems: 'center' },
  name: { paddingHorizontal: 4, fontSize: 16, lineHeight: 38, color: '$colorTextDark' },
  active: { fontSize: 22, fontWeight: '500' },
  bar: { width: 15, height: 4, borderRadius: 2, backgroundColor: '$white' },
  activeBar: { backgroundColor: '$primaryColor' },
});
