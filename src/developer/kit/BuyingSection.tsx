import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { getSearchResult } from '@/domain/goods/api';
import { CartButton } from '@/domain/goods/CartButton';
import { QUICK_BUY_EVENT } from '@/domain/goods/events';
import type { MallGoodsItem } from '@/domain/goods/types';
import { deviceEvents } from '@/kernel/events';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';

/** Goods of every kind: several SKUs with one attribute or two, a presale, sold out, one SKU. */
const WORDS = ['汽水', '预售', '牛奶', '罐头'];

/** What happens at the cart button of a list, in all its cases. */
export function BuyingSection() {
  const quantity = useCommonData(({ cartCount }) => cartCount?.quantity ?? 0);
  const { value: goods = [] } = useRecord(async () => {
    const found = await Promise.all(
      WORDS.map((keyword) => getSearchResult({ keyword, pageSize: 5 })),
    );
    return found.flatMap(({ entities }) => entities.data);
  }, []);
  return (
    <View style={styles.page}>
      <Text style={styles.title}>{`购物车共 ${quantity} 件`}</Text>
      {goods.map((item) => (
        <Row key={item.id} item={item} />
      ))}
    </View>
  );
}

const Row = ({ item }: { item: MallGoodsItem }) => (
  <View style={styles.row}>
    <Text style={styles.name} numberOfLines={1}>
      {item.name}
    </Text>
    <KitButton size="small" onPress={() => deviceEvents.emit(QUICK_BUY_EVENT, item)}>
      事件
    </KitButton>
    <CartButton goods={item} />
  </View>
);

const styles = createStyle({
  page: { padding: 16, backgroundColor: '$white' },
  title: { marginBottom: 8, fontSize: 16, fontWeight: '600', color: '$colorText' },
  row: { flexDirection: 'row', alignItems: 'center', height: 48, columnGap: 12 },
  name: { flex: 1, fontSize: 14, color: '$colorText' },
});
