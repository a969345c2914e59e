import type { ScreenLoaders } from '@/kernel/routes';

export const walletScreens = {
  YLQBPay: () => import('./screens/YLQBPay'),
  YLQBWithDraw: () => import('./screens/YLQBWithDraw'),
  YLQBDetail: () => import('./screens/YLQBDetail'),
  YLQBDetailInfo: () => import('./screens/YLQBDetailInfo'),
  YLQBRechargeHowto: () => import('./screens/YLQBRechargeHowto'),
  YLQBBankCodeList: () => import('./screens/YLQBBankCodeList'),
  Sqjsh: () => import('./screens/Sqjsh'),
  ViewSqjsh: () => import('./screens/Sqjsh'),
  BankModify: () => import('./screens/BankModify'),
  YlqbAuth: () => import('./screens/YlqbAuth'),
} satisfies ScreenLoaders;
