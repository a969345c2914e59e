/*
 * Shows what one store ordered, each order as a box with its time and a small table of SKUs.
 * LoadedOrders fetches the orders, passes them to its parent through onLoad and draws them with
 * ItemOrders, which a parent that already holds the orders can use directly. Orders and SKUs
 * appear in the sequence in which they arrive, as nothing is sorted here.
 */
import { Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { RecordPlace } from '@/components/page/RecordPlace';
import { createStyle } from '@/components/theme';
import { formatDate, formatPrice } from '@/kernel/format';
import { useRecord } from '@/kernel/useRecord';
import type { ItemOrder } from '../goodsApi';

type LoadedProps = {
  load: () => Promise<ItemOrder[] | null>;
  /** Gets the orders, to keep them for the next time that the store is opened. */
  onLoad: (orders: ItemOrder[]) => void;
};

/** Loads the orders of a store when it is opened first. */
export function LoadedOrders({ load, onLoad }: LoadedProps) {
  // The parent gets the orders before the record does. If load rejects, onLoad isn't reached, so a
  // failure is never kept as a result.
  const orders = useRecord(async () => {
    // A null answer becomes an empty list. The parent therefore keeps "no orders" as a result too,
    // and the text for an empty list shows instead of a table.
    const found = (await load()) ?? [];
    onLoad(found);
    return found;
  }, []);
  return (
    <View style={styles.place}>
      <RecordPlace record={orders}>
        {(found) =>
          found.length ? <ItemOrders orders={found} /> : <Text style={styles.none}>暂无订单</Text>
        }
      </RecordPlace>
    </View>
  );
}

/** A store's orders of these goods, the newest first. */
export const ItemOrders = ({ orders }: { orders: ItemOrder[] }) => (
  <View style={styles.orders}>
    {orders.map(({ createdAt, skuList }, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: they have no number, and stay as they are
      <View key={at} style={styles.order}>
        <View style={styles.time}>
          <Icon type="ic-time" size={14} color="#999" />
          <Text style={styles.note}>{`下单时间：${formatDate(createdAt)}`}</Text>
        </View>
        <Row texts={['规格', '单价', '数量']} style={styles.title} />
        {skuList.map(({ attrs, basePrice, quantity }, line) => (
          <Row
            // biome-ignore lint/suspicious/noArrayIndexKey: as above
            key={line}
            texts={[
              attrs?.map(({ attrVal }) => attrVal).join('、') || '规格：默认',
              `￥${formatPrice(basePrice)}`,
              `${quantity}`,
            ]}
            style={styles.value}
          />
        ))}
      </View>
    ))}
  </View>
);

/**
 * Serves for the headings as well as for the SKUs. Both share the widths 2:1:1, which keeps the
 * columns in line without a real table.
 */
const Row = ({ texts: [name, price, count], style }: RowProps) => (
  <View style={styles.row}>
    <Text style={[style, styles.wide]}>{name}</Text>
    <Text style={[style, styles.narrow]}>{price}</Text>
    <Text style={[style, styles.narrow]}>{count}</Text>
  </View>
);
/**
 * The texts stand in the order of the columns: specification, unit price, quantity. The tuple
 * makes a missing or additional column a type error.
 */
type RowProps = { texts: [string, string, string]; style: object };

const styles = createStyle({
  place: { minHeight: 80 },
  none: { paddingBottom: 16, fontSize: 13, textAlign: 'center', color: '$inkFaint' },
  orders: { rowGap: 12, paddingBottom: 12 },
  order: { borderWidth: 1, borderColor: '$line', borderRadius: 6, overflow: 'hidden' },
  time: {
    flexDirection: 'row',
    alignItems: 'center',
    columnGap: 6,
    paddingHorizontal: 8,
    backgroundColor: '$fill',
  },
  note: { flex: 1, fontSize: 13, lineHeight: 32, color: '$inkSoft' },
  row: { flexDirection: 'row', paddingHorizontal: 8, paddingVertical: 6, columnGap: 8 },
  wide: { flex: 2 },
  narrow: { flex: 1, textAlign: 'right' },
  title: { fontSize: 13, lineHeight: 18, color: '$inkFaint' },
  value: { fontSize: 13, lineHeight: 18, color: '$ink' },
});
