/*
 * Lists customer stores, filtered by a name from the search bar, and hands the chosen one to the
 * price lookup. A submitted name becomes the query of the paging, which loads the stores page by
 * page. Pressing a card either passes the store's id and name on through lookUp or, for a store
 * without prices of its own, explains why it can't be chosen.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { CardTitle, PressCard } from '@/components/button/PressCard';
import { SearchBarHeader } from '@/components/form/SearchBarHeader';
import { ListPage } from '@/components/list/ListPage';
import { usePagedList } from '@/components/list/usePagedList';
import { toast } from '@/components/overlay/toast';
import { createStyle, whiteCard } from '@/components/theme';
import { writeParam } from '@/kernel/param';
import type { ScreenProps } from '@/kernel/routes';
import { ChannelPill } from '../components/ChannelPill';
import { type CustomerStore, getCustomerStores } from '../goodsApi';
import { lookUp } from '../lib/lookUp';
import { hasOwnPrices } from '../lib/stores';

/** Lets a salesman choose the customer whose prices he looks up. */
export default function CustormList({ navigation }: ScreenProps<'CustormList'>) {
  // Empty at first, which asks for the stores without a name to filter by.
  const [name, setName] = useState('');
  const paging = usePagedList({
    // The name is used both in the request and in the query below, so the two must stay in step: a
    // filter left out of the query would not mark the loaded rows as outdated.
    load: ({ pageNo }) => getCustomerStores(name, pageNo),
    query: [name],
  });

  function choose(store: CustomerStore) {
    // Returning here keeps the user on the list, so another store can be chosen at once.
    if (!hasOwnPrices(store)) return toast.info('请先绑定SD,在查询客户报价');
    const { id, shopName } = store;
    // The id travels twice: alone as authId, and within item together with the name, so that the
    // lookup can show the name without asking for it.
    lookUp(navigation, { authId: id, item: writeParam({ id, shopName }) });
  }

  // The total reads "--" until there is an answer, as a 0 would claim that no stores were found.
  return (
    <ListPage
      header={<SearchBarHeader placeholder="请输入门店名称" onSearch={setName} />}
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => <StoreCard store={item} onPress={() => choose(item)} />}
    >
      <Text style={styles.total}>{`门店数合计: ${paging.answer ? paging.total : '--'}`}</Text>
    </ListPage>
  );
}

/**
 * The SD mark depends on the same test as choose, so the marked stores are exactly those that can
 * be chosen.
 */
const StoreCard = ({ store, onPress }: { store: CustomerStore; onPress: () => unknown }) => (
  <PressCard style={styles.card} onPress={onPress}>
    <View style={styles.top}>
      {hasOwnPrices(store) ? <Text style={styles.mark}>SD</Text> : null}
      <CardTitle name={store.shopName} style={styles.name}>
        <Text numberOfLines={2} style={styles.nameText}>
          {store.shopName}
        </Text>
      </CardTitle>
      {store.channelName ? <ChannelPill name={store.channelName} /> : null}
    </View>
    <Text style={styles.text}>{store.tel}</Text>
    <Text style={styles.text}>{store.address}</Text>
  </PressCard>
);

const styles = createStyle({
  total: { marginTop: 12, marginHorizontal: 12, fontSize: 14, color: '$inkSoft' },
  card: { ...whiteCard, padding: 12, rowGap: 4 },
  top: { flexDirection: 'row', alignItems: 'flex-start', columnGap: 8 },
  mark: {
    flexShrink: 0,
    paddingHorizontal: 4,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    lineHeight: 22,
    fontWeight: '600',
    color: '$white',
    backgroundColor: '$primaryColor',
  },
  name: { flex: 1 },
  nameText: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: '$ink' },
  text: { fontSize: 14, lineHeight: 20, color: '$inkSoft' },
});
