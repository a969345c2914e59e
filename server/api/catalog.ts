import type { Routes } from '../call';

/** Search, categories, brands, goods groups, restocking lists. */
export const catalogRoutes: Routes = {};
