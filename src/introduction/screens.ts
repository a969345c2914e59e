import type { Screens } from '@/kernel/routes';

export default {
  LumoIntroduce: () => require('./screens/LumoIntroduce'),
  LumoGroupIntroduce: () => require('./screens/LumoGroupIntroduce'),
  OperatorAccountPage: () => require('./screens/OperatorAccountPage'),
} satisfies Screens;
