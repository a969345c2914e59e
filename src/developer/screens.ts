/*
 * Maps route names to functions that import a screen only when called. The map is filled only if
 * the variable is exactly '1'; 'true' or an unset variable leaves it empty.
 */
import type { ScreenLoaders } from '@/kernel/routes';

/** Pages for developers. A shipped build has neither them nor their code. */
export const developerScreens: ScreenLoaders =
  process.env.EXPO_PUBLIC_DEVELOPER === '1'
    ? {
        Developer: () => import('./panel/Developer'),
        DeveloperKit: () => import('./kit/DeveloperKit'),
        ExampleForm: () => import('./examples/ExampleForm'),
        ExampleGoods: () => import('./examples/ExampleGoods'),
        ExampleList: () => import('./examples/ExampleList'),
        ExampleRecord: () => import('./examples/ExampleRecord'),
        GeneralTabs: () => import('./examples/GeneralTabs'),
      }
    : {};
