import { Text, View } from 'react-native';
import { createStyle } from '@/components/theme';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import type { InventoryRow } from '../goodsApi';

/** The stock at an operator, and the number below which the supplier is warned. */
export type Stock = Pick<InventoryRow, 'realQuantity' | 'warningQuantity'>;

const fields = [
  { name: 'realQuantity', label: '实际库存' },
  { name: 'warningQuantity', label: '预警库存' },
] as const;

const anyCount = { min: 0, step: 1, max: Number.MAX_SAFE_INTEGER };

type Props = { stock: Stock; onChange: (change: Partial<Stock>) => void };

export const StockSteppers = ({ stock, onChange }: Props) =>
  fields.map(({ name, label }) => (
    <View key={name} style={styles.row}>
      <Text style={styles.label}>{label}</Text>
      <QuantityStepper
        label={label}
        quantity={stock[name] ?? 0}
        rules={anyCount}
        onRefuse={null}
        onChange={(quantity, isTyping) => {
          // Leaving a field reports its number again: that is no change.
          if (isTyping || quantity !== (stock[name] ?? 0)) onChange({ [name]: quantity });
        }}
      />
    </View>
  ));

const styles = createStyle({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  label: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
});
