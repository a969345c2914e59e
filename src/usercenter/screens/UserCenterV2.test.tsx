/*
 * Opens the user centre on a test platform, as a certified shop and as a salesman, and checks
 * which tools each of them sees and that a counter leads to the orders.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press } from '../../../tests/support/steps';

test.each([
  [
    'certified shop',
    ['业务员/客服', '我的认证', '积分兑换', '融采汇开店'],
    ['我的收益', '代客下单', '团队管理'],
  ],
  ['salesman', ['我的收益', '任务清单 2/5', '代客下单'], ['积分兑换', '业务员/客服', '积分 600']],
] as const)('a %s finds his own tools', async (seed, shown, absent) => {
  const { log } = await startPlatform(seed);
  await openScreen('UserCenterV2');
  for (const text of shown)
    await waitFor(() =>
      expect(screen.queryByText(text) ?? screen.queryByRole('button', { name: text })).toBeTruthy(),
    );
  // Comes after the waits above, so that a text is not called absent merely because the page is
  // still blank.
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
  // Nobody asks for what is not his: the platform would refuse, and say so at each show.
  const asksForIncome = log.some(({ path }) => path.endsWith('getMyIncome'));
  expect(asksForIncome).toBe(seed === 'salesman');
});

test('the counters follow the orders', async () => {
  await startPlatform('certified shop');
  await openScreen('UserCenterV2');
  // Any digits after the name will do, so the test does not depend on the seeded number.
  const unpaid = await screen.findByRole('button', { name: /^待付款 \d+$/ });
  expect(unpaid).toBeTruthy();
  press('待付款');
  await arriveAt('Orders');
});
