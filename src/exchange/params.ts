import { id, oneOf } from '@/kernel/param';

export const exchangeParams = {
  /** The tab that shows first. */
  ExchangeGoods: { tab: oneOf(0, 1, 2) },
  /** The id of the listing to edit; without it a new one is made. */
  ExchangePublish: { id },
};

type ExchangeParams = typeof exchangeParams;
declare module '@/kernel/routes' {
  interface RouteParams extends ExchangeParams {}
}
