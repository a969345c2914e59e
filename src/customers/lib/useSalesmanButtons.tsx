import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import { valetsBuyerRefundOrder } from '@/domain/order/api';
import type { OrderButton } from '@/domain/order/orderButtons';
import type { SalesmanButtons } from '@/domain/order/useOrderButtons';
import { useChange } from '@/domain/order/useOrderOperations';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import { insist } from '@/kernel/request';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import {
  getOrderDetail,
  type SalesmanOrderDetail,
  type SalesmanOrderRow,
  salesManSendOrder,
  valetsBuyerCancelOrder,
} from '../api';
import { pricesOf } from './newPrices';
import { isOver, isPaidTogether, isUnpaid } from './orderState';

type Props = {
  order: SalesmanOrderRow | SalesmanOrderDetail;
  /** The page's own `run`, which does one thing at a time. */
  run: Run;
  /** Called after each change. */
  refreshData?: () => unknown;
};

/** The buttons that a salesman has for a customer's order, for `OrderActions`. */
export function useSalesmanButtons({ order, run, refreshData }: Props): SalesmanButtons {
  const modal = useModal();
  const isInFront = useInFront();
  const change = useChange(run, refreshData);
  const { purchaseOrderId, authName } = order;
  const orderId = 'goods' in order ? order.orderId : order.orderid;

  /** Rows of a list don't have the order's goods, so they are loaded. */
  const findGoods = async () => ('goods' in order ? order : getOrderDetail(orderId));

  const openPrices = (route: 'SalesmanModifyPrice' | 'SalesmanModifyPriceRecord') =>
    run(async () => {
      const found = await findGoods();
      if (found && isInFront()) NavigationService.navigate(route, pricesOf(found));
    });

  /** What is sent is named by the order's lines, not by its id. */
  const send = async () => salesManSendOrder((await findGoods()) ?? order);
  const isSent = async () => {
    const now = await insist(getOrderDetail(orderId));
    return !isOver(now) && !now.goods.some((line) => line.availableShipmentQuantity);
  };

  const askToSend = () =>
    modal.showMid({
      outPressClose: false,
      content: (
        <ConfirmDialog
          content="确认要发货吗？"
          rightClick={() => change(send, isSent, '发货成功！')}
          rightWrapper={styles.ok}
          rightTxtStyle={styles.okText}
        />
      ),
    });

  // The salesman can show a payment code for an unpaid order, or remind its buyer.
  const isDue = isUnpaid(order);
  const payCode: OrderButton = {
    key: 'payCode',
    text: '付款二维码',
    onPress: () =>
      NavigationService.navigate('PayQRCode', {
        purchaseOrderId,
        authName,
        isMerged: isPaidTogether(order),
      }),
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

  const isCancelled = async () => {
    const now = await insist(getOrderDetail(orderId));
    // An order paid on delivery counts as cancelled once the merchant has been asked to cancel it.
    const isWhole = now.goods.every((line) => line.availableShipmentQuantity === line.qty);
    const mayAsk = now.operationInfos?.some(({ text }) => text.startsWith('buyerCancel'));
    return isOver(now) || (order.paymentMethod === 1 && isWhole && !mayAsk);
  };

  return {
    cancelling: {
      unpaid: () => valetsBuyerCancelOrder({ purchaseOrderId, buyerId: order.buyerId ?? 0 }),
      paid: (initiateReason) =>
        valetsBuyerRefundOrder({ orderId, initiateReason, buyerId: order.buyerId }),
      isDone: isCancelled,
    },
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
