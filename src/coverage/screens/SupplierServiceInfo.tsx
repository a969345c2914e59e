/*
 * Shows one operator under two tabs, his sales and what was agreed with him. The two ids from the
 * route do separate work: vendorPartnershipId loads the detail, which feeds both the head and the
 * second tab, while operatorId goes to the sales cards. The cards don't depend on the detail, so
 * they can be shown while it is loading or has failed. Pulling down renews both sources.
 */
import { Text } from 'react-native';
import { GradientView } from '@/components/page/GradientView';
import { Header } from '@/components/page/Header';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import { PulledPage, usePulling } from '@/domain/figures/pulling';
import { SalesCards } from '@/domain/figures/SalesCards';
import { ProviderMark } from '@/domain/supplier/ProviderMark';
import { TabbedScroll } from '@/domain/supplier/TabbedScroll';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { getSupplierServiceInfo } from '../api';
import { SupplierServiceBasicInfo } from '../components/SupplierServiceBasicInfo';

/** A regional operator with whom the supplier works: what sells through him, and what is agreed. */
export default function SupplierServiceInfo({ route }: ScreenProps<'SupplierServiceInfo'>) {
  const { vendorPartnershipId, operatorId } = route.params;
  const detail = useRecord(
    () => getSupplierServiceInfo(vendorPartnershipId),
    [vendorPartnershipId],
  );
  // The cards load their own figures; parts goes to them through PulledPage, which lets a pull on
  // this page reach them.
  const { parts, reloadParts } = usePulling();
  // Undefined while the detail loads, after a failure, or when the answer has no such part. The
  // head then keeps its empty card, so the tabs below don't jump when the name arrives.
  const area = detail.value?.areaDetailInfo;
  // Both reloads start at once, and the promise given to onRefresh resolves when the slower one
  // has ended.
  return (
    <SafePage>
      <Header title="服务商详情" />
      <TabbedScroll
        head={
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
        }
        parts={[
          {
            title: '业绩总览',
            content: (
              <PulledPage value={parts}>
                <SalesCards operatorId={operatorId} />
              </PulledPage>
            ),
          },
          {
            title: '基础信息',
            content: (
              <RecordPlace record={detail}>
                {(value) => <SupplierServiceBasicInfo detailData={value} />}
              </RecordPlace>
            ),
          },
        ]}
        onRefresh={() => Promise.all([detail.reload(), reloadParts()])}
      />
    </SafePage>
  );
}

/**
 * The name may take two lines of 24, which is 48 and fits into the height of 80.
 */
const styles = createStyle({
  card: {
    height: 80,
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 8,
    paddingHorizontal: 16,
  },
  name: { flex: 1, fontSize: 17, lineHeight: 24, fontWeight: 'bold', color: '$ink' },
});
