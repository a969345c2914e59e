/*
 * Shows flash sale periods as tabs above one list with the goods of the chosen period. The tabs
 * are worked out from `periods` and a stored server time, so they move on only when that time is
 * stamped: with new periods, when the page shows, and when a countdown ends. One countdown belongs
 * to the chosen period and an undrawn one to the others. A tap on goods first asks the server
 * about the period and opens the item only if it is running.
 */
import { useRef, useState } from 'react';
import { Animated, Text, View } from 'react-native';
import type { MomentumFlatListRef } from '@/components/list/MomentumFlatList';
import { PagedList } from '@/components/list/PagedList';
import { toast } from '@/components/overlay/toast';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { CountDown } from '@/components/text/CountDown';
import { createStyle } from '@/components/theme';
import { type FlashSalePeriod, nextChange, refreshTab } from '@/domain/promotion/salePeriods';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import { useBusy } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { jumentActiviting } from '../api';
import { type SaleGoods, useSaleGoods } from '../lib/useSaleGoods';
import { useStickyBar } from '../lib/useStickyBar';
import { DealBanner, type DealBannerProps } from './DealBanner';
import { DealFooter } from './DealFooter';
import { FlashSaleRow } from './FlashSaleRow';
import { PeriodCountDown, PeriodTabs } from './PeriodTabs';

type Props = {
  periods: FlashSalePeriod[];
  /** The index of the period that is shown first. */
  first: number;
  operatorId?: Id;
  banner: DealBannerProps;
  /** Loads the periods again. */
  onRefresh: () => Promise<unknown>;
};

/** The answer of `jumentActiviting` for a period that is running. */
const RUNNING = 2;
/**
 * `RUNNING` has no entry, so a lookup without a result means that there is nothing to tell the
 * user.
 */
const REASONS: Record<number, string | undefined> = {
  1: '本场活动还没开始',
  3: '该活动商品已下架',
  [-1]: '该活动商品已下架',
};

/** The sale periods as tabs, with the goods of the chosen one. */
export function SalePeriods({ periods, first, operatorId, banner, onRefresh }: Props) {
  // The server's time, for which the periods are drawn. It is renewed when they load and when the page shows.
  const [known, setKnown] = useState({ periods, now: serverNow() });
  const stamp = () => setKnown({ periods, now: serverNow() });
  // Setting state while rendering makes React render this component again before its children.
  // `stamp` stores the very array that is compared here, so the second pass finds them equal and
  // it ends there.
  if (known.periods !== periods) stamp();
  useOnShow(stamp);
  const tabs = refreshTab(periods, known.now);
  // `first` counts only on mounting. After that the choice is kept as an id, so it survives when
  // earlier periods drop out and the indexes shift.
  const [shownId, setShownId] = useState((tabs[first] ?? tabs[0])?.id);
  // A period that has ended leaves the list. If it was chosen, the first one takes its place.
  const period = tabs.find(({ id }) => id === shownId) ?? tabs[0];
  // After this `shownId` equals `period.id`, so it does not repeat. With no tabs left, `period` is
  // undefined and the former id stays.
  if (period && period.id !== shownId) setShownId(period.id);

  const { paging, visit } = useSaleGoods(period);
  const { isSticky, opacity, onScroll } = useStickyBar();
  const list = useRef<MomentumFlatListRef<SaleGoods>>(null);
  const { isBusy, run } = useBusy();
  const isInFront = useInFront();

  const refresh = () => Promise.all([onRefresh(), paging.refresh()]);
  // The stamp comes first, so the tabs turn by the clock at once and do not wait for the two
  // requests.
  const turn = () => {
    stamp();
    refresh();
  };

  function choose(id: number) {
    if (id === period?.id) return;
    // While the bar is sticky the list is scrolled down, so the goods of another period would
    // otherwise appear from somewhere in the middle.
    if (isSticky) list.current?.scrollToOffset({ offset: 0, animated: true });
    setShownId(id);
    onRefresh();
  }

  const open = (itemId: number) =>
    run(async () => {
      const status = period && (await jumentActiviting(period.id))?.status;
      // Asked after the await, because the user may have left the page in the meantime; the item
      // must not open on top of another page then.
      if (!status || !isInFront()) return;
      const reason = REASONS[status];
      if (reason) toast.info(reason);
      // Status 1 only shows its reason and renews the page. Status 2 opens the item, and renews
      // the page too if the tab still says that the period is waiting. A status such as 4, with no
      // reason and not running, does nothing.
      if (status === RUNNING) {
        visit(itemId);
        NavigationService.push('ItemDetail', { itemId, operatorId });
      }
      // The answer shows that the page is outdated.
      if (reason || (status === RUNNING && !period?.status)) turn();
    });

  // This return has to stay below all hooks, which must run in the same order on each render. An
  // empty list is drawn rather than nothing, so that periods and goods can still be refreshed.
  if (!period) return <PagedList paging={paging} onRefresh={refresh} renderItem={() => null} />;
  // A single period gets no tabs. `time` then names it instead, and also takes the place of the
  // tabs in the sticky bar.
  const strip =
    tabs.length > 1 ? (
      <PeriodTabs periods={tabs} shownId={period.id} onChoose={choose} />
    ) : undefined;
  const others = tabs.filter(({ id }) => id !== period.id);
  // The chosen period is left out, since its own countdown already calls `turn`.
  const next = nextChange(others, known.now);
  const time = (
    <View style={[styles.time, !strip && styles.alone]}>
      {strip ? null : (
        <Text
          style={styles.only}
        >{`${period.time}${period.status ? ' 抢购中' : ' 即将开抢'}`}</Text>
      )}
      <PeriodCountDown period={period} hasTabs={Boolean(strip)} onEnd={turn} />
    </View>
  );
  return (
    <View style={styles.fill}>
      <PagedList
        ref={list}
        paging={paging}
        idOf={({ periodId, itemId }) => `${periodId} ${itemId}`}
        onEndReachedThreshold={0.5}
        onRefresh={onRefresh}
        onScroll={onScroll}
        ListFooterComponent={
          paging.rows.length ? (
            <DealFooter paging={paging} texts={{ end: '没有更多数据了' }} />
          ) : null
        }
        ListHeaderComponent={
          <>
            <DealBanner {...banner} />
            {/* Hidden while the bar above shows the same tabs. */}
            <View style={isSticky && styles.replaced}>{strip}</View>
            {time}
          </>
        }
        renderItem={({ item }) => (
          <FlashSaleRow
            goods={item}
            hasStarted={period.status === 1}
            onPress={() => open(item.itemId)}
          />
        )}
      />
      {isSticky ? (
        <Animated.View style={[styles.sticky, { opacity }]}>{strip ?? time}</Animated.View>
      ) : null}
      {/* Renews the tabs when another period begins or ends. */}
      {Number.isFinite(next) ? (
        <CountDown
          key={next}
          until={next}
          onEnd={() => {
            // Unlike `turn`, this leaves the goods alone: the chosen period has not changed, only
            // the tabs around it.
            stamp();
            onRefresh();
          }}
        >
          {() => null}
        </CountDown>
      ) : null}
      <LoadingOverlay loading={isBusy} />
    </View>
  );
}

/**
 * `replaced` hides the tabs by opacity, so they keep their height and the list does not jump when
 * the bar appears.
 */
const styles = createStyle({
  fill: { flex: 1 },
  replaced: { opacity: 0 },
  time: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: 10,
    backgroundColor: '$white',
  },
  alone: { justifyContent: 'space-between', paddingHorizontal: 12 },
  only: { fontSize: 15, fontWeight: '600', color: '$primaryColor' },
  sticky: { position: 'absolute', top: 0, left: 0, right: 0, backgroundColor: '#D9363E' },
});
