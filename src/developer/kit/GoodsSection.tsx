/*
 * Fetches several sets of goods at once and draws them in the different card layouts, mostly with
 * a cart button on each card. `load` gathers the five answers into one record, useRecord runs it,
 * and RecordPlace passes the finished record to the render function, so the blocks below can read
 * their goods without checks for missing data. The recommendation list at the end takes no part in
 * this and is given only its settings and a header.
 */
import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { toast } from '@/components/overlay/toast';
import { NothingThere } from '@/components/page/Empty';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { GoodsListCard } from '@/domain/cards/GoodsListCard';
import { GoodsTileCard } from '@/domain/cards/GoodsTileCard';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { ProductCard } from '@/domain/cards/ProductCard';
import { ProductRecommender, type RecommendationBlock } from '@/domain/cards/ProductRecommender';
import { RecommendList } from '@/domain/cards/RecommendList';
import {
  getBrowseSearch,
  getPurchaseSearch,
  getSearchResult,
  requestCategoryResult,
} from '@/domain/goods/api';
import { type GoodsWithSkus, toGoodsListItem } from '@/domain/goods/goodsListItem';
import { useRecord } from '@/kernel/useRecord';

/** A search for the newest goods, which have special states in the stand-in. */
const NEWEST = { sort: 30, pageSize: 30 };

/**
 * Goes unchanged to both getBrowseSearch and getPurchaseSearch, so the two recommendation blocks
 * start from the same item and each ask for one page of 18.
 */
const OF_MILK = { itemIds: 100201, pageNo: 1, pageSize: 18 };

/**
 * The five requests run side by side, and their answers are taken apart by position: a request
 * added or moved in the array needs the same change in the names on the left. If one of them
 * fails, Promise.all rejects and none of the sections gets data.
 */
const load = async () => {
  const [found, stocked, milk, others, matching] = await Promise.all([
    getSearchResult(NEWEST),
    requestCategoryResult(NEWEST),
    getSearchResult({ keyword: '牛奶' }),
    getBrowseSearch(OF_MILK),
    getPurchaseSearch(OF_MILK),
  ]);
  // `stocked` is kept whole, unlike the other answers, because toGoodsListItem needs the full
  // result beside the single item. The ids of the blocks serve as React keys.
  return {
    goods: found.entities.data,
    stocked,
    milk: milk.entities.data,
    blocks: [
      { id: '1', dataType: 'PlatformSelection', data: others.data },
      { id: '2', dataType: 'CuratedCombos', data: matching.data },
    ] satisfies RecommendationBlock[],
  };
};

/** Cards with goods of the stand-in platform, as the logged-in user sees them. */
export function GoodsSection() {
  // The empty dependency list fits because `load` takes no arguments and reads only constants of
  // the module.
  const record = useRecord(load, []);
  // The two blocks are drawn twice, first as tiles and then as horizontal lists, where the first
  // keeps the default tile width (index 0 gives undefined) and the second gets 84. The milk goods
  // are put ahead of the newest ones: two of them before the two-column cards, one before the
  // single column.
  return (
    <RecordPlace record={record}>
      {({ goods, stocked, milk, blocks }) => (
        <>
          <Block title="设计页卡片">
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              contentContainerStyle={styles.strip}
            >
              {goods.map((item) => (
                <ProductCard key={item.id} itemData={item} itemInLine="3.2" />
              ))}
            </ScrollView>
          </Block>
          <Block title="推荐商品">
            <View style={styles.grid}>
              {blocks.map((block) => (
                <ProductRecommender
                  key={block.id}
                  item={block}
                  extraContent={(item) => <CartButton goods={item} />}
                />
              ))}
            </View>
            {blocks.map((block, at) => (
              <ProductRecommender
                key={block.id}
                item={block}
                listType="horizontal"
                tileWidth={at ? 84 : undefined}
                extraContent={(item) => <CartButton goods={item} pause={0} />}
              />
            ))}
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
                  extraContent={<CartButton goods={item} />}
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
                extraContent={<CartButton goods={item} />}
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
                    // A quantity of 2 gives a toast with the name and × 2, and `fly` is not
                    // called. With 0 or no quantity, the toast asks for a specification instead
                    // and `fly` is called with 12.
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

/** The recommendations below the content of many pages. */
export const RecommendSection = () => (
  <RecommendList
    pageType="cart"
    title="猜你喜欢"
    wrapStyle={styles.list}
    listHeader={() => <NothingThere label="页面自己的内容" />}
  />
);

/**
 * A titled frame around one group of cards. It can be defined below its user, as can `styles`,
 * because both are read only on rendering, when the module has finished loading.
 */
const Block = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.block}>
    <Text style={styles.title}>{title}</Text>
    {children}
  </View>
);

/**
 * `strip` goes to contentContainerStyle: a ScrollView lays its children out in an inner container,
 * so a gap set on the outer style would not separate the cards.
 */
const styles = createStyle({
  list: { flex: 1 },
  block: { paddingHorizontal: 10, paddingBottom: 16 },
  title: { paddingVertical: 12, fontSize: 16, fontWeight: '600', color: '$ink' },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', rowGap: 10 },
  row: { marginBottom: 8 },
  strip: { columnGap: 8 },
});
