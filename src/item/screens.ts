/*
 * Loads the page's module only when the route's function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  ItemDetail: () => require('./screens/ItemDetail'),
} satisfies Screens;
