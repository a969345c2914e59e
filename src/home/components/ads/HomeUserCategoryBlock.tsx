/*
 * Shows the children of one selected category in a grid, under tabs if there are categories at
 * all. A tap on a child opens `Search` with the id of that child, and a last cell leads to
 * `GoodsSource`. The selected place is the only state; tabs and children are worked out from
 * `nodes` on each render.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { CachedImage } from '@/components/picture/CachedImage';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import type { OperatorCategoryNode } from '@/domain/goods/categoryTree';
import { NavigationService } from '@/kernel/navigation';
import { AdTabs } from './AdTabs';

/** The categories that the user has chosen for his shop, and a link to all others. */
export function HomeUserCategoryBlock({ nodes }: { nodes: OperatorCategoryNode[] }) {
  // Holds a place and not an id, so if `nodes` changes its order, the same tab stays selected but
  // shows another category.
  const [selected, setSelected] = useState(0);
  // `AdTabs` gives each tab a quarter of the row, so a fifth would not fit.
  const tabs = nodes.slice(0, 4);
  // Nine children and the last cell make ten, which is two full lines of five cells at 20% each.
  // The list is empty if there are no nodes, or if `nodes` has become too short for the selected
  // place.
  const children = (tabs[selected]?.childrenList ?? []).slice(0, 9);
  // The last cell depends on the children, so a category without any leaves the grid blank, and
  // `minHeight` keeps the card from collapsing.
  return (
    <View style={styles.card}>
      {tabs.length > 0 ? (
        <AdTabs
          names={tabs.map(({ operatorCategoryInfo }) => operatorCategoryInfo.name)}
          selected={selected}
          onSelect={setSelected}
          colours={['#E9383E', '#222']}
          fontSize={14}
        />
      ) : null}
      <View style={styles.grid}>
        {children.map(({ operatorCategoryInfo: { id, name, logo } }) => (
          <Pressable
            key={id}
            accessibilityRole="link"
            onPress={() => NavigationService.push('Search', { frontCategoryId: id })}
            style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
          >
            <CachedImage source={logo} resizeMode="contain" style={styles.logo} />
            <Text numberOfLines={1} style={styles.name}>
              {name}
            </Text>
          </Pressable>
        ))}
        {children.length > 0 ? (
          <Pressable
            accessibilityRole="link"
            onPress={() => NavigationService.navigate('GoodsSource')}
            style={({ pressed }) => [styles.cell, pressed && styles.pressed]}
          >
            <View style={[styles.logo, styles.all]}>
              <Picture name="sort_sel" style={styles.allPicture} />
            </View>
            <Text style={styles.name}>全部</Text>
          </Pressable>
        ) : null}
      </View>
    </View>
  );
}

const styles = createStyle({
  card: {
    minHeight: 100,
    marginTop: 10,
    marginHorizontal: 10,
    borderRadius: 6,
    backgroundColor: '$white',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '20%', paddingVertical: 8, alignItems: 'center' },
  pressed: { opacity: 0.6 },
  logo: { width: 48, height: 42 },
  all: { alignItems: 'center', justifyContent: 'center' },
  allPicture: { width: 22, height: 22 },
  name: { marginTop: 4, maxWidth: 64, fontSize: 12, lineHeight: 17, color: '$darkGray' },
});
