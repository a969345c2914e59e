import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import { boughtLines, mayBuyer, type OrderLine } from './orderRecord';

const CLAIMS = ['buyerApplyReverse', 'buyerCancelAfterShipNeedAudit'];

type Claiming = {
  orderId: number;
  orderLines: readonly OrderLine[];
  /** Only one line was bought: the form opens with it. */
  isSingle: boolean;
  onlyRefund?: true;
};

/** Opens the after-sales form for the goods of an order. */
export function claimGoods({ orderId, orderLines, isSingle, onlyRefund }: Claiming) {
  const lineIds = boughtLines(orderLines)
    .filter(({ operations }) =>
      operations?.some((each) => CLAIMS.includes(each.text) && mayBuyer(each)),
    )
    .map(({ orderLineId }) => orderLineId);
  const [lineId] = lineIds;
  // The form for several lines asks the platform itself what can be claimed.
  if (isSingle && lineId) return claimLine(orderId, lineId, onlyRefund);
  NavigationService.navigate('BatchApply', {
    tradeOrderId: orderId,
    tradeOrderLineIds: writeParam(lineIds),
    ...(onlyRefund && { onlyRefund }),
  });
}

export const claimLine = (tradeOrderId: number, tradeOrderLineId: number, onlyRefund?: true) =>
  NavigationService.navigate('AsApply', {
    tradeOrderId,
    tradeOrderLineId,
    ...(onlyRefund && { onlyRefund }),
  });
