import type { PlatformState } from '../state';

/** What kinds of stores pay that buy more at a time, in per mille of the price list. */
const rates: Readonly<Record<number, number>> = { 103: 980, 104: 965, 105: 950 };

/** The kind of somebody's store at an operator. */
export const channelAt = (
  { certifications }: Pick<PlatformState, 'certifications'>,
  buyerId: number,
  operatorId: number,
) =>
  certifications.find((shop) => shop.buyerId === buyerId && shop.sellerId === operatorId)
    ?.channelId;

/** Takes a price of the list to that of a channel, in whole ten fen. */
export function channelPricer(channelId: number | undefined) {
  const rate = rates[channelId ?? 0];
  return (price: number) => (rate ? Math.round((price * rate) / 10_000) * 10 : price);
}
