import type { PreOrderCommonData } from './handOver';

/** Only browsers load a page anew while an order is being confirmed on it. */
export const keepOrder = (_order: PreOrderCommonData | null | undefined): void => {};
export const keptOrder = (): PreOrderCommonData | undefined => undefined;
