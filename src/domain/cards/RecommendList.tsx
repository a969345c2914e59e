/*
 * Shows recommended goods in two columns below whatever content the owning page supplies. The page
 * type and the operator of the current position decide what is requested, and a paging hook holds
 * the rows that the list draws. Further pages come when the list reaches its end or when an owner
 * that scrolls by itself calls the handle. For salesmen loading is switched off, which leaves the
 * owner's content alone.
 */
import { type ReactElement, type Ref, useEffect, useImperativeHandle } from 'react';
import {
  type NativeScrollEvent,
  type NativeSyntheticEvent,
  type StyleProp,
  Text,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { ListFooter } from '@/components/list/ListFooter';
import { MasonryList } from '@/components/list/MasonryList';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { CartButton } from '@/domain/buying/CartButton';
import { findRecommendPageByTargetType, type RecommendationTarget } from '@/domain/goods/api';
import { useWho } from '@/domain/session/who';
import { GoodsTileCard } from './GoodsTileCard';

/** What the platform calls the pages. */
const TARGETS = {
  cart: 'cart',
  profile: 'my',
  payResult: 'settlement',
  cartSuccess: 'addedCart',
} as const satisfies Record<string, RecommendationTarget>;

export type RecommendListHandle = {
  /** For a parent that scrolls the list itself: to be called at the end of its view. */
  LoadMore: () => void;
  refresh: () => Promise<void>;
};

export type RecommendListProps = {
  /**
   * Chooses the name sent to the platform through TARGETS: the page "profile" asks for goods of
   * "my".
   */
  pageType: keyof typeof TARGETS;
  title?: string;
  pageSize?: number;
  /** The order whose result the page shows: for another order, other goods are loaded. */
  recommendId?: number | string;
  /** "home-business" leaves scrolling and further pages to the owner: see `RecommendListHandle`. */
  layoutMode?: 'home-business';
  /**
   * Has no effect with the layout "home-business", which switches scrolling off in any case.
   */
  scrollEnabled?: boolean;
  /** The owner's own content, above the goods. */
  listHeader?: () => ReactElement | null;
  wrapStyle?: StyleProp<ViewStyle>;
  handleScrolling?: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  /** Loads anew when it becomes true. */
  refreshing?: boolean;
  ref?: Ref<RecommendListHandle>;
};

/**
 * Serves as side padding, as space below a tile and in the sum for the tile width, so these have
 * to change together.
 */
const MARGIN = 12;

/** Goods that the platform recommends, under the content of many pages. Salesmen get none. */
export function RecommendList({
  pageType,
  title = '为你精选',
  pageSize = 10,
  recommendId,
  layoutMode,
  scrollEnabled = true,
  listHeader,
  wrapStyle,
  handleScrolling,
  refreshing = false,
  ref,
}: RecommendListProps) {
  const { width } = useWindowDimensions();
  const isSalesman = useWho().role === 'salesman';
  const position = usePosition();
  // Falls back to the seller for an operator of 0 as well as for a missing one, which ?? would not
  // do.
  const operatorId = position.operatorId || position.sellerId;
  // Without an operator, enabled is false, so the 0 in the request merely satisfies the type;
  // goods load once the position has an operator. The id of the order is part of the query but
  // isn't sent.
  const paging = usePagedList({
    load: ({ pageNo }) =>
      findRecommendPageByTargetType({
        targetType: TARGETS[pageType],
        operatorId: operatorId ?? 0,
        pageNo,
        pageSize,
      }),
    query: [pageType, recommendId, operatorId],
    keepRows: true,
    enabled: Boolean(operatorId) && !isSalesman,
  });
  const { rows, failed, loadMore, refresh } = paging;

  // Has no dependency list, so the handle is renewed after each render and its owner calls the
  // current loadMore and refresh.
  useImperativeHandle(ref, () => ({ LoadMore: loadMore, refresh }));
  // Also runs on mount if refreshing is already true, and does nothing when it turns false. As
  // refresh is a dependency, a new function while refreshing is still true would load once more.
  useEffect(() => {
    if (refreshing) refresh();
  }, [refreshing, refresh]);

  // Three margins are taken off the window's width, two at the sides and one between the columns:
  // 375 gives tiles of (375 - 36) / 2 = 169.5. The title waits for the first rows, but the footer
  // also shows after a failure without rows, as it holds the retry.
  return (
    <MasonryList
      data={rows}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <GoodsTileCard
          item={item}
          width={(width - 3 * MARGIN) / 2}
          wrapStyle={styles.tile}
          showActivityLabel
          showCoupon
          extraContent={<CartButton goods={item} />}
        />
      )}
      scrollEnabled={scrollEnabled && layoutMode !== 'home-business'}
      onEndReached={loadMore}
      onScollCallback={handleScrolling}
      showsVerticalScrollIndicator={false}
      containerStyle={wrapStyle}
      style={styles.columns}
      ListHeaderComponent={
        <>
          {listHeader?.()}
          {rows.length > 0 && <Title text={title} />}
        </>
      }
      ListFooterComponent={rows.length > 0 || failed ? <ListFooter paging={paging} /> : null}
    />
  );
}

const Title = ({ text }: { text: string }) => (
  <View style={styles.titleRow}>
    <View style={styles.line} />
    <Text accessibilityRole="header" style={styles.title}>
      {text}
    </Text>
    <View style={styles.line} />
  </View>
);

const styles = createStyle({
  columns: { paddingHorizontal: MARGIN },
  tile: { marginBottom: MARGIN },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 16,
    columnGap: 12,
  },
  line: { width: 30, height: 0.5, backgroundColor: '$inkOff' },
  title: { fontSize: 16, fontWeight: '600', color: '$ink' },
});
