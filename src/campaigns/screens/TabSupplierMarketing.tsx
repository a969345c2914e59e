/*
 * Lists the activities of a supplier page by page and leads on to their details, to copies and to
 * the sheet for a new one. `filters` is what the query depends on, while `typed` is merely the
 * text in the search field. Events from other screens clear the filters or reload the list. For
 * the demo account a built-in sample stands above the list, outside the paging.
 */
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { EmptyView } from '@/components/page/EmptyView';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { AddButton, useMoving } from '@/domain/supplier/AddButton';
import { useLiveEntry } from '@/domain/supplier/LiveBroadcastModal';
import { getActivityOptions, getLiveBroadcast } from '@/domain/supplier/supplierApi';
import { formatStringTime } from '@/kernel/format';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { settings } from '@/kernel/settings';
import { store, useCommonData } from '@/kernel/store';
import { useDeviceEvent } from '@/kernel/useDeviceEvent';
import { useRecord } from '@/kernel/useRecord';
import { useReloadOn } from '@/kernel/useReloadOn';
import { type ActivityListRow, getActivityList } from '../api';
import { ActivityCard } from '../components/ActivityCard';
import { ActivityFilters, type Filters } from '../components/ActivityFilters';
import { NewActivitySheet } from '../components/NewActivitySheet';
import { ACTIVITY_DROPPED, CREATE_ACTIVITY_SUCCEED } from '../lib/events';
import { isDemonstrated, tellDemonstration, useActivityActions } from '../lib/useActivityActions';
import { inventoryEmpty } from '../pictures';

/**
 * No filter at all: the tests expect the first request to carry neither name, kind nor state.
 */
const all: Filters = { name: '', toolId: '', status: 0 };

/** A supplier's activities, with the orders that they brought. */
export default function TabSupplierMarketing() {
  // While there is no value yet, the filter offers 全部类型 alone and the sheet for a new activity
  // gets an empty list.
  const kinds = useRecord(getActivityOptions, [], { reloadOnShow: true });
  const live = useRecord(getLiveBroadcast, [], { reloadOnShow: true });
  const openLive = useLiveEntry(live);
  const username = useCommonData(({ authUser }) => authUser?.username);
  // Runs once, when the screen is mounted, and brings the account up to date, on whose name the
  // sample depends. `void` keeps the effect from returning the result of `reload`, which React
  // would take for a clean-up function.
  useEffect(() => void store.reload('authUser'), []);

  const [filters, setFilters] = useState(all);
  const [typed, setTyped] = useState('');
  const { name, toolId, status } = filters;
  // The filter holds the id as a string, hence the conversion. Until the kinds are loaded nothing
  // is found, and `isStocking` is false.
  const kind = kinds.value?.find((each) => String(each.toolId) === toolId);
  const isStocking = kind?.applyType === 'AUTU_SET_SHOP';
  const paging = usePagedList({
    // For stocking activities this resolves at once without a request. Otherwise `|| undefined`
    // drops each filter that is not set, such as a status of 0, from what is asked.
    load: async ({ pageNo }) =>
      // Of stocking activities there is only the sample.
      isStocking
        ? { data: [], total: 0 }
        : getActivityList({
            pageNo,
            name: name || undefined,
            toolId: toolId || undefined,
            flowingStatus: status || undefined,
          }),
    query: [filters],
    reloadOnShow: true,
  });
  const { isBusy, askToEnd, copy } = useActivityActions(paging.reload);
  const [isNewOpen, setNewOpen] = useState(false);

  // The text has to be cleared along with the filters, or the field would show a search that no
  // longer applies. Spreading `all` gives a new object each time; setting the same one again would
  // be no change to React, and it could skip the render.
  useDeviceEvent(CREATE_ACTIVITY_SUCCEED, () => {
    setTyped('');
    setFilters({ ...all });
  });
  // Reloads with the filters left as they are, unlike the event above.
  useReloadOn(ACTIVITY_DROPPED, paging.reload);

  // The sample obeys the filters too, although it never passes through `load`. It is there with no
  // kind or the stocking kind chosen, and with no status or 2, its own `flowingStatus`; 已结束
  // therefore hides it.
  const hasSample =
    username === settings.demoAccount && (!toolId || isStocking) && (!status || status === 2);

  // The two belong together: the list reports its scrolling to `onScroll`, and `isMoving` tells
  // the button to stand aside.
  const { isMoving, onScroll } = useMoving();

  // When the sample is shown, the empty list gets a bare `View`, since 暂无活动 would contradict the
  // card above it.
  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <Header title="营销" leftContent={null} />
      <View style={styles.page}>
        <ActivityFilters
          filters={filters}
          kinds={[
            { label: '全部类型', value: '' },
            ...(kinds.value ?? []).map((each) => ({
              label: each.name,
              value: String(each.toolId),
            })),
          ]}
          onChange={(change) => setFilters({ ...filters, ...change })}
          typed={typed}
          onType={setTyped}
        />
        <PagedList
          paging={paging}
          idOf={({ id }) => id}
          ListHeaderComponent={
            hasSample ? (
              <ActivityCard
                activity={sample}
                onEnd={tellDemonstration}
                onOpen={() => NavigationService.navigate('YJPDActivityDetail')}
                onCopy={tellDemonstration}
              />
            ) : null
          }
          renderItem={({ item }) => (
            <ActivityCard
              activity={item}
              onEnd={() => askToEnd(item)}
              onOpen={() => open(item)}
              onCopy={() => copy(item)}
            />
          )}
          empty={
            hasSample ? (
              <View />
            ) : (
              <EmptyView emptyImg={inventoryEmpty} emptyText="暂无活动" showBtn={false} />
            )
          }
          onScroll={onScroll}
          contentContainerStyle={styles.list}
        />
        <AddButton label="新建活动" isAside={isMoving} onPress={() => setNewOpen(true)} />
        <LoadingOverlay loading={isBusy} />
      </View>
      <NewActivitySheet
        visible={isNewOpen}
        onClose={() => setNewOpen(false)}
        kinds={kinds.value ?? []}
        onLive={openLive}
      />
    </SafePage>
  );
}

/**
 * Stocking samples lead to a page that needs no parameters. Any other row is cut down to its three
 * ids, so nothing else of it, such as its order count, reaches the detail page.
 */
function open(activity: ActivityListRow) {
  const { id, operatorId, shopId } = activity;
  if (isDemonstrated(activity)) NavigationService.navigate('YJPDActivityDetail');
  else
    NavigationService.navigate('ActivityDetail', {
      item: writeParam({ id, operatorId, shopId }),
    });
}

/** A sample of a stocking activity: suppliers can't make these yet. */
const sample: ActivityListRow = {
  id: 0,
  name: '一键铺店得奖励',
  toolId: '',
  toolType: 'AUTU_SET_SHOP',
  flowingStatus: 2,
  startAt: formatStringTime('2024-02-15'),
  expiredAt: formatStringTime('2025-05-15'),
  operatorId: 0,
  shopId: 0,
  orderCount: 280,
  orderAmountCount: 894700,
  orderRealAmountCount: 684600,
  discountAmountCount: 0,
  estimatedBonus: 100000,
};

const styles = createStyle({
  page: { flex: 1 },
  // Room to scroll the last row out from under the button.
  list: { paddingTop: 12, paddingBottom: 64 },
});
