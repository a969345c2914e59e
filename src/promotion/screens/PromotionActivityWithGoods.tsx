/*
 * Shows the goods of one deal in two columns below its banner and state. The deal is loaded first
 * by its id, and the key found in it then drives the search for the goods. The end of the shown
 * period and a pull on the list call the deal's reload; if that brings another `flowingStatus`,
 * the goods are loaded again as well. The footer and the cart buttons follow the same status.
 */
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { GoodsTileCard } from '@/domain/cards/GoodsTileCard';
import { useTileGrid } from '@/domain/cards/useTileGrid';
import { getSearchResult } from '@/domain/goods/api';
import { ActivityBar } from '@/domain/promotion/ActivityBar';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getMarketingActivity, type MarketingActivityTheme } from '../api';
import { ActivityStatusHeader } from '../components/ActivityStatusHeader';
import { DealBanner } from '../components/DealBanner';
import { FLOWING, useActivityTurn } from '../lib/activityState';

/**
 * The number of goods asked for with each page of the search.
 */
const PAGE = 20;

/** The goods of a deal. They can be put into the cart while it is running. */
export default function PromotionActivityWithGoods({
  route,
}: ScreenProps<'PromotionActivityWithGoods'>) {
  const { id } = route.params;
  const activity = useRecord(() => getMarketingActivity({ id }), [id], { reloadOnShow: true });
  useActivityTurn(activity);
  // The page itself doesn't scroll, because the list inside does. Two vertical scrollers in one
  // another would break the list's paging.
  return (
    <RecordPage
      record={activity}
      title="特爆抢GO"
      absent="活动不存在"
      scrolls={false}
      footer={({ flowingStatus }) => (
        <ActivityBar
          flowingStatus={flowingStatus}
          text="去购物车"
          onPress={() => NavigationService.navigate('TabCartV2')}
        />
      )}
    >
      {(theme) => <Goods theme={theme} onTurn={activity.reload} />}
    </RecordPage>
  );
}

/**
 * `onTurn` reloads the deal, not the goods. The goods follow through the effect in `Goods`.
 */
type GoodsProps = { theme: MarketingActivityTheme; onTurn: () => unknown };

function Goods({ theme, onTurn }: GoodsProps) {
  const { gap } = useTileGrid();
  const { marketingActivityKey, flowingStatus, desc, image } = theme;
  // Without a key the search would find goods outside the deal, so it stays off until there is
  // one. Another key starts a list of its own.
  const paging = usePagedList({
    load: async ({ pageNo }) =>
      (await getSearchResult({ marketingActivityKey, pageNo, pageSize: PAGE })).entities,
    query: [marketingActivityKey],
    enabled: Boolean(marketingActivityKey),
  });

  // Prices change when the deal begins or ends, so the goods load again.
  const shownState = useRef(flowingStatus);
  // The effect also runs on mount, where the ref already holds the same status and nothing
  // happens. Later each change is noted before the reload, so it causes one: if the deal is
  // fetched again and is still running, the goods stay, and if it has ended, they load anew.
  useEffect(() => {
    if (shownState.current === flowingStatus) return;
    shownState.current = flowingStatus;
    paging.reload();
  }, [flowingStatus]);

  // Tiles with an even index stand on the left and get the full gap, the others half of it. With a
  // gap of 8 the left margins are 8 and 4. The cart button is off in any state but running.
  return (
    <PagedList
      paging={paging}
      numColumns={2}
      idOf={({ id }) => id}
      onRefresh={onTurn}
      ListHeaderComponent={
        <View style={styles.head}>
          <DealBanner source={image} />
          <ActivityStatusHeader activity={theme} rule={desc} onEnd={onTurn} />
        </View>
      }
      renderItem={({ item, index }) => (
        <GoodsTileCard
          item={item}
          inSearch
          showActivityLabel
          showCoupon
          wrapStyle={[styles.tile, { marginLeft: index % 2 ? gap / 2 : gap }]}
          extraContent={<CartButton goods={item} isOff={flowingStatus !== FLOWING.running} />}
        />
      )}
    />
  );
}

const styles = createStyle({
  head: { marginBottom: 8 },
  tile: { flexGrow: 1, marginBottom: 8 },
});
