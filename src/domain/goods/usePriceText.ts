import { hidesPrices, useWho } from '@/domain/session/who';
import { formatPrice } from '@/kernel/format';

export const HIDDEN_PRICE = '认证后可见';

/**
 * Prices as this user may see them: `formatPrice` turns fen into yuan, or gives "认证后可见". With `raw` it
 * always gives the price, and the caller has to check `isNotShowPrice`.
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
