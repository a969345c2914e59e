import type { ScreenLoaders } from '@/kernel/routes';

export const homeScreens = {
  // The first screen is required: this puts its code into the web's first script.
  HomeBusiness: async () => require('./screens/HomeBusiness'),
  Home: () => import('./screens/Home'),
  Category: () => import('./screens/Category'),
} satisfies ScreenLoaders;
