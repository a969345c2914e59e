import { formatPrice } from '@/kernel/format';
import type { ScreenProps } from '@/kernel/routes';
import { getGoodsList } from '../api';
import { AddPage } from '../components/AddPage';

/** Adds goods to an activity, each with all of its SKUs. */
export default function ActivityAddGoods({ route }: ScreenProps<'ActivityAddGoods'>) {
  const { operatorIds, data = [], setData } = route.params;
  return (
    <AddPage
      title="添加商品"
      load={(search) => getGoodsList({ ...search, operatorIds })}
      chosen={data}
      textsOf={({ id, name, minPrice, maxPrice }) => ({
        id,
        name,
        price: `¥${formatPrice(minPrice)}~${formatPrice(maxPrice)}`,
      })}
      onTick={(row) => {
        // What was chosen before keeps the prices that were typed for it.
        const entry = data.find(({ id }) => id === row.id) ?? row;
        return { ...entry, skus: entry.skus.map((sku) => ({ ...sku, select: true })) };
      }}
      onConfirm={setData}
    />
  );
}
