/*
 * Shows earnings as one paged list fed by two requests: commissions per order, or approved tasks
 * with their bonus. The chosen tab decides which request runs, and it is part of the query, so a
 * change of tab starts another load. Bonus rows are tagged while they load, and that tag later
 * picks the card and the row id. Visitors who come from the marketing page see commissions only,
 * without tabs.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import type { Page } from '@/components/list/requestPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle, themes } from '@/components/theme';
import { formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { getIncomeByType, getTaskList, type IncomeRecord, type SalesmanTask } from '../api';
import { FactCard, factStyles } from '../components/FactCard';
import { APPROVED, MARKETING_PLANS } from '../constants';
import { periodText } from '../lib/periodText';

/**
 * `as const` keeps the keys as literal types, so the state of the screen can hold nothing but
 * 'commission' or 'bonus'.
 */
const TABS = [
  { key: 'commission', title: '商品佣金' },
  { key: 'bonus', title: '任务激励' },
] as const;

/**
 * The tag is added by `load` in this screen and does not come from the platform. Without it the
 * two kinds of row could not be told apart in the shared list.
 */
type EarnedBonus = SalesmanTask & { isBonus: true };
type Earned = IncomeRecord | EarnedBonus;
/**
 * Tests whether the key is present, not its value, so an IncomeRecord must never get a field with
 * this name.
 */
const isBonus = (earned: Earned): earned is EarnedBonus => 'isBonus' in earned;

/** What was earned, order by order and task by task. */
export default function IncomeDetail({ route }: ScreenProps<'IncomeDetail'>) {
  const isSharer = route.params.pageSource === MARKETING_PLANS;
  const [chosen, setChosen] = useState<(typeof TABS)[number]['key']>('commission');
  // A sharer is pinned to commissions whatever `chosen` holds, because the tabs that could change
  // it are not drawn for him.
  const tab = isSharer ? 'commission' : chosen;
  const paging = usePagedList<Page<Earned>>({
    load: async ({ pageNo }) => {
      const page = { pageNo, pageSize: 20 };
      if (tab === 'bonus') {
        // Only approved tasks count as earned. The spread keeps the other fields of the answer
        // beside the rows, and a missing answer leaves `data` undefined instead of throwing.
        const tasks = await getTaskList({ ...page, status: APPROVED });
        return {
          ...tasks,
          data: tasks?.data?.map((task) => ({ ...task, isBonus: true as const })),
        };
      }
      // The second argument tells the request whether a sharer or a salesman is asking; the page
      // itself sits one level down, in `data`.
      return (await getIncomeByType(page, isSharer))?.data;
    },
    query: [tab],
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="收益明细"
      paging={paging}
      // Commissions have no id: one order can earn the same amount twice, for its salesman and for his team.
      idOf={(earned) => (isBonus(earned) ? earned.id : undefined)}
      renderItem={({ item }) => (isBonus(item) ? <Bonus {...item} /> : <Commission {...item} />)}
    >
      {isSharer ? null : (
        <UnderlineTabs
          tabs={TABS}
          page={tab}
          tabBarBackgroundColor={themes.$white}
          onChange={({ key }) => setChosen(key)}
        />
      )}
    </ListPage>
  );
}

/**
 * The refund line appears only for a truthy amount, so a refund of 0 or none leaves just the sale
 * amount in the row.
 */
function Commission({ orderCode, orderMoney, refundMoney, money, buyer, ordertime }: IncomeRecord) {
  return (
    <FactCard title={`单号：${orderCode}`}>
      <View style={styles.amounts}>
        <Text style={factStyles.fact}>销售金额：￥{formatPrice(orderMoney)}</Text>
        {refundMoney ? (
          <Text style={factStyles.fact}>{`退款：￥${formatPrice(refundMoney)}`}</Text>
        ) : null}
      </View>
      <Text style={factStyles.fact}>
        收益金额：<Text style={factStyles.money}>￥{formatPrice(money)}</Text>
      </Text>
      <Text style={factStyles.fact}>
        {'客       户：'}
        {buyer}
      </Text>
      <Text style={factStyles.fact}>
        {'时       间：'}
        {ordertime}
      </Text>
    </FactCard>
  );
}

/**
 * Name and bonus are taken out, and the rest of the task goes to periodText, which builds the
 * period from it.
 */
const Bonus = ({ taskName, taskBonus, ...task }: SalesmanTask) => (
  <FactCard title={taskName}>
    <Text style={factStyles.fact}>
      任务奖励：<Text style={styles.bonus}>{formatPrice(taskBonus)}</Text>元
    </Text>
    <Text style={factStyles.fact}>{`任务时间：${periodText(task)}`}</Text>
  </FactCard>
);

const styles = createStyle({
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 6 },
  bonus: { fontSize: 20, lineHeight: 26, fontWeight: '600', color: '$primaryColor' },
});
