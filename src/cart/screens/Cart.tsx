import { useState } from 'react';
import { LocationNotice } from '@/domain/area/LocationNotice';
import { usePosition } from '@/domain/area/position';
import { type Customer, readCustomer } from '@/domain/session/customer';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { CartHeader, CartPage } from '../components/CartPage';
import { createCart } from '../lib/cartStore';
import { CartContext } from '../lib/useCart';

/** The cart: a tab, or a page of its own, also for the customer of a salesman. */
export default function Cart({ route }: Pick<ScreenProps<'Cart'>, 'route'>) {
  const user = useCommonData((data) => data.user);
  const { operatorId } = usePosition();
  const customer = readCustomer(route.params, user);
  const isPushed = route.name === 'Cart';
  // Another user or customer has a cart of his own: nothing of this one may be left.
  const owner = [user?.id, customer?.buyerId, customer?.authId, operatorId].join(' ');
  return (
    <LocationNotice header={<CartHeader isPushed={isPushed} customer={customer} />}>
      <OwnCart key={owner} customer={customer} isPushed={isPushed} />
    </LocationNotice>
  );
}

function OwnCart({ customer, isPushed }: { customer?: Customer; isPushed: boolean }) {
  const [cart] = useState(() => createCart(customer));
  return (
    <CartContext value={cart}>
      <CartPage isPushed={isPushed} />
    </CartContext>
  );
}
