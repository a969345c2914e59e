import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { TextAndImages } from '@/components/upload/TextImageEditor';
import { NavigationService } from '@/kernel/navigation';
import {
  type ClaimedLine,
  submitOnlyRefundApply,
  submitReturnApply,
  submitReverseApply,
} from '../applyApi';
import { CLAIM_KINDS, type ClaimTab } from '../constants';
import type { Wish } from './claimRules';

type Claim = { orderId: number; wish: Wish; problem?: TextAndImages };

/** Each kind has a call of its own, and a single line is told in another way than several. */
export function sendClaim(
  { orderId, wish: { kind: type, reason = '' }, problem }: Claim,
  goods: ClaimedLine | ClaimedLine[],
) {
  const complaint = {
    initiateReason: reason,
    buyerNotes: problem?.text ?? '',
    imageList: problem?.images ?? [],
  };
  if (type === CLAIM_KINDS.only_refund) {
    const initiateOrderLineParamList = [goods].flat();
    return submitOnlyRefundApply({ orderId, initiateOrderLineParamList, ...complaint });
  }
  const claim = { tradeOrderId: orderId, type, ...complaint };
  if (Array.isArray(goods))
    return submitReturnApply({ ...claim, reverseInitiateOrderLineParamList: goods });
  const { orderLineId: tradeOrderLineId, ...line } = goods;
  const send = type === CLAIM_KINDS.replacement ? submitReverseApply : submitReturnApply;
  return send({ ...claim, tradeOrderLineId, ...line });
}

type Navigation = Pick<NavigationProp<ParamListBase>, 'isFocused' | 'getState'>;

/** A form that was sent gives way to the list of claims, if it is still in front. */
export function showClaims(navigation: Navigation, tab: ClaimTab) {
  if (!navigation.isFocused()) return;
  const isBelow = navigation.getState().routes.some(({ name }) => name === 'AfterSales');
  if (isBelow) NavigationService.navigate('AfterSales', { tab });
  else NavigationService.replace('AfterSales', { tab });
}
