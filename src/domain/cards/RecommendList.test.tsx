/*
 * Runs the list of recommended goods against a test platform whose answers can be made to fail and
 * whose requests are logged. It covers paging by the owner of the scroll view, the retry after a
 * failed page and the absence of goods for salesmen.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { createRef } from 'react';
import { Text } from 'react-native';
import { MasonryList } from '@/components/list/MasonryList';
import { renderInApp, startPlatform } from '../../../tests/support/platform';
import { RecommendList, type RecommendListHandle } from './RecommendList';

const PATH = '/api/extend/recommend/findRecommendPageByTargetType';
const list = createRef<RecommendListHandle>();
const show = () =>
  renderInApp(
    <RecommendList
      ref={list}
      pageType="profile"
      pageSize={2}
      layoutMode="home-business"
      listHeader={() => <Text>订单</Text>}
    />,
  );
/**
 * Counts cards by the hint of the smallest order, whose text ends in this word.
 */
const cards = () => screen.queryAllByText(/起售$/);

test('goods stand below the content of a page, more of them at its end', async () => {
  const platform = await startPlatform('certified shop');
  await show();
  expect(await screen.findByText('为你精选')).toBeTruthy();
  expect(cards()).toHaveLength(2);
  // The second page fails first; the switch is emptied before the retry is pressed, so that the
  // same request then succeeds.
  platform.switches.failing[PATH] = 500;
  await act(async () => list.current?.LoadMore());
  const retry = await screen.findByText('加载失败，点击重试');
  platform.switches.failing = {};
  fireEvent.press(retry);
  await waitFor(() => expect(cards()).toHaveLength(4));
  // Four cards could also be the first page twice; four different ids rule that out.
  const ids = screen.UNSAFE_getByType(MasonryList).props.data?.map(({ id }: { id: number }) => id);
  expect(new Set(ids).size).toBe(4);
});

test('salesmen see the content alone', async () => {
  const platform = await startPlatform('salesman');
  await show();
  expect(screen.getByText('订单')).toBeTruthy();
  expect(cards()).toHaveLength(0);
  // Nothing was requested, rather than loaded and then hidden.
  expect(platform.log.some(({ path }) => path === PATH)).toBe(false);
});
