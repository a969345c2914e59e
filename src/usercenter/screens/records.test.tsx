/*
 * Checks the browsing history and the favourites on a test platform whose records and failures the
 * tests set themselves. Each change is made before the request that it is meant to affect.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import { press, pressButton } from '../../../tests/support/steps';

test('the history reads day by day, and goes on behind goods that are gone', async () => {
  const { state, log } = await startPlatform('certified shop');
  const now = Date.now();
  const [first, ...others] = state.footprints;
  // The seeds are told apart by `itemId`: those above 200030 are the delisted ones, and one below
  // 200000 is moved back by 86,400,000 ms, a full day, to stand under 昨天.
  const delisted = others.filter(({ itemId }) => itemId > 200030);
  const last = others.find(({ itemId }) => itemId < 200000);
  if (!first || !last) throw new Error('no seeds');
  state.footprints = [
    ...delisted.map((each) => ({ ...each, at: now })),
    { ...first, at: now },
    { ...last, at: now - 86_400_000 },
  ];
  await openScreen('BrowseRecord');
  await screen.findByText('今天');
  // The second page holds the only other goods that still show.
  await screen.findByText('昨天');
  // The test never scrolls, so the second request must come from the list itself.
  expect(log.filter(({ path }) => path.endsWith('footprint/paging'))).toHaveLength(2);
});

test('favourites are gone once the platform says so', async () => {
  const { state, switches } = await startPlatform('certified shop');
  await openScreen('MyCollection');
  fireEvent.press(await screen.findByText('清空'));
  await screen.findByText('确定删除？');
  switches.failing = { 'cancel/empty': 500 };
  pressButton('确定');
  await waitFor(() => expect(screen.queryByText('确定删除？')).toBeNull());
  // A closed dialog is no proof of success: the request got a 500, and all 25 favourites are still
  // there.
  expect(state.favourites).toHaveLength(25);
  switches.failing = {};
  press('清空');
  await screen.findByText('确定删除？');
  pressButton('确定');
  await screen.findByText('您还没有收藏过商品哦');
  expect(state.favourites).toEqual([]);
});

test('favourites that can not be had are not called none', async () => {
  const { switches } = await startPlatform('certified shop');
  switches.failing = { 'favorites/item/paging': 500 };
  await openScreen('MyCollection');
  await screen.findByText('重新加载');
  expect(screen.queryByText('您还没有收藏过商品哦')).toBeNull();
});
