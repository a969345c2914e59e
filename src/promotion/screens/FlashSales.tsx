/*
 * Shows the flash sales of one operator. The sale periods and the pictures with the rules are
 * loaded apart from each other, and only the periods are the record of the page; the pictures may
 * come later, which the banner learns from `isLoading`. Pulling to refresh loads both again and
 * ends when both are done.
 */
import { Pressable, Text } from 'react-native';
import { RecordPage } from '@/components/page/RecordPage';
import { createStyle } from '@/components/theme';
import { usePosition } from '@/domain/area/position';
import { getActivyImage } from '@/domain/goods/api';
import { getPPDSList } from '@/domain/promotion/salePeriods';
import { useRules } from '@/domain/promotion/useRules';
import type { ScreenProps } from '@/kernel/routes';
import { useRecord } from '@/kernel/useRecord';
import { DealHeader } from '../components/DealHeader';
import { SalePeriods } from '../components/SalePeriods';

/** Goods that are cheaper for some hours, period by period. */
export default function FlashSales({ route }: ScreenProps<'FlashSales'>) {
  const { value = 0 } = route.params;
  const position = usePosition();
  // An operator named in the route goes before the one of the user's position. When the result
  // changes, the periods load anew.
  const operatorId = route.params.operatorId ?? position.operatorId;
  // Without an operator no request is made, and the page gets an empty list.
  const periods = useRecord(() => (operatorId ? getPPDSList(operatorId) : []), [operatorId]);
  const images = useRecord(() => getActivyImage({ type: 1 }), []);
  const openRules = useRules(images.value?.rule);
  return (
    <RecordPage
      record={periods}
      scrolls={false}
      style={styles.page}
      header={
        <DealHeader
          title="限时特惠"
          ground={images.value?.backImage}
          rightContent={
            <Pressable accessibilityRole="button" hitSlop={10} onPress={openRules}>
              <Text style={styles.rules}>活动规则</Text>
            </Pressable>
          }
        />
      }
    >
      {(found) => (
        <SalePeriods
          periods={found}
          first={value}
          operatorId={operatorId}
          banner={{ source: images.value?.mainImage, isLoading: images.loading }}
          onRefresh={() => Promise.all([periods.reload(), images.reload()])}
        />
      )}
    </RecordPage>
  );
}

const styles = createStyle({
  page: { backgroundColor: '#E02F3A' },
  rules: { fontSize: 14, color: '$white' },
});
