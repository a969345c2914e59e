import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import type { Id } from '@/domain/area/positionApi';
import {
  getSalesmanOrder,
  type OrderToSend,
  type SalesmanOrder,
  salesManSendOrder,
} from '@/domain/order/buyerOrders';
import type { OrderButton } from '@/domain/order/orderButtons';
import type { SalesmanButtons } from '@/domain/order/useOrderButtons';
import { changeWith } from '@/domain/order/useOrderOperations';
import { NavigationService } from '@/kernel/navigation';
import { isNative } from '@/kernel/platform';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';

/** What a salesman's list knows of an order besides. */
export type TracedOrder = OrderToSend & {
  orderid?: number;
  payStatus?: string;
  orderStatus?: string;
  /** The customer's shop. */
  authName?: string;
};

/** The sums of an order whose price can be changed. */
export type PriceChange = Omit<
  SalesmanOrder,
  'goods' | 'orderId' | 'buyerId' | 'purchaseOrderId'
> & {
  modifyPriceRecord?: SalesmanOrder['goods'];
};

type Props = PriceChange & {
  order: TracedOrder & { orderId?: Id; purchaseOrderId?: Id };
  /** Of its page: one thing at a time. */
  run: Run;
  /** Called after each change. */
  refreshData?: () => unknown;
};

const CLOSED = ['REVERSE_STATUS_CANCELLED', 'REVERSE_STATUS_CLOSED'];

/** What a salesman can do with a customer's order, for `OrderActions`. */
export function useSalesmanButtons({
  order,
  run,
  refreshData,
  modifyPriceRecord,
  ...sums
}: Props): SalesmanButtons {
  const modal = useModal();
  const isInFront = useInFront();
  const { purchaseOrderId = 0, authName, payStatus, orderStatus = '' } = order;
  const orderId = order.orderId ?? order.orderid;

  const openPrices = (route: 'SalesmanModifyPrice' | 'SalesmanModifyPriceRecord') =>
    run(async () => {
      const known: SalesmanOrder = { goods: modifyPriceRecord, ...sums };
      const found = modifyPriceRecord?.length
        ? { ...known, orderId, buyerId: order.buyerId, purchaseOrderId }
        : (await getSalesmanOrder(order.orderid ?? orderId ?? 0))?.data;
      if (!found || !isInFront()) return;
      const { goods, changeBeforePaidAmount, ...rest } = found;
      const ofOrder = { orderId: undefined, buyerId: undefined, purchaseOrderId: undefined };
      NavigationService.navigate(route, {
        salesmanModifyPriceParams: {
          ...rest,
          modifyPriceRecord: JSON.stringify(goods ?? []),
          ...(route === 'SalesmanModifyPriceRecord' && { changeBeforePaidAmount, ...ofOrder }),
        },
      });
    });

  const askToSend = () =>
    modal.showMid({
      outPressClose: false,
      content: (
        <ConfirmDialog
          content="确认要发货吗？"
          rightClick={() =>
            changeWith(run, refreshData)(() => salesManSendOrder(order), '发货成功！')
          }
          rightWrapper={styles.ok}
          rightTxtStyle={styles.okText}
        />
      ),
    });

  /** The customer has not paid yet: he is shown a code, or reminded. */
  const isUnpaid = payStatus === 'PAY_STATUS_UN_PAID' && !CLOSED.includes(orderStatus);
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
    first: isUnpaid && isNative ? [payCode] : [],
    last: isUnpaid ? [reminder] : [],
  };
}

const styles = createStyle({
  ok: { backgroundColor: '$primaryColor', borderBottomRightRadius: 8 },
  okText: { color: '$white' },
});
