/*
 * Maps each route name to a loader, so a page's module is required only when asked for.
 */
import type { Screens } from '@/kernel/routes';

export default {
  MyTaskList: () => require('./screens/MyTaskList'),
  MyTaskDetails: () => require('./screens/MyTaskDetails'),
  PunchingCardRecord: () => require('./screens/PunchingCardRecord'),
  PicturePunchIn: () => require('./screens/PicturePunchIn'),
} satisfies Screens;
