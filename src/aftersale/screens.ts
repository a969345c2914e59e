/*
 * Maps each route to a function that loads its screen when called; the three list routes share one
 * screen and differ in their parameters.
 */
import type { Screens } from '@/kernel/routes';

export default {
  AfterSales: () => require('./screens/AfterSales'),
  ResultAfterSales: () => require('./screens/AfterSales'),
  SearchAfterSales: () => require('./screens/AfterSales'),
  ReturnDelivery: () => require('./screens/ReturnDelivery'),
  ASDetail: () => require('./screens/ASDetail'),
  AsApply: () => require('./screens/AsApply'),
  BatchApply: () => require('./screens/BatchApply'),
} satisfies Screens;
