import { useState } from 'react';
import type { RedirectParams } from '@/domain/order/handOver';
import type { Ordering } from '@/domain/order/orderRequest';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { useCommonData } from '@/kernel/store';
import { Confirmation } from '../components/Confirmation';

type Navigation = ScreenProps<'PreOrder'>['navigation'];

/** Confirms an order: what was handed over, or the rest of a presale. */
export default function PreOrder({ navigation, route }: ScreenProps<'PreOrder'>) {
  const { from, purchaseOrderId, orderSource } = route.params;
  const handedOver = useCommonData(({ preOrderCommonData }) => preOrderCommonData?.redirectParams);
  // Other goods begin a new order. Those of a placed one are gone, and its page stays until the end.
  const [opened, setOpened] = useState<{ goods?: RedirectParams; count: number }>({ count: 0 });
  if (handedOver && handedOver !== opened.goods)
    setOpened({ goods: handedOver, count: opened.count + 1 });

  let ordering: Ordering | undefined;
  if (purchaseOrderId) ordering = { purchaseOrderId, orderSource };
  else if (from && opened.goods) ordering = { redirectParams: opened.goods };

  useOnShow(() => {
    if (!ordering) leaveForCart(navigation);
  });

  if (!ordering) return null;
  const key = purchaseOrderId ? `rest of ${purchaseOrderId}` : opened.count;
  return <Confirmation key={key} ordering={ordering} navigation={navigation} />;
}

/** Nothing is left of the page, so that the way back does not end here. */
function leaveForCart(navigation: Navigation) {
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'Cart');
  if (isBelow) NavigationService.navigate('Cart');
  else NavigationService.replace('Cart');
}
