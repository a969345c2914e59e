import type { Routes } from '../call';

/** Rendering and creating orders. */
export const checkoutRoutes: Routes = {};
