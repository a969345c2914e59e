/*
 * Decides what a link to a product shows. The operator and the customer are worked out from the
 * route, the position and the user, and `useItem` loads the goods for them. Until static data is
 * there, the page is a skeleton, a notice that the goods are gone or a failure with a reload;
 * after that, the status decides between the notice and the body, which reads the data from the
 * context.
 */
import { useEffect } from 'react';
import { Header } from '@/components/page/Header';
import { LoadFailure } from '@/components/page/LoadFailure';
import { SafePage } from '@/components/page/SafePage';
import { LoaderItemDetail } from '@/components/skeleton/loaders';
import { usePosition } from '@/domain/area/position';
import { leaveFootprint } from '@/domain/goods/footprints';
import { readCustomer, readPricedFor } from '@/domain/session/customer';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { ItemDetailBody } from '../components/ItemDetailBody';
import { UnavailableItemView } from '../components/UnavailableItemView';
import { DISABLED_ITEM_TYPE } from '../constants';
import { ItemDetailProvider } from '../lib/itemContext';
import { rememberAdvertisement } from '../lib/rememberAdvertisement';
import { useItem } from '../lib/useItem';

/** The page of one product. */
export default function ItemDetail({ route }: ScreenProps<'ItemDetail'>) {
  const { itemId, skuId, shareUserId, isFromVendor = false } = route.params;
  // Without an operator in the link, the page waits until the buyer's own one is known.
  const own = usePosition().operatorId;
  // An empty or missing own operator stays undefined; `Number` alone would turn it into 0 or NaN.
  const operatorId = route.params.operatorId ?? (own ? Number(own) : undefined);
  const { advChannel, code, shareType } = route.params;
  const user = useCommonData((data) => data.user);
  const customer = readCustomer(route.params, user);
  const pricedFor = readPricedFor(route.params, user);
  const page = useItem({ itemId, operatorId, skuId, pricedFor });
  const { value: staticData, loading, failure } = page.item;

  useEffect(() => {
    rememberAdvertisement(advChannel, code);
  }, [advChannel, code]);

  const isFound = staticData !== undefined;
  // Without a `shareType` the footprint names no sharer, even if the link has a `shareUserId`.
  const sharerId = shareType && shareUserId;
  // Depends on whether data is there, not on the data itself, so a reload that brings a new object
  // leaves no second footprint.
  useEffect(() => {
    if (isFound && operatorId) leaveFootprint(!user?.id, itemId, operatorId, sharerId);
  }, [isFound, user?.id, itemId, operatorId, sharerId]);

  if (!staticData) {
    if (loading) return <LoaderItemDetail />;
    // Goods count as gone only if an operator was asked and nothing failed.
    if (operatorId && !failure) return <UnavailableItemView />;
    // Without an operator there is nothing to load, so the position is read again; the time makes
    // each request a new value.
    const reload = () =>
      operatorId ? page.reload() : store.set('changedPosition', { refreshId: Date.now() });
    return (
      <SafePage>
        <Header title="商品详情" />
        <LoadFailure reason={failure} onReload={reload} />
      </SafePage>
    );
  }
  const { status, businessType = 0 } = staticData.itemInfo;
  const isForSale = status === 1 && !DISABLED_ITEM_TYPE.includes(businessType);
  if (!isForSale && !isFromVendor) return <UnavailableItemView status={status} />;

  return (
    <ItemDetailProvider
      value={{ staticData, dynamicData: page.dynamicData, customer, pricedFor, isFromVendor }}
    >
      <ItemDetailBody page={page} itemId={itemId} shareUserId={shareUserId} />
    </ItemDetailProvider>
  );
}
