import type { Screens } from '@/kernel/routes';

export default {
  CustomAuth: () => require('./screens/CustomAuth'),
  SalesmanUserAuth: () => require('./screens/SalesmanUserAuth'),
  CustomAuthData: () => require('./screens/CustomAuthData'),
} satisfies Screens;
