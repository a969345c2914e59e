import { formatMoney } from '@/kernel/format';

/**
 * An amount in fen as yuan, always with two decimals, so that sums align. An amount that is missing, as there
 * are no orders, is 0.
 */
export const yuan = (fen: number | string | null | undefined) => formatMoney(fen);
