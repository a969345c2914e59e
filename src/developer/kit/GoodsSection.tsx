import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { getSearchResult } from '@/domain/goods/api';
import { GoodsListCard } from '@/domain/goods/GoodsListCard';
import { GoodsTileCard } from '@/domain/goods/GoodsTileCard';
import { type GoodsWithSkus, toGoodsListItem } from '@/domain/goods/goodsListItem';
import { HorizontalGoodsCard } from '@/domain/goods/HorizontalGoodsCard';
import { ProductCard } from '@/domain/goods/ProductCard';
import type { SearchResult } from '@/domain/goods/types';
import { request } from '@/kernel/request';
import { useRecord } from '@/kernel/useRecord';

/** The newest goods of the stand-in are those that show special states. */
const NEWEST = { sort: 30, pageSize: 30 };

const load = async () => {
  const [found, stocked, milk] = await Promise.all([
    getSearchResult(NEWEST),
    request<SearchResult>('/api/item/mall/search-with-sku', { data: NEWEST }),
    getSearchResult({ keyword: '牛奶' }),
  ]);
  return { goods: found.entities.data, stocked, milk: milk.entities.data };
};

/** Goods cards with the goods of the stand-in platform, as the one who is logged in sees them. */
export function GoodsSection() {
  const record = useRecord(load, []);
  return (
    <RecordPlace record={record}>
      {({ goods, stocked, milk }) => (
        <>
          <Block title="设计页卡片">
            <ScrollView horizontal showsHorizontalScrollIndicator={false}>
              {goods.map((item) => (
                <ProductCard key={item.id} itemData={item} itemInLine="3.2" />
              ))}
            </ScrollView>
          </Block>
          <Block title="双列卡片">
            <View style={styles.grid}>
              {[...milk.slice(0, 2), ...goods].map((item) => (
                <GoodsTileCard
                  key={item.id}
                  item={item}
                  showActivityLabel
                  showCoupon
                  inSearch
                  displayVendorName={1}
                />
              ))}
            </View>
          </Block>
          <Block title="单列卡片">
            {[...milk.slice(0, 1), ...goods].map((item) => (
              <HorizontalGoodsCard
                key={item.id}
                item={item}
                showActivityLabel
                showCoupon
                isSearch
                inSearch
                displayVendorName={1}
                wrapStyle={styles.row}
              />
            ))}
          </Block>
          <Block title="补货清单卡片">
            {stocked.entities.data.map((item) => (
              <View key={item.id} style={styles.row}>
                <GoodsListCard
                  item={toGoodsListItem(item as GoodsWithSkus, stocked)}
                  onAdd={({ name }, quantity, fly) => {
                    toast.info(quantity ? `${name} × ${quantity}` : '选择规格');
                    if (!quantity) fly(12);
                  }}
                />
              </View>
            ))}
          </Block>
        </>
      )}
    </RecordPlace>
  );
}

const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

const styles = createStyle({
  block: { paddingHorizontal: 10, paddingBottom: 16 },
  title: { paddingVertical: 12, fontSize: 16, fontWeight: '600', color: '#1D2129' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  row: { marginBottom: 8 },
});
