import { Text } from 'react-native';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { createStyle } from '@/components/theme';
import { getAddressFromStorage } from '@/domain/area/area';
import { saveDeliverAddress } from '@/domain/area/saveDeliverAddress';
import { CartButton } from '@/domain/buying/CartButton';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { getSearchResult } from '@/domain/goods/api';
import { useRecord } from '@/kernel/useRecord';

const BEST_SELLERS = 10;

/**
 * The delivery area, which is known once `saveDeliverAddress` has ended. Calls whose answer depends on the
 * area have to send it, as `getItemDynamicInfo` does. A search doesn't.
 */
async function loadArea() {
  await saveDeliverAddress();
  return getAddressFromStorage();
}

/** An example to copy from: a list of goods with cart buttons, and an additional line for each. */
export default function ExampleGoods() {
  const { value: area } = useRecord(loadArea, [], { reloadOnShow: true });
  const paging = usePagedList({
    load: async ({ pageNo }) =>
      (await getSearchResult({ sort: BEST_SELLERS, pageNo, pageSize: 20 })).entities,
    query: [],
  });
  return (
    <ListPage
      title="示例：商品列表"
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item, index }) => (
        <HorizontalGoodsCard
          item={{ ...item, note: `销量第 ${index + 1} 名` }}
          wrapStyle={styles.card}
          showActivityLabel
          showCoupon
          isSearch
          extraContent={<CartButton goods={item} />}
        />
      )}
    >
      <Text style={styles.area}>
        {`配送至：${[area?.province, area?.city, area?.region].join(' ')}`}
      </Text>
    </ListPage>
  );
}

const styles = createStyle({
  area: {
    paddingVertical: 10,
    paddingHorizontal: 12,
    color: '$inkSoft',
    backgroundColor: '$white',
  },
  card: { marginTop: 8, marginHorizontal: 12 },
});
