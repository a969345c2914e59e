import { useState } from 'react';
import { ListPage } from '@/components/list/ListPage';
import { UnderlineTabs } from '@/components/list/UnderlineTabs';
import { usePagedList } from '@/components/list/usePagedList';
import type { ScreenProps } from '@/kernel/routes';
import { useBusy } from '@/kernel/useBusy';
import { getOrdersByStateNew } from '../api';
import { CustomerOrder } from '../components/CustomerOrder';

const TABS = [
  { title: '全部订单', key: '' },
  { title: '待付款', key: 'WAIT_FOR_PAY' },
  { title: '待发货', key: 'WAIT_FOR_DELIVER' },
  { title: '待收货', key: 'WAIT_FOR_CONFIRM' },
  { title: '部分发货', key: 'PARTIAL_DELIVERED' },
  { title: '部分收货', key: 'PARTIAL_RECEIVED' },
  { title: '订单已关闭', key: 'CLOSED' },
  { title: '订单已取消', key: 'CANCELED' },
  { title: '已完成', key: 'FINISH' },
];

/** All orders of one customer. */
export default function CustomOrderList({ route }: ScreenProps<'CustomOrderList'>) {
  const { buyerid } = route.params;
  const [orderSts, setState] = useState('');
  const { isBusy, run } = useBusy();
  const paging = usePagedList({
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
          // What a manufacturer ordered is his business.
          handling={item.isFactoryvalet ? undefined : { run, refreshData: paging.reload }}
        />
      )}
    >
      <UnderlineTabs
        tabs={TABS}
        page={orderSts}
        tabBarBackgroundColor="#fff"
        onChange={({ key }) => setState(key)}
      />
    </ListPage>
  );
}
