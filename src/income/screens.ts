/*
 * Maps route names to functions that load the screens, so a screen's module is not evaluated
 * before its function is called. `satisfies` checks the map while keeping its exact keys.
 */
import type { Screens } from '@/kernel/routes';

/**
 * Each path must stay a literal string, as the React Native bundler resolves `require` calls at
 * build time.
 */
export default {
  IncomeDetail: () => require('./screens/IncomeDetail'),
  Withdrawal: () => require('./screens/Withdrawal'),
  WithdrawalAccount: () => require('./screens/WithdrawalAccount'),
  AccountDetail: () => require('./screens/AccountDetail'),
  WithdrawalTrace: () => require('./screens/WithdrawalTrace'),
  Task: () => require('./screens/Task'),
  TaskDetail: () => require('./screens/TaskDetail'),
  CurMonthTask: () => require('./screens/CurMonthTask'),
  CurTaskHandle: () => require('./screens/CurTaskHandle'),
  TaskList: () => require('./screens/TaskList'),
  TasViewHandle: () => require('./screens/TasViewHandle'),
  PreBonus: () => require('./screens/PreBonus'),
  MarketingPlans: () => require('./screens/MarketingPlans'),
} satisfies Screens;
