import { customerParams } from '@/domain/session/customer';
import { id, text } from '@/kernel/param';

const cart = {
  ...customerParams,
  /** The customer's shop once more, and "proxyOrder": screens that fill his cart pass them on. */
  customerAuthId: id,
  cartSourceType: text,
};

export const cartParams = { Cart: cart, ChooseGift: {} };

type CartParams = typeof cartParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CartParams {}
}
