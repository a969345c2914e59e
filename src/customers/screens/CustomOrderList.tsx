/*
 * Pages through one customer's orders, twenty at a time, under tabs of order states. The chosen
 * tab lives in local state and forms the list's query together with the buyerid from the route.
 * The cards share one run, whose isBusy the page shows, and get the list's own reload to call
 * after an action.
 */
import { useState } from 'react';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { getOrdersByStateNew } from '../api';
import { CustomerOrder } from '../components/CustomerOrder';
import { TABS_OF_ONE } from '../constants';

/** All orders of one customer. */
export default function CustomOrderList({ route }: ScreenProps<'CustomOrderList'>) {
  const { buyerid } = route.params;
  const [orderSts, setState] = useState('');
  const { isBusy, run } = useBusy();
  const paging = usePagedList({
    // The route spells the customer's id buyerid, the request buyerId.
    load: ({ pageNo }) => getOrdersByStateNew({ orderSts, pageNo, pageSize: 20, buyerId: buyerid }),
    query: [orderSts, buyerid],
    reloadOnShow: true,
  });
  return (
    <ListPage
      title="客户订单"
      busy={isBusy}
      paging={paging}
      idOf={({ id }) => id}
      renderItem={({ item }) => (
        <CustomerOrder
          isShort
          order={item}
          // A salesman can't act on orders that a manufacturer has placed.
          handling={item.isFactoryvalet ? undefined : { run, refreshData: paging.reload }}
        />
      )}
    >
      <UnderlineTabs
        tabs={TABS_OF_ONE}
        page={orderSts}
        tabBarBackgroundColor="#fff"
        onChange={({ key }) => setState(key)}
      />
    </ListPage>
  );
}
