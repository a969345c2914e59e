import type { Routes } from '../call';

/** Addresses, invoice titles, profile, phone, password, deletion. */
export const profileRoutes: Routes = {};
