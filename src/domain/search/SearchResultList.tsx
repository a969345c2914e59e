import { useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { View } from 'react-native';
import { ToTopButton } from '@/components/button/ToTopButton';
import { ListFooter } from '@/components/list/ListFooter';
import { MasonryList, type MasonryListHandle } from '@/components/list/MasonryList';
import { MomentumFlatList, type MomentumFlatListRef } from '@/components/list/MomentumFlatList';
import { useLateRows } from '@/components/list/useLateRows';
import { useAside } from '@/components/page/Aside';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { GoodsTileCard } from '@/domain/cards/GoodsTileCard';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { ProductRecommender, type RecommendationBlock } from '@/domain/cards/ProductRecommender';
import { recommendFor } from '@/domain/cards/recommendFor';
import { useTileGrid } from '@/domain/cards/useTileGrid';
import { visitItem } from '@/domain/goods/openGoods';
import { opensOwnPage } from '@/domain/goods/rules';
import type { RecommendedType } from '@/domain/goods/searchArgs';
import type { MallGoodsItem } from '@/domain/goods/types';
import type { PricedFor } from '@/domain/session/customer';
import { getsRecommendations, getWho } from '@/domain/session/who';
import { useAfterPause } from '@/kernel/useAfterPause';
import { isBlock, mayRecommend, type SearchRow } from './rows';
import { useSearch } from './SearchProvider';

/** Tiles in two columns, or goods one below the other. */
export type ProductType = 'twoCol' | 'oneRow';

type Props = {
  productType?: ProductType;
  /** Draws the cart buttons. */
  isAddCart?: boolean;
  /** Called after an add. */
  refreshBottomBtn?: () => void;
  /** Called by each tap that buys, with true, and with false once it is over. */
  addCartChange?: (isAdding: boolean) => void;
  /** A bar of the exchange purchase lies below the list. */
  isFromPromotionActivit?: boolean;
  /** 3: cards say how many pieces open an exchange purchase. */
  activityType?: number;
  /** Each card leads to the shops that have ordered its goods. */
  showOrderShop?: boolean;
  /** Whose prices a salesman looks up: the goods open with them. */
  pricedFor?: PricedFor;
  /** All goods are of one vendor: cards need not name him. */
  isSearchWithVendor?: boolean;
};

/** How far the user has to scroll for the button back to the top. */
const FAR = 200;
/** Rows are drawn this far beyond the screen: a fast fling finds them there. */
const AHEAD = 800;
const FOOTER_TEXTS = { loading: '正在加载...', end: '没有更多啦!' };

/** The goods that a search has found, with recommended ones behind those that the user opens or adds. */
export function SearchResultList({ productType = 'twoCol', ...props }: Props) {
  const isTiled = productType === 'twoCol';
  const { pricedFor } = props;
  const { paging, rows, result, customer } = useSearch();
  const { gap } = useTileGrid();
  const [isFar, setFar] = useState(false);
  const [shownType, setShownType] = useState(productType);
  if (shownType !== productType) {
    setShownType(productType);
    setFar(false);
  }
  const tiles = useRef<MasonryListHandle>(null);
  const lines = useRef<MomentumFlatListRef<SearchRow>>(null);
  const { recommend, look } = useRecommendations(() => tiles.current ?? lines.current);

  const aside = useAside();
  const scrolled = ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
    setFar(nativeEvent.contentOffset.y > FAR);
    aside.follow(nativeEvent.contentOffset.y);
    look();
  };
  const toTop = () => {
    tiles.current?.scrollTo({ y: 0 });
    lines.current?.scrollToOffset({ offset: 0, animated: true });
  };

  const cartButton = (item: MallGoodsItem, onTry?: () => void) =>
    props.isAddCart && (
      <CartButton
        goods={item}
        customer={customer}
        onTry={onTry}
        onTap={() => !opensOwnPage(item) && props.addCartChange?.(true)}
        onAdded={props.refreshBottomBtn}
        onEnd={() => props.addCartChange?.(false)}
      />
    );

  const draw = (row: SearchRow) => {
    if (isBlock(row))
      return (
        <ProductRecommender
          item={row}
          listType={isTiled ? 'vertical' : 'horizontal'}
          extraContent={(item) => cartButton(item)}
          customer={customer}
        />
      );
    const shared = {
      item: row,
      customer,
      inSearch: true,
      showActivityLabel: true,
      showCoupon: true,
      showExchange: props.isFromPromotionActivit && props.activityType === 3,
      displayVendorName: props.isSearchWithVendor ? undefined : result?.displayVendorName,
      extraContent: cartButton(row, () => recommend(row.id, 'CuratedCombos')),
      onVisit: () => recommend(row.id, 'PlatformSelection'),
    };
    return isTiled ? (
      <GoodsTileCard
        {...shared}
        showOrderShop={props.showOrderShop}
        onPress={
          pricedFor && (() => visitItem(row, { customer: pricedFor, letsSalesmenPass: true }))
        }
        wrapStyle={{ marginBottom: gap }}
      />
    ) : (
      <HorizontalGoodsCard {...shared} isSearch wrapStyle={styles.line} />
    );
  };

  const footer = <ListFooter paging={paging} texts={FOOTER_TEXTS} style={styles.footer} />;
  return (
    <View style={styles.fill}>
      {isTiled ? (
        <MasonryList
          innerRef={tiles}
          data={rows}
          keyExtractor={keyOf}
          renderItem={({ item }) => draw(item)}
          onEndReached={paging.loadMore}
          onScollCallback={scrolled}
          drawDistance={AHEAD}
          ListFooterComponent={footer}
          style={{ paddingHorizontal: gap }}
        />
      ) : (
        <MomentumFlatList
          ref={lines}
          data={rows}
          keyExtractor={keyOf}
          renderItem={({ item }) => draw(item)}
          onEndReached={paging.loadMore}
          // Loads the next page before the user reaches the end.
          onEndReachedThreshold={2}
          onScroll={scrolled}
          drawDistance={AHEAD}
          ListFooterComponent={footer}
          contentContainerStyle={styles.lines}
        />
      )}
      {isFar && (
        <ToTopButton
          isAside={aside.isAside}
          onPress={toTop}
          style={props.isFromPromotionActivit && styles.aboveBar}
        />
      )}
    </View>
  );
}

const keyOf = ({ id }: SearchRow) => String(id);

/** Loads recommendations for an item, once for several quick taps, and inserts them out of sight. */
function useRecommendations(list: () => Pick<MasonryListHandle, 'computeVisibleIndices'> | null) {
  const { rows, setRecommendData } = useSearch();
  const afterTaps = useAfterPause(800);
  const { add, look } = useLateRows({
    list,
    content: rows,
    indexOf: (goodsId: number) => rows.findIndex(({ id }) => id === goodsId),
    place: (goodsId, block: RecommendationBlock) =>
      mayRecommend(rows, goodsId, block.dataType) && setRecommendData(goodsId, block),
  });
  const recommend = (goodsId: number, kind: RecommendedType) => {
    if (!getsRecommendations(getWho()) || !mayRecommend(rows, goodsId, kind)) return;
    const ask = async () => {
      const block = await recommendFor(goodsId, kind);
      if (block) add(goodsId, block);
    };
    if (kind === 'CuratedCombos') afterTaps(ask);
    else ask();
  };
  return { recommend, look };
}

const styles = createStyle({
  fill: { flex: 1 },
  lines: { paddingHorizontal: 12 },
  line: { marginBottom: 8, borderRadius: 8 },
  footer: { paddingTop: 4, fontSize: 12 },
  aboveBar: { bottom: 120 },
});
