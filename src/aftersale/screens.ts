import type { Screens } from '@/kernel/routes';

export default {
  AsApply: () => require('./screens/AsApply'),
  BatchApply: () => require('./screens/BatchApply'),
} satisfies Screens;
