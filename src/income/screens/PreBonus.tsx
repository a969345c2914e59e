/*
 * Shows expected commission for one month: totals at the head and a paged list of orders below.
 * Two pieces of state, the picked month and whether the current month is shown, are turned into
 * one `month` value. Both requests send that value and depend on its date, so rows and totals
 * follow the same choice. The month picker changes the state only when it is confirmed.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { NothingThere } from '@/components/page/Empty';
import { createStyle, themes } from '@/components/theme';
import { DatePickerModal } from '@/components/wheel/DatePickerModal';
import { formatPrice } from '@/kernel/format';
import { serverNow } from '@/kernel/serverClock';
import { useRecord } from '@/kernel/useRecord';
import {
  getMyIncomePreInfoDetail,
  getMyIncomePreTotalMoney,
  type MonthChoice,
  type PreIncomeLine,
  type PreIncomeTotals,
} from '../api';

/**
 * The one value of `comPriceType` that is labelled as the salesman's own commission; any other
 * value is labelled as team commission.
 */
const OWN = 0;

/** What a salesman is going to earn with orders, month by month. */
export default function PreBonus() {
  // Stays set when the user goes back to the current month, so the second button keeps its label
  // and the picker opens at that month again.
  const [picked, setPicked] = useState<Date>();
  const [isCurrent, setCurrent] = useState(true);
  const [isOpen, setOpen] = useState(false);
  // A picked month counts only while `isCurrent` is false. With March 2024 picked this gives
  // isCurMonth 0 and "2024-3"; otherwise it gives 1 and the month of the server's clock, so a
  // wrong clock on the device does not shift it.
  const month: MonthChoice =
    picked && !isCurrent
      ? { isCurMonth: 0, date: monthText(picked) }
      : { isCurMonth: 1, date: monthText(new Date(serverNow())) };
  // The date is the query, so another month starts its own list. The totals below use the same key
  // and have to keep doing so, or the head would show a different month than the rows.
  const paging = usePagedList({
    load: async ({ pageNo }) =>
      (await getMyIncomePreInfoDetail({ ...month, pageNo, pageSize: 10 }))?.data,
    query: [month.date],
    reloadOnShow: true,
  });
  // The totals may fail to load: the rows show without them.
  const totals = useRecord(
    async () => (await getMyIncomePreTotalMoney(month))?.data,
    [month.date],
    {
      reloadOnShow: true,
      showsFailure: false,
    },
  );
  // Shows '--' as long as there are no totals at all, and a formatted 0 when the totals are there
  // but lack this field. That way an unknown sum does not look like an earned zero.
  const sumOf = (name: keyof PreIncomeTotals) =>
    totals.value ? formatPrice(totals.value[name] ?? 0) : '--';

  // The totals are a record of their own, apart from the paged rows, so they are handed to
  // `onRefresh` to be reloaded with a refresh of the list.
  return (
    <ListPage
      title="预估收益"
      paging={paging}
      onRefresh={totals.reload}
      renderItem={({ item }) => <Line {...item} />}
      empty={<NothingThere label="暂无明细信息~" />}
      footerTexts={{ end: '没有更多啦！' }}
    >
      <View style={styles.head}>
        <Text style={styles.total}>
          预估总收益:<Text style={styles.chosen}>{`￥ ${sumOf('totalMoney')}`}</Text>
        </Text>
        <View style={styles.months}>
          <Month label="本月" isChosen={isCurrent} onPress={() => setCurrent(true)} />
          <Month
            label={picked ? `${picked.getFullYear()}年${picked.getMonth() + 1}月` : '上月'}
            isChosen={!isCurrent}
            opens
            onPress={() => setOpen(true)}
          />
        </View>
      </View>
      <Text style={styles.sum}>{`合计: ￥ ${sumOf('sumMoney')} 元`}</Text>
      <DatePickerModal
        visible={isOpen}
        mode="month"
        currentValue={picked ?? lastMonth()}
        handleCancel={() => setOpen(false)}
        handleOk={(month) => {
          // All three are needed: closing the picker, storing the month, and leaving the current
          // month, without which the stored month would have no effect. Cancelling only closes the
          // picker, so the former choice stands.
          setOpen(false);
          setPicked(month);
          setCurrent(false);
        }}
      />
    </ListPage>
  );
}

/** "2024-3" */
const monthText = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}`;

/**
 * Gives the first day of the month before the server's current one. In January the month index is
 * -1, which Date turns into December of the year before. Leaving out the day matters too: from 31
 * March, keeping the 31 would roll February over into March.
 */
function lastMonth() {
  const now = new Date(serverNow());
  return new Date(now.getFullYear(), now.getMonth() - 1);
}

/**
 * `opens` marks a button that leads to the picker; it adds the arrow and changes nothing else.
 */
type MonthProps = { label: string; isChosen: boolean; opens?: boolean; onPress: () => void };

/**
 * The colour of the arrow is set apart from the label, since an icon takes its colour as a prop
 * and not from the text style.
 */
const Month = ({ label, isChosen, opens, onPress }: MonthProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityState={{ selected: isChosen }}
    hitSlop={8}
    style={styles.month}
    onPress={onPress}
  >
    <Text style={[styles.text, isChosen && styles.chosen]}>{label}</Text>
    {opens ? (
      <Icon
        type="ic-zorva-xia1"
        size={10}
        color={isChosen ? themes.$primaryColor : themes.$inkFaint}
      />
    ) : null}
  </Pressable>
);

/**
 * `orderType` and `orderTime` are shown just as the platform sends them; only the money is
 * formatted here.
 */
const Line = ({ orderId, comPriceType, orderTime, orderType, money }: PreIncomeLine) => (
  <View style={styles.line}>
    <View style={styles.order}>
      <Text style={styles.number}>{`单号${orderId}`}</Text>
      <Text style={styles.text}>{comPriceType === OWN ? '佣金' : '团队佣金'}</Text>
      <Text style={styles.note}>{orderTime}</Text>
    </View>
    <View style={styles.earned}>
      <Text style={styles.note}>{orderType}</Text>
      <Text style={styles.money}>{formatPrice(money)}</Text>
    </View>
  </View>
);

const styles = createStyle({
  head: { padding: 12, rowGap: 12, backgroundColor: '$white' },
  total: { fontSize: 16, lineHeight: 22, color: '$ink' },
  months: { flexDirection: 'row', columnGap: 32 },
  month: { flexDirection: 'row', alignItems: 'center', columnGap: 4 },
  text: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
  chosen: { fontWeight: '600', color: '$primaryColor' },
  sum: {
    paddingVertical: 8,
    paddingHorizontal: 12,
    fontSize: 13,
    lineHeight: 18,
    color: '$inkSoft',
    backgroundColor: '$fill',
  },
  line: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 8,
    marginHorizontal: 12,
    padding: 12,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  order: { flexShrink: 1, rowGap: 4 },
  number: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  note: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  earned: { alignItems: 'flex-end', rowGap: 4 },
  money: { fontSize: 18, lineHeight: 24, fontWeight: '700', color: '$price_color' },
});
