/*
 * Lays out a salesman's links as cards for customers, team, tasks and figures, followed by further
 * offers. What is shown depends on three sources: the settings and report right handed down from
 * the user centre, a flag in the shared store, and the task count, which is loaded here each time
 * the page is shown. Cards that depend on the settings keep their room until `isKnown`, so the
 * page doesn't jump.
 */
import { NavigationService } from '@/kernel/navigation';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { getMyTaskCount } from '../api';
import type { UserCenter } from '../lib/useUserCenter';
import { EntryCard } from './EntryCard';
import { MoreBusinessCard } from './MoreBusinessCard';

/** Links to a salesman's customers, team, tasks and figures. */
export function SalesmanToolsPanel({ settings, hasReport, isKnown }: UserCenter) {
  // The flag is compared with the text 'true', so a boolean true would not count. Without a user
  // or `extra` the result isn't true either, and the goods entry is left out.
  const seesGoods = useCommonData(({ authUser }) => authUser?.extra?.referRight === 'true');
  // Feeds the badge of the task list: finished 3 of total 5 gives "3/5", and 0 of 0 still gives
  // "0/0", as the text isn't empty. While there is no answer, or it is null, the badge gets no
  // text.
  const { value: tasks } = useRecord(getMyTaskCount, [], { reloadOnShow: true });
  const open = NavigationService.navigate;
  // Returns the press handler rather than opening the page, hence the calls in the entries below.
  // Both entries lead to the same page: `orderFor()` leaves `isQueryHistoryOrder` undefined, and
  // `orderFor(true)` sets it.
  const orderFor = (isQueryHistoryOrder?: true) => () =>
    open('ShopSearchPage', { isValetOrder: true, isQueryHistoryOrder });
  // The figures card has at most four entries, which is one row, so one row is kept free while the
  // settings are unknown. The cards above it don't depend on the settings and are drawn at once.
  return (
    <>
      <EntryCard
        title="客户管理"
        entries={[
          { text: '认证门店', icon: 'my_customer', onPress: () => open('CustomAuth') },
          { text: '订单追踪', icon: 'my_trace', onPress: () => open('OrderTrace') },
          { text: '客户列表', icon: 'my_list', onPress: () => open('CustomList') },
          { text: '代客下单', icon: 'my_place_an_order', onPress: orderFor() },
          { text: '历史订单', icon: 'historical_orders', onPress: orderFor(true) },
        ]}
      />
      <EntryCard
        title="团队管理"
        entries={[
          { text: '我的团队', icon: 'my_team', onPress: () => open('TeamList') },
          { text: '订单动态', icon: 'my_dynamic', onPress: () => open('OrderDynamic') },
        ]}
      />
      <EntryCard
        title="我的任务"
        entries={[
          { text: '品牌任务', icon: 'my_task', onPress: () => open('Task') },
          { text: '本月任务', icon: 'my_lunar_mission', onPress: () => open('CurMonthTask') },
          {
            text: '任务清单',
            icon: 'my_task_list',
            badge: tasks && `${tasks.finished}/${tasks.total}`,
            onPress: () => open('TaskList'),
          },
        ]}
      />
      <EntryCard
        title="数据管理"
        rowsToCome={!isKnown && 1}
        entries={[
          settings.showsSales && {
            text: '销售数据',
            icon: 'my_sales_data',
            onPress: () => open('SalesData'),
          },
          { text: '客户数据', icon: 'my_customer_data', onPress: () => open('BuyerData') },
          seesGoods && {
            text: '商品数据',
            icon: 'my_goods_data',
            onPress: () => open('GoodsData'),
          },
          hasReport && MEMBERS,
        ]}
      />
      <MoreBusinessCard offers={settings.moreBusiness} isKnown={isKnown} />
    </>
  );
}

/**
 * Shared by the salesman's figures card and `PartnerDataPanel`. `as const` keeps the icon's
 * literal type; as a plain string it would not fit `Entry`.
 */
const MEMBERS = {
  text: '全国会员',
  icon: 'my_sales_data',
  onPress: () => NavigationService.navigate('BossPartner'),
} as const;

/** The link to the report on all members, for shops and partners who may read it. */
export const PartnerDataPanel = ({ hasReport }: Pick<UserCenter, 'hasReport'>) =>
  hasReport ? <EntryCard title="数据管理" entries={[MEMBERS]} /> : null;
