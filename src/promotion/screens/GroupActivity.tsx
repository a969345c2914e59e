/*
 * Shows a group purchase with its goods as a paged list and opens a dialog for the goods that are
 * pressed. Each answer carries the activity as well as a page of goods, so the header, the running
 * state and the rows all come from the same request, and reloading the list renews them together.
 * The pressed goods go to `useGroupDeal`, whose context reaches the dialog and the second popup
 * through the provider.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { NothingThere } from '@/components/page/Empty';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { leadToLogin } from '@/domain/buying/addToCart';
import { getActivyImage } from '@/domain/goods/api';
import { BottomBar, RedButton } from '@/domain/promotion/ActivityBar';
import { useWho } from '@/domain/session/who';
import { NavigationService } from '@/kernel/navigation';
import { useRecord } from '@/kernel/useRecord';
import { type GroupBuyActivity, type GroupBuyGoods, getActivityGroup } from '../api';
import { ActivityStatusHeader } from '../components/ActivityStatusHeader';
import { DealBanner } from '../components/DealBanner';
import { DealFooter } from '../components/DealFooter';
import { DealHeader } from '../components/DealHeader';
import { GroupBuyCard } from '../components/GroupBuyCard';
import { GrouponModal } from '../components/GrouponModal';
import { GroupSecondPopup } from '../components/GroupSecondPopup';
import { FLOWING, useActivityTurn } from '../lib/activityState';
import { GroupActivityProvider } from '../lib/groupActivity';
import { mayBuyDeal } from '../lib/mayBuyDeal';
import { useGroupDeal } from '../lib/useGroupDeal';

/**
 * Used for the request and for the test in `hasMore`. The two have to agree, or the list would end
 * too early or ask on for nothing.
 */
const PAGE = 20;
const FOOTER = { loading: '正在加载...', end: '没有更多了...' };
/** Up to this many goods, the list has no text at its end. */
const FEW = 5;

/**
 * `data` repeats the activity's goods as a list that is there even without an activity, so that
 * its length can be read without a check.
 */
type Answer = { activity: GroupBuyActivity | null; data: GroupBuyGoods[] };

/** Goods that get cheaper once enough shops buy them together. */
export default function GroupActivity() {
  const isSalesman = useWho().role === 'salesman';
  // The pictures and the rule text load apart from the goods. Until they arrive, the header and
  // the banner get undefined, and the list doesn't wait for them.
  const { value: images, loading } = useRecord(() => getActivyImage({ type: 8 }), []);
  const paging = usePagedList({
    load: async ({ pageNo }): Promise<Answer> => {
      const activity = await getActivityGroup({ pageNo, pageSize: PAGE });
      return { activity, data: activity?.skuInfoList ?? [] };
    },
    // Only a full page promises another one: 20 goods lead to the next page, 7 end the list.
    // Exactly 40 goods cost a third request, which brings no goods.
    hasMore: ({ data }) => data.length === PAGE,
    reloadOnShow: true,
  });
  // A null activity becomes undefined here, so the hooks and props below have a single form of
  // absence to deal with.
  const activity = paging.answer?.activity ?? undefined;
  useActivityTurn({ value: activity, reload: paging.reload });
  const isRunning = activity?.flowingStatus === FLOWING.running;
  const { isOpen, context, choose, close } = useGroupDeal(activity);
  const [showsAll, setShowsAll] = useState(false);

  // `mayBuyDeal` is asked first, so it runs at each press, even if the deal isn't running. Either
  // refusal leaves the dialog closed.
  function openGoods(goods: GroupBuyGoods) {
    if (!mayBuyDeal(({ shop }) => shop !== 'certified') || !isRunning) return;
    // Closing the dialog doesn't reset this flag. If it stayed true, the second popup would come
    // up at once with the next goods.
    setShowsAll(false);
    choose(goods);
  }

  // The end of the list depends on the number of rows: none give no footer, 1 to 5 give a plain
  // gap, and 6 or more give the footer with its texts. The dialog opens before its context is
  // there and shows that it is loading, whereas the second popup is mounted only once the context
  // exists. The order button leads guests to the login first and goes to the orders only if that
  // wasn't needed.
  return (
    <SafePage style={styles.page} bottomColor={themes.$white}>
      <DealHeader title="拼团活动" ground={images?.backImage} />
      <PagedList
        paging={paging}
        idOf={({ skuId }) => skuId}
        ListFooterComponent={
          paging.rows.length > FEW ? (
            <DealFooter paging={paging} texts={FOOTER} />
          ) : paging.rows.length ? (
            <View style={styles.end} />
          ) : undefined
        }
        ListHeaderComponent={
          activity ? (
            <>
              <DealBanner source={images?.mainImage} isLoading={loading} />
              <ActivityStatusHeader
                activity={activity}
                rule={images?.rule}
                alwaysHasRule
                hasDays
                onEnd={paging.reload}
              />
            </>
          ) : null
        }
        empty={<NothingThere hasGround label="暂无数据" />}
        renderItem={({ item }) => (
          <GroupBuyCard
            goods={item}
            operatorId={activity?.operatorId}
            isRunning={isRunning}
            onPress={() => openGoods(item)}
          />
        )}
      />
      {isSalesman ? null : (
        <BottomBar>
          <RedButton
            text="我的拼团订单"
            onPress={() =>
              leadToLogin() || NavigationService.replace('Orders', { tab: 'unshipped' })
            }
          />
        </BottomBar>
      )}
      <GroupActivityProvider value={context}>
        <GrouponModal
          visible={isOpen}
          loading={!context}
          onClose={close}
          showPopup={() => setShowsAll(true)}
        />
        {context ? (
          <GroupSecondPopup visible={isOpen && showsAll} onClose={() => setShowsAll(false)} />
        ) : null}
      </GroupActivityProvider>
    </SafePage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#E2542B' },
  end: { height: 15 },
});
