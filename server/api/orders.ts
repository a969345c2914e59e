import type { Routes } from '../call';

/** Buyers' orders, their deliveries and comments. */
export const orderRoutes: Routes = {};
