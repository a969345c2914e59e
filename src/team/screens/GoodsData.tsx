/*
 * Searches goods at the prices of one store or channel. The route parameters hold the word, store
 * and channel, and changing them is how other pages and the channel sheet steer this one. A
 * lookup, loaded once, tells whether the salesman chooses by channel or by store and supplies a
 * first store if the route names none. Store, word and channel then form the key and the request
 * of the search, and the store and channel also go to the result list for its prices.
 */
import { useState } from 'react';
import { Pressable, Text, View } from 'react-native';
import { SearchLinkHeader } from '@/components/form/SearchLink';
import { Icon } from '@/components/icons/Icon';
import { RecordPlace } from '@/components/page/RecordPlace';
import { SafePage } from '@/components/page/SafePage';
import { LoaderSearchResult } from '@/components/skeleton/loaders';
import { createStyle, themes } from '@/components/theme';
import { ActivityDescBanner } from '@/domain/search/ActivityDescBanner';
import { SearchCartBar } from '@/domain/search/SearchCartBar';
import { SearchProvider } from '@/domain/search/SearchProvider';
import { SearchResultList } from '@/domain/search/SearchResultList';
import { SearchResults } from '@/domain/search/SearchResults';
import { useShopName } from '@/domain/session/useShopName';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { ChannelSheet } from '../components/ChannelSheet';
import {
  BY_CHANNEL,
  getBindType,
  getChannelTree,
  getCustomerStores,
  getSearchResult,
} from '../goodsApi';
import { hasOwnPrices } from '../lib/stores';

/** The prices of goods for one of a salesman's customers, or for a channel. */
export default function GoodsData({ navigation, route }: ScreenProps<'GoodsData'>) {
  // What remains in offer describes a promotion or the kind of search. It goes to the search
  // provider as a whole, and it also decides on the banner and the cart bar.
  const { keyword, authId, item, channelId, ...offer } = route.params;
  const [isChoosing, setChoosing] = useState(false);
  const isLoggedIn = useCommonData(({ user }) => Boolean(user?.id));
  // The empty list of dependencies means that choosing another store or channel does not repeat
  // the lookup.
  const lookup = useRecord(loadLookup, []);
  const { isByChannel, isByStore, tree, firstStore } = lookup.value ?? {};
  // A store passed with its name wins over a bare id, and both win over the first store found.
  // With authId 7 and no item, the store is { id: 7 } even if the lookup finds store 3.
  const store = item ?? (authId ? { id: authId } : firstStore);
  // For a store known by its id alone the name passed here is undefined, so the header and the
  // result list depend on what the hook returns.
  const shopName = useShopName({ authId: store?.id, shopName: store?.shopName });
  // Built once and placed in one of two spots below. Without a word or channel, store 7 gives the
  // key "undefined 7 undefined"; choosing store 9 changes it and so discards the old results along
  // with the provider's state.
  const goods = (
    <SearchProvider
      // A new key starts a new search for each word, store and channel.
      key={`${keyword} ${store?.id} ${channelId}`}
      asked={offer}
      load={(args) => getSearchResult({ ...args, keyword, authId: store?.id, channelId })}
    >
      <SearchResults bars={null}>
        {offer.activityDesc && (offer.activityId || offer.makeupType) ? (
          <ActivityDescBanner activityDesc={offer.activityDesc} />
        ) : null}
        {isByStore && !store ? <NoStore /> : null}
        <View style={styles.gap} />
        <SearchResultList
          showOrderShop
          isAddCart={isLoggedIn}
          pricedFor={{ authId: store?.id, shopName, customerChannelId: channelId }}
        />
      </SearchResults>
    </SearchProvider>
  );

  // A store from the route lets the goods show at once, even if the lookup is slow or fails.
  // Without one they wait for it, since searching earlier would send a request without a store and
  // a second one when the first store arrives.
  return (
    <SafePage>
      <SearchLinkHeader
        text={keyword ?? '搜索'}
        label="搜索商品"
        onPress={() => NavigationService.navigate('SearchPagePop')}
      >
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={isByChannel ? '选择渠道' : `选择门店 ${shopName ?? ''}`.trim()}
          disabled={lookup.loading}
          hitSlop={12}
          style={styles.choice}
          onPress={() =>
            isByChannel ? setChoosing(true) : NavigationService.navigate('CustormList')
          }
        >
          <Text numberOfLines={1} style={styles.choiceText}>
            {isByChannel ? '渠道' : (shopName ?? '商店')}
          </Text>
          <Icon type="ic-zorva-xiala" size={10} color="#666" />
        </Pressable>
      </SearchLinkHeader>
      <View style={styles.body}>
        {store ? (
          goods
        ) : (
          <RecordPlace record={lookup} skeleton={<LoaderSearchResult />}>
            {() => goods}
          </RecordPlace>
        )}
      </View>
      {offer.searchType === 'cartSearch' && isLoggedIn ? <SearchCartBar /> : null}
      <ChannelSheet
        visible={isChoosing}
        tree={tree ?? []}
        chosen={channelId}
        onClose={() => setChoosing(false)}
        onChoose={(chosen) => {
          setChoosing(false);
          // setParams merges, so the word has to be set to undefined to go away; leaving it out
          // would keep it. Other parameters stay as they are.
          navigation.setParams({ channelId: chosen, keyword: undefined });
        }}
      />
    </SafePage>
  );
}

/** Whether the salesman's prices differ by channel or by store, and the channels or stores. */
async function loadLookup() {
  // A missing answer or type leads to neither choice by channel nor by store, so the goods are
  // searched without a store and without the notice about it.
  const type = (await getBindType())?.result?.sdPriceType;
  if (type === BY_CHANNEL) return { isByChannel: true, tree: (await getChannelTree()) ?? [] };
  // Asks for the first page without a name filter, and for nothing at all if there is no price
  // type.
  const stores = type ? (await getCustomerStores('', 1)).data : [];
  // The first store with prices of its own may be undefined. isByStore is kept beside it to tell
  // this case from having no price type, as the notice shows in this case alone.
  return { isByStore: Boolean(type), firstStore: stores.find(hasOwnPrices) };
}

/** Shown if none of the first stores has prices of its own, as others in the list may have. */
const NoStore = () => (
  <Pressable
    accessibilityRole="link"
    style={styles.noStore}
    onPress={() => NavigationService.navigate('CustormList')}
  >
    <Text style={styles.noStoreText}>未选择门店，价格仅供参考</Text>
    <Icon type="item-right-go-arrow" size={12} color={themes.$primaryColor} />
  </Pressable>
);

const styles = createStyle({
  body: { flex: 1 },
  gap: { height: 12 },
  noStore: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 40,
    paddingHorizontal: 12,
    backgroundColor: '#FDEFEF',
  },
  noStoreText: { fontSize: 14, color: '$primaryColor' },
  choice: { flexDirection: 'row', alignItems: 'center', maxWidth: 110, columnGap: 4 },
  choiceText: { flexShrink: 1, fontSize: 14, color: '$darkGray' },
});
