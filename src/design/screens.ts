/*
 * Maps route names to functions that require a screen's module only when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Activity: () => require('./screens/Activity'),
  ActivityWeb: () => require('./screens/ActivityWeb'),
  Article: () => require('./screens/Article'),
  WebPage: () => require('./screens/WebPage'),
} satisfies Screens;
