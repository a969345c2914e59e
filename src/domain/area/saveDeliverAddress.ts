import { getPosition } from '@/device/position';
import { ADDRESS_STORAGE_KEY, STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import type { Id } from '@/kernel/id';
import { isAndroid } from '@/kernel/platform';
import { quietly } from '@/kernel/request';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { within } from '@/kernel/utils';
import { getUserAddress, queryRegion, type RegionAddress } from './addressApi';
import { getAddressFromStorage } from './area';
import { geocode } from './mapApi';
import { toMapLocation } from './mapPosition';
import { idsOfAddress } from './regions';

/** "1" once the user has agreed to the notice of what his position is needed for. */
export const LOCATION_CONSENT = 'granted-location-permission';

/** Carts and products wait for the area: a phone or map service must not block them for longer. */
const PATIENCE = 5_000;

type Wanted = {
  /** The certification of the shop whose area is wanted; by default the user's own. */
  authId?: Id;
  /** Replaces a stored area, too: a salesman serves one shop after another. */
  force?: boolean;
};

let newest: { wanted: string; done: Promise<void> } | undefined;

/**
 * Fills the stored delivery area, for which prices, stock and carts are reckoned, from the
 * certified shop, else from where the phone is. To be awaited before such data is loaded: it never
 * rejects, and without an answer the default area holds.
 */
export async function saveDeliverAddress({ authId, force = false }: Wanted = {}): Promise<void> {
  const [stored, shop] = await Promise.all([
    getAddressFromStorage(),
    appStorage.get(STORAGE_OPERATOR_INFO),
  ]);
  if (!stored.isDefaultAdd && !force) return;

  // Two screens that ask for the same area share the answer.
  const wanted = `${authId} ${shop}`;
  if (newest?.wanted === wanted) return newest.done;
  const run = { wanted, done: Promise.resolve() };
  newest = run;
  run.done = findArea(authId)
    .then(async (area) => {
      // If the user has switched shops meanwhile, this area must not replace the new shop's.
      const isCurrent = newest === run && (await appStorage.get(STORAGE_OPERATOR_INFO)) === shop;
      if (area && isCurrent) await appStorage.set(ADDRESS_STORAGE_KEY, JSON.stringify(area));
    })
    .catch((error) => console.warn('No delivery area:', error))
    .finally(() => {
      if (newest === run) newest = undefined;
    });
  return run.done;
}

async function findArea(authId: Id | undefined) {
  // Guests have no shop, and to ask for it would lead them to the login.
  const isLoggedIn = (await store.know('user'))?.id;
  const ofShop = isLoggedIn ? toArea(await quietly(() => getUserAddress(authId))) : undefined;
  if (ofShop || !isAndroid || (await appStorage.get(LOCATION_CONSENT)) !== '1') return ofShop;
  return locateArea();
}

async function locateArea() {
  const position = await within(PATIENCE, getPosition());
  if (!position.latitude || !position.longitude) return undefined;
  const found = await within(
    PATIENCE,
    quietly(() => geocode(toMapLocation(position))),
  );
  return found && toArea(await quietly(() => queryRegion(found.adcode, found.township)));
}

/** Nothing unless province, city and district are known. */
function toArea(address: RegionAddress | null) {
  const [provinceId, cityId, regionId, streetId] = idsOfAddress(address);
  if (!address || !regionId) return undefined;
  const { province, city, region, street } = address;
  return {
    ...{ provinceId, province, cityId, city, regionId, region },
    ...(streetId && { streetId, street }),
  };
}
