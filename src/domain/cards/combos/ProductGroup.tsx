/*
 * Loads the goods of one group and lists them in a modal. `ProductGroup` is only the frame, while
 * `Goods` asks through `useRecord` and draws the answer inside `RecordPlace`.
 */
import { ScrollView } from 'react-native';
import { CommonModal } from '@/components/overlay/CommonModal';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { queryChildrenList } from '@/domain/goods/api';
import { readOperatorInfo } from '@/domain/session/operatorInfo';
import { SafeBottomInset } from '@/kernel/constants';
import { useRecord } from '@/kernel/useRecord';
import { GoodsItem } from './PPDSGoodsList';
import type { ComboComponent } from './types';

type Props = { visible: boolean; itemId: number; onCancel: () => void };

/** Tells what is in a goods group that is known by its id only. */
export const ProductGroup = ({ visible, itemId, onCancel }: Props) => (
  <CommonModal visible={visible} title="商品组合" onClose={onCancel}>
    <Goods itemId={itemId} />
  </CommonModal>
);

/** Asked for anew each time the sheet opens. */
function Goods({ itemId }: { itemId: number }) {
  // The operator has to be read first, because the seller's id is part of the question. `itemId`
  // in the list of dependencies has another group loaded when the id changes.
  const record = useRecord(async () => {
    const { sellerId } = await readOperatorInfo();
    return queryChildrenList<ComboComponent>({ itemId, operatorId: sellerId ?? '' });
  }, [itemId]);
  // `isOfGift` shows the prices to every viewer. As no `onPress` is given, the rows can't be
  // opened from here.
  return (
    <RecordPlace record={record}>
      {(goods) => (
        <ScrollView contentContainerStyle={styles.rows}>
          {goods.map((one) => (
            <GoodsItem key={one.id} data={one} isOfGift />
          ))}
        </ScrollView>
      )}
    </RecordPlace>
  );
}

const styles = createStyle({
  rows: { paddingHorizontal: 12, paddingBottom: 12 + SafeBottomInset, rowGap: 12 },
});
