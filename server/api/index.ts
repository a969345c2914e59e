import type { Routes } from '../call';
import { kernelRoutes } from './kernel';

export const routes: Routes = { ...kernelRoutes };
