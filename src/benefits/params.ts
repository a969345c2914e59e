import type { CardParam } from '@/domain/checkout/handOver';
import { id, needed, passed, text } from '@/kernel/param';

export const benefitsParams = {
  /** "userHub" shows the tasks too, on a tab of their own. */
  MyIntegral: { sourcePageType: text },
  /** The id of the gift card. */
  ShoppingCardRecord: { id: needed(id) },
  /** The gift cards that the order uses already. */
  SelectCard: { selectedCards: passed<CardParam[]>() },
};

type BenefitsParams = typeof benefitsParams;
declare module '@/kernel/routes' {
  interface RouteParams extends BenefitsParams {}
}
