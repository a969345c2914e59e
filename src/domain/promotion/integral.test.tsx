/*
 * Runs getIntegralAndToast for a shop that earns points and for three kinds of user who must not
 * report, and reads the outcome from the screen, `state.pointMoves` and `log`.
 */
import { screen } from '@testing-library/react-native';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { getIntegralAndToast, IntegralTaskCode } from './integral';

const path = '/api/promotion/web/integralUserRecord/receiveIntegral';

test('a certified shop hears what it has earned, once a day', async () => {
  const { state } = await startPlatform('certified shop');
  // Emptied first, so that the length checked at the end counts only what the two reports add.
  state.pointMoves = [];
  await renderInApp(null);
  await getIntegralAndToast(IntegralTaskCode.search);
  expect(await screen.findByText('恭喜获得10积分')).toBeTruthy();
  await getIntegralAndToast(IntegralTaskCode.search);
  expect(state.pointMoves).toHaveLength(1);
});

test.each(['guest', 'new shop', 'salesman'] as const)('a %s reports nothing', async (seed) => {
  const { log } = await startPlatform(seed);
  await renderInApp(null);
  await getIntegralAndToast(IntegralTaskCode.search);
  expect(log.filter((call) => call.path === path)).toEqual([]);
});
