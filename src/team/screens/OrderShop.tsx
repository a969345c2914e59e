import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle, whiteCard } from '@/components/theme';
import { nameWithCount } from '@/kernel/format';
import { quietly } from '@/kernel/request';
import type { ScreenProps } from '@/kernel/routes';
import { within } from '@/kernel/utils';
import { ItemOrders, LoadedOrders } from '../components/ItemOrders';
import {
  getStatisticItemOrderStores,
  getStatisticItemOrderStoresDetail,
  type ItemOrder,
} from '../goodsApi';

/** How long the list waits for the orders of the first store. */
const PATIENCE = 2000;

/** The stores that have ordered these goods, with the date, quantity and price of each order. */
export default function OrderShop({ route }: ScreenProps<'OrderShop'>) {
  const { itemId } = route.params;
  /** Which stores the user has opened or closed. Without an entry, only the first one is open. */
  const [turned, setTurned] = useState<Readonly<Record<number, boolean>>>({});
  const [orders, setOrders] = useState<Readonly<Record<number, ItemOrder[]>>>({});
  const ordersOf = (id: number) => quietly(() => getStatisticItemOrderStoresDetail(id, itemId));
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      const stores = await getStatisticItemOrderStores(itemId, pageNo);
      if (pageNo > 1) return stores;
      // The first store is open, so its orders load with the list: later ones would push the others down.
      const first = stores.data[0]?.buyerAuthId;
      const found = first && (await within(PATIENCE, ordersOf(first)).catch(() => undefined));
      setOrders(found ? { [first]: found } : {});
      return stores;
    },
    query: [itemId],
  });
  const isOpen = (id: number) => turned[id] ?? id === paging.rows[0]?.buyerAuthId;

  return (
    <ListPage
      title={nameWithCount('下单门店', paging.answer && paging.total)}
      paging={paging}
      idOf={({ buyerAuthId }) => buyerAuthId}
      // Rows are drawn again only for new data.
      extraData={[turned, orders]}
      renderItem={({ item: { buyerAuthId: id, buyerShopName: name } }) => {
        const known = orders[id];
        return (
          <View style={styles.card}>
            <Pressable
              accessibilityRole="button"
              aria-expanded={isOpen(id)}
              style={styles.head}
              onPress={() => setTurned({ ...turned, [id]: !isOpen(id) })}
            >
              <Text numberOfLines={2} style={styles.name}>
                {name}
              </Text>
              <Icon
                type={isOpen(id) ? 'ic-zorva-shang1' : 'ic-zorva-xia1'}
                size={12}
                color="#999"
              />
            </Pressable>
            {!isOpen(id) ? null : known?.length ? (
              <ItemOrders orders={known} />
            ) : (
              <LoadedOrders
                load={() => getStatisticItemOrderStoresDetail(id, itemId)}
                onLoad={(found) => setOrders((all) => ({ ...all, [id]: found }))}
              />
            )}
          </View>
        );
      }}
    />
  );
}

const styles = createStyle({
  card: { ...whiteCard, paddingHorizontal: 12 },
  head: { flexDirection: 'row', alignItems: 'center', minHeight: 48, columnGap: 8 },
  name: { flex: 1, fontSize: 15, lineHeight: 21, fontWeight: '600', color: '$ink' },
});
