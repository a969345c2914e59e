import type { Routes } from '../call';

/** The cart's lines, ticks, gifts and exchanges. */
export const cartRoutes: Routes = {};
