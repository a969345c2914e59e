import type { Routes } from '../call';

/** The bank-account wallet. */
export const walletRoutes: Routes = {};
