/*
 * Shows sales for a chosen month, either as a summary or as a list for one of the other tabs. Tab,
 * scope and month live here and are passed down, so switching between the tabs keeps the month and
 * the scope. The month is set from the picker and returns to the current one when the page shows;
 * tab and scope stay as they were.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SegmentedControl } from '@/components/button/SegmentedControl';
import { Icon } from '@/components/icons/Icon';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { PickerSheet } from '@/components/wheel/PickerSheet';
import { useOnHide, useOnShow } from '@/kernel/page';
import { serverNow } from '@/kernel/serverClock';
import { SCOPE, type Scope } from '../api';
import { MonthSales } from '../components/MonthSales';
import { SalesSummary } from '../components/SalesSummary';
import { monthChoices, monthOf, nameOfMonth } from '../lib/months';
import { SALES_TABS } from '../lib/salesTabs';

/** A salesman's sales in a month, his own or those of his team. */
export default function SalesData() {
  // Tab 0 is the summary, so the first entry of SALES_TABS must be the one for it. The other
  // indexes go on to MonthSales.
  const [tab, setTab] = useState(0);
  const [scope, setScope] = useState<Scope>(SCOPE.own);
  // Passed as a function, so React calls it for the first render alone.
  const [month, setMonth] = useState(thisMonth);
  const [isChoosing, setChoosing] = useState(false);
  // Each time the page shows, it starts with the current month.
  useOnShow(() => setMonth(thisMonth()));
  // Otherwise the sheet would still be open on return, above a month that has meanwhile been
  // reset.
  useOnHide(() => setChoosing(false));

  // The index of the pressed segment is used as the scope itself, so the order of the two labels
  // must match the values in SCOPE. The summary takes no scope and therefore shows no such
  // control.
  return (
    <SafePage>
      <Header
        title="销售数据"
        rightContent={
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={`选择月份 ${nameOfMonth(month)}`}
            hitSlop={12}
            style={styles.month}
            onPress={() => setChoosing(true)}
          >
            <Text style={styles.monthText}>{nameOfMonth(month)}</Text>
            <Icon type="ic-zorva-xiala" size={10} color="#666" />
          </Pressable>
        }
      />
      <UnderlineTabs
        tabs={SALES_TABS}
        page={tab}
        tabBarBackgroundColor="#fff"
        tabStyle={styles.tab}
        goToPage={setTab}
      />
      {tab === 0 ? (
        <SalesSummary month={month} />
      ) : (
        <View style={styles.list}>
          <SegmentedControl
            values={['个人', '团队']}
            selectedIndex={scope}
            onChange={({ nativeEvent }) => setScope(nativeEvent.selectedSegmentIndex as Scope)}
            style={styles.scope}
          />
          <MonthSales tab={tab} scope={scope} month={month} />
        </View>
      )}
      <PickerSheet
        visible={isChoosing}
        title="选择月份"
        data={monthChoices(new Date(serverNow()))}
        currentValue={month}
        handleCancel={() => setChoosing(false)}
        handleOk={(chosen) => {
          setChoosing(false);
          // The month changes on confirmation; cancelling closes the sheet and leaves it alone.
          setMonth(chosen);
        }}
      />
    </SafePage>
  );
}

/**
 * A function instead of a constant, so a page kept open past the end of a month gets the new one
 * when it next shows. It reads the server's clock, as the picker's choices do, so both agree on
 * the current month.
 */
const thisMonth = () => monthOf(new Date(serverNow()));

const styles = createStyle({
  // Wider than its place, so that "2026年12月" fits on one line.
  month: {
    position: 'absolute',
    right: 0,
    width: 96,
    justifyContent: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 4,
  },
  monthText: { fontSize: 14, color: '$darkGray' },
  tab: { height: 44, paddingHorizontal: 12, alignItems: 'center', justifyContent: 'center' },
  list: { flex: 1 },
  scope: { marginTop: 12, marginHorizontal: 12 },
});
