/*
 * Holds a draft stock that the steppers change piece by piece, and hands it to the parent when the
 * user confirms. Nothing leaves the dialog on cancel.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { AlertModal } from '@/components/overlay/AlertModal';
import { createStyle } from '@/components/theme';
import { type Stock, StockSteppers } from './StockSteppers';

const first: Stock = { realQuantity: 1, warningQuantity: 1 };

type Props = { visible: boolean; onClose: () => void; onAffirm: (stock: Stock) => void };

/** Asks for one stock that several operators are to have. */
export function BatchStockDialog({ visible, onClose, onAffirm }: Props) {
  const [stock, setStock] = useState(first);
  // Both ways out end here. The component can stay mounted while it is hidden, so without the
  // reset the next opening would show the numbers left from the last one instead of 1 and 1.
  function close() {
    setStock(first);
    onClose();
  }
  return (
    <AlertModal
      visible={visible}
      title="批量设置库存"
      affirmText="保存"
      content={
        <View style={styles.content}>
          <StockSteppers stock={stock} onChange={(change) => setStock({ ...stock, ...change })} />
        </View>
      }
      onAffirm={() => {
        onAffirm(stock);
        close();
      }}
      onCancel={close}
    />
  );
}

const styles = createStyle({ content: { paddingHorizontal: 20, rowGap: 12 } });
