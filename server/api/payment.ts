import type { Routes } from '../call';

/** The cashier: ways to pay, vouchers, results. */
export const paymentRoutes: Routes = {};
