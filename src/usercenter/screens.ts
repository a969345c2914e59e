/*
 * Maps each route name to a function that requires its screen, so a call of the function, not the
 * import of this table, evaluates the screen's module. `satisfies` checks the table and keeps its
 * exact keys.
 */
import type { Screens } from '@/kernel/routes';

export default {
  UserCenterV2: () => require('./screens/UserCenterV2'),
  MessageCenter: () => require('./screens/MessageCenter'),
  MessageList: () => require('./screens/MessageList'),
  BrowseRecord: () => require('./screens/BrowseRecord'),
  MyCollection: () => require('./screens/MyCollection'),
  weComPoster: () => require('./screens/weComPoster'),
  MoreBusiness: () => require('./screens/MoreBusiness'),
  CustomerService: () => require('./screens/CustomerService'),
  UserSalesMan: () => require('./screens/UserSalesMan'),
  Test0: () => require('./trials/Test0'),
  Test1: () => require('./trials/Test1'),
  Test2: () => require('./trials/Test2'),
  Test3: () => require('./trials/Test3'),
} satisfies Screens;
