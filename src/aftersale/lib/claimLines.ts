import { lineKind } from '@/domain/order/lineKinds';
import type { OrderLine } from '@/domain/order/orderRecord';
import type { ClaimedGoods, RejectReason, ReverseOrder } from '../api';

/** Turns goods of a claim into a line of their order. */
const toLine = (goods: ClaimedGoods, masterId: number | undefined): OrderLine => ({
  orderLineId: goods.orderLineId ?? 0,
  quantity: goods.quantity,
  unit: goods.unit,
  isGift: goods.isGift,
  displayFee: goods.unitPrice,
  masterId,
  skuInfo: {
    skuName: goods.itemName,
    skuImage: goods.skuImage,
    barcode: goods.barcode,
    skuAttr: goods.skuAttr,
    skuExtra: { sourceType: goods.sourceType },
  },
});

/** All lines of a claim are of one kind (`masterId`), which only the claim's groups tell. */
export function claimedLines({ skuDetail, reverseOrderLineGroupInfoList }: ReverseOrder) {
  const [first] = reverseOrderLineGroupInfoList?.[0]?.masterReverseOrderLineInfoList ?? [];
  return (skuDetail ?? []).map((goods) => toLine(goods, first?.masterId));
}

const ADD_ONS = [2, 3, 4];
const PRIZE = 7;

/** How a card draws a line of a claim: a prize like bought goods, a small row with its label on top. */
export function claimLineKind(line: OrderLine) {
  const { masterId = 0, isGift } = line;
  const isPlain = masterId === PRIZE || (isGift && !ADD_ONS.includes(masterId));
  const { row, tag, isBundle } = lineKind(isPlain ? { ...line, masterId: 0 } : line);
  const isSmall = row !== 'full';
  return { isSmall, isBundle, tag: tag && { ...tag, atTop: isSmall } };
}

const REASONS = [
  'check_platform_reject_reason',
  'check_qc_reject_reason',
  'check_seller_reject_reason',
];

/** Why a claim was refused; none where the buyer has cancelled it himself. */
export function rejectReasonOf(
  { outId }: ReverseOrder,
  rejectReason: RejectReason | null | undefined,
): string | undefined {
  if (outId !== 'REQUEST_REJECTED' && outId !== 'REQUEST_CLOSED') return undefined;
  const told = REASONS.find((event) => rejectReason?.reasonEventMap?.[event]);
  return told && rejectReason?.reasonEventMap?.[told];
}
