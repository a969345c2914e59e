/*
 * Declares which parameters the cart's routes take, and merges their types into `RouteParams`, so
 * that the router's types know these pages.
 */
import { customerParams } from '@/domain/session/customer';
import { id, text } from '@/kernel/param';

const cart = {
  ...customerParams,
  /** `authId` again, and "proxyOrder": `openCustomerCart` passes both. */
  customerAuthId: id,
  cartSourceType: text,
};

export const cartParams = { Cart: cart, ChooseGift: {} };

type CartParams = typeof cartParams;
declare module '@/kernel/routes' {
  interface RouteParams extends CartParams {}
}
