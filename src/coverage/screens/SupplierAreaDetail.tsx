/*
 * Shows the terms of one partnership almost entirely from the route's parameters, which the list
 * hands over as finished texts. Only the name of the industry is loaded here, by `id`. Opened
 * without those parameters, the screen gives way to the list.
 */
import { useEffect } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getVendorAreaDetail } from '../api';
import { InfoBlock } from '../components/InfoBlock';
import { PartnershipMark } from '../components/PartnershipMark';

/** One operator of the list: who he is, and on what terms he sells. */
export default function SupplierAreaDetail({ route }: ScreenProps<'SupplierAreaDetail'>) {
  // The default '--' replaces only an undefined period, not null or an empty text, so the caller
  // has to pass undefined for a period that is unknown.
  const { id, feeRate, settlementPeriod = '--', contactMobile, ...partnership } = route.params;
  // Without an `id` there is nothing to ask for. The other rows don't wait for this record; the
  // industry's row just stays blank until it has a value.
  const industry = useRecord(() => (id ? getVendorAreaDetail(id) : undefined), [id]);
  // The name is a hidden parameter, which a link can't supply, so its presence tells that the list
  // opened this screen.
  const isKnown = partnership.name !== undefined;
  // Navigation is a side effect and has to wait until rendering is done, so the page is drawn once
  // with blank texts before it leaves.
  useEffect(() => {
    // Replacing takes this screen off the stack; otherwise going back would lead to it and
    // straight on to the list again.
    if (!isKnown) NavigationService.replace('SupplierAreaManage');
  }, [isKnown]);
  return (
    <SafePage>
      <Header title="区域运营详情" />
      <ScrollView tabIndex={0} contentContainerStyle={styles.content}>
        <GradientView isVertical start="#DB3524" end="#F7F8FA" style={styles.top}>
          <View style={styles.card}>
            <View style={styles.row}>
              <PartnershipMark status={partnership.status} />
              <Text style={styles.name}>{partnership.name}</Text>
            </View>
            <View style={styles.row}>
              <Icon type="area-locate-icon" size={16} color="#DB3524" />
              <Text style={styles.address}>{partnership.address}</Text>
            </View>
            <View style={styles.rule} />
            <Text style={styles.area}>{`销售区域：${partnership.salesAreaName ?? ''}`}</Text>
            <GradientView start="#FFA940" end="#DB3524" style={styles.strip} />
          </View>
        </GradientView>
        <InfoBlock
          rows={[
            ['联系人', partnership.contactName],
            ['联系电话', contactMobile],
          ]}
        />
        <InfoBlock
          rows={[
            ['所属行业', industry.value?.name],
            ['合作模式', partnership.cooperationMode],
            ['费率', feeRate ? `${feeRate}%` : '--'],
            ['结算周期', settlementPeriod],
            ['物流模式', partnership.logisticsMode],
          ]}
        />
      </ScrollView>
    </SafePage>
  );
}

/**
 * The strip lies on the card's bottom edge without taking part in its layout, and the card's
 * hidden overflow cuts it to the rounded corners.
 */
const styles = createStyle({
  content: { paddingBottom: 24 },
  top: { paddingTop: 16, paddingHorizontal: 12 },
  card: {
    padding: 16,
    rowGap: 12,
    borderRadius: 8,
    backgroundColor: '$white',
    overflow: 'hidden',
  },
  row: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  name: { flex: 1, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '$ink' },
  address: { flex: 1, fontSize: 14, lineHeight: 20, fontWeight: 'bold', color: '$ink' },
  rule: { height: 0.5, backgroundColor: '$line' },
  area: { fontSize: 13, lineHeight: 19, color: '$inkSoft' },
  strip: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 4 },
});
