import type { Screens } from '@/kernel/routes';

export default {
  AfterSales: () => require('./screens/AfterSales'),
  ResultAfterSales: () => require('./screens/AfterSales'),
  SearchAfterSales: () => require('./screens/AfterSales'),
  ReturnDelivery: () => require('./screens/ReturnDelivery'),
  AsApply: () => require('./screens/AsApply'),
  BatchApply: () => require('./screens/BatchApply'),
} satisfies Screens;
