import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { Text, View } from 'react-native';
import { KitButton } from '@/components/button/KitButton';
import { createStyle } from '@/components/theme';
import { CartButton } from '@/domain/buying/CartButton';
import { QUICK_BUY_EVENT } from '@/domain/buying/events';
import { QuantityStepper } from '@/domain/buying/QuantityStepper';
import { getSearchResult } from '@/domain/goods/api';
import type { MallGoodsItem } from '@/domain/goods/types';
import { MessageButton } from '@/domain/service/MessageIcon';
import { type Customer, readCustomer } from '@/domain/session/customer';
import { deviceEvents } from '@/kernel/events';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { SkuSheetSamples } from './SkuSheetSamples';

/**
 * Search words for goods of every kind: with several SKUs that have two attributes, or one and remarks; a
 * presale, a price cut, a limit for each order, sold out, for members, and plain ones.
 */
const WORDS = [
  '果味汽水',
  '鲜萃果茶',
  '年货礼盒纯牛奶',
  '午餐肉罐头',
  '喜糖混合装',
  '白酒',
  'NFC 鲜橙汁',
  '纯牛奶 250ml',
];

/**
 * The cart button of lists in all its cases. To see it as a salesman, add the customer to the address:
 * "&buyerId=20001&authId=30004".
 */
export function BuyingSection() {
  const [wanted, setWanted] = useState(18);
  const user = useCommonData(({ user }) => user);
  const customer = readCustomer(useRoute().params, user);
  const quantity = useCommonData(({ cartCount }) => cartCount?.quantity ?? 0);
  const { value: goods = [] } = useRecord(async () => {
    store.reload('cartCount');
    const found = await Promise.all(
      WORDS.map((keyword) => getSearchResult({ keyword, pageSize: 2 })),
    );
    return found.flatMap(({ entities }) => entities.data);
  }, []);
  return (
    <View style={styles.page}>
      <View style={styles.row}>
        <Text style={styles.title}>{`购物车共 ${quantity} 件`}</Text>
        <MessageButton />
      </View>
      <View style={styles.row}>
        <Text style={styles.name}>6 箱起订，按倍数叠加</Text>
        <QuantityStepper
          quantity={wanted}
          rules={{ min: 6, step: 6, max: 48 }}
          unit="箱"
          onChange={setWanted}
        />
      </View>
      <SkuSheetSamples customer={customer} />
      {goods.map((item) => (
        <Row key={item.id} item={item} customer={customer} />
      ))}
    </View>
  );
}

const Row = ({ item, customer }: { item: MallGoodsItem; customer?: Customer }) => (
  <View style={styles.row}>
    <Text style={styles.name} numberOfLines={1}>
      {item.name}
    </Text>
    <KitButton size="small" onPress={() => deviceEvents.emit(QUICK_BUY_EVENT, item)}>
      事件
    </KitButton>
    <CartButton goods={item} customer={customer} />
  </View>
);

const styles = createStyle({
  page: { padding: 16, backgroundColor: '$white' },
  title: { flex: 1, fontSize: 16, fontWeight: '600', color: '$colorText' },
  row: { flexDirection: 'row', alignItems: 'center', height: 48, columnGap: 12 },
  name: { flex: 1, fontSize: 14, color: '$colorText' },
});
