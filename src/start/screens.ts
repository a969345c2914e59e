/*
 * Maps three route names to functions that require a screen's module when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  Privacy: () => require('./screens/Privacy'),
  Guide: () => require('./screens/Guide'),
  Advertisement: () => require('./screens/Advertisement'),
} satisfies Screens;
