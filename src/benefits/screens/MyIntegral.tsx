/*
 * Shows the user's points with the coupons they can buy and, when opened from the user hub, the
 * tasks that earn more. Three records are loaded side by side: the account, the tasks and the
 * offers. The account's balance is laid over each offer, so the offers needn't be loaded again
 * after a task. An exchange goes from the tapped offer through a confirmation to the request, and
 * then reloads the account and the offers together. Pulling down on the offers reloads the same
 * two.
 */
import { useState } from 'react';
import { FlatList, View } from 'react-native';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { useModal } from '@/components/overlay/ModalProvider';
import { Header } from '@/components/page/Header';
import { LoadingOverlay } from '@/components/page/LoadingOverlay';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { getCouponList } from '@/domain/promotion/couponApi';
import {
  getIntegralAccount,
  getUserIntegralTask,
  type IntegralTask,
  IntegralTaskCode,
} from '@/domain/promotion/integral';
import { TaskItem } from '@/domain/promotion/TaskItem';
import { NavigationService } from '@/kernel/navigation';
import { isWeb } from '@/kernel/platform';
import { insist, Refusal } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { useCreate } from '@/kernel/sending';
import { useBusy } from '@/kernel/useBusy';
import { useRecord } from '@/kernel/useRecord';
import { getExchangeIntegralPage, type IntegralExchangeItem, integralExchangeCoupon } from '../api';
import { CouponItem } from '../components/CouponItem';
import { IntegralCard } from '../components/IntegralCard';
import { NoPoints } from '../components/NoPoints';

/**
 * The position counts here: index 1 is compared with the tab to decide whether the tasks are
 * shown.
 */
const INTEGRAL_TABS = [
  { title: '积分兑好礼', key: 'coupon' },
  { title: '做任务赚积分', key: 'tasks' },
] as const;

/** Browsers don't tell whether something was shared. */
const canBeDone = ({ activityType }: IntegralTask) =>
  !isWeb || activityType !== IntegralTaskCode.sharing;

/** What a user's points buy, and how he earns more. */
export default function MyIntegral({ route }: ScreenProps<'MyIntegral'>) {
  // Decides about the tabs, the request for the tasks and the reload at each show. From any other
  // source the page has just the offers.
  const hasTasks = route.params.sourcePageType === 'userHub';
  const [tab, setTab] = useState(0);
  // Without tabs the index stays 0, but hasTasks is tested as well, so the task list can't appear
  // for a user who came from elsewhere.
  const showsTasks = hasTasks && tab === 1;
  // Doing a task earns points, so all is loaded again when the user comes back.
  const atEachShow = { reloadOnShow: hasTasks };
  const account = useRecord(getIntegralAccount, [], atEachShow);
  // Hooks must run at each render, so the condition is inside the loader: without tasks it returns
  // undefined and sends no request.
  const tasks = useRecord(
    () => (hasTasks ? getUserIntegralTask() : undefined),
    [hasTasks],
    atEachShow,
  );
  // Undefined until the account has loaded. Until then each offer keeps the remainingIntegral that
  // came with it.
  const balance = account.value?.remainingIntegral;
  // Unlike the account, the offers aren't reloaded when the page is shown again; the newer balance
  // is merged into them while rendering.
  const offers = useRecord(getExchangeIntegralPage, []);
  // Both are needed after an exchange: the balance has fallen, and the offers may have changed
  // with it.
  const { isBusy, exchange } = useExchange(() => Promise.all([account.reload(), offers.reload()]));

  return (
    <SafePage forceInset={{ bottom: 'never' }}>
      <Header title={showsTasks ? '积分任务' : '积分兑换'} />
      <IntegralCard integralInfo={account.value} />
      {hasTasks ? (
        <UnderlineTabs
          tabs={INTEGRAL_TABS}
          page={tab}
          onChange={(_, index) => setTab(index)}
          animated={false}
          style={styles.header}
          tabTextActiveStyle={styles.active}
        />
      ) : null}
      <View style={styles.fill}>
        {showsTasks ? (
          <RecordPlace record={tasks} absent={<NoPoints label="暂无任务" />}>
            {({ ruleUserTaskInfos }) => (
              <FlatList
                data={ruleUserTaskInfos?.filter(canBeDone)}
                keyExtractor={({ activityType }, at) => `${activityType} ${at}`}
                renderItem={({ item }) => <TaskItem {...item} opensDone />}
                ListEmptyComponent={<NoPoints label="暂无任务" />}
                refreshControl={<PullToRefresh onRefresh={tasks.reload} />}
                contentContainerStyle={styles.tasks}
              />
            )}
          </RecordPlace>
        ) : (
          <RecordPlace record={offers} absent={<NoPoints label="暂无兑换券" />}>
            {(found) => (
              <FlatList
                data={found}
                keyExtractor={({ id }) => String(id)}
                renderItem={({ item }) => (
                  <CouponItem
                    // Tasks done since the offers were loaded have earned more points.
                    data={{ ...item, remainingIntegral: balance ?? item.remainingIntegral }}
                    onExchange={() => exchange(item)}
                  />
                )}
                ListEmptyComponent={<NoPoints label="暂无兑换券" />}
                refreshControl={
                  <PullToRefresh
                    onRefresh={() => Promise.all([account.reload(), offers.reload()])}
                  />
                }
                contentContainerStyle={styles.offers}
              />
            )}
          </RecordPlace>
        )}
        <LoadingOverlay loading={isBusy} />
      </View>
    </SafePage>
  );
}

/** Exchanges points for a coupon after a confirmation, and never twice for one tap. */
function useExchange(refresh: () => Promise<unknown>) {
  const modal = useModal();
  const { isBusy, run } = useBusy();
  // The first function lists up to 100 of the user's unused coupons, with an empty array when the
  // answer has no detail. The second one opens the coupon page, on top of this one.
  const create = useCreate(
    async () =>
      (await getCouponList({ pageNo: 1, pageSize: 100, usedStatus: 0 })).detail?.data ?? [],
    () => NavigationService.push('MyCoupon'),
  );

  // Runs under isBusy, which covers the page with the loading overlay until the exchange and the
  // reload after it are over.
  const send = ({ id, name, activity }: IntegralExchangeItem) =>
    run(async () => {
      // Describes the expected coupon in the nested form activity.name. The activity's name goes
      // first, and the offer's own name stands in when there is none.
      const coupon = { activity: { name: activity?.name ?? name } };
      await create(coupon, () =>
        insist(integralExchangeCoupon({ id }), '兑换失败，请稍后重试'),
      ).catch(async (failure) => {
        // The points may be spent already, or the offer may have ended.
        if (failure instanceof Refusal) await refresh();
        // Thrown again after the reload, so that the success message below is skipped and run
        // learns of the failure. Failures other than a Refusal come straight here without a
        // reload.
        throw failure;
      });
      // Shown before the reload, so the user doesn't wait for it, and a reload that fails can't
      // hide that the exchange succeeded.
      modal.showBottomCustomToast({ content: '恭喜您，兑换成功\n请前往“我的”查看优惠券' });
      await refresh();
    });

  // Just asks; nothing is sent until the dialog is answered. For an offer of 500 points the text
  // reads 您将用500积分换取, followed by the offer's name.
  const exchange = (offer: IntegralExchangeItem) =>
    modal.showAlert(
      {
        title: '确认兑换？',
        content: `您将用${offer.exchangeIntegral}积分换取${offer.name}`,
        left: '取消',
        right: '确定',
      },
      (button) => {
        // Either button closes the dialog, and this comes first so that it is gone before the
        // loading overlay appears.
        modal.hide();
        // Button 1 is the confirming one on the right; with any other number the offer is left
        // alone.
        if (button === 1) send(offer);
      },
    );

  return { isBusy, exchange };
}

/**
 * With flexGrow the content of a short or empty list still fills the height.
 */
const styles = createStyle({
  header: { backgroundColor: '$white' },
  active: { fontWeight: 'bold' },
  fill: { flex: 1 },
  offers: { flexGrow: 1, paddingBottom: 24 },
  tasks: { flexGrow: 1, padding: 12, paddingBottom: 24, rowGap: 8 },
});
