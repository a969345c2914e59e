import { lineKind } from '@/domain/order/lineKinds';
import type { OrderLine } from '@/domain/order/orderRecord';
import type { ClaimedGoods, RejectReason, ReverseOrder } from '../api';

/** Goods of a claim as a line of their order. */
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

/** All lines of a claim are of one kind, which only its groups tell. */
export function claimedLines({ skuDetail, reverseOrderLineGroupInfoList }: ReverseOrder) {
  const [first] = reverseOrderLineGroupInfoList?.[0]?.masterReverseOrderLineInfoList ?? [];
  return (skuDetail ?? []).map((goods) => toLine(goods, first?.masterId));
}

const ADD_ONS = [2, 3, 4];
const PRIZE = 7;

/** How after-sales cards draw a line: prizes as bought goods, and labels on small rows at the top. */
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

/** Why a claim was refused; who has cancelled it himself knows. */
export function rejectReasonOf(
  { outId }: ReverseOrder,
  rejectReason: RejectReason | null | undefined,
): string | undefined {
  if (outId !== 'REQUEST_REJECTED' && outId !== 'REQUEST_CLOSED') return undefined;
  const told = REASONS.find((event) => rejectReason?.reasonEventMap?.[event]);
  return told && rejectReason?.reasonEventMap?.[told];
}
