/*
 * Searches shops page by page and acts on the one that is tapped. The name from the header is
 * state and part of the list's query, so a new name leads to a new load, to which the operator and
 * the salesman are added. A tap first checks the province and then goes to openShop with the
 * purpose from the route. If the province is missing, a dialog offers to complete the address,
 * which takes the same way as the link on the card.
 */
import { useState } from 'react';
import { Text } from 'react-native';
import { SearchBarHeader } from '@/components/form/SearchBarHeader';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { Empty } from '@/components/page/Empty';
import { Picture } from '@/components/picture/Picture';
import { createStyle } from '@/components/theme';
import { cellAction } from '@/domain/links/links';
import type { ScreenProps } from '@/kernel/routes';
import { store } from '@/kernel/store';
import { type AreaShop, getAreaShopList } from '../api';
import { ShopCard } from '../components/ShopCard';
import { openShop } from '../lib/openShop';

/** Lets a salesman choose a shop: to order for it, to see its old orders, or to read its papers. */
export default function ShopSearchPage({ route }: ScreenProps<'ShopSearchPage'>) {
  const { isValetOrder = false } = route.params;
  const modal = useModal();
  const [name, setName] = useState('');
  const paging = usePagedList({
    load: async ({ pageNo }) => {
      // For papers, all shops of the operator are searched: too many to list them without a name.
      if (!isValetOrder && !name) return { data: [], total: 0 };
      const [user, shop] = await Promise.all([store.know('user'), store.know('authUser')]);
      // Only in ordering mode is the list limited to the salesman's own shops; otherwise his id is
      // left out of the query's filter.
      const salesManId = (isValetOrder && user?.id) || '';
      return getAreaShopList({ name, sellerId: shop?.sellerId, pageNo, salesManId });
    },
    query: [name, isValetOrder],
    reloadOnShow: true,
  });

  const completeAddress = ({ id }: AreaShop) => cellAction(id, 'address');
  function choose(shop: AreaShop) {
    if (shop.provinceId) return openShop(shop, route.params);
    modal.showMid({
      content: (
        <ConfirmDialog
          content="请先完善地址后，再操作代客下单"
          leftText="稍后再说"
          rightText="完善地址"
          rightClick={() => completeAddress(shop)}
        />
      ),
    });
  }

  // The total is compared with zero so that an empty list yields false and not the number 0, which
  // React Native cannot render outside a Text.
  return (
    <ListPage
      header={<SearchBarHeader placeholder="请输入门店名称" onSearch={setName} />}
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => (
        <ShopCard
          shop={item}
          onPress={() => choose(item)}
          onCompleteAddress={() => completeAddress(item)}
        />
      )}
      empty={<NoShop />}
    >
      {paging.total > 0 && <Text style={styles.total}>{`门店数合计：${paging.total}`}</Text>}
    </ListPage>
  );
}

/**
 * It is also what the list has to show for papers before a name is given, as the load then returns
 * no rows.
 */
const NoShop = () => (
  <Empty
    imgOpt={{ imgEle: <Picture name="store_empty" style={styles.picture} /> }}
    emptyLabel="没有搜索到店铺哦~"
  />
);

const styles = createStyle({
  total: { marginTop: 12, marginHorizontal: 12, fontSize: 14, color: '$inkSoft' },
  picture: { width: 120, height: 120 },
});
