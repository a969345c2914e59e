import type { Screens } from '@/kernel/routes';

export default {
  ExchangeGoods: () => require('./screens/ExchangeGoods'),
} satisfies Screens;
