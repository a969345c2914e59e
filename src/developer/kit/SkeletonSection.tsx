/*
 * Lays the skeleton loaders out as the pages of one row of tabs, so that each placeholder can be
 * looked at without waiting for real data. The page index is held here and set back through
 * `goToPage`.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import {
  LoaderCartDetail,
  LoaderGoodsSourceLeft,
  LoaderGoodsSourceRight,
  LoaderItemDetail,
  LoaderMyCollection,
  LoaderSearchResult,
} from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';

/**
 * The order pairs with the children of `UnderlineTabs` below: index 2, 商品, goes with
 * `LoaderItemDetail`, and index 4, 货源, with the row that sets both goods source loaders side by
 * side.
 */
const TABS = ['搜索', '购物车', '商品', '收藏', '货源'].map((title) => ({ title }));

export function SkeletonSection() {
  const [page, setPage] = useState(0);
  return (
    <View style={styles.section}>
      <UnderlineTabs tabs={TABS} page={page} goToPage={setPage}>
        <LoaderSearchResult />
        <LoaderCartDetail />
        <LoaderItemDetail />
        <LoaderMyCollection />
        <View style={styles.row}>
          <LoaderGoodsSourceLeft />
          <View>
            <LoaderGoodsSourceRight />
          </View>
        </View>
      </UnderlineTabs>
    </View>
  );
}

const styles = createStyle({
  section: { height: 760, overflow: 'hidden', backgroundColor: '$colorBackground' },
  row: { flexDirection: 'row' },
});
