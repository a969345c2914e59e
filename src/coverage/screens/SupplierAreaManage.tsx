/*
 * Lists the supplier's partnerships page by page, filtered by mode and status, and leads on to the
 * details of one or to the map for new ones. The choices live in `chosen`, which is both the
 * source of the request's filters and the query of the paged list. `head` and `menu` build the two
 * halves of each filter and share `open`. A card turns its partnership into texts for the detail
 * screen, which doesn't load them again.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { GradientButton } from '@/components/button/GradientButton';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { DropDownMenu, MENU_HEAD, MenuHead } from '@/components/overlay/DropDownMenu';
import { aboveDropDown } from '@/components/overlay/DropDownPanel';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes, whiteCard } from '@/components/theme';
import { SupplierStatisticsEmptyView } from '@/domain/figures/SupplierStatisticsEmptyView';
import { NavigationService } from '@/kernel/navigation';
import { cooperationMode, getVendorAreaList, logisticsMode, type VendorPartnership } from '../api';
import { PartnershipMark } from '../components/PartnershipMark';
import { filterOptions, modeText } from '../lib/partnerships';

const TITLE = '区域运营管理';
const RED = '#DB3524';

/**
 * Taken from the keys of `filterOptions`, so a new filter there demands a label below; its head
 * and menu still have to be placed in the page by hand.
 */
type Filter = keyof typeof filterOptions;
const labels: Record<Filter, string> = { cooperationMode: '选择合作模式', status: '选择状态' };

/** The regional operators with whom a supplier sells, or wanted to. */
export default function SupplierAreaManage() {
  // A missing entry means that nothing was chosen yet, and the head shows its label; an empty
  // value means that "全部" was picked, and the head says so. Both are sent as undefined. The values
  // are strings, so the status '0' is truthy and does reach the server, which the number 0 would
  // not with `||`.
  const [chosen, setChosen] = useState<{ [Name in Filter]?: string }>({});
  // One value for both menus, so at most one of them can be open.
  const [open, setOpen] = useState<Filter>();
  // Set at each tap on a head and kept when the menu closes, unlike `open`.
  const [last, setLast] = useState<Filter>('cooperationMode');
  const paging = usePagedList({
    load: ({ pageNo }) =>
      getVendorAreaList({
        pageNo,
        cooperationMode: chosen.cooperationMode || undefined,
        status: chosen.status || undefined,
      }),
    query: [chosen],
  });

  const head = (filter: Filter) => (
    <MenuHead
      label={
        filterOptions[filter].find(({ value }) => value === chosen[filter])?.label ?? labels[filter]
      }
      isOpen={open === filter}
      isLast={last === filter}
      color={RED}
      onPress={() => {
        // A tap on the open head closes its menu; a tap on the other one switches over directly.
        setOpen(open === filter ? undefined : filter);
        setLast(filter);
      }}
    />
  );
  const menu = (filter: Filter) => (
    <DropDownMenu
      visible={open === filter}
      top={MENU_HEAD}
      options={filterOptions[filter]}
      value={chosen[filter] ?? ''}
      color={RED}
      onChoose={(value) => {
        // An untouched filter counts as the empty value here, so picking "全部" first changes
        // nothing. `chosen` stays the same object, and the query with it.
        if (value === (chosen[filter] ?? '')) return;
        setOpen(undefined);
        // The spread keeps the other filter, so the two narrow the list together.
        setChosen({ ...chosen, [filter]: value });
      }}
      onClose={() => setOpen(undefined)}
    />
  );
  return (
    <SafePage bottomColor={themes.$white}>
      <Header title={TITLE} />
      <View style={styles.page}>
        <View style={[styles.white, styles.bar]}>
          {head('cooperationMode')}
          {head('status')}
        </View>
        {menu('cooperationMode')}
        {menu('status')}
        <PagedList
          paging={paging}
          renderItem={({ item }) => <PartnershipCard partnership={item} />}
          empty={<SupplierStatisticsEmptyView title={TITLE} />}
          tabIndex={0}
        />
      </View>
      <View style={styles.white}>
        <GradientButton
          text="开通营销区域"
          onPress={() => NavigationService.navigate('SupplierAreaBindShow')}
          styles={button}
        />
      </View>
    </SafePage>
  );
}

/**
 * The whole card is one button. Its mode is worded by `modeText`, rate included, whereas the
 * detail screen gets mode and rate apart.
 */
function PartnershipCard({ partnership }: { partnership: VendorPartnership }) {
  const { name, status, salesAreaName, storeNum, businessScale, avgDeliverTime } = partnership;
  // The detail screen prints what it is given, so the numeric modes are put into words here. Null
  // rates and periods become undefined, because a default in destructuring, such as the '--' for
  // the period, doesn't apply to null.
  const openDetail = () =>
    NavigationService.push('SupplierAreaDetail', {
      id: partnership.industryId,
      status,
      name,
      address: partnership.address,
      salesAreaName,
      contactName: partnership.contactName,
      contactMobile: partnership.contactMobile,
      cooperationMode:
        partnership.cooperationMode === cooperationMode.floorPrice ? '底价模式' : '服务费模式',
      feeRate: partnership.feeRate ?? undefined,
      settlementPeriod: partnership.settlementPeriod ?? undefined,
      logisticsMode:
        partnership.logisticsMode === logisticsMode.byOperator ? '集货模式' : '非集货模式',
    });
  return (
    <Pressable
      accessibilityRole="button"
      onPress={openDetail}
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <PartnershipMark status={status} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Icon type="item-ringht-arrow" size={14} color={themes.$inkFaint} />
      </View>
      <Text style={styles.fact}>
        合作模式：<Text style={styles.value}>{modeText(partnership)}</Text>
      </Text>
      <Text numberOfLines={1} style={styles.fact}>
        销售区域：<Text style={styles.value}>{salesAreaName}</Text>
      </Text>
      <View style={styles.pair}>
        <Text style={styles.fact}>
          覆盖门店：<Text style={styles.value}>{storeNum}</Text>
        </Text>
        <Text style={styles.fact}>
          业务规模：<Text style={styles.scale}>{businessScale}</Text>
        </Text>
      </View>
      <Text style={styles.fact}>
        平均送达时间：<Text style={styles.value}>{avgDeliverTime}</Text>
      </Text>
    </Pressable>
  );
}

/**
 * A sheet of its own, as it is handed whole to the button, which looks up its parts by these
 * names.
 */
const button = createStyle({
  container: { height: 44, marginVertical: 8, marginHorizontal: 12 },
  btnTitle: { fontSize: 16 },
});

/**
 * `bar` takes its stacking from `aboveDropDown`, so that the heads can still be tapped while a
 * menu is open. `pair` wraps, which moves the second fact to a new line if both don't fit.
 */
const styles = createStyle({
  white: { backgroundColor: '$white' },
  page: { flex: 1 },
  bar: { ...aboveDropDown, flexDirection: 'row' },
  pressed: { opacity: 0.7 },
  card: { ...whiteCard, padding: 12, rowGap: 8 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingBottom: 10,
    borderBottomWidth: 0.5,
    borderColor: '$line',
  },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  pair: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
  fact: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  value: { color: '$ink' },
  scale: { fontWeight: '600', color: RED },
});
