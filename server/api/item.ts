import type { Routes } from '../call';

/** One product: its page, comments on it, footprints. */
export const itemRoutes: Routes = {};
