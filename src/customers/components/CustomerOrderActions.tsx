import type { ComponentProps } from 'react';
import { OrderActions } from '@/domain/order/OrderActions';
import type { Customer } from '@/domain/session/customer';
import type { SalesmanOrderDetail, SalesmanOrderRow } from '../api';
import { useBuyAgainFor } from '../lib/useBuyAgainFor';
import { useSalesmanButtons } from '../lib/useSalesmanButtons';

type BarProps = ComponentProps<typeof OrderActions>;
type Props = Pick<BarProps, 'operations' | 'run' | 'refreshData' | 'outStyles'> & {
  order: SalesmanOrderRow | SalesmanOrderDetail;
  /** The shop that ordered. Without it there is no "buy again", as its owner may have several shops. */
  customer?: Customer;
};

/** What a salesman can do with a customer's order. */
export function CustomerOrderActions({ order, customer, ...bar }: Props) {
  const { run, refreshData } = bar;
  const buyAgain = useBuyAgainFor(customer, run);
  const salesman = useSalesmanButtons({ order, run, refreshData });
  return (
    <OrderActions {...bar} source="detail" order={order} buyAgain={buyAgain} salesman={salesman} />
  );
}
