import type { ScreenLoaders } from '@/kernel/routes';

/** Pages for developers. A shipped build has neither them nor their code. */
export const developerScreens: ScreenLoaders =
  process.env.EXPO_PUBLIC_DEVELOPER === '1'
    ? {
        Developer: () => import('./panel/Panel'),
        DeveloperKit: () => import('./kit/Kit'),
        ExampleList: () => import('./examples/ExampleList'),
        ExampleRecord: () => import('./examples/ExampleRecord'),
      }
    : {};
