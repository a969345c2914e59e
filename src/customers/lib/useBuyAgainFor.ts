import type { Id } from '@/domain/area/positionApi';
import { openCustomerCart } from '@/domain/buying/openCustomerCart';
import { queryBuyAgainAddCart } from '@/domain/order/buyerOrders';
import type { Customer } from '@/domain/session/customer';
import { NO_ANSWER } from '@/kernel/request';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';

/** Puts the goods of a customer's order into his cart once more, and leads there. */
export function useBuyAgainFor(customer: Customer | undefined, run: Run) {
  const isInFront = useInFront();
  if (!customer) return undefined;
  return (orderId: Id) =>
    run(async () => {
      await queryBuyAgainAddCart(orderId, customer.buyerId, customer.authId).catch((failure) => {
        // Where no answer came, the cart tells whether the goods are there: a second try doubles them.
        if (failure.message !== NO_ANSWER) throw failure;
      });
      if (isInFront()) openCustomerCart(customer);
    });
}
