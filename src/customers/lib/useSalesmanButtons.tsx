import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { salesManSendOrder } from '@/domain/order/buyerOrders';
import type { OrderButton } from '@/domain/order/orderButtons';
import type { SalesmanButtons } from '@/domain/order/useOrderButtons';
import { changeWith } from '@/domain/order/useOrderOperations';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { getOrderDetail, type SalesmanOrderDetail, type SalesmanOrderRow } from '../api';
import { pricesOf } from './newPrices';
import { isUnpaid } from './orderState';

type Props = {
  order: SalesmanOrderRow | SalesmanOrderDetail;
  /** Of its page: one thing at a time. */
  run: Run;
  /** Called after each change. */
  refreshData?: () => unknown;
};

/** What a salesman can do with a customer's order, for `OrderActions`. */
export function useSalesmanButtons({ order, run, refreshData }: Props): SalesmanButtons {
  const modal = useModal();
  const isInFront = useInFront();
  const { purchaseOrderId, authName } = order;

  /** Lists know nothing of an order's goods. */
  const findGoods = async () => ('goods' in order ? order : getOrderDetail(order.orderid));

  const openPrices = (route: 'SalesmanModifyPrice' | 'SalesmanModifyPriceRecord') =>
    run(async () => {
      const found = await findGoods();
      if (!found || !isInFront()) return;
      const { buyerId, changeBeforePaidAmount } = found;
      const prices = pricesOf(found);
      if (route === 'SalesmanModifyPrice')
        NavigationService.navigate(route, { ...prices, buyerId, purchaseOrderId });
      else NavigationService.navigate(route, { ...prices, changeBeforePaidAmount });
    });

  /** The goods name the order that is sent. */
  const send = async () => salesManSendOrder((await findGoods()) ?? order);

  const askToSend = () =>
    modal.showMid({
      outPressClose: false,
      content: (
        <ConfirmDialog
          content="确认要发货吗？"
          rightClick={() => changeWith(run, refreshData)(send, '发货成功！')}
          rightWrapper={styles.ok}
          rightTxtStyle={styles.okText}
        />
      ),
    });

  // Who has not paid yet is shown a code, or reminded.
  const isDue = isUnpaid(order);
  const payCode: OrderButton = {
    key: 'payCode',
    text: '付款二维码',
    onPress: () => NavigationService.navigate('PayQRCode', { purchaseOrderId, authName }),
  };
  const reminder: OrderButton = {
    key: 'reminder',
    text: '催促付款',
    isPrimary: true,
    onPress: () =>
      NavigationService.navigate('FriendPay', {
        purchaseOrderId,
        isReadyShare: true,
        isFromOrdertrace: true,
        storeName: authName,
      }),
  };

  return {
    operations: {
      salemanChangeOrder: { text: '修改价格', onPress: () => openPrices('SalesmanModifyPrice') },
      salemanChangeDetail: {
        text: '修改记录',
        onPress: () => openPrices('SalesmanModifyPriceRecord'),
      },
      orderSendShow: { text: '发货', onPress: askToSend },
    },
    first: isDue && isNative ? [payCode] : [],
    last: isDue ? [reminder] : [],
  };
}

const styles = createStyle({
  ok: { backgroundColor: '$primaryColor', borderBottomRightRadius: 8 },
  okText: { color: '$white' },
});
