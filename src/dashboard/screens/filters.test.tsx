/*
 * Checks what the filters send, with the clock set to the middle of a month. The first test runs
 * three lists through word, place and days and expects each choice to survive the next. The second
 * walks through the refusals of the sheet for a period before one is accepted. The last looks at
 * the coverage by kind of store.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { Platform } from '../../../server/platform';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  answerWith,
  letTimePass,
  listenTo,
  pressButton,
  seeInRow,
  tap,
} from '../../../tests/support/steps';

/** The middle of a month: it has a day before. */
const [today, yesterday] = [15, 14].map((day) => {
  const now = new Date();
  // Taken from the next month, so the clock moves forward whatever today is: from 31 January the
  // two days are 15 and 14 February, at noon.
  return new Date(now.getFullYear(), now.getMonth() + 1, day, 12);
}) as [Date, Date];
// Runs before the platform is started for each test, so both share the moved clock.
beforeAll(() => letTimePass(today.getTime() - Date.now()));
const text = (day: Date) => day.toLocaleDateString('sv');

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test.each([
  {
    ...{ route: 'SupplierCitySalesStatistics', path: 'vendorOrderCityStatisticsDetail' },
    ...{ pill: '全部城市', wheel: '杭州市', place: { provinceId: 330000, cityId: 330100 } },
  },
  {
    ...{ route: 'SupplierShopOrderStatistics', path: 'statisticShopOrderDetail' },
    ...{ pill: '选择门店地址', wheel: '上城区', place: { regionId: 330102 } },
  },
  {
    ...{ route: 'SupplierAreaSalesStatistics', path: 'salesInfoGroupByOperator', word: '禾丰' },
    ...{ pill: '全部城市', wheel: '杭州市', place: { provinceId: 330000, cityId: 330100 } },
  },
] as const)('$route is filtered by its $pill, and by what stands beside it', async (list) => {
  const { route, path, pill, wheel, place } = list;
  const sent = listenTo(platform, path);
  await openScreen(route as 'SupplierOrderTrend');
  await waitFor(() => expect(sent).toHaveLength(1));
  const [first] = sent;
  // False for lists without a word; spreading false into `usual` adds nothing.
  const word = 'word' in list && { operatorName: list.word };
  if (word) {
    // The spaces must be cut off: the request is expected to hold the bare word.
    const text = { nativeEvent: { text: ` ${word.operatorName} ` } };
    fireEvent(screen.getByPlaceholderText('请输入区域运营商'), 'submitEditing', text);
  }
  const usual = { ...first, ...word };
  await waitFor(() => expect(sent.at(-1)).toEqual(usual));
  fireEvent.press(screen.getByText(pill));
  fireEvent.press(await screen.findByText('浙江省'));
  await screen.findByText(wheel);
  // Some pickers have a 确定 to press and others take the choice at once; this serves both.
  await waitFor(() => {
    if (screen.queryByText('确定')) fireEvent.press(screen.getByText('确定'));
    expect(sent.at(-1)).toEqual({ ...usual, ...place });
  });
  expect(screen.getByText(wheel)).toBeTruthy();
  fireEvent.press(screen.getByText(/至/));
  await screen.findByText('请选择时间');
  // The days are confirmed unchanged, so one more request with the same content is due. It proves
  // that place and word are kept.
  const asked = sent.length;
  pressButton('确定');
  await waitFor(() => expect(sent).toHaveLength(asked + 1));
  expect(sent.at(-1)).toEqual({ ...usual, ...place });
});

test('a period that is none is not taken', async () => {
  const sent = listenTo(platform, '/sales/group/0');
  await openScreen('TabSupplierHome');
  await screen.findByText('门店类型');
  expect(sent.splice(0)).toMatchObject([{ startTime: `${text(today)} 00:00:00` }]);
  await tap('自定义');
  await screen.findByText('今日实时/较昨日');
  pressButton('确定');
  await screen.findByText('请选择自定义时间');
  // What was ticked goes with its tab.
  for (const name of ['昨日数据/较前一日', '按月', '常用数据']) await tap(name);
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await tap('按天');
  // The end moves to the 14th while the start is still the 15th, which is refused.
  await tap(`结束 ${text(today)}`);
  await tap('14日');
  await screen.findByRole('tab', { name: `结束 ${text(yesterday)}` });
  pressButton('确定');
  await screen.findByText('开始时间不能大于截止时间');
  // Neither refused confirmation may have sent a request.
  expect(sent).toEqual([]);
  await tap(`开始 ${text(today)}`);
  await tap('14日');
  await screen.findByRole('tab', { name: `开始 ${text(yesterday)}` });
  pressButton('确定');
  // With start and end both on the 14th the period is one full day, and equal ends are accepted.
  const day = { startTime: `${text(yesterday)} 00:00:00`, endTime: `${text(yesterday)} 23:59:59` };
  await waitFor(() => expect(sent).toMatchObject([day]));
});

test.each([
  [['便利店'], ['一键覆盖', '经营概览']],
  [
    ['便利店', '超市'],
    ['一键覆盖', '便利店', '3 / 40', '超市', '3 / 40', '经营概览'],
  ],
])('of the stores %j each kind is told where there are several', async (kinds, texts) => {
  // The same 3 of 40 serve as the total and for each kind, so with two kinds the text has to come
  // once after each name.
  const counts = { coverageCompleted: 3, coverageTotal: 40 };
  const storeTypeCoverages = kinds.map((storeType) => ({ storeType, ...counts }));
  answerWith(platform, 'terminalCoverage', { ...counts, storeTypeCoverages });
  await openScreen('TabSupplierHome');
  await seeInRow('3 / 40', ...texts);
});
