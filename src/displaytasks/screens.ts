import type { Screens } from '@/kernel/routes';

export default {
  MyTaskList: () => require('./screens/MyTaskList'),
} satisfies Screens;
