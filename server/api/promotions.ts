import type { Routes } from '../call';

/** Deals, coupons, points, gift cards, the prize wheel. */
export const promotionRoutes: Routes = {};
