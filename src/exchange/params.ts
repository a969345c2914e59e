import { id, oneOf, passed } from '@/kernel/param';
import type { ExchangeListing } from './api';

export const exchangeParams = {
  /** The tab that shows first. */
  ExchangeGoods: { tab: oneOf(0, 1, 2) },
  /**
   * The own listing to edit; without it a new one is made. The record holds phone numbers: it comes
   * from the board alone, and after a reload from the platform.
   */
  ExchangePublish: { id, listing: passed<ExchangeListing>() },
};

type ExchangeParams = typeof exchangeParams;
declare module '@/kernel/routes' {
  interface RouteParams extends ExchangeParams {}
}
