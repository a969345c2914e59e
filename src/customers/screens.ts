import type { Screens } from '@/kernel/routes';

export default {
  CustomAuthData: () => require('./screens/CustomAuthData'),
} satisfies Screens;
