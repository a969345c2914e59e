/*
 * Maps route names to functions that require the screen's module, so that no module has to load
 * before its function is called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  UserAuth: () => require('./screens/UserAuth'),
  UserAuthSuccess: () => require('./screens/UserAuthSuccess'),
  UserAuthDefaultSuccess: () => require('./screens/UserAuthDefaultSuccess'),
  MyShop: () => require('./screens/MyShop'),
  SelectRegion: () => require('./screens/SelectRegion'),
  ContectUser: () => require('./screens/ContectUser'),
  UserAuthenticate: () => require('./screens/UserAuthenticate'),
} satisfies Screens;
