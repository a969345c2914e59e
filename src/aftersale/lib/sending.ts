import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { settleForms } from '@/components/form/filled';
import type { TextAndImages } from '@/components/upload/TextImageEditor';
import { getOrderDetail } from '@/domain/order/api';
import type { Id } from '@/kernel/id';
import { NavigationService } from '@/kernel/navigation';
import { useCreate } from '@/kernel/sending';
import { getAfterSalesDetail } from '../api';
import {
  type ClaimedLine,
  type Complaint,
  submitOnlyRefundApply,
  submitReturnApply,
  submitReverseApply,
} from '../applyApi';
import { CLAIM_KINDS, type ClaimTab } from '../constants';
import { KINDS, type Wish } from './claimRules';

/** Sends a claim for goods of an order, and only once even if its answer is lost. */
export function useClaim(orderId: number) {
  const create = useCreate(
    async () => [{ id: (await getOrderDetail(orderId))?.order.latestReverseOrderId }],
    () => NavigationService.push('AfterSales', { tab: 'processing' }),
    readClaim,
  );
  return (
    { kind, reason = '' }: Wish,
    problem: TextAndImages | undefined,
    goods: ClaimedLine | ClaimedLine[],
  ) => {
    const complaint = {
      initiateReason: reason,
      buyerNotes: problem?.text ?? '',
      imageList: problem?.images ?? [],
    };
    const lines = [goods].flat();
    const refundAmount = lines.reduce((sum, line) => sum + line.refundAmount, 0);
    const claim = {
      reverseOrder: {
        reverseType: { value: KINDS.find((name) => CLAIM_KINDS[name] === kind) },
        reasonText: reason,
        buyerNotes: complaint.buyerNotes,
        skuDetail: lines.map(({ orderLineId, quantity }) => ({ orderLineId, quantity })),
        // An exchange brings no money back.
        refundAmount: kind === CLAIM_KINDS.replacement ? undefined : refundAmount,
      },
      imageInfo: { applyImageList: complaint.imageList },
    };
    return create(claim, () => send(orderId, kind, complaint, goods));
  };
}

async function readClaim({ id }: { id?: Id | null }) {
  const { reverseOrder, imageInfo } = (await getAfterSalesDetail(id ?? 0)) ?? {};
  // Without gifts: the platform adds those to the claim by itself.
  const skuDetail = reverseOrder?.skuDetail?.filter(({ isGift }) => !isGift);
  return { reverseOrder: { ...reverseOrder, skuDetail }, imageInfo };
}

/** Each kind of claim has its own call, and one for several lines is sent in another form. */
function send(
  orderId: number,
  type: Wish['kind'],
  complaint: Complaint,
  goods: ClaimedLine | ClaimedLine[],
) {
  if (type === CLAIM_KINDS.only_refund) {
    const initiateOrderLineParamList = [goods].flat();
    return submitOnlyRefundApply({ orderId, initiateOrderLineParamList, ...complaint });
  }
  const claim = { tradeOrderId: orderId, type, ...complaint };
  if (Array.isArray(goods))
    return submitReturnApply({ ...claim, reverseInitiateOrderLineParamList: goods });
  const { orderLineId: tradeOrderLineId, ...line } = goods;
  const submit = type === CLAIM_KINDS.replacement ? submitReverseApply : submitReturnApply;
  return submit({ ...claim, tradeOrderLineId, ...line });
}

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'getState'>;

/** Replaces a form that was sent by the list of claims, if the form is still in front. */
export function showClaims(navigation: Navigation, tab: ClaimTab) {
  if (!navigation.isFocused()) return settleForms(navigation);
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'AfterSales');
  if (isBelow) NavigationService.navigate('AfterSales', { tab });
  else NavigationService.replace('AfterSales', { tab });
}
