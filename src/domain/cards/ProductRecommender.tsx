/*
 * Draws a block of recommended goods between the rows of another list, as a strip that scrolls
 * sideways or as a narrow column of rows. The block's first goods become cards in a coloured
 * panel; the panel's button for more sets a state that opens a sheet with the uncut list. A card's
 * tap opens its goods for the given customer, while the cart button comes from the surrounding
 * list and is left out for visitors who may not add.
 */
import { type ReactNode, useState } from 'react';
import { ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { ProductImage } from '@/components/picture/ProductImage';
import { createStyle } from '@/components/theme';
import { getItemActivity } from '@/domain/goods/itemActivity';
import { visitItem } from '@/domain/goods/openGoods';
import { PriceBlock } from '@/domain/goods/PriceBlock';
import type { RecommendedType } from '@/domain/goods/searchArgs';
import type { MallGoodsItem } from '@/domain/goods/types';
import { usePriceText } from '@/domain/goods/usePriceText';
import type { Customer } from '@/domain/session/customer';
import { showsCartButton, useWho } from '@/domain/session/who';
import { MoreCombosModal } from './MoreCombosModal';
import { RECOMMENDATIONS, RecommendPanel } from './RecommendPanel';
import { useTileGrid } from './useTileGrid';

/** Recommended goods, which a list shows behind an item that the user has opened or added. */
export type RecommendationBlock = {
  dataType: RecommendedType;
  /**
   * Uncut: the block draws the first of them, the sheet gets them all. Without goods the whole
   * block is absent.
   */
  data?: MallGoodsItem[];
  /** The key of the row. */
  id: string;
};

type Props = {
  item: RecommendationBlock;
  /** A strip over the whole width; else a column as wide as a goods tile. */
  listType?: 'horizontal' | 'vertical';
  /** The width of a strip's cards; lists beside a menu have narrow ones. */
  tileWidth?: number;
  /** Draws the list's cart button for goods of the block. */
  extraContent?: (item: MallGoodsItem) => ReactNode;
  customer?: Customer;
};

/** Goods that the platform recommends, inside a list of others. */
export function ProductRecommender({
  item,
  listType = 'vertical',
  tileWidth = 108,
  extraContent,
  customer,
}: Props) {
  // Belongs to this block, so two blocks in one list open their sheets independently. The sheet's
  // cards call onClose before they open goods, which sets this back to false and leaves no open
  // sheet behind on return.
  const [showsAll, setShowsAll] = useState(false);
  const { tile } = useTileGrid();
  // A given customer counts in this decision, not just the visitor's own role. When it is false,
  // extraContent isn't called at all and the cards get false, which React draws as nothing.
  const mayAdd = showsCartButton(useWho(), Boolean(customer));
  const { dataType, data = [] } = item;
  // Has to stay below the hooks: React needs the same hooks in each render, and a block's goods
  // may arrive or vanish between two renders.
  if (!data.length) return null;

  const isStrip = listType === 'horizontal';
  // A strip has up to six cards, a column up to three. Of eight goods a strip draws six and the
  // sheet shows eight, since the sheet gets data and not this cut.
  const cards = data
    .slice(0, isStrip ? 6 : 3)
    .map((goods) => (
      <RecommendCard
        key={goods.itemId ?? goods.id}
        item={goods}
        tileWidth={isStrip ? tileWidth : undefined}
        extraContent={mayAdd && extraContent?.(goods)}
        customer={customer}
      />
    ));
  return (
    <>
      <RecommendPanel
        kind={dataType}
        style={isStrip ? styles.strip : [styles.column, { width: tile }]}
        onMore={() => setShowsAll(true)}
      >
        {isStrip ? (
          <ScrollView
            horizontal
            showsHorizontalScrollIndicator={false}
            contentContainerStyle={styles.tiles}
          >
            {cards}
          </ScrollView>
        ) : (
          <View style={styles.rows}>{cards}</View>
        )}
      </RecommendPanel>
      <MoreCombosModal
        visible={showsAll}
        onClose={() => setShowsAll(false)}
        title={RECOMMENDATIONS[dataType].title}
        data={data}
      />
    </>
  );
}

type CardProps = {
  item: MallGoodsItem;
  /** Undefined for a card of a column, which is a row. */
  tileWidth: number | undefined;
  /**
   * False for visitors who may not add, undefined if the list supplies no button; both leave the
   * place beside the price empty.
   */
  extraContent: ReactNode;
  customer?: Customer;
};

function RecommendCard({ item, tileWidth, extraContent, customer }: CardProps) {
  const { isNotShowPrice } = usePriceText();
  // Leaves room for the card's padding of 4 on both sides: a tile of 108 has a picture of 100. In
  // a column, 58 and the same padding make up the row's minimum height of 66.
  const size = tileWidth ? tileWidth - 8 : 58;
  return (
    <TouchableOpacity
      accessibilityRole="link"
      accessibilityLabel={item.name}
      activeOpacity={0.8}
      style={tileWidth ? [styles.tile, { width: tileWidth }] : styles.row}
      onPress={() => visitItem(item, { customer, letsSalesmenPass: true })}
    >
      <ProductImage src={item.mainImage} width={size} height={size} resizeMode="contain" />
      <View style={styles.texts}>
        <Text style={styles.name} numberOfLines={2}>
          {item.name}
        </Text>
        <View style={styles.bottom}>
          <PriceBlock
            style={styles.price}
            size="small"
            isMemberPrice={item.isMemberPrice}
            price={getItemActivity(item).discountPrice}
            oldCostPrice={item.oldCostPrice}
            isHidden={isNotShowPrice}
            showsUnit={false}
            sign="￥"
          />
          {extraContent}
        </View>
      </View>
    </TouchableOpacity>
  );
}

/**
 * The minimum height of a name is two lines of 16, so a short name takes as much room as a long
 * one. The automatic top margin of the bottom line pushes price and button to the lower edge of
 * the card.
 */
const styles = createStyle({
  strip: { marginBottom: 12 },
  tiles: { paddingHorizontal: 8, paddingBottom: 10, columnGap: 6 },
  tile: { padding: 4, borderRadius: 8, backgroundColor: '$white' },
  column: { minHeight: 250, marginBottom: 12 },
  rows: { paddingHorizontal: 6, paddingBottom: 8, rowGap: 6 },
  row: {
    flexDirection: 'row',
    minHeight: 66,
    padding: 4,
    columnGap: 6,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  texts: { flex: 1 },
  name: { minHeight: 32, fontSize: 12, lineHeight: 16, color: '#121212' },
  bottom: {
    flexDirection: 'row',
    alignItems: 'flex-end',
    minHeight: 26,
    marginTop: 'auto',
    paddingTop: 2,
  },
  price: { flex: 1 },
});
