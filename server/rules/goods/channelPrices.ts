import type { PlatformState } from '../../state';
import type { Buying } from '../carts/lines';

/** The price of each channel, in per mille of the price list; channels that buy more pay less. */
const rates: Readonly<Record<number, number>> = { 103: 980, 104: 965, 105: 950 };

/** The channel of a buyer's shop at an operator; `authId` says which, if he has several. */
export const channelAt = (
  { certifications }: Pick<PlatformState, 'certifications'>,
  { buyerId, authId, operatorId }: Pick<Buying, 'buyerId' | 'authId' | 'operatorId'>,
) => {
  const own = certifications.filter(
    (shop) => shop.buyerId === buyerId && shop.sellerId === operatorId,
  );
  return (own.find(({ id }) => id === authId) ?? own[0])?.channelId;
};

/** Converts list prices to the prices of a channel, rounded to ten fen. */
export function channelPricer(channelId: number | undefined) {
  const rate = rates[channelId ?? 0];
  return (price: number) => (rate ? Math.round((price * rate) / 10_000) * 10 : price);
}
