/*
 * Lists service providers page by page, narrowed by a status tab and by one chosen area. Tab and
 * area are the screen's own state; `load` turns them into request parameters, and both stand in
 * the list's `query`. The area comes from a selector shown in a bottom sheet, which the screen
 * opens through the modal provider. Each row becomes a card that leads to the provider's detail
 * screen with the two ids needed there.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { PagedList } from '@/components/list/PagedList';
import { usePagedList } from '@/components/list/usePagedList';
import { useModal } from '@/components/overlay/ModalProvider';
import { NothingThere } from '@/components/page/Empty';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle, themes } from '@/components/theme';
import { AreaSelector } from '@/domain/supplier/AreaSelector';
import { ProviderMark } from '@/domain/supplier/ProviderMark';
import { SupplierTabs } from '@/domain/supplier/SupplierTabs';
import { pathOf, type SelectedArea, wholeCountry } from '@/domain/supplier/selectedAreas';
import { ServiceProviderStatus } from '@/domain/supplier/supplierApi';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { getSupplierService, SERVICE_PAGE, type VendorPartnership } from '../api';

/**
 * Named here so that the tab table below can pair each title with its status.
 */
const { covered, settling, pending } = ServiceProviderStatus;
/**
 * The chosen tab is kept as an index into this array, so the order here is both the order on
 * screen and the meaning of that number. A null status asks for no particular one. For example,
 * index 2 is '入驻中' and sends `settling`.
 */
const tabs = [
  { title: '全部', status: null },
  { title: '已覆盖', status: covered },
  { title: '入驻中', status: settling },
  { title: '待处理', status: pending },
] as const;

/** The regional operators who serve a supplier's goods, or are about to. */
export default function SupplierService({
  route,
}: ScreenProps<'SupplierService' | 'TabSupplierInfo'>) {
  const [tab, setTab] = useState(0);
  // Starts with the whole country, so the bar has a name to show before anything is chosen.
  const [area, setArea] = useState<SelectedArea>(wholeCountry);
  const { showBottom } = useModal();
  // `load` reads `tab` and `area` from the render it was made in, which is why both are repeated
  // in `query`. A further filter read by `load` belongs there too.
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // The ids run from the largest area to the smallest. Without a province there is nothing to
      // narrow by, and `areas` stays undefined rather than becoming an entry without ids.
      const [provinceId, cityId, regionId] = pathOf(area);
      const areas = provinceId ? [{ provinceId, cityId, regionId }] : undefined;
      const rows = await getSupplierService({ pageNo, status: tabs[tab]?.status ?? null, areas });
      // An answer without rows becomes an empty page, so `hasMore` can read its length.
      return { data: rows ?? [] };
    },
    query: [tab, area],
    // A full page is taken as a sign that more may follow, a shorter one as the end. If the rows
    // fill exactly two pages, a third, empty load is what ends the list.
    hasMore: ({ data }) => data.length === SERVICE_PAGE,
    reloadOnShow: true,
  });

  // The selector takes and gives back arrays even for a single choice, so the current area is
  // wrapped in one and the first of the answer is taken out. If nothing was chosen, the former
  // area stays.
  const chooseArea = () =>
    showBottom({
      scrollEnable: false,
      content: (
        <AreaSelector
          isSingleSelect
          areaIdListOut={[area]}
          onConfirm={([chosen]) => chosen && setArea(chosen)}
        />
      ),
    });

  // The same screen is reached under two route names. As a tab it turns off the bottom inset;
  // under the other name SafePage keeps its own default.
  return (
    <SafePage forceInset={route.name === 'TabSupplierInfo' ? { bottom: 'never' } : undefined}>
      <Header title="服务商" leftContent={null} />
      <Pressable
        accessibilityRole="button"
        onPress={chooseArea}
        style={({ pressed }) => [styles.white, styles.area, pressed && styles.pressed]}
      >
        <Icon type="account-set-address" size={18} color={themes.$inkFaint} />
        <Text numberOfLines={1} style={styles.areaName}>
          {nameOf(area)}
        </Text>
        <Icon type="item-right-go-arrow" size={14} color={themes.$inkFaint} />
      </Pressable>
      <SupplierTabs titles={tabs.map(({ title }) => title)} chosen={tab} onChoose={setTab} />
      <View style={styles.fill}>
        <PagedList
          paging={paging}
          idOf={({ vendorPartnershipId }) => vendorPartnershipId}
          renderItem={({ item }) => <ProviderCard provider={item} />}
          empty={<NothingThere label="暂无服务商" />}
          contentContainerStyle={styles.list}
        />
      </View>
    </SafePage>
  );
}

/**
 * Puts the names together from large to small without saying one twice. With pName '浙江省' and
 * selectedAreaName '杭州市' it gives '浙江省杭州市'; if both are '北京市', the name appears once. The defaults
 * keep the word "undefined" out of the text.
 */
const nameOf = ({ gName = '', pName = '', selectedAreaName }: SelectedArea) =>
  gName + (pName === selectedAreaName ? '' : pName) + selectedAreaName;

function ProviderCard({ provider }: { provider: VendorPartnership }) {
  const { vendorPartnershipId, operatorId, name, status } = provider;
  // Label and value of each line on the card. The labels also serve as React keys below, so no two
  // may be alike. A missing store number reads '0家' and missing categories give a blank, while the
  // other values are shown as they come.
  const facts = [
    ['服务区域', provider.salesAreaName],
    ['服务门店', `${provider.storeNum ?? 0}家`],
    ['品类', (provider.categoryNames ?? []).join('、')],
    ['SKU数量', provider.skuCount],
    ['服务商合同期限', provider.contractPeriodAt],
  ];
  // The whole card is one button, and the arrow in it is only a sign. Both ids travel with the
  // navigation, so the detail screen need not look up the operator.
  return (
    <Pressable
      accessibilityRole="button"
      onPress={() =>
        NavigationService.navigate('SupplierServiceInfo', { vendorPartnershipId, operatorId })
      }
      style={({ pressed }) => [styles.card, pressed && styles.pressed]}
    >
      <View style={styles.head}>
        <ProviderMark status={status} />
        <Text numberOfLines={1} style={styles.name}>
          {name}
        </Text>
        <Icon type="item-right-go-arrow" size={14} color={themes.$inkFaint} />
      </View>
      {facts.map(([label, value]) => (
        <View key={label} style={styles.fact}>
          <Text style={styles.label}>{label}</Text>
          <Text numberOfLines={1} style={styles.value}>
            {value}
          </Text>
        </View>
      ))}
    </Pressable>
  );
}

/**
 * `name` and `areaName` take the free width, which pushes the arrow to the right edge and lets a
 * long name be cut to one line. In a fact line the label keeps its natural width and the value
 * fills the rest, aligned right.
 */
const styles = createStyle({
  white: { backgroundColor: '$white' },
  pressed: { opacity: 0.7 },
  area: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 12,
  },
  areaName: { flex: 1, fontSize: 14, lineHeight: 20, color: '$inkFaint' },
  fill: { flex: 1 },
  list: { paddingTop: 12 },
  card: {
    marginHorizontal: 12,
    marginBottom: 12,
    padding: 12,
    rowGap: 8,
    borderRadius: 8,
    backgroundColor: '$white',
  },
  head: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: '$ink' },
  fact: { flexDirection: 'row', columnGap: 12 },
  label: { fontSize: 13, lineHeight: 19, color: '$inkFaint' },
  value: { flex: 1, fontSize: 13, lineHeight: 19, textAlign: 'right', color: '$ink' },
});
