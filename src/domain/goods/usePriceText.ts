import type { AuthUser, User } from '@/domain/session/user';
import { formatPrice } from '@/kernel/format';
import { useCommonData } from '@/kernel/store';

export const HIDDEN_PRICE = '认证后可见';

/** Shops whose certification is under review, or was refused, see no prices yet. */
export const hidesPrices = (user: User | undefined, authUser: AuthUser | undefined): boolean =>
  Boolean(user?.id) &&
  user?.sourceType === 'BUYER' &&
  ['0', '2'].includes(String(authUser?.authenticationStatus));

/**
 * What this user may read of prices: `formatPrice` gives the yuan text of fen, or "认证后可见". With
 * `raw` it leaves the question to its caller, who asks `isNotShowPrice`.
 */
export function usePriceText() {
  const isNotShowPrice = useCommonData(({ user, authUser }) => hidesPrices(user, authUser));
  return {
    isNotShowPrice,
    formatPrice: <Fen extends number | string | null | undefined>(
      fen: Fen,
      raw: unknown = false,
    ) => (isNotShowPrice && !raw ? HIDDEN_PRICE : formatPrice(fen)),
  };
}
