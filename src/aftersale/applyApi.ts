import type { SkuAttr } from '@/domain/order/orderRecord';
import type { Id } from '@/kernel/id';
import { reverse } from './api';
import type { ClaimKind, ReasonKey } from './constants';

/** An order line that can be claimed for. Money is in fen. */
export type ClaimableLine = {
  skuDetail: {
    itemName?: string;
    skuImage?: string;
    unitPrice?: number;
    unitReturnPrice?: number;
    skuAttr?: SkuAttr[] | null;
    unit?: string | null;
    masterId?: number;
    /** 1: goods of a brand that are sold together. */
    sourceType?: number;
    /** Missing where only one line was asked for. */
    tradeOrderLineId?: number;
  };
  /** Pieces that were not claimed for yet, and the highest refund for all of them. */
  availableApplyQuantity: number;
  availableRefundAmount: number;
};

export type ClaimOffer = {
  availableReverseTypes?: { code: number; desc: string }[] | null;
  reasonTypesByReverseType?: { [Key in ReasonKey]?: { desc: string }[] | null } | null;
};

export type ApplyPageData = ClaimableLine & ClaimOffer;
export type BatchApplyPageData = ClaimOffer & { orderLineList?: ClaimableLine[] | null };

export const getAfterSaleApply = (line: { tradeOrderId: Id; tradeOrderLineId: Id }) =>
  reverse<ApplyPageData | null>('/api/trade/reverse/buyer/apply-page', line);

export const getBatchAfterSaleApply = (order: {
  tradeOrderId: Id;
  dataMap: { only_refund: boolean };
}) =>
  reverse<BatchApplyPageData | null>('/api/trade/reverse/order/buyer/apply-page', order, 'POST');

export type ClaimedLine = { orderLineId: Id; quantity: number; refundAmount: number };

/** Why the shop claims: its reason, notes and photos. */
export type Complaint = { initiateReason: string; buyerNotes: string; imageList: string[] };

export type OnlyRefundClaim = Complaint & {
  orderId: Id;
  initiateOrderLineParamList: ClaimedLine[];
};
export type OneLineClaim = Complaint & {
  tradeOrderId: Id;
  tradeOrderLineId: Id;
  type: ClaimKind;
  quantity: number;
  refundAmount: number;
};
export type SeveralLinesClaim = Complaint & {
  tradeOrderId: Id;
  reverseInitiateOrderLineParamList: ClaimedLine[];
  type: ClaimKind;
};

export const submitOnlyRefundApply = (claim: OnlyRefundClaim) =>
  reverse('/api/trade/reverse/v2/only-refund/buyer/initiate', claim, 'POST');

export const submitReturnApply = (claim: OneLineClaim | SeveralLinesClaim) =>
  reverse('/api/trade/reverse/returned/buyer/apply', claim, 'POST');

export const submitReverseApply = (claim: OneLineClaim) =>
  reverse('/api/trade/reverse/replacement/buyer/apply', claim, 'POST');
