/*
 * Finds the operator's seller id, loads the advertisements and categories for it, and hands both
 * to the list through RecordPlace. The parent hears when loading has ended and how far the list is
 * scrolled.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { type ShopStatus, useWho } from '@/domain/session/who';
import { useRecord } from '@/kernel/useRecord';
import { getHomAdData, getHomeUserCategory } from '../api';
import { HomeAdList, withCategories } from './ads/HomeAdList';

/** The shops that see the operator's advertisements: not those without a certification. */
const ALLOWED: ShopStatus[] = ['reviewing', 'certified', 'refused'];

type Props = {
  userId: number;
  onShown: () => void;
  /** Gets how far the page is scrolled. */
  onScrolled: (y: number) => void;
};

/** "推荐商城": the advertisements of the operator. */
export default function RecommendedMall({ userId, onShown, onScrolled }: Props) {
  const { shop } = useWho();
  const record = useRecord(() => load(userId), [userId]);
  const { loading } = record;
  // Watches only the loading flag and stands before the early return, so the parent is told even
  // when the shop may not see the list.
  useEffect(() => {
    if (!loading) onShown();
  }, [loading]);
  if (!ALLOWED.includes(shop)) return null;
  return (
    <View style={styles.page}>
      <RecordPlace record={record}>
        {({ ads, categories }) => (
          <HomeAdList
            data={ads}
            categories={categories}
            onScroll={({ nativeEvent }) => onScrolled(nativeEvent.contentOffset.y)}
          />
        )}
      </RecordPlace>
    </View>
  );
}

async function load(userId: number) {
  const { sellerId } = await readOperatorInfo();
  // Without a seller there is nothing to ask for, so the list is simply empty.
  if (!sellerId) return { ads: [], categories: [] };
  // Both requests run at once. Failed categories become null and then an empty list, while failed
  // advertisements reject the whole load.
  const [ads, tree] = await Promise.all([
    getHomAdData(sellerId),
    getHomeUserCategory(userId, sellerId).catch(() => null),
  ]);
  return {
    ads: withCategories(Array.isArray(ads) ? ads : []),
    categories: tree?.result?.operatorCategoryWithChildrenInfoList ?? [],
  };
}

const styles = createStyle({ page: { flex: 1 } });
