import type { Routes } from '../call';

/** Designed pages, the home, articles. */
export const homeRoutes: Routes = {};
