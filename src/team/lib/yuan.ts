import { formatMoney } from '@/kernel/format';

/**
 * Fen as yuan, always with both decimals: sums stand below each other. One of no orders can come as
 * nothing: that is 0.
 */
export const yuan = (fen: number | string | null | undefined) => formatMoney(fen);
