/*
 * Maps four route names to two screens, each required when first asked for.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Cart: () => require('./screens/Cart'),
  TabCart: () => require('./screens/Cart'),
  TabCartV2: () => require('./screens/Cart'),
  ChooseGift: () => require('./screens/ChooseGift'),
} satisfies Screens;
