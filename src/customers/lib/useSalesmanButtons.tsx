import { ConfirmDialog } from '@/components/overlay/ConfirmDialog';
import { useModal } from '@/components/overlay/ModalProvider';
import { createStyle } from '@/components/theme';
import type { Id } from '@/domain/area/positionApi';
import { type OrderToSend, salesManSendOrder } from '@/domain/order/buyerOrders';
import type { OrderButton } from '@/domain/order/orderButtons';
import type { SalesmanButtons } from '@/domain/order/useOrderButtons';
import { changeWith } from '@/domain/order/useOrderOperations';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { isNative } from '@/kernel/platform';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import { getOrderDetail, type SalesmanOrderDetail } from '../api';
import { isUnpaid } from './orderState';

/** What a salesman's list knows of an order besides. */
export type TracedOrder = OrderToSend & {
  orderid?: number;
  payStatus?: string;
  orderStatus?: string;
  /** The customer's shop. */
  authName?: string;
};

/** The sums of an order whose price can be changed. */
export type PriceChange = Partial<
  Pick<
    SalesmanOrderDetail,
    | 'payMoney'
    | 'orderMoney'
    | 'displayShippingFee'
    | 'shopDiscount'
    | 'platformDiscount'
    | 'changeBeforePaidAmount'
  >
> & { modifyPriceRecord?: SalesmanOrderDetail['goods'] };

type Props = PriceChange & {
  order: TracedOrder & { orderId?: Id; purchaseOrderId?: Id };
  /** Of its page: one thing at a time. */
  run: Run;
  /** Called after each change. */
  refreshData?: () => unknown;
};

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
  const { purchaseOrderId = 0, authName } = order;
  const orderId = order.orderId ?? order.orderid;

  const openPrices = (route: 'SalesmanModifyPrice' | 'SalesmanModifyPriceRecord') =>
    run(async () => {
      const known = { goods: modifyPriceRecord, ...sums };
      const found = modifyPriceRecord?.length
        ? { ...known, orderId, buyerId: order.buyerId, purchaseOrderId }
        : await getOrderDetail(order.orderid ?? orderId ?? 0);
      if (!found || !isInFront()) return;
      const prices = {
        modifyPriceRecord: writeParam(found.goods ?? []),
        payMoney: found.payMoney,
        orderMoney: found.orderMoney,
        displayShippingFee: found.displayShippingFee,
        shopDiscount: found.shopDiscount,
        platformDiscount: found.platformDiscount,
      };
      if (route === 'SalesmanModifyPrice')
        NavigationService.navigate(route, {
          ...prices,
          orderId: found.orderId,
          buyerId: found.buyerId,
          purchaseOrderId: found.purchaseOrderId,
        });
      else {
        const { changeBeforePaidAmount } = found;
        NavigationService.navigate(route, { ...prices, changeBeforePaidAmount });
      }
    });

  /** The goods name the order: where none are known, its detail is asked for them. */
  async function send() {
    const isNamed = order.goods?.length || order.simpleItems?.length;
    const found = isNamed ? order : await getOrderDetail(orderId ?? 0);
    await salesManSendOrder(found ?? order);
  }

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
