/*
 * Checks the drawn order records against the state of a started platform: first that the amounts
 * and buttons of its orders hold together, then that two deal orders name the right kind of
 * activity.
 */
import { startPlatform } from '../../../tests/support/startPlatform';
import { findOrder } from './deliveries';
import { drawOrder } from './orderRecords';

test('the amounts of every order add up, and each can be told from its state', async () => {
  const { state } = await startPlatform('certified shop');
  for (const each of state.orders) {
    const { order, orderLines } = drawOrder(state, each, '');
    const goods = orderLines.reduce(
      (sum, { displayFee = 0, quantity = 0 }) => sum + displayFee * quantity,
      0,
    );
    // The id is compared along with the amount so that a failure shows which order it was.
    expect([order.orderId, order.totalFee]).toEqual([each.id, goods]);
    // A presale's `paidFee` can be a part payment, so the sum below doesn't apply to it. This
    // skips the check for buttons too.
    if (order.isPreSale) continue;
    const { originalShippingFee = 0, shopDiscount = 0, platformDiscount = 0 } = order;
    const { benefitDiscount = 0, memberPointsDiscount = 0 } = order;
    const discounts = shopDiscount + platformDiscount + benefitDiscount + memberPointsDiscount;
    expect([order.orderId, order.paidFee]).toEqual([
      each.id,
      goods + originalShippingFee - discounts,
    ]);
    expect(order.operations?.length ?? 0).toBeGreaterThan(0);
  }
});

test.each([
  ['timed deal', 500003, 7],
  ['group buy', 500012, 8],
])(
  'the order of a %s names the kind of activity, with which it can be ordered again',
  async (_, id, type) => {
    const { state } = await startPlatform('certified shop');
    const order = findOrder(state, id);
    expect(drawOrder(state, order, '').order.extraInfo?.activityType).toBe(type);
  },
);
