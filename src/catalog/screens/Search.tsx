/*
 * Puts together the search screen: header, sort and filter bars, the goods, and the bars at the
 * bottom. `SearchProvider` holds the arguments and the answers; the page inside it and the bars
 * read them through `useSearch` and change them through `setArgs`, which leads to new goods. State
 * that several parts share, such as what is unfolded, the layout and the draft of brands, is kept
 * in the page and handed down. Adding goods reports back to the page, so that the exchange bar can
 * wait and then refresh.
 */
import { useRoute } from '@react-navigation/native';
import { useState } from 'react';
import { View } from 'react-native';
import { Drawer } from '@/components/overlay/Drawer';
import { SafePage } from '@/components/page/SafePage';
import { createStyle } from '@/components/theme';
import type { FilterOption, SearchArgs } from '@/domain/goods/types';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { useExchange } from '@/domain/promotion/useExchange';
import { ActivityDescBanner } from '@/domain/search/ActivityDescBanner';
import { LayoutSwitch } from '@/domain/search/LayoutSwitch';
import { SearchCartBar } from '@/domain/search/SearchCartBar';
import { AnySearchHeader } from '@/domain/search/SearchHeaders';
import { SearchProvider, useSearch } from '@/domain/search/SearchProvider';
import { type ProductType, SearchResultList } from '@/domain/search/SearchResultList';
import { SearchResults } from '@/domain/search/SearchResults';
import { SORT_BAR_HEIGHT, SortBar } from '@/domain/search/SortBar';
import { heldKeys } from '@/domain/search/searchArgs';
import { readCustomer } from '@/domain/session/customer';
import { formatPrice } from '@/kernel/format';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';
import { isValidObject } from '@/kernel/utils';
import { getSearchVendorMinAmount } from '../api';
import { ExchangeBar } from '../components/ExchangeBar';
import { FilterDrawer } from '../components/FilterDrawer';
import { useDrawerWidths } from '../components/FilterDrawerSection';
import { FILTER_BAR_HEIGHT, QuickFilterBar, type Unfolded } from '../components/QuickFilterBar';

type Params = ScreenProps<'Search'>['route']['params'];

/** The results of a search for goods. */
export default function Search({ route }: ScreenProps<'Search'>) {
  // Links may bring any argument that the platform knows, not only what is declared.
  const { params: asked } = useRoute();
  // Read by subscription, so the customer is worked out again when the user in the store changes.
  const user = useCommonData((data) => data.user);
  return (
    <SearchProvider asked={asked} customer={readCustomer(route.params, user)}>
      <SearchPage params={route.params} />
    </SearchProvider>
  );
}

/**
 * Separate from `Search` because `useSearch` needs the provider above it. Of the bottom bars, the
 * cart's needs a login and `cartSearch`, and the exchange bar needs the promotion flag, loaded
 * goods and a loaded exchange.
 */
function SearchPage({ params }: { params: Params }) {
  const { brandIds, isFromPromotionActivit, activityType, isSearchWithVendor } = params;
  const { args, setArgs, rows, result, customer } = useSearch();
  const isLoggedIn = useCommonData(({ user }) => Boolean(user?.id));
  const [productType, setProductType] = useState<ProductType>('twoCol');
  const [unfolded, setUnfolded] = useUnfolded(args);
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  const { drawer: drawerWidth } = useDrawerWidths();
  // The link's brand is the first draft, so its chip is checked from the start. The function runs
  // on the first render only; later searches don't reset the draft.
  const [selectedBrandIds, setSelectedBrandIds] = useState(() => heldKeys(brandIds));
  const minAmount = useMinAmount(params.vendorIds);
  const allBrands = useFirstBrands(result?.brands);
  // Set by the list through `addCartChange` and read by the exchange bar, whose sum is about to
  // change.
  const [isWaiting, setWaiting] = useState(false);
  // The customer is passed for a proxy order only; `customerId` goes along in either case.
  // `reload` is handed to the list so that adding goods can renew the state of the exchange.
  const { value: exchange, reload: refreshExchange } = useExchange({
    activityId: params.promotionActivityId,
    customer: params.cartSourceType === 'proxyOrder' ? customer : undefined,
    customerId: params.customerId,
  });

  useOnShow(() => {
    getIntegralAndToast(IntegralTaskCode.search);
    // Prices and cart buttons follow the newest certification.
    if (store.get('user')?.id) store.reload('authUser');
  });

  return (
    <SafePage style={styles.page}>
      <AnySearchHeader {...params} />
      <SearchResults
        bars={
          <>
            <SortBar
              sort={args.sort}
              menuTop={SORT_BAR_HEIGHT + FILTER_BAR_HEIGHT}
              onSort={(sort) => setArgs({ sort })}
              menu={[unfolded === 'orders', (isOpen) => setUnfolded(isOpen ? 'orders' : undefined)]}
            >
              <LayoutSwitch productType={productType} onChange={setProductType} />
            </SortBar>
            <QuickFilterBar
              unfolded={unfolded}
              setUnfolded={setUnfolded}
              setDrawerVisible={setDrawerOpen}
              allBrands={allBrands}
              selectedBrandIds={selectedBrandIds}
              setSelectedBrandIds={setSelectedBrandIds}
              brandIds={brandIds}
            />
          </>
        }
      >
        <Terms params={params} minAmount={minAmount} />
        <View style={styles.gap} />
        <SearchResultList
          productType={productType}
          isAddCart={isLoggedIn}
          addCartChange={setWaiting}
          refreshBottomBtn={refreshExchange}
          isFromPromotionActivit={isFromPromotionActivit}
          activityType={activityType}
          isSearchWithVendor={isSearchWithVendor}
        />
      </SearchResults>
      {params.searchType === 'cartSearch' && isLoggedIn && <SearchCartBar />}
      {isFromPromotionActivit && rows.length > 0 && exchange && (
        <ExchangeBar activity={exchange} activityType={activityType} isWaiting={isWaiting} />
      )}
      <Drawer
        open={isDrawerOpen}
        onOpenChange={setDrawerOpen}
        width={drawerWidth}
        accessibilityLabel="筛选"
      >
        <FilterDrawer setDrawerVisible={setDrawerOpen} brandIds={brandIds} />
      </Drawer>
    </SafePage>
  );
}

/** What is unfolded over the goods. It folds up once the search changes, to show the new goods. */
function useUnfolded(args: SearchArgs) {
  const [unfolded, setUnfolded] = useState<Unfolded>();
  const [asked, setAsked] = useState(args);
  // State is set during the render, so React starts over before the old panel is shown over new
  // goods. `setAsked` is what ends this: without it the comparison would fail each time and the
  // render would loop. `args` is compared by identity, so it must stay the same object while the
  // search is unchanged.
  if (asked !== args) {
    setAsked(args);
    setUnfolded(undefined);
  }
  return [unfolded, setUnfolded] as const;
}

/** The brands of the first answer. They stay on offer, though filtered answers name fewer. */
function useFirstBrands(brands: FilterOption[] = []): FilterOption[] {
  const [first, setFirst] = useState(brands);
  // Runs until an answer names some brand, then never again. If the first answer has five brands
  // and a filtered one two, all five stay on offer; an answer without brands doesn't count as the
  // first.
  if (!first.length && brands.length) setFirst(brands);
  return first;
}

/** A vendor's minimum order in fen; 0 until it is known. */
function useMinAmount(vendorIds: string | undefined): number {
  // Without a vendor nothing is requested and the amount stays 0. It is loaded anew when the
  // vendor changes or the screen is shown again.
  const { value: vendor } = useRecord(
    () => (isValidObject(vendorIds) ? getSearchVendorMinAmount(vendorIds) : undefined),
    [vendorIds],
    { reloadOnShow: true },
  );
  return vendor?.result?.minAmount ?? 0;
}

/** A line above the goods: what the promotion offers, or the vendor's minimum order. */
function Terms({ params, minAmount }: { params: Params; minAmount: number }) {
  const { activityDesc, activityType, promotionActivityId, makeupType } = params;
  // The vendor's minimum comes first, so an `activityDesc` is not shown beside it.
  if (params.isSearchWithVendor)
    return <ActivityDescBanner activityDesc={`起售金额${formatPrice(minAmount)}元`} />;
  // A description alone isn't enough; the search must also have been opened for a promotion or
  // with a `makeupType`.
  if (!isValidObject(activityDesc) || !(promotionActivityId || makeupType)) return null;
  // For the exchange for new customers `activityDesc` is only the sum to reach.
  const isSum = activityType === 2 && !Number.isNaN(Number(activityDesc));
  // With type 2, `100` becomes 活动商品满100元，可换购商品, while a text that is no number is shown as it
  // stands. With type 3 even `100` is left unchanged.
  const text = isSum ? `活动商品满${activityDesc}元，可换购商品` : activityDesc;
  return <ActivityDescBanner activityDesc={text} />;
}

const styles = createStyle({
  page: { backgroundColor: '$white' },
  gap: { height: 12 },
});
