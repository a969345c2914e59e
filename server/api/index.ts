import type { Routes } from '../call';

export const routes: Routes = {
  'GET /api/user/web/current-user': () => null,
};
