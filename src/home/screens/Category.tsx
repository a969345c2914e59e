/*
 * Shows a search box above the operator's category page, or a busy sign while there is no network.
 * The area below the header is measured, its height goes into the shared store, and the page reads
 * it back from there as a prop. A height stored earlier is therefore used until the new
 * measurement arrives.
 */
import { useEffect, useRef } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { SafePage } from '@/components/page/SafePage';
import { useCompLayout } from '@/components/page/useCompLayout';
import { createStyle } from '@/components/theme';
import { Busy } from '@/design/Busy';
import { DesignPage } from '@/design/DesignPage';
import { SafeTopInset } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { useNetInfo } from '@/kernel/netInfo';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';

/** The tab of categories as the operator has designed it, below a search box. */
export default function Category({ route }: ScreenProps<'Category'>) {
  const { showNoNetwork } = useNetInfo();
  const height = useCommonData(({ cateHeight }) => cateHeight);
  const area = useRef<View>(null);
  const { location, isInit } = useCompLayout(area);
  // The list of categories scrolls by itself, so it gets the height of this place.
  useEffect(() => {
    // Waits for the measurement, as the location has no meaningful height before it. The effect
    // depends on isInit alone, so later changes of the layout don't rewrite the stored height.
    if (isInit) store.set('cateHeight', location.height);
  }, [isInit]);
  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <View style={styles.header}>
        <Pressable
          accessibilityRole="search"
          accessibilityLabel="搜索商品"
          onPress={() => NavigationService.navigate('SearchPop')}
          style={styles.search}
        >
          <Icon type="ic-zorva-search" size={20} color="#BDBDBD" />
          <Text style={styles.hint}>搜索商品</Text>
        </Pressable>
      </View>
      <View ref={area} collapsable={false} style={styles.area}>
        {showNoNetwork ? (
          <Busy />
        ) : (
          <DesignPage path="/category" height={height} preview={route.params._pre_ === 1} />
        )}
      </View>
    </SafePage>
  );
}

/**
 * The header's height includes the top inset and its padding takes the same amount away again.
 * With an inset of 20 it is 64 high, which leaves 44 for the search box of 30, centred with 7
 * above and below.
 */
const styles = createStyle({
  header: {
    height: 44 + SafeTopInset,
    paddingTop: SafeTopInset,
    paddingHorizontal: 12,
    justifyContent: 'center',
    backgroundColor: '$white',
  },
  search: {
    height: 30,
    paddingHorizontal: 16,
    borderRadius: 15,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    backgroundColor: '$backgroundColorBase',
  },
  hint: { fontSize: 14, color: '$lightGray' },
  area: { flex: 1 },
});
