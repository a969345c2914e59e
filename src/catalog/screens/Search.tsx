import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { Icon } from '@/components/icons/Icon';
import { Drawer } from '@/components/overlay/Drawer';
import { Empty } from '@/components/page/Empty';
import { LoadFailure } from '@/components/page/LoadFailure';
import { SafePage } from '@/components/page/SafePage';
import { Picture } from '@/components/picture/Picture';
import { LoaderSearchResult } from '@/components/skeleton/loaders';
import { createStyle } from '@/components/theme';
import type { FilterOption } from '@/domain/goods/types';
import { getIntegralAndToast, IntegralTaskCode } from '@/domain/promotion/integral';
import { formatPrice } from '@/kernel/format';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { isValidObject } from '@/kernel/utils';
import { ActivityDescBanner } from '../components/ActivityDescBanner';
import { ExchangeBar } from '../components/ExchangeBar';
import { FilterDrawer } from '../components/FilterDrawer';
import { DRAWER_WIDTH } from '../components/FilterDrawerSection';
import { FILTER_BAR_HEIGHT, QuickFilterBar } from '../components/QuickFilterBar';
import { SearchCartBar } from '../components/SearchCartBar';
import { AnySearchHeader } from '../components/SearchHeaders';
import { SearchProvider, useSearch } from '../components/SearchProvider';
import { type ProductType, SearchResultList } from '../components/SearchResultList';
import { SORT_BAR_HEIGHT, SortBar } from '../components/SortBar';
import { heldKeys } from '../lib/searchArgs';
import { useExchange } from '../lib/useExchange';

type Params = ScreenProps<'Search'>['route']['params'];

/** The goods that one search finds. */
export default function Search({ route }: ScreenProps<'Search'>) {
  return (
    <SearchProvider>
      <SearchPage params={route.params} />
    </SearchProvider>
  );
}

function SearchPage({ params }: { params: Params }) {
  const { brandIds, isFromPromotionActivit, activityType, isSearchWithVendor } = params;
  const { args, setArgs, paging, rows, result, customer } = useSearch();
  const isLoggedIn = useCommonData(({ user }) => Boolean(user?.id));
  const [productType, setProductType] = useState<ProductType>('twoCol');
  const [isDrawerOpen, setDrawerOpen] = useState(false);
  const [selectedBrandIds, setSelectedBrandIds] = useState(() => heldKeys(brandIds));
  const allBrands = useFirstBrands(result?.brands);
  const [isWaiting, setWaiting] = useState(false);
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

  const isNew = paging.outdated || rows.length === 0;
  const content = () => {
    if (paging.failed && isNew)
      return <LoadFailure reason={paging.failure} onReload={paging.loadMore} />;
    if (!rows.length) return <NothingFound />;
    return (
      <>
        <Terms params={params} />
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
      </>
    );
  };

  return (
    <SafePage style={styles.page}>
      <AnySearchHeader {...params} />
      {paging.loading && isNew ? (
        <LoaderSearchResult />
      ) : (
        <View style={styles.body}>
          <SortBar
            sort={args.sort}
            menuTop={SORT_BAR_HEIGHT + FILTER_BAR_HEIGHT}
            onSort={(sort) => setArgs({ sort })}
          >
            <LayoutSwitch productType={productType} onChange={setProductType} />
          </SortBar>
          <QuickFilterBar
            setDrawerVisible={setDrawerOpen}
            allBrands={allBrands}
            selectedBrandIds={selectedBrandIds}
            setSelectedBrandIds={setSelectedBrandIds}
            brandIds={brandIds}
          />
          {content()}
        </View>
      )}
      {params.searchType === 'cartSearch' && isLoggedIn && <SearchCartBar />}
      {isFromPromotionActivit && rows.length > 0 && exchange && (
        <ExchangeBar activity={exchange} activityType={activityType} isWaiting={isWaiting} />
      )}
      <Drawer
        open={isDrawerOpen}
        onOpenChange={setDrawerOpen}
        width={DRAWER_WIDTH}
        accessibilityLabel="筛选"
      >
        <FilterDrawer setDrawerVisible={setDrawerOpen} brandIds={brandIds} />
      </Drawer>
    </SafePage>
  );
}

/** Narrower answers bring fewer brands: the first ones go on being offered. */
function useFirstBrands(brands: FilterOption[] = []): FilterOption[] {
  const [first, setFirst] = useState(brands);
  if (!first.length && brands.length) setFirst(brands);
  return first;
}

/** What is offered for the goods listed, or what an order from their vendor has to reach. */
function Terms({ params }: { params: Params }) {
  const { minAmount } = useSearch();
  const { activityDesc, activityType, promotionActivityId, makeupType } = params;
  if (params.isSearchWithVendor)
    return <ActivityDescBanner activityDesc={`起售金额${formatPrice(minAmount)}元`} />;
  if (!isValidObject(activityDesc) || !(promotionActivityId || makeupType)) return null;
  // The exchange for new customers names its sum alone.
  const isSum = activityType === 2 && !Number.isNaN(Number(activityDesc));
  const text = isSum ? `活动商品满${activityDesc}元，可换购商品` : activityDesc;
  return <ActivityDescBanner activityDesc={text} />;
}

type SwitchProps = { productType: ProductType; onChange: (type: ProductType) => void };

function LayoutSwitch({ productType, onChange }: SwitchProps) {
  const other = productType === 'twoCol' ? 'oneRow' : 'twoCol';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={other === 'oneRow' ? '单列显示' : '双列显示'}
      style={styles.layout}
      onPress={() => onChange(other)}
    >
      <Icon type={other} size={18} color="#4E5969" />
    </Pressable>
  );
}

const NothingFound = () => (
  <Empty
    style={styles.nothing}
    imgOpt={{ imgEle: <Picture name="goods_empty" style={styles.nothingPicture} /> }}
    emptyLabel={'搜索不到您要的结果\n换个关键词试试哦'}
  />
);

const styles = createStyle({
  page: { backgroundColor: '$white' },
  body: { flex: 1, backgroundColor: '$colorBackground' },
  gap: { height: 12 },
  layout: { width: 48, alignItems: 'center', justifyContent: 'center' },
  nothing: { justifyContent: 'flex-start', marginTop: 150 },
  nothingPicture: { width: 200, height: 160 },
});
