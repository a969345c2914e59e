/*
 * Shows the underline tabs in several forms, and a filter bar with a drop-down menu. The first
 * tabs are controlled from here by key and draw their page with a function, the second have no
 * pages, and the third keep their own page and take one child per tab. The filter is separate,
 * with its own state for the choice and for whether the panel is open.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { DropDownMenu, MENU_HEAD, MenuHead } from '@/components/overlay/DropDownMenu';
import { aboveDropDown } from '@/components/overlay/DropDownPanel';
import { NoDataView } from '@/components/page/Empty';
import { createStyle, themes } from '@/components/theme';

const STATES = ['全部', '待付款', '待发货', '待收货', '已完成'];
const CATEGORIES = ['休闲零食', '粮油调味', '酒水饮料', '乳品', '日用百货', '个护清洁', '生鲜水果'];
/**
 * Gives each tab its place as a text key: `asTabs(['全部', '待付款'])` has the keys '0' and '1'. Pages
 * chosen by key therefore depend on the order of the titles.
 */
const asTabs = (titles: string[]) => titles.map((title, place) => ({ title, key: `${place}` }));

export function TabsSection() {
  // Holds a tab's key and not its index, which is why `goToPage` ignores its first argument. '2'
  // is the third state, 待发货.
  const [page, setPage] = useState('2');
  return (
    <View style={styles.section}>
      <UnderlineTabs
        tabs={asTabs(STATES)}
        page={page}
        goToPage={(_, tab) => setPage(tab.key)}
        tabBarBackgroundColor="#fff"
        underlineStyle={styles.shortUnderline}
        tabTextActiveStyle={styles.bold}
        tabBarInactiveTextColor="#333"
      >
        {(tab) => <Text style={styles.page}>{tab.title}</Text>}
      </UnderlineTabs>
      <UnderlineTabs tabs={asTabs(CATEGORIES)} tabBarBackgroundColor="#fff" />
      <UnderlineTabs
        tabs={asTabs(['可使用(3)', '不可使用(12)'])}
        animated={false}
        tabStyle={styles.equal}
        tabBarActiveTextColor="#3173E8"
        underlineStyle={styles.blueUnderline}
      >
        <Text style={styles.page}>可使用的礼品卡</Text>
        <NoDataView />
      </UnderlineTabs>
      <Filter />
    </View>
  );
}

/** A filter bar, whose panel fills the view around it. */
function Filter() {
  // The chosen state is both the label of the menu head and the value marked in the list, so the
  // two can't differ.
  const [chosen, setChosen] = useState('全部');
  const [isOpen, setOpen] = useState(false);
  return (
    <View style={styles.filtered}>
      <View style={styles.bar}>
        <MenuHead
          isLast
          label={chosen}
          isOpen={isOpen}
          color={themes.$brand_color}
          onPress={() => setOpen(!isOpen)}
        />
      </View>
      <Text style={styles.page}>筛选后的订单</Text>
      <DropDownMenu
        visible={isOpen}
        top={MENU_HEAD}
        options={STATES.map((state) => ({ label: state, value: state }))}
        value={chosen}
        color={themes.$brand_color}
        onChoose={(state) => {
          // Choosing sets the value and closes the panel, whereas `onClose` just closes it and
          // keeps the former choice.
          setChosen(state);
          setOpen(false);
        }}
        onClose={() => setOpen(false)}
      />
    </View>
  );
}

/**
 * `filtered` needs a height of its own, as the panel takes its room from that view. `bar` spreads
 * `aboveDropDown` first, so the keys after it would win over any of the same name.
 */
const styles = createStyle({
  section: { gap: 16 },
  shortUnderline: { width: 30, height: 3, borderRadius: 2 },
  blueUnderline: { width: 24, backgroundColor: '$brandMainBackgroundColorTone' },
  bold: { fontWeight: '600' },
  equal: { flex: 1, height: 40 },
  page: { padding: 16, fontSize: 14 },
  filtered: { height: 420 },
  bar: { ...aboveDropDown, flexDirection: 'row', backgroundColor: '$white' },
});
