/*
 * Maps route names to screen modules, each required on call; HotPoint and TabHotPoint share one.
 */
import type { Screens } from '@/kernel/routes';

export default {
  HotPoint: () => require('./screens/HotPoint'),
  TabHotPoint: () => require('./screens/HotPoint'),
  HotSearch: () => require('./screens/HotSearch'),
} satisfies Screens;
