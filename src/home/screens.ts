/*
 * Maps each route to a function that requires its screen when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  HomeBusiness: () => require('./screens/HomeBusiness'),
  Home: () => require('./screens/Home'),
  Category: () => require('./screens/Category'),
} satisfies Screens;
