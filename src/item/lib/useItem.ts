import { useEffect, useRef, useState } from 'react';
import { type AddressArea, getAddressFromStorage } from '@/domain/area/area';
import { saveDeliverAddress } from '@/domain/area/saveDeliverAddress';
import { getCommentSummary, getItemDynamicInfo, type ItemDynamicQuery } from '@/domain/goods/api';
import { getItemComboStaticInfo } from '@/domain/goods/itemData';
import { formatProviderDynamicData } from '@/domain/goods/shapeItem';
import type { ItemDynamicRender } from '@/domain/goods/types';
import type { PricedFor } from '@/domain/session/customer';
import { getWho } from '@/domain/session/who';
import { useNetInfo } from '@/kernel/netInfo';
import { useOnShow } from '@/kernel/page';
import { store } from '@/kernel/store';
import { useRecord } from '@/kernel/useRecord';

type Item = { itemId: number; operatorId?: number; skuId?: number; pricedFor?: PricedFor };

/**
 * All data of a product's page. The goods themselves load once. Price and stock belong to one SKU and one
 * delivery area, and load again when one of these changes.
 */
export function useItem({ itemId, operatorId, skuId, pricedFor }: Item) {
  const { authId, buyerId, customerChannelId } = pricedFor ?? {};

  const item = useRecord(
    async () => (await getItemComboStaticInfo(itemId, operatorId, false)).itemStaticData,
    [itemId, operatorId],
  );
  const comments = useRecord(() => getCommentSummary(itemId), [itemId]);
  const { value: place, setValue: setPlace } = useRecord(() => settleArea(authId), [authId]);

  /** The id of the SKU to show; without one the platform chooses. */
  const wanted = useRef(skuId);
  const shown = useRef<number>(undefined);
  const offer = useRecord(
    (): Promise<Offer> | undefined => {
      if (!place || !operatorId) return undefined;
      const { provinceId, cityId, regionId } = place;
      const query = {
        ...{ operatorId, authId, customerId: buyerId, channelId: customerChannelId },
        ...{ provinceId, cityId, regionId },
      };
      return loadOffer(itemId, query, wanted, shown, place);
    },
    [itemId, operatorId, authId, buyerId, customerChannelId, place],
    { keepValue: true },
  );

  const render = offer.value?.render ?? NOTHING;
  useEffect(() => {
    shown.current = offer.value?.render.selectedSkuId;
  }, [offer.value]);
  const dynamicData = formatProviderDynamicData(render.selectedSkuId, render, item.value?.skusInfo);

  // A link may name a SKU of other goods.
  const isForeign = Boolean(item.value && offer.value && !dynamicData.sku.id);
  useEffect(() => {
    if (!isForeign || wanted.current === undefined) return;
    wanted.current = undefined;
    offer.reload();
  }, [isForeign]);

  /** Loads the price again when the user comes back. The area may have changed; the chosen SKU stays. */
  async function refresh() {
    const stored = pricedFor ? place : await getAddressFromStorage();
    if (stored && stored.regionId !== place?.regionId) setPlace(() => stored);
    else await offer.reload();
  }
  const { isConnected } = useNetInfo();
  const hasBeenShown = useRef(false);
  const isShown = useRef(false);
  useOnShow(() => {
    if (hasBeenShown.current && isConnected && !offer.loading) refresh();
    hasBeenShown.current = true;
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, [isConnected]);

  const [covers, setCovers] = useState(0);
  const isMoving = offer.loading && offer.value !== undefined && offer.value.place !== place;
  return {
    item,
    /** The first comments; undefined until they have loaded. */
    comments: comments.value,
    dynamicData,
    /** The area for which price and stock are shown, or the new one while they load. */
    area: offer.loading ? place : (offer.value?.place ?? place),
    /** Why the price couldn't be loaded. */
    failure: offer.failure,
    isLoading: !place || offer.loading,
    /** A loading sign covers the page, as its data are about to change. */
    isCovered: covers > 0 || isMoving,
    /** Shows another SKU. Resolves when it has loaded; if that fails, the former one stays. */
    showSku(next: number): Promise<void> {
      wanted.current = next;
      return offer.reload();
    },
    /** To be called when a promotion has begun or ended. */
    async reloadSku() {
      // A hidden page loads its price again anyway when it is shown.
      if (!isShown.current) return;
      setCovers((count) => count + 1);
      await offer.reload();
      setCovers((count) => count - 1);
    },
    setArea: (next: AddressArea) => setPlace(() => next),
    reload: () => Promise.all([item.reload(), refresh()]),
  };
}

/** Price and stock, and the area for which they hold. */
type Offer = { render: ItemDynamicRender; place: AddressArea };

const NOTHING: ItemDynamicRender = { selectedSkuId: 0, currentTime: 0 };

async function loadOffer(
  itemId: number,
  query: ItemDynamicQuery,
  wanted: { current: number | undefined },
  shown: { readonly current: number | undefined },
  place: AddressArea,
): Promise<Offer> {
  const asked = wanted.current;
  const ask = (skuId: number | undefined) =>
    getItemDynamicInfo({ ...query, ...(skuId ? { skuId } : { itemId }) });
  const render = await ask(asked).catch((reason) => {
    if (wanted.current === asked) wanted.current = shown.current;
    // The SKU of a link may no longer exist: then the platform chooses one.
    if (asked && !shown.current) return ask(undefined);
    throw reason;
  });
  if (!render) throw new Error('These goods have no price here');
  return { render, place };
}

/** The delivery area that sets the prices. For a salesman it is that of his customer. */
async function settleArea(authId: number | undefined): Promise<AddressArea> {
  await store.know('user');
  await saveDeliverAddress({ authId, force: getWho().role === 'salesman' });
  return getAddressFromStorage();
}
