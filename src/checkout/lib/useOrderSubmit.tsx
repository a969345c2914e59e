import { useState } from 'react';
import { errorModal } from '@/components/overlay/dialogs';
import { useModal } from '@/components/overlay/ModalProvider';
import { toast } from '@/components/overlay/toast';
import { createOrder, type OrderCreateResult, type PreOrderData } from '@/domain/checkout/api';
import { choosePreOrder, type PaymentType } from '@/domain/checkout/handOver';
import { forgetOrder, openPayment, sendUntilAnswered } from '@/domain/checkout/placeOrder';
import {
  isUsable,
  type Ordering,
  paymentOf,
  toBalanceRequest,
  toCreateRequest,
} from '@/domain/checkout/request';
import { getUserAllSalesman } from '@/domain/service/salesmen';
import { NavigationService } from '@/kernel/navigation';
import { notify } from '@/kernel/notify';
import { useOnShow } from '@/kernel/page';
import { quietly } from '@/kernel/request';
import { store } from '@/kernel/store';
import { useSubmit } from '@/kernel/useSubmit';
import { within } from '@/kernel/utils';
import { balancePayConfirm } from '../api';
import { ABNORMAL_ACTIVITY, AbnormalModal } from '../components/AbnormalModal';
import { CreateOrderSucceedModal } from '../components/CreateOrderSucceedModal';
import { changesInCart } from './changes';
import { isReady } from './confirmation';
import { judgeCanBuy } from './judgeCanBuy';
import { type Navigation, PATIENCE, type useConfirmation } from './useConfirmation';

/** The goods may have been ordered on another phone, or by an earlier try without an answer. */
const UNCHECKED = '暂时无法核对购物车，商品可能已经下单，仍要提交？';

type Submitting = {
  ordering: Ordering;
  navigation: Navigation;
  confirmation: Pick<
    ReturnType<typeof useConfirmation>,
    'getState' | 'goToAddressSelect' | 'review' | 'end'
  >;
  /** The code of the payment that the buyer has picked. */
  picked: string | undefined;
};

/** Places the order that the page shows, once, and goes on to its payment. */
export function useOrderSubmit({ ordering, navigation, confirmation, picked }: Submitting) {
  const modal = useModal();
  const [isSending, setSending] = useState(false);
  // The step after the order, such as its payment. It waits until the page is in front.
  const [next, setNext] = useState<() => void>();
  useOnShow(() => next?.(), [next]);

  const isForCustomer = Boolean(ordering.redirectParams?.buyerId);

  const goOn = (step: () => void) => {
    confirmation.end();
    forgetOrder(ordering.redirectParams);
    setNext(() => step);
  };

  async function explain({ purchaseStatus }: OrderCreateResult) {
    choosePreOrder({ isSent: false });
    if (purchaseStatus?.content === ABNORMAL_ACTIVITY) {
      const salesmen = await getUserAllSalesman();
      setSending(false);
      const { mobile } = salesmen?.salesman ?? {};
      if (navigation.isFocused()) modal.showMid({ content: <AbnormalModal mobile={mobile} /> });
      return;
    }
    // The order may have changed since, and still be possible: then `review` shows the buyer what is new.
    const review = await confirmation.review(picked);
    setSending(false);
    const { address } = confirmation.getState();
    if (review !== 'changed')
      judgeCanBuy(purchaseStatus, navigation, address, confirmation.goToAddressSelect);
  }

  const submitOrder = useSubmit(
    async () => {
      // What was drawn last may be older than a choice that has just been made.
      const state = confirmation.getState();
      if (!state.order || !isReady(state)) return;
      if (ordering.redirectParams && isAddressMissing(state.order, isUsable(state.address))) {
        toast.info('请填写收货地址信息');
        return;
      }
      setSending(true);
      const review = await confirmation.review(picked);
      const isWanted =
        review === 'cart unknown' ? await notify.ask(UNCHECKED, '仍要提交') : review === 'as read';
      const { order } = confirmation.getState();
      if (!isWanted || !order) {
        setSending(false);
        return;
      }
      const payment = paymentOf(order, picked);
      choosePreOrder({ isSent: true });
      const { result, counts } = await place(ordering, order, payment);
      if (!result) {
        const orders = isForCustomer ? 'OrderTrace' : 'Orders';
        goOn(() => NavigationService.replace(orders));
      } else if (!result.purchaseOrderId) await explain(result);
      else {
        if (isForCustomer) setSending(false);
        const openNext = () => {
          if (isForCustomer)
            modal.showMid({ content: <CreateOrderSucceedModal />, outPressClose: false });
          else openPayment(result, order, ordering.redirectParams && payment?.code);
        };
        goOn(() => (counts.length ? tellLeftOut(counts, openNext) : openNext()));
      }
    },
    // The server's message has been shown.
    () => {
      choosePreOrder({ isSent: false });
      setSending(false);
    },
  );

  return { submitOrder, isSending };
}

/** Sends the order until it is answered, and looks for changes in the cart before each further try. */
async function place(ordering: Ordering, order: PreOrderData, payment: PaymentType | undefined) {
  let counts: string[] = [];
  const result = await sendUntilAnswered(
    () => send(ordering, order, payment),
    // Changes don't stop the next try, as the first one may have arrived.
    async () => {
      const looking = quietly(() => changesInCart(ordering.redirectParams));
      counts = (await within(PATIENCE, looking).catch(() => undefined))?.counts ?? [];
    },
  );
  return { result, counts };
}

/** Tells which lines the cart had in another quantity: the order has removed them whole. */
const tellLeftOut = (counts: string[], goOn: () => void) =>
  errorModal(
    '订单已提交，购物车有变化',
    [...counts, '本单仍为原来的数量，其余的请重新加入购物车'].join('\n'),
    goOn,
    { okText: '我知道了', activeOk: true },
  );

const isAddressMissing = ({ visibleInfo }: PreOrderData, hasAddress: boolean) =>
  visibleInfo?.addressInfoIsVisible === true && !hasAddress;

function send(ordering: Ordering, order: PreOrderData, payment: PaymentType | undefined) {
  const choices = store.get('preOrderCommonData') ?? {};
  return ordering.redirectParams
    ? createOrder(toCreateRequest(ordering.redirectParams, order, choices, payment))
    : balancePayConfirm(toBalanceRequest(ordering, choices));
}
