/*
 * Maps the wallet's route names to functions that load their screens, so importing this map loads
 * none of them.
 */
import type { Screens } from '@/kernel/routes';

export default {
  YLQBPay: () => require('./screens/YLQBPay'),
  YLQBWithDraw: () => require('./screens/YLQBWithDraw'),
  YLQBDetail: () => require('./screens/YLQBDetail'),
  YLQBDetailInfo: () => require('./screens/YLQBDetailInfo'),
  YLQBRechargeHowto: () => require('./screens/YLQBRechargeHowto'),
  YLQBBankCodeList: () => require('./screens/YLQBBankCodeList'),
  Sqjsh: () => require('./screens/Sqjsh'),
  // Opens the same module as Sqjsh under a second name.
  ViewSqjsh: () => require('./screens/Sqjsh'),
  BankModify: () => require('./screens/BankModify'),
  YlqbAuth: () => require('./screens/YlqbAuth'),
} satisfies Screens;
