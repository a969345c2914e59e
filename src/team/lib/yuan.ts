import { formatPrice } from '@/kernel/format';

/** Fen as a price in yuan. A sum of no orders can come as nothing: that is 0. */
export const yuan = (fen: number | string | null | undefined) => formatPrice(fen || 0);
