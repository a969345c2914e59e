import { useState } from 'react';
import type { RedirectParams } from '@/domain/checkout/handOver';
import type { Ordering } from '@/domain/checkout/request';
import { NavigationService } from '@/kernel/navigation';
import { useOnShow } from '@/kernel/page';
import type { ScreenProps } from '@/kernel/routes';
import { store, useCommonData } from '@/kernel/store';
import { Confirmation } from '../components/Confirmation';

type Navigation = ScreenProps<'PreOrder'>['navigation'];

/** Confirms an order: what was handed over, or the rest of a presale. */
export default function PreOrder({ navigation, route }: ScreenProps<'PreOrder'>) {
  const { from, purchaseOrderId, orderSource } = route.params;
  const handedOver = useCommonData(({ preOrderCommonData }) => preOrderCommonData?.redirectParams);
  // Other goods begin a new order.
  const [opened, setOpened] = useState<{ goods?: RedirectParams; count: number }>({ count: 0 });
  if (handedOver && handedOver !== opened.goods)
    setOpened({ goods: handedOver, count: opened.count + 1 });

  // An order that was sent before the page was left or reloaded: sending it again would buy the goods twice.
  const [sent] = useState(() => {
    const { isSent, redirectParams } = store.get('preOrderCommonData') ?? {};
    return isSent ? redirectParams : undefined;
  });

  let ordering: Ordering | undefined;
  if (purchaseOrderId) ordering = { purchaseOrderId, orderSource };
  else if (from && opened.goods && opened.goods !== sent)
    ordering = { redirectParams: opened.goods };

  useOnShow(() => {
    if (ordering) return;
    if (sent) NavigationService.replace(sent.buyerId ? 'OrderTrace' : 'Orders');
    else leaveForCart(navigation);
  });

  if (!ordering) return null;
  const key = purchaseOrderId ? `rest of ${purchaseOrderId}` : opened.count;
  return <Confirmation key={key} ordering={ordering} navigation={navigation} />;
}

/** Leads to the cart and removes this page, so that the way back doesn't end here. */
function leaveForCart(navigation: Navigation) {
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'Cart');
  if (isBelow) NavigationService.navigate('Cart');
  else NavigationService.replace('Cart');
}
