import { hidesPrices, useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';

export const HIDDEN_PRICE = '认证后可见';

/**
 * What this user may read of prices: `formatPrice` gives the yuan text of fen, or "认证后可见". With
 * `raw` it leaves the question to its caller, who asks `isNotShowPrice`.
 */
export function usePriceText() {
  const isNotShowPrice = hidesPrices(useWho());
  return {
    isNotShowPrice,
    formatPrice: <Fen extends number | string | null | undefined>(
      fen: Fen,
      raw: unknown = false,
    ) => (isNotShowPrice && !raw ? HIDDEN_PRICE : formatPrice(fen)),
  };
}
