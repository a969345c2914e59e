/*
 * Tests the restocking tab against the test platform: adding goods from the list of earlier
 * purchases, and showing categories while the lists beside them fail to load.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { press } from '../../../tests/support/steps';

/**
 * Counts the logged calls by the end of their path, so a prefix before it doesn't matter.
 */
const asked = (path: string, log: { path: string }[]) =>
  log.filter((call) => call.path.endsWith(path)).length;

test('a shop restocks from what it has bought, and the badge follows', async () => {
  const { state } = await startPlatform('certified shop');
  await openScreen('GoodsSource', { frontCategoryId: 'MY_LIST', buySelect: true });
  const name = '山泉谷 天然饮用水 550ml';
  const pieces = () =>
    state.cart.reduce((sum, line) => sum + (line.userId === 20001 ? line.quantity : 0), 0);
  // The count is taken before the press, as the seeded cart may hold goods already. One press must
  // add 2 pieces here, not 1.
  const before = pieces();
  fireEvent.press(await screen.findByRole('button', { name: `加入购物车 ${name}` }));
  await waitFor(() => expect(pieces()).toBe(before + 2));
  await screen.findByText(String(before + 2));
  expect(screen.getByRole('button', { name: '最近购买' })).toBeSelected();
});

test('categories open beside the lists, also when these can not be had; the next show asks again', async () => {
  const { switches, log } = await startPlatform('certified shop');
  switches.failing = { findByKeys: 500 };
  await openScreen('GoodsSource');
  await screen.findByText('水饮');
  expect(screen.queryByText('为你推荐')).toBeNull();

  switches.failing = {};
  press('首页');
  // Waiting for the home page's own request makes sure that the tab was really left; the return
  // then counts as a new show.
  await waitFor(() => expect(asked('design/page/list', log)).toBeGreaterThan(0));
  press('分类');
  await screen.findByText('为你推荐');
});
