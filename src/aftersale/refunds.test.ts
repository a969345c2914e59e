/*
 * Runs claims through the app's API calls against a platform started anew for each test, and
 * checks that the money refunded adds up to the fen. Orders are placed directly in the platform's
 * state, claims are sent as the app sends them, and end then plays both sides until the newest
 * claim is closed. The table test claims whole orders in parts and compares each refund with
 * largestRefund; the other tests cover pieces that are held and freed, refunds without a return,
 * and cancelled orders. They all share the platform variable, so nothing may touch it before
 * beforeEach has run.
 */
import { buyerRefundOrder, getOrderDetail } from '@/domain/order/api';
import type { Platform } from '../../server/platform';
import { isOpen } from '../../server/rules/aftersale/claimStatus';
import { receive, ship } from '../../server/rules/orders/deliveries';
import { paidFor, statusOf } from '../../server/rules/orders/orders';
import { takeFurther } from '../../server/seeds/claims';
import { type Placing, place } from '../../server/seeds/place';
import { startPlatform } from '../../tests/support/startPlatform';
import { buyerCancelReturn, getAfterSalesDetail } from './api';
import {
  getAfterSaleApply,
  getBatchAfterSaleApply,
  submitOnlyRefundApply,
  submitReturnApply,
  submitReverseApply,
} from './applyApi';
import { largestRefund } from './lib/claimRules';

const SHOP = 20001;
const complaint = { initiateReason: '商品破损', buyerNotes: '', imageList: [] };

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('certified shop');
});

const newestClaim = () => platform.state.claims.at(-1);
/** Both sides go on with the newest claim until it has ended well. */
const end = () => {
  // The claim is looked up once and the same object is tested on every turn, so takeFurther has to
  // change it in place; if it worked on a copy, the loop would never end. Without a claim nothing
  // happens.
  const claim = newestClaim();
  while (claim && isOpen(claim)) takeFurther(platform.state, claim);
};

/** An order of which a gift card pays all but `sum`. */
const leaving = (sum: number, skuId: number, quantity: number): Partial<Placing> => {
  // The card must hold exactly the price of all pieces less the sum, so that the sum is what
  // remains to be paid. The card and its money have to be in the state before place uses card 1.
  // An unknown sku would count as price 0 and give the card a negative amount.
  const price = platform.state.goods.get(skuId)?.skus[0]?.listings[1001]?.price ?? 0;
  const card = { id: 1, userId: SHOP, name: '', secret: '' };
  platform.state.cards.push(card);
  platform.state.cardMoves.push({ at: Date.now(), cardId: 1, amount: price * quantity - sum });
  return { goods: { [skuId]: quantity }, cardIds: [1] };
};

type Case = {
  name: string;
  /**
   * A function, because the table is built while the file loads, before beforeEach has started a
   * platform, and leaving both reads and changes that platform's state.
   */
  order: () => Partial<Placing>;
  /** The pieces claimed of each line, one list for each claim. */
  claims: number[][];
  /** In fen; missing where the order alone doesn't tell them. */
  refunds?: number[];
  /**
   * The part of the paid sum that a claim for goods doesn't return, in fen. In the supplier's case
   * 9300 is paid, of which 8500 comes back and 800 stays.
   */
  freight?: number;
};

/**
 * Rounding down leaves the remainder to the last pieces. Of 1200 for 9 pieces, two claims for 3
 * take 400 each; 2 of the last 3 get 400 * 2 / 3 = 266, and the last one gets the 134 that are
 * left. With 3 fen for 5 pieces the first two get nothing, since 3 / 5 and 3 / 4 round down to 0.
 */
const cases: Case[] = [
  {
    name: '9 pieces for ¥12.00 in four parts',
    order: () => leaving(1200, 100111, 9),
    claims: [[3], [3], [2], [1]],
    refunds: [400, 400, 266, 134],
  },
  {
    name: '3 pieces for ¥10.00 one by one',
    order: () => leaving(1000, 100111, 3),
    claims: [[1], [1], [1]],
    refunds: [333, 333, 334],
  },
  {
    name: '5 pieces for ¥0.03',
    order: () => leaving(3, 100111, 5),
    claims: [[1], [1], [1], [1], [1]],
    refunds: [0, 0, 1, 1, 1],
  },
  {
    name: 'two lines with a coupon, points and a gift card',
    // Each claim names its pieces by the position of the line, and 0 leaves a line out. The
    // columns add up to the 7 and 5 pieces ordered, as the test expects nothing to be left at the
    // end.
    order: () => ({
      goods: { 100111: 7, 100301: 5 },
      areaCoupon: 200011,
      points: 300,
      cardIds: [7001],
    }),
    claims: [
      [2, 1],
      [0, 3],
      [4, 0],
      [1, 1],
    ],
  },
  {
    name: 'a supplier who is paid for the way',
    order: () => ({ goods: { 200017: 1 }, points: 100 }),
    claims: [[1]],
    refunds: [8500],
    freight: 800,
  },
];

test.each(cases)(
  '$name: what is claimed is what comes back',
  async ({ order: ask, ...expected }) => {
    const { order } = place(platform.state, { ago: 30, ...ask() })
      .pay()
      .ship()
      .receive();
    // Read before the first claim, because paidFor falls with each refund and the final sum is
    // compared with this amount.
    const paid = paidFor(order);
    const page = () =>
      getBatchAfterSaleApply({ tradeOrderId: order.id, dataMap: { only_refund: false } });
    const refunds: number[] = [];

    for (const pieces of expected.claims) {
      // The page is asked again for each claim, since the pieces and the amount left shrink.
      // Reckoned from the first page, the last of the 9 pieces would get 1200 / 9 = 133 instead of
      // 134.
      const { orderLineList = [] } = (await page()) ?? {};
      const lines = order.lines.flatMap(({ id }, at) => {
        const left = orderLineList?.find(({ skuDetail }) => skuDetail.tradeOrderLineId === id);
        const quantity = pieces[at] ?? 0;
        if (!left || !quantity) return [];
        return { orderLineId: id, quantity, refundAmount: largestRefund(left, quantity) };
      });
      // Sends the same claim with each line raised by some fen. One fen too many must be refused
      // without holding any pieces, or the correct claim that follows would find too few.
      const send = (more: number) =>
        submitReturnApply({
          ...complaint,
          tradeOrderId: order.id,
          type: 2,
          reverseInitiateOrderLineParamList: lines.map((line) => ({
            ...line,
            refundAmount: line.refundAmount + more,
          })),
        });
      await expect(send(1)).rejects.toThrow('不可超过实付金额');
      await send(0);
      const asked = lines.reduce((sum, { refundAmount }) => sum + refundAmount, 0);
      // Taken after the claim is sent and before it ends, so the difference shows that the money
      // comes back with the end of the claim and not with its sending.
      const before = paidFor(order);
      end();
      refunds.push(before - paidFor(order));

      const { id = 0 } = newestClaim() ?? {};
      const { reverseOrder } = (await getAfterSalesDetail(id)) ?? {};
      expect(reverseOrder).toMatchObject({ refundAmount: asked, actualRefundAmount: asked });
      expect(refunds.at(-1)).toBe(asked);
      const shown = await getOrderDetail(order.id);
      expect(shown?.order).toMatchObject({ reverseFlag: 1, latestReverseOrderId: id });
    }

    // Where no refunds are listed, the parts are still checked one by one against what was asked,
    // and their sum against what was paid.
    if (expected.refunds) expect(refunds).toEqual(expected.refunds);
    // All the money has come back except the freight, to the fen, and nothing is left to claim.
    expect(refunds.reduce((sum, refund) => sum + refund, 0)).toBe(paid - (expected.freight ?? 0));
    expect((await page())?.orderLineList).toEqual([]);
    const shown = await getOrderDetail(order.id);
    expect(shown?.order.operations?.map(({ text }) => text)).not.toContain('buyerApplyReverse');
  },
);

test('pieces are claimed once, and free again when the claim came to nothing', async () => {
  const { order } = place(platform.state, { ago: 30, ...leaving(1000, 100111, 3) })
    .pay()
    .ship()
    .receive();
  const line = { tradeOrderId: order.id, tradeOrderLineId: order.lines[0]?.id ?? 0 };
  const left = async () => {
    const page = await getAfterSaleApply(line);
    return [page?.availableApplyQuantity, page?.availableRefundAmount];
  };
  // Asks for 100 although two of the three pieces would allow 666. The claim still takes up those
  // 666, which is why 334 and not 900 is left for the third piece.
  const two = { ...complaint, ...line, quantity: 2, refundAmount: 100 };
  await submitReturnApply({ ...two, type: 2 });
  expect(await left()).toEqual([1, 334]);
  await expect(submitReverseApply({ ...two, type: 3 })).rejects.toThrow('最多还可申请1件');

  // Cancelling gives back both the pieces and the amount, so the next claim starts from the full 3
  // pieces and 1000 fen.
  await buyerCancelReturn({ reverseOrderId: newestClaim()?.id ?? 0 });
  expect(await left()).toEqual([3, 1000]);
  // A smaller refund for two pieces doesn't raise the one for the third.
  await submitReturnApply({ ...two, type: 2 });
  end();
  expect([paidFor(order), ...(await left())]).toEqual([900, 1, 334]);

  // An exchange uses up the last piece but returns no money: 900 stays paid although the claim
  // carries a refund amount, and nothing is left to claim.
  await submitReverseApply({ ...two, quantity: 1, type: 3 });
  end();
  expect([paidFor(order), ...(await left())]).toEqual([900, 0, 0]);
  await expect(submitReturnApply({ ...two, quantity: 1, type: 2 })).rejects.toThrow('已没有可申请');
});

test('on its way only the money of an order comes back, before that the order is cancelled', async () => {
  const { order } = place(platform.state, { ago: 30, goods: { 100301: 4 } })
    .pay()
    .ship();
  const [line] = order.lines;
  const paid = paidFor(order);
  // Half the pieces for half the money, so two such claims use up the line exactly and a third
  // must fail.
  const two = { orderLineId: line?.id ?? 0, quantity: 2, refundAmount: paid / 2 };
  const claim = { ...complaint, orderId: order.id, initiateOrderLineParamList: [two] };
  await submitOnlyRefundApply(claim);
  // The goods arrive while the claim is still open; the claim must nevertheless end with its
  // refund.
  receive(platform.state, order.id);
  end();
  expect(paidFor(order)).toBe(paid / 2);
  await submitOnlyRefundApply(claim);
  await expect(submitOnlyRefundApply(claim)).rejects.toThrow('已没有可申请');

  const unsent = place(platform.state, { ago: 3, goods: { 200017: 1 } }).pay().order;
  const whole = paidFor(unsent);
  const cancelOrder = (id: number, lineId = 0) =>
    buyerRefundOrder({
      orderId: id,
      initiateOrderLineParamList: [{ orderLineId: lineId, quantity: 1 }],
      initiateReason: '买家支付后申请取消',
    });
  // There is no call of end here: cancelling an order that is paid but not shipped must refund it
  // at once.
  await cancelOrder(unsent.id, unsent.lines[0]?.id);
  // The freight comes back too.
  const { reverseOrder } = (await getAfterSalesDetail(newestClaim()?.id ?? 0)) ?? {};
  expect(reverseOrder).toMatchObject({ refundAmount: whole, actualRefundAmount: whole });
  expect([paidFor(unsent), statusOf(unsent)]).toEqual([0, 505]);

  // An order to be paid in cash isn't cancelled at once. While the request is open, shipping is
  // refused, and the order reaches its last status only after end.
  const cash = place(platform.state, { ago: 3, goods: { 200013: 1 }, payType: 'COD' }).order;
  await cancelOrder(cash.id, cash.lines[0]?.id);
  expect(() => ship(platform.state, cash.id)).toThrow('申请了取消');
  end();
  expect(statusOf(cash)).toBe(500);
});
