/*
 * Maps route names to functions that require a screen's module when called.
 */
import type { Screens } from '@/kernel/routes';

export default {
  ExchangeGoods: () => require('./screens/ExchangeGoods'),
  ExchangePublish: () => require('./screens/ExchangePublish'),
} satisfies Screens;
