import type { Routes } from '../call';

/** Shops and their proof. */
export const certificationRoutes: Routes = {};
