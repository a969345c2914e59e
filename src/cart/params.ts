import { type Customer, customerParams } from '@/domain/session/customer';
import { id, passed, text } from '@/kernel/param';

const cart = {
  ...customerParams,
  /** The same from a page that has just served him: partners do so, too, whom no link may lead there. */
  customer: passed<Customer>(),
  /** The customer's shop once more, and "proxyOrder": screens that fill his cart pass them on. */
  customerAuthId: id,
  cartSourceType: text,
};

export const cartParams = { Cart: cart, ChooseGift: {} };

type CartParams = typeof cartParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CartParams {}
}
