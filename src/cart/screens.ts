import type { ScreenLoaders } from '@/kernel/routes';

const loadCart = () => import('./screens/Cart');

export const cartScreens = {
  Cart: loadCart,
  TabCart: loadCart,
  TabCartV2: loadCart,
  ChooseGift: () => import('./screens/ChooseGift'),
} satisfies ScreenLoaders;
