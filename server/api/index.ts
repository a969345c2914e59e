import type { Routes } from '../call';
import { accountRoutes } from './account';
import { codeRoutes } from './codes';
import { devRoutes } from './dev';
import { fileRoutes } from './files';
import { kernelRoutes } from './kernel';
import { loginRoutes } from './login';
import { pictureRoutes } from './pictures';

export const routes: Routes = {
  ...kernelRoutes,
  ...accountRoutes,
  ...codeRoutes,
  ...loginRoutes,
  ...fileRoutes,
  ...pictureRoutes,
  ...devRoutes,
};
