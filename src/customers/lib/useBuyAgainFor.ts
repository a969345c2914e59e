/*
 * Gives a page a function that puts an order's goods into a customer's cart once more. The adding
 * goes through `follow` inside the page's `run`, and the cart is opened afterwards.
 */
import { follow, sendToCart } from '@/domain/buying/adds';
import { queryBuyAgainAddCart } from '@/domain/buying/api';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import type { Customer } from '@/domain/session/customer';
import type { Id } from '@/kernel/id';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';

/** Puts the goods of a customer's order into his cart again, and opens the cart. */
export function useBuyAgainFor(customer: Customer | undefined, run: Run) {
  const isInFront = useInFront();
  // This return has to come after the hook: React needs the same hooks on each render, also when
  // the customer turns up later.
  if (!customer) return undefined;
  return (orderId: Id) =>
    run(async () => {
      const { buyerId, authId } = customer;
      await follow('订单中的商品', customer, (add) =>
        sendToCart(add, () => queryBuyAgainAddCart(orderId, buyerId, authId)),
      );
      // Asked after the adding, as the user may have left the page meanwhile.
      if (isInFront()) openCustomerCart(customer);
    });
}
