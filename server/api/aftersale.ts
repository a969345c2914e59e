/*
 * Answers a buyer's requests about claims on orders: what can be claimed, opening a claim, calling
 * it off, sending goods back, confirming a replacement and looking claims up. A handler first
 * fetches the order with `ownOrder` or the claim with `ownClaim` or `own`, so that nothing changes
 * before the claim is known to be the caller's. It then turns the sent fields into numbers and
 * hands `call.state` to the claim rules, which make the change. The reading routes turn claims
 * into answers with the draw functions.
 */
import type { AfterSaleDetail, AfterSaleLog, AfterSalePage, Courier } from '@/aftersale/api';
import type { ApplyPageData, BatchApplyPageData } from '@/aftersale/applyApi';
import { type Call, Refusal, type Routes, userOf } from '../call';
import { onItsWay } from '../data/claimReasons';
import { couriers } from '../data/couriers';
import {
  drawClaim,
  drawClaimable,
  drawClaimLog,
  drawOffers,
} from '../rules/aftersale/claimRecords';
import { isOpen } from '../rules/aftersale/claimStatus';
import {
  cancelPaid,
  claimableOf,
  confirmReplacement,
  offersFor,
  openClaim,
  sendBack,
  withdraw,
} from '../rules/aftersale/claims';
import { findSku } from '../rules/goods/stock';
import { findOrder } from '../rules/orders/deliveries';
import type { Claim, ClaimKind } from '../state/claims';
import { ownOrder } from './orders';

const REVERSE = '/api/trade/reverse';

/** The shops' claims: refunds, returns and replacements. */
export const aftersaleRoutes: Routes = {
  [`GET ${REVERSE}/buyer/apply-page`]: (call): ApplyPageData => {
    const { state, query, origin } = call;
    const order = ownOrder(call, query.tradeOrderId);
    const line = order.lines.find(({ id }) => id === Number(query.tradeOrderLineId));
    if (!line) throw new Refusal('商品不在该订单中');
    // With no pieces left to claim in the ordinary way, the page switches to refund only:
    // `drawClaimable` gets true, and the offers become the fixed `onItsWay` instead of those
    // worked out for the line.
    const isThere = claimableOf(state, order, line, false).pieces > 0;
    return {
      ...drawClaimable(state, order, line, !isThere, origin),
      ...drawOffers(isThere ? offersFor(state, [line]) : onItsWay),
    };
  },

  [`POST ${REVERSE}/order/buyer/apply-page`]: (call): BatchApplyPageData => {
    const { state, body, origin } = call;
    const order = ownOrder(call, body.tradeOrderId);
    const isRefundOnly = Boolean(body.dataMap?.only_refund);
    // Lines with 0 claimable pieces drop out. The same flag must go to `claimableOf`,
    // `drawClaimable` and the choice of offers, or the page would list lines under one rule and
    // draw them under another.
    const lines = order.lines.filter(
      (line) => claimableOf(state, order, line, isRefundOnly).pieces,
    );
    return {
      orderLineList: lines.map((line) => drawClaimable(state, order, line, isRefundOnly, origin)),
      ...drawOffers(isRefundOnly ? onItsWay : offersFor(state, lines)),
    };
  },

  [`POST ${REVERSE}/v2/only-refund/buyer/initiate`]: (call) =>
    open(call, 'only_refund', call.body.orderId, call.body.initiateOrderLineParamList),

  [`POST ${REVERSE}/returned/buyer/apply`]: (call) => {
    const { body } = call;
    // Without a list, the body itself serves as the only line, since `linesOf` reads the line id,
    // quantity and amount from it under the same names.
    return open(
      call,
      'return',
      body.tradeOrderId,
      body.reverseInitiateOrderLineParamList ?? [body],
    );
  },

  [`POST ${REVERSE}/replacement/buyer/apply`]: (call) =>
    open(call, 'replacement', call.body.tradeOrderId, [call.body]),

  /** Cancels a whole order that wasn't sent yet. */
  [`POST ${REVERSE}/v2/only-refund/buyer/order/initiate`]: (call) => {
    const { orderId, initiateOrderLineParamList, initiateReason } = call.body;
    // Lines with quantity 0 go, and so do those without a quantity, whose `Number(undefined)` is
    // NaN and also falsy.
    const asked = linesOf(initiateOrderLineParamList).filter(({ quantity }) => quantity);
    return cancelPaid(call.state, ownOrder(call, orderId), asked, { reason: initiateReason }).id;
  },

  [`PUT ${REVERSE}/returned/buyer/cancel`]: (call) => withdraw(call.state, own(call, 'return')),

  [`PUT ${REVERSE}/replacement/buyer/cancel`]: (call) =>
    withdraw(call.state, own(call, 'replacement')),

  [`PUT ${REVERSE}/returned/buyer/delivery`]: (call) => deliver(call, own(call, 'return')),

  [`PUT ${REVERSE}/replacement/buyer/delivery`]: (call) => deliver(call, own(call, 'replacement')),

  [`PUT ${REVERSE}/replacement/buyer/confirm`]: (call) =>
    confirmReplacement(call.state, own(call, 'replacement')),

  [`GET ${REVERSE}/order/buyer/paging-with-operation`]: (call): AfterSalePage => {
    const { state, query, origin } = call;
    // Kinds come as a list such as "2,3", meaning returns and replacements. An empty or absent
    // list becomes [0], which matches no kind, so the answer has no claims.
    const kinds = (query.reverseTypeListStr ?? '').split(',').map(Number);
    const { id } = userOf(call);
    // Each claim is paired with its order once, as the filter, the search and the drawing need
    // both. The sort works on the new array, so `state.claims` keeps its order.
    const found = state.claims
      .map((claim) => ({ claim, order: findOrder(state, claim.orderId) }))
      .filter(
        ({ claim, order }) =>
          order.buyerId === id &&
          kinds.includes(KIND_NUMBERS[claim.kind]) &&
          (query.statusType !== '1' || isOpen(claim)) &&
          (!query.orderId || order.id === Number(query.orderId)) &&
          matches(call, claim),
      )
      .sort((one, other) => startOf(other.claim) - startOf(one.claim));
    // `afterId` is a position in the sorted list, not the id of a claim: 20 with a page size of 10
    // gives entries 20 to 29. `total` counts the matches before the cut.
    const start = Number(query.afterId) || 0;
    const page = found.slice(start, start + (Number(query.pageSize) || 10));
    return {
      data: page.map(({ claim, order }) => drawClaim(state, claim, order, origin)),
      total: found.length,
    };
  },

  [`GET ${REVERSE}/order/buyer/{id}/detail-with-operation`]: (call): AfterSaleDetail => {
    const claim = ownClaim(call, call.params.id);
    return drawClaim(call.state, claim, findOrder(call.state, claim.orderId), call.origin);
  },

  [`GET ${REVERSE}/order/log/paging`]: (call): AfterSaleLog =>
    drawClaimLog(ownClaim(call, call.query.reverseOrderId)),

  'GET /api/trade/order/management/common/express/list': (call): Courier[] => {
    userOf(call);
    return Object.entries(couriers).map(([companyCode, companyName]) => ({
      companyCode,
      companyName,
    }));
  },
};

/**
 * The numbers by which the client asks for kinds of claim. It has no name for 5: here, cancelled cash orders.
 */
const KIND_NUMBERS: Record<ClaimKind, number> = {
  return: 2,
  replacement: 3,
  only_refund: 4,
  cod_cancel: 5,
};

/**
 * The time of the first step counts as the start. A claim without steps gets 0 and so sorts last
 * in the newest-first list.
 */
const startOf = ({ steps }: Claim) => steps[0]?.at ?? 0;

type SentLine = {
  orderLineId?: unknown;
  tradeOrderLineId?: unknown;
  quantity?: unknown;
  refundAmount?: unknown;
};

/**
 * Brings the lines of the different requests into one form. `orderLineId` wins over
 * `tradeOrderLineId` if both are sent. An absent amount stays undefined, so that the claim rules
 * can tell it from an amount of 0. An absent list gives no lines.
 */
const linesOf = (lines: SentLine[] = []) =>
  lines.map(({ orderLineId, tradeOrderLineId, quantity, refundAmount }) => ({
    lineId: Number(orderLineId ?? tradeOrderLineId),
    quantity: Number(quantity),
    amount: refundAmount === undefined ? undefined : Number(refundAmount),
  }));

/**
 * The shared way to open a claim of three kinds; the type keeps `cod_cancel` out. The reason,
 * notes and pictures are read from the body itself, not from the lines, so they hold for the claim
 * as a whole. The answer is the id of the new claim.
 */
function open(
  call: Call,
  kind: Exclude<ClaimKind, 'cod_cancel'>,
  orderId: unknown,
  lines: SentLine[],
) {
  const { initiateReason, buyerNotes, imageList = [] } = call.body;
  // Pictures are stored without the server's origin, so that the stored path doesn't depend on the
  // host: the origin followed by "/pictures/a.svg" becomes "/pictures/a.svg". The address of a
  // picture from elsewhere stays as it is.
  const pictures = imageList.map((url: string) => url.replace(call.origin, ''));
  const complaint = { reason: initiateReason, notes: buyerNotes, pictures };
  return openClaim(call.state, ownOrder(call, orderId), kind, linesOf(lines), complaint).id;
}

/**
 * Finds a claim by id and compares the buyer of its order with the user, as the check goes through
 * the order. An unknown claim and another buyer's claim get the same refusal, so the answer
 * doesn't tell which it was.
 */
function ownClaim(call: Call, id: unknown): Claim {
  const { id: userId } = userOf(call);
  const claim = call.state.claims.find((each) => each.id === Number(id));
  if (!claim || findOrder(call.state, claim.orderId).buyerId !== userId)
    throw new Refusal('售后单不存在');
  return claim;
}

/**
 * For routes that change a claim of one kind. Ownership is checked before the kind, so the refusal
 * about a wrong kind is seen only by the claim's own buyer.
 */
function own(call: Call, kind: ClaimKind): Claim {
  const claim = ownClaim(call, call.body.reverseOrderId);
  if (claim.kind !== kind) throw new Refusal('售后类型不符');
  return claim;
}

function deliver({ state, body }: Call, claim: Claim) {
  const { expressCorpNo, trackingNumber } = body;
  if (!couriers[expressCorpNo]) throw new Refusal('请选择快递公司');
  // Letters of either case and digits only: "AB123" passes, while "AB 123" and an empty text are
  // refused. Both checks come before `sendBack`, so a refused parcel leaves the claim unchanged.
  if (!/^[a-z\d]+$/i.test(trackingNumber)) throw new Refusal('请输入正确的快递单号');
  sendBack(state, claim, { courier: expressCorpNo, trackingNumber });
}

/** Searches for an order number or the name of goods, or for a bar code. */
function matches({ state, query: { keyword, barcode } }: Call, claim: Claim): boolean {
  const order = findOrder(state, claim.orderId);
  // Looks up the SKUs of the claimed lines only, not of the whole order. Lines that aren't in the
  // order and SKUs that can't be found are left out rather than failing the search.
  const skus = claim.lines.flatMap(({ lineId }) => {
    const line = order.lines.find(({ id }) => id === lineId);
    return (line && findSku(state, line.skuId)) ?? [];
  });
  // A bar code must match in full and makes the keyword irrelevant; a keyword may match any part
  // of the order number or name. With neither, the claim passes.
  if (barcode) return skus.some(({ sku }) => sku.barcode === barcode);
  if (!keyword) return true;
  return (
    String(order.id).includes(keyword) || skus.some(({ goods }) => goods.name.includes(keyword))
  );
}
