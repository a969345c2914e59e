import type { ShopCertification } from '@/domain/session/api';
import { storeTypes } from '../../data/channels';
import { PLATFORM_OPERATOR, providers } from '../../data/operators';
import type { PlatformState } from '../../state';
import { coveredBy } from './partnerships';

/** All certified shops of regional operators. */
export function terminals({ accounts, certifications }: PlatformState): ShopCertification[] {
  const buyers = new Set(accounts.flatMap(({ id, kind }) => (kind === 'buyer' ? [id] : [])));
  return certifications.filter(
    ({ authenticationStatus, buyerId = 0, sellerId }) =>
      authenticationStatus === '1' && sellerId !== PLATFORM_OPERATOR && buyers.has(buyerId),
  );
}

/** In how many provinces, cities and districts the platform has operators, and how many shops. */
export function reachOf(state: PlatformState) {
  const count = (level: 'provinceId' | 'cityId' | 'regionId') =>
    new Set(providers.map(({ location }) => location[level])).size;
  return {
    provinceNum: count('provinceId'),
    cityNum: count('cityId'),
    areaNum: count('regionId'),
    operatorStoreNum: terminals(state).length,
  };
}

/** A shop's type; "其他" if it has none yet. */
export const storeTypeOf = (shop: ShopCertification | undefined) => shop?.channelName ?? '其他';

/**
 * How many shops a supplier reaches through his partners, and how many there are: in the whole country, or at
 * some operators.
 */
export function coverageOf(state: PlatformState, vendorId: number, operatorIds?: number[]) {
  const covering = new Set(coveredBy(state, vendorId).map(({ operatorId }) => operatorId));
  const all = terminals(state).filter(
    ({ sellerId }) => !operatorIds || operatorIds.includes(sellerId ?? 0),
  );
  const count = (shops: ShopCertification[]) => ({
    coverageCompleted: shops.filter(({ sellerId }) => covering.has(sellerId)).length,
    coverageTotal: shops.length,
  });
  const types = [...storeTypes.map(({ name }) => name), '其他'];
  return {
    all: count(all),
    byType: types
      .map((storeType) => ({
        storeType,
        ...count(all.filter((shop) => storeTypeOf(shop) === storeType)),
      }))
      .filter(({ coverageTotal }) => coverageTotal),
  };
}
