import type { PlatformState } from '../../state';
import type { Buying } from '../carts/lines';

/** What kinds of stores pay that buy more at a time, in per mille of the price list. */
const rates: Readonly<Record<number, number>> = { 103: 980, 104: 965, 105: 950 };

/** The kind of somebody's store at an operator: of `authId`, where he has several. */
export const channelAt = (
  { certifications }: Pick<PlatformState, 'certifications'>,
  { buyerId, authId, operatorId }: Pick<Buying, 'buyerId' | 'authId' | 'operatorId'>,
) => {
  const own = certifications.filter(
    (shop) => shop.buyerId === buyerId && shop.sellerId === operatorId,
  );
  return (own.find(({ id }) => id === authId) ?? own[0])?.channelId;
};

/** Takes a price of the list to that of a channel, in whole ten fen. */
export function channelPricer(channelId: number | undefined) {
  const rate = rates[channelId ?? 0];
  return (price: number) => (rate ? Math.round((price * rate) / 10_000) * 10 : price);
}
