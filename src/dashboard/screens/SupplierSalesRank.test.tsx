/*
 * Opens the ranking screens on a platform that is started anew for each test, and checks the
 * requests they send and the rows they show. The tests cover the way from route parameters and
 * taps to the query, the decision whether another page follows, and what stays visible while a new
 * filter loads. Most wait for a request or a text before they go on, since the screen loads
 * asynchronously.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Platform } from '../../../server/platform';
import { addDays, timeText } from '../../../server/time';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  answerWith,
  hold,
  listenTo,
  loadMore,
  pressButton,
  tap,
} from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

// The two cases differ where the screen does: the ranking by area sends its `groupType` and asks
// for 15 rows, the one with pictures leaves it out and asks for 10.
test.each([
  {
    route: 'SupplierSalesRankArea',
    title: 'GMV按地区排行',
    groupType: 3,
    pageSize: 15,
    names: true,
  },
  {
    route: 'SupplierSalesRankGoods',
    title: 'GMV按商品排行',
    groupType: 11,
    pageSize: 10,
    names: false,
  },
] as const)('$route ranks the goods and the provider that it is opened for', async (ranking) => {
  const { route, groupType, pageSize, names } = ranking;
  const sent = listenTo(platform, `/sales/group/${groupType}`);
  // `defaultIndex` 2 selects the district level, which is group type 3 for areas; the ranking of
  // goods has no levels and is unaffected by it.
  await openScreen(route, { defaultIndex: 2, dateIndex: 1, operatorId: 1001, itemId: 200001 });
  expect(await screen.findByRole('tab', { name: '前7天' })).toBeSelected();
  expect(screen.getByText(ranking.title)).toBeTruthy();
  // The date so many days ago. The last 7 days run from `day(7)` to `day(1)`: seven whole days
  // without today.
  const day = (ago: number) => timeText(addDays(Date.now(), -ago)).slice(0, 10);
  await waitFor(() => expect(sent).toHaveLength(1));
  expect(sent[0]).toEqual({
    ...{ startTime: `${day(7)} 00:00:00`, endTime: `${day(1)} 23:59:59`, areaIdList: ['1'] },
    ...{ operatorId: 1001, itemId: 200001, pageNo: 1, pageSize, ...(names && { groupType }) },
  });
  await tap('全国区域');
  await tap('四川省');
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  pressButton('确定');
  // Only the region may change; the goods, the provider and the period of the first request must
  // still be there.
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...sent[0], areaIdList: [510000] }));
  await tap('前30天');
  const startTime = `${day(30)} 00:00:00`;
  // A new period keeps the region chosen before.
  await waitFor(() => expect(sent.at(-1)).toMatchObject({ startTime, areaIdList: [510000] }));
  // All pages are of the same time: today counts whole.
  await tap('今日');
  const today = { startTime: `${day(0)} 00:00:00`, endTime: `${day(0)} 23:59:59` };
  await waitFor(() => expect(sent.at(-1)).toMatchObject(today));
});

test('a page of a ranking that is nearly full is not the last', async () => {
  // Twelve rows are fewer than the 15 asked for, and the answer has no total. From ten rows on the
  // screen still expects more, so it must ask for page 2.
  const data = Array.from({ length: 12 }, (_, at) => ({ groupName: `品牌${at}`, salesAmount: at }));
  answerWith(platform, 'sales/group/9', { data });
  const sent = listenTo(platform, '/sales/group/9');
  await openScreen('SupplierSalesRankBrand', {});
  await screen.findByText('品牌0');
  await loadMore();
  await waitFor(() => expect(sent.at(-1)).toMatchObject({ pageNo: 2 }));
});

test.each([
  ['SupplierSalesRankGoods', 11, false],
  ['SupplierSalesRankBrand', 9, true],
] as const)('%s of another region: the former rows stay meanwhile: %3$s', async (...ranking) => {
  const [route, groupType, stays] = ranking;
  answerWith(platform, `sales/group/${groupType}`, { data: [{ groupName: '甲', salesAmount: 1 }] });
  await openScreen(route, {});
  await screen.findByText('甲');
  // Holds back the next answer, once the first rows are shown, so that the time in between can be
  // looked at.
  const letGo = hold(platform, `sales/group/${groupType}`);
  for (const name of ['全国区域', '四川省']) await tap(name);
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  await tap('广东省');
  fireEvent.press(await screen.findByRole('checkbox', { name: '全部' }));
  pressButton('确定');
  await screen.findByText('自定义区域');
  // The goods, which have pictures, drop their rows at once; the brands keep theirs until the new
  // ones come.
  expect(Boolean(screen.queryByText('甲'))).toBe(stays);
  await letGo();
});

test('a ranking whose own period went with a reload is of the last 30 days', async () => {
  // `dateIndex` 3 stands for a custom period, but `defaultConf`, which would hold it, is missing.
  await openScreen('SupplierSalesRankBrand', { dateIndex: 3 });
  expect(await screen.findByRole('tab', { name: '前30天' })).toBeSelected();
});
