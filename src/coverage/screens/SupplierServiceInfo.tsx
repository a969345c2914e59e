import { useState } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { PullToRefresh } from '@/components/page/PullToRefresh';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { SalesCards } from '@/dashboard/components/SalesCards';
import { PulledPage, usePulling } from '@/dashboard/lib/pulling';
import { ProviderMark } from '@/domain/supplier/ProviderMark';
import { SupplierTabs } from '@/domain/supplier/SupplierTabs';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getSupplierServiceInfo } from '../api';
import { SupplierServiceBasicInfo } from '../components/SupplierServiceBasicInfo';

const tabs = ['业绩总览', '基础信息'];
const SALES = 0;

/** A regional operator with whom the supplier works: what sells through him, and what is agreed. */
export default function SupplierServiceInfo({ route }: ScreenProps<'SupplierServiceInfo'>) {
  const { vendorPartnershipId, operatorId } = route.params;
  const detail = useRecord(
    () => getSupplierServiceInfo(vendorPartnershipId),
    [vendorPartnershipId],
  );
  const [tab, setTab] = useState(SALES);
  const { parts, reloadParts } = usePulling();
  const area = detail.value?.areaDetailInfo;
  return (
    <SafePage>
      <Header title="服务商详情" headerStyle={styles.header} />
      <ScrollView
        stickyHeaderIndices={[1]}
        refreshControl={
          <PullToRefresh onRefresh={() => Promise.all([detail.reload(), reloadParts()])} />
        }
        contentContainerStyle={styles.content}
      >
        <GradientView isVertical start="#EFF8FF" end="#DFECFF" style={styles.card}>
          {area ? (
            <>
              <ProviderMark status={area.status} />
              <Text numberOfLines={2} style={styles.name}>
                {area.name}
              </Text>
            </>
          ) : null}
        </GradientView>
        <SupplierTabs titles={tabs} chosen={tab} onChoose={setTab} />
        {tab === SALES ? (
          <PulledPage value={parts}>
            <SalesCards operatorId={operatorId} />
          </PulledPage>
        ) : (
          <View style={styles.place}>
            <RecordPlace record={detail}>
              {(value) => <SupplierServiceBasicInfo detailData={value} />}
            </RecordPlace>
          </View>
        )}
      </ScrollView>
    </SafePage>
  );
}

const styles = createStyle({
  header: { backgroundColor: '$white' },
  content: { paddingBottom: 12 },
  card: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 16,
  },
  name: { flex: 1, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '$ink' },
  place: { minHeight: 320 },
});
