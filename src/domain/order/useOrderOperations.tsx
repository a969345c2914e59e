import { errorModal, showConfirmDialog } from '@/components/overlay/dialogs';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { openMiniProgram } from '@/device/otherApps';
import { openBalancePayment } from '@/domain/checkout/handOver';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { quietly } from '@/kernel/request';
import { doOnce } from '@/kernel/sending';
import { settings } from '@/kernel/settings';
import { useAfterPause } from '@/kernel/useAfterPause';
import type { Run } from '@/kernel/useBusy';
import { useInFront } from '@/kernel/useInFront';
import {
  buyerCancelOrder,
  buyerConfirmReceiving,
  buyerDeleteOrder,
  buyerProlongReceiving,
  buyerRefundOrder,
  checkWXConfirm,
  getClaim,
  getOrderDetail,
  queryPurchaseOrder,
} from './api';
import { claimGoods } from './claiming';
import { loadMergePayDialog } from './loadMergePayDialog';
import type { MergePayUse } from './MergePayDialog';
import type { OrderHead, OrderLine } from './orderRecord';
import { getPackages, RECEIVED } from './parcels';
import { showReceiptDialog } from './showReceiptDialog';

export type OrderSource = 'manage' | 'detail' | 'confirmation';

/** How a salesman cancels a customer's order: the buyer's own calls are closed to him. */
export type Cancelling = {
  unpaid: () => Promise<unknown>;
  paid: (initiateReason: string) => Promise<unknown>;
  isDone: () => Promise<boolean>;
};

export type OperatedOrder = {
  /** Only salesmen's records have a `paymentMethod`: 1 is payment on delivery. */
  order: Partial<OrderHead> & { orderid?: number; paymentMethod?: number | null };
  orderLines?: readonly OrderLine[];
  /** The lines on which the buyer can comment after the receipt. */
  orderLineIds?: readonly number[];
  source?: OrderSource;
  /** "pkg": one parcel of the order. */
  operationTarget?: 'order' | 'pkg';
  /** The page's own `run`, so that only one action runs at a time. */
  run: Run;
  /** Called after each change. */
  refreshData?: () => unknown;
  cancelling?: Cancelling;
  /** Called when the user leaves to confirm in the mini program: the page reloads on his return. */
  setConfirmClicked?: (isClicked: boolean) => unknown;
};

/** After this time, the platform's lists show a change of an order. */
const SETTLED = 4000;
const REASON = '买家支付后申请取消';
/** Below a question whether to cancel, "取消" could be either answer. */
const TO_CANCEL = { cancelText: '再想想', okText: '取消订单' };
const POSTPONE = 'buyerPostponeConfirmDeadline';
/** From this status on an order has ended without its goods. */
const CLOSED = 500;
const DELETED = 504;
const WHERE_TO_CONFIRM = '该订单由微信支付。请打开微信，搜索“小禾集”小程序，在“我的订单”中确认收货';

/**
 * Sends a change that can happen only once, says that it was made, and loads the order again. After a
 * refusal, too, as the page has shown an old state then.
 */
export function useChange(run: Run, refreshData?: () => unknown) {
  const afterPause = useAfterPause(SETTLED);
  return (send: () => Promise<unknown>, isDone: () => Promise<unknown>, done?: string) =>
    run(async () => {
      try {
        await doOnce(send(), isDone);
        if (done) toast.info(done);
      } catch {
        // The order may have been paid meanwhile, which the platform may show only later.
        afterPause(() => quietly(async () => refreshData?.()).catch(() => {}));
      }
      await refreshData?.();
    });
}

/** What the buttons of an order do. */
export function useOrderOperations({
  order,
  orderLines = [],
  orderLineIds,
  source = 'manage',
  operationTarget = 'order',
  run,
  refreshData,
  setConfirmClicked,
  cancelling,
}: OperatedOrder) {
  const modal = useModal();
  const isInFront = useInFront();
  const { purchaseOrderId = 0, buyerId, extraInfo } = order;
  const orderId = order.orderId ?? order.orderid ?? 0;
  const isWhole = operationTarget === 'order';

  const change = useChange(run, refreshData);
  const readOrder = async () => (await getOrderDetail(orderId))?.order;
  const isCancelled =
    cancelling?.isDone ??
    (async () => {
      const { status = 0, latestReverseOrderId: claim } = (await readOrder()) ?? {};
      if (status >= CLOSED) return true;
      // With payment on delivery, cancelling makes a claim that the merchant has to accept. The order's
      // goods may have other claims.
      const isNew = claim && claim !== order.latestReverseOrderId;
      return isNew && (await getClaim(claim))?.reverseOrder?.reasonText === REASON;
    });

  /** Shows the orders that are paid and cancelled with this one. */
  const showRelated = (use: MergePayUse, handleOk: () => unknown) =>
    run(async () => {
      const [data, MergePayDialog] = await Promise.all([
        queryPurchaseOrder(purchaseOrderId).catch(() => null),
        loadMergePayDialog(),
      ]);
      if (!data) return refreshData?.();
      if (!isInFront() || !MergePayDialog) return;
      const content = <MergePayDialog data={data} use={use} handleOk={handleOk} />;
      modal.showBottom({ content, scrollEnable: false });
    });

  const openCashier = () =>
    NavigationService.navigate('Cashier', {
      orderId: purchaseOrderId,
      orderType: order.orderType ?? undefined,
    });
  const openVoucher = (newCreate: boolean) =>
    NavigationService.navigate('OfflineCheckOut', { orderId: purchaseOrderId, newCreate });

  function cancelUnpaid() {
    const cancel = () =>
      change(
        () => (cancelling ? cancelling.unpaid() : buyerCancelOrder(purchaseOrderId)),
        isCancelled,
        '订单取消成功',
      );
    if (order.isInGroup !== 1) showConfirmDialog(null, '确定取消未支付订单?', cancel, TO_CANCEL);
    else if (!cancelling) showRelated('cancel', cancel);
    else
      showConfirmDialog(
        null,
        '此为合并支付订单，取消后，关联的订单都会取消，是否确认取消该？',
        cancel,
        TO_CANCEL,
      );
  }

  function cancelPaid() {
    const isOnDelivery =
      order.paymentMethod === 1 ||
      order.paymentInfos?.some(({ stage, paymentMethod }) => stage === 1 && paymentMethod === 1);
    const initiateOrderLineParamList = orderLines.map((line) => ({
      orderLineId: line.orderLineId,
      quantity: order.status === 300 ? line.quantity : line.availableShipmentQuantity,
    }));
    const cancel = () =>
      change(
        () =>
          cancelling
            ? cancelling.paid(REASON)
            : buyerRefundOrder({ orderId, initiateOrderLineParamList, initiateReason: REASON }),
        isCancelled,
        isOnDelivery ? '提交成功！' : '订单取消成功 ！',
      );
    const question = isOnDelivery
      ? '货到付款订单需商家审核才可以取消，是否申请取消订单？'
      : '确定取消已支付订单？';
    showConfirmDialog(null, question, cancel, TO_CANCEL);
  }

  const isDeleted = async () => (await readOrder())?.status === DELETED;
  const remove = () =>
    showConfirmDialog('确定要删除订单吗？', '删除后订单无法恢复，请慎重操作', () =>
      change(() => buyerDeleteOrder(orderId, buyerId), isDeleted, '删除成功 ！'),
    );

  function postpone() {
    if (isWhole) return NavigationService.navigate('OrderConfirm', { orderId });
    const { postponeConfirmPeriod = '', shipmentInfoId } = order;
    const send = () => buyerProlongReceiving({ orderId, shipmentInfoId });
    showConfirmDialog(
      null,
      `您可以延长该订单收货时间，延长天数为 ${postponeConfirmPeriod}！您确定要延长收货么？`,
      () => change(send, isPostponed, '延长收货成功 ！'),
    );
  }

  const shipmentInfoId = order.shipmentInfoId ?? order.shipmentInfoIds?.[0];
  const findParcel = async () =>
    (await getPackages(orderId))?.find((each) => each.shipmentInfoId === shipmentInfoId);
  /** Whether a parcel was put off. That works only once, so the operation is gone afterwards. */
  const isPostponed = async () => {
    const { status, packageOperations } = (await findParcel()) ?? {};
    return status !== RECEIVED && packageOperations?.every(({ text }) => text !== POSTPONE);
  };
  const askForReceipt = () =>
    showReceiptDialog(() =>
      run(async () => {
        const sent = buyerConfirmReceiving({ orderId, shipmentInfoId });
        const isReceived = await doOnce(sent, findParcel, { status: RECEIVED }).then(
          () => true,
          () => false,
        );
        if (!isReceived || !orderLineIds || !isInFront()) return refreshData?.();
        NavigationService.navigate('OrderConfirmed', { olids: writeParam(orderLineIds) });
        // The page behind is reloaded in the background.
        quietly(() => refreshData?.()).catch(() => {});
      }),
    );

  function confirm() {
    if (source === 'confirmation') return askForReceipt();
    const isSingle = !isWhole || (order.shipmentInfoIds?.length === 1 && order.status === 300);
    return run(async () => {
      const isInMiniProgram = await checkWXConfirm(extraInfo?.outTransId);
      if (!isInFront()) return;
      if (isInMiniProgram) {
        setConfirmClicked?.(true);
        const path = `pages/Pagerouting/buyer/order/detail?orderId=${encodeURIComponent(orderId)}`;
        if (!openMiniProgram({ accountId: settings.miniProgram, path, release: '0' }))
          errorModal('请在微信小程序中确认收货', WHERE_TO_CONFIRM);
      } else if (isSingle) askForReceipt();
      else NavigationService.navigate('OrderConfirm', { orderId });
    });
  }

  return {
    orderId,
    showRelated,
    openCashier,
    openBalance: () => openBalancePayment(purchaseOrderId),
    openVoucher,
    cancelUnpaid,
    cancelPaid,
    remove,
    postpone,
    confirm,
    claim: (isSingle: boolean) => claimGoods({ orderId, orderLines, isSingle }),
    claimRefund: (isSingle: boolean) =>
      claimGoods({ orderId, orderLines, isSingle, onlyRefund: true }),
  };
}
