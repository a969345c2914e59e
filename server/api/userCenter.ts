import type { Routes } from '../call';

/** The tab 我的: counters, messages, favourites, what was viewed. */
export const userCenterRoutes: Routes = {};
