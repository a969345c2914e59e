/*
 * Maps each checkout screen's name to a function that loads its module when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  PreOrder: () => require('./screens/PreOrder'),
  PreorderDetailGoods: () => require('./screens/PreorderDetailGoods'),
  ChangeMobile: () => require('./screens/ChangeMobile'),
} satisfies Screens;
