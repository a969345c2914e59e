/*
 * Turns stored claims and order lines into the records that the client reads: a claim with its
 * operations, its log, and the contents of the claim form. The present status comes from the last
 * step of a claim, and it selects the texts, the outcome and the offered operations. What may be
 * claimed or withdrawn is decided in `claims`; the functions here only present the result and
 * don't write to the state themselves.
 */
import type {
  AfterSaleDetail,
  AfterSaleListEntry,
  AfterSaleLog,
  AfterSaleOperation,
  ClaimParcel,
  ReturnWarehouse,
  ReverseOrder,
} from '@/aftersale/api';
import type { ClaimableLine, ClaimOffer } from '@/aftersale/applyApi';
import { CLAIM_KINDS, type ReasonKey } from '@/aftersale/constants';
import type { ClaimOffers } from '../../data/claimReasons';
import { couriers } from '../../data/couriers';
import { operators } from '../../data/operators';
import type { PlatformState } from '../../state';
import type { Claim, ClaimKind } from '../../state/claims';
import type { Order, OrderLine } from '../../state/orders';
import { timeText } from '../../time';
import { drawLine, ORDINARY, shopOfOrder } from '../orders/orderRecords';
import { CANCELLED, claimStatusOf, REFUNDED, REJECTED, REPLACED } from './claimStatus';
import { canWithdraw, claimableOf } from './claims';

const KINDS: Record<ClaimKind, string> = {
  return: '退货退款',
  replacement: '换货',
  only_refund: '仅退款',
  cod_cancel: '取消订单',
};

/** What the buyer reads about each status: its name, and what happened. */
const STATUSES: Record<number, [text: string, event: string]> = {
  110: ['待商家审核', '您提交了售后申请，请等待商家审核'],
  120: ['待退回货物', '商家同意了您的申请，请寄回商品并填写物流单号'],
  130: ['待商家验货', '您已寄回商品，请等待商家验货'],
  160: ['待卖家退款', '商家已确认，即将为您退款'],
  170: ['待商家换货', '商家已收到商品，即将为您换货'],
  200: ['售后完成', '商家已寄出换货商品'],
  [REPLACED]: ['售后完成', '您已收到换货商品'],
  [REFUNDED]: ['售后完成', '退款已原路退回'],
  [CANCELLED]: ['售后取消', '您撤销了售后申请'],
  [REJECTED]: ['售后取消', '商家拒绝了您的申请'],
};

/**
 * Statuses that are missing here, such as those of open claims and REPLACED, leave `outId`
 * undefined.
 */
const OUTCOMES: Record<number, string> = {
  [REFUNDED]: 'REFUND_SUCCESS',
  [CANCELLED]: 'REQUEST_CLOSED',
  [REJECTED]: 'REQUEST_REJECTED',
};

/** The operator whose own driver collects the returned goods. */
const FETCHES = 1004;

/**
 * Serves as list entry and as detail at once, so both views show the same figures. `origin` is
 * needed because picture addresses are completed for the server that was called.
 */
export function drawClaim(
  state: PlatformState,
  claim: Claim,
  order: Order,
  origin: string,
): AfterSaleListEntry & AfterSaleDetail {
  const { kind, lines, rejectReason } = claim;
  const status = claimStatusOf(claim);
  // Money that goes back is stored as a negative amount. With claimed lines worth 3000, a move of
  // -3000 for a line and one of -500 without a line, `refundAmount` is 3000 - (-500) = 3500 and
  // `actualRefundAmount` is -(-3500) = 3500.
  const refunds = order.moneyMoves.filter(({ claimId }) => claimId === claim.id);
  const sum = (amounts: number[]) => amounts.reduce((all, amount) => all + amount, 0);
  // A claimed line that the order doesn't contain is dropped from the goods, but its amount still
  // counts in `refundAmount`, which is summed from the claim's own lines.
  const goods = lines.flatMap(({ lineId, quantity }) => {
    const line = order.lines.find(({ id }) => id === lineId);
    return line ? { line, quantity, drawn: drawLine(state, order, line, origin) } : [];
  });
  // This one flag changes three things: `isOnePieceShipping`, the text for status 130 and whether
  // a return warehouse is shown.
  const isFetched = order.operatorId === FETCHES;
  // The first step dates the claim, so the steps must stay in the order in which they were added.
  // The warehouse appears only from the second step on: a claim that was just opened shows none,
  // even if its goods will be fetched.
  const reverseOrder: ReverseOrder = {
    reverseOrderId: claim.id,
    orderId: order.id,
    ...shopOfOrder(order),
    createdAt: timeText(claim.steps[0]?.at ?? 0),
    reverseType: { value: kind, desc: KINDS[kind] },
    status: { code: status },
    extra: { isOnePieceShipping: isFetched ? '0' : '1' },
    outId: OUTCOMES[status],
    // Cancelling a whole order also refunds its freight, which belongs to no line.
    refundAmount:
      sum(lines.map(({ amount }) => amount)) -
      sum(refunds.map(({ lineId, amount }) => (lineId ? 0 : amount))),
    actualRefundAmount: status === REFUNDED ? -sum(refunds.map(({ amount }) => amount)) : undefined,
    reasonText: claim.reason,
    buyerNotes: claim.notes,
    skuDetail: goods.map(({ drawn, quantity }) => ({
      itemName: drawn.skuInfo?.skuName,
      name: drawn.skuInfo?.skuName,
      skuImage: drawn.skuInfo?.skuImage,
      barcode: drawn.skuInfo?.barcode,
      unitPrice: drawn.displayFee,
      skuAttr: drawn.skuInfo?.skuAttr,
      quantity,
      orderLineId: drawn.orderLineId,
      isGift: drawn.isGift,
      unit: drawn.unit,
      sourceType: drawn.skuInfo?.skuExtra?.sourceType,
    })),
    reverseOrderLineGroupInfoList: [
      {
        masterReverseOrderLineInfoList: goods.map(({ line }) => ({
          masterId: line.masterId ?? ORDINARY,
        })),
      },
    ],
    buyerLogisticInfo: drawParcel(claim.sentBack),
    warehouseLogisticInfo: drawParcel(claim.replaced),
    warehouseInfo: isFetched && claim.steps.length > 1 ? returnWarehouse(order) : undefined,
  };
  return {
    reverseOrder,
    operations: operationsOf(claim),
    rejectReason: {
      reasonEventMap: rejectReason ? { check_seller_reject_reason: rejectReason } : {},
    },
    roleStatusDisplayMap: { BUYER: textOf(status, isFetched) },
    imageInfo: { applyImageList: claim.pictures.map((url) => origin + url) },
  };
}

/**
 * Status 130 is the only one whose text depends on who carries the goods. A status without an
 * entry, such as the 0 of a claim without steps, gives undefined.
 */
const textOf = (status: number, isFetched: boolean) =>
  status === 130 && isFetched ? '待商家取货' : STATUSES[status]?.[0];

/**
 * Stays undefined until the claim has such a parcel. A courier code that isn't in the list still
 * shows its code and tracking number, only without a name.
 */
const drawParcel = (parcel: Claim['sentBack']): ClaimParcel | undefined =>
  parcel && {
    expressCorpName: couriers[parcel.courier ?? ''],
    expressCorpNo: parcel.courier,
    trackingNumber: parcel.trackingNumber,
  };

/**
 * The four digits of an id such as 1004 complete the seven fixed ones to a mobile number of eleven
 * digits.
 */
function returnWarehouse({ operatorId }: Order): ReturnWarehouse | undefined {
  const operator = operators.find(({ sellerId }) => sellerId === operatorId);
  return (
    operator && {
      contactName: '退货仓 刘师傅',
      contactMobile: `1390000${operatorId}`,
      refundProvince: operator.location.province,
      refundCity: operator.location.city,
      refundRegion: operator.location.region,
      refundDetailAddress: ' 金盏东路 18 号 3 号库 ',
    }
  );
}

/**
 * The event names are built from the kind. A return at 120 offers "return_buyer_cancel_return" and
 * then "return_buyer_delivery"; at 110 it offers the seller's check and the cancelling.
 */
function operationsOf(claim: Claim): AfterSaleOperation[] {
  const { kind } = claim;
  const status = claimStatusOf(claim);
  const offer = (event: string, operator = 'buyer') => ({ event, operators: [operator] });
  const found: AfterSaleOperation[] = [];
  if (status === 110) found.push(offer('check_seller', 'seller'));
  // Refunds without return and cancelled orders stop here, so the buyer is offered no step for
  // them, although `canWithdraw` looks only at the status.
  if (kind !== 'return' && kind !== 'replacement') return found;
  if (canWithdraw(claim)) found.push(offer(`${kind}_buyer_cancel_${kind}`));
  if (status === 120) found.push(offer(`${kind}_buyer_delivery`));
  // The kind needs no test, since only the road of a replacement passes through 200.
  if (status === 200) found.push(offer('replacement_buyer_confirmed'));
  return found;
}

/**
 * Keeps the order of the steps, oldest first, and uses the event text of each status instead of
 * its short name.
 */
export function drawClaimLog({ steps }: Claim): AfterSaleLog {
  const data = steps.map(({ id, at, status }) => ({
    id: String(id),
    datetimeHappened: timeText(at),
    currentStatus: { code: status, desc: STATUSES[status]?.[1] },
    currentStatusDisplay: STATUSES[status]?.[1],
    needDisplayCurrentStatus: true,
  }));
  return { data, empty: !data.length };
}

/** A line in the claim form: its goods, and the most that can be claimed for it. */
export function drawClaimable(
  state: PlatformState,
  order: Order,
  line: OrderLine,
  isRefundOnly: boolean,
  origin: string,
): ClaimableLine {
  const { skuInfo, unit, masterId } = drawLine(state, order, line, origin);
  // The unit price is rounded down: 3 pieces worth 1000 show 333 each, while
  // `availableRefundAmount` keeps the full 1000. With no pieces left, `pieces &&` gives 0 instead
  // of the NaN of 0 / 0.
  const { pieces, worth } = claimableOf(state, order, line, isRefundOnly);
  return {
    skuDetail: {
      itemName: skuInfo?.skuName,
      skuImage: skuInfo?.skuImage,
      unitPrice: line.price,
      unitReturnPrice: pieces && Math.floor(worth / pieces),
      skuAttr: Array.isArray(skuInfo?.skuAttr) ? skuInfo.skuAttr : [],
      unit,
      masterId,
      sourceType: skuInfo?.skuExtra?.sourceType,
      tradeOrderLineId: line.id,
    },
    availableApplyQuantity: pieces,
    availableRefundAmount: worth,
  };
}

/**
 * Only the offered kinds are listed as available, but the reasons have a key for each kind in
 * CLAIM_KINDS. If only a return is offered, the other kinds get an empty list.
 */
export function drawOffers(offers: ClaimOffers): Required<ClaimOffer> {
  const kinds = Object.keys(offers) as ReasonKey[];
  return {
    availableReverseTypes: kinds.map((kind) => ({ code: CLAIM_KINDS[kind], desc: KINDS[kind] })),
    reasonTypesByReverseType: Object.fromEntries(
      (Object.keys(CLAIM_KINDS) as ReasonKey[]).map((kind) => [
        kind,
        (offers[kind] ?? []).map((desc) => ({ desc })),
      ]),
    ),
  };
}
