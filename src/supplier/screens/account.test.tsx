/*
 * Drives the supplier's account page and his list of providers against a simulated platform that
 * is started anew before each test. The tests prepare answers, press through the screens, and then
 * compare what is shown, stored, copied or requested. Logout is followed through to the next
 * login, to see that nothing of the supplier is left behind.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { copyText } from '@/device/clipboard';
import { readUser } from '@/domain/session/user';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  answerWith,
  arriveAt,
  listenTo,
  loadMore,
  logInAs,
  press,
  seeInRow,
  tap,
  whoIsIn,
} from '../../../tests/support/steps';

// Replaces the device's clipboard by a recorder that resolves at once, so the copied text can be
// read from its calls.
jest.mock('@/device/clipboard', () => ({ copyText: jest.fn(async () => {}) }));

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

test('after a supplier a shop comes, which meets nothing of him; a logout that fails changes nothing', async () => {
  await openScreen('SupplierInfo');
  await screen.findByText('绿源');
  // The logout has to be confirmed in a dialog, so both attempts below go through the same two
  // presses.
  const leave = async () => {
    await tap('退出登录');
    await screen.findByText('您确定要退出吗？');
    press('确定');
  };
  answerWith(platform, 'login/logout', false);
  await leave();
  await screen.findByText('退出登录失败，请重试');
  expect(currentRoute()?.name).toBe('SupplierInfo');
  expect(store.get('supplierShop')?.id).toBe(20005);
  // With the switches emptied, the same steps are taken once more and this time the logout goes
  // through.
  platform.switches.failing = {};
  await leave();
  await arriveAt('MainForBusiness');
  expect(await appStorage.get('CurrentSupplierId')).toBeNull();
  expect(store.get('supplierShop')).toBeUndefined();

  // Marks where the log stands after the logout, so that only requests made from here on are
  // searched for the supplier's side.
  const before = platform.log.length;
  await logInAs(platform, '13800000001');
  expect((await readUser())?.id).toBe(20001);
  expect(whoIsIn(platform)).toEqual([20001]);
  expect(platform.log.slice(before).map(({ side }) => side)).not.toContain('supplier');
});

// The last column holds what the password adds to the copied text. An unchanged first password
// gives six lines, label and value included; a changed one gives four, although the screen shows
// the password label in both cases.
test.each([
  [true, 'xiaohe123', '可以登录PC电脑端更改初始密码', ['初始密码：', 'xiaohe123']],
  [false, '初始密码已变更', '忘记密码可在PC电脑端找回', []],
])('with his first password (%s) a supplier copies %s', async (isFirst, shown, hint, lines) => {
  answerWith(platform, 'isInitialPassword', isFirst);
  const asked = listenTo(platform, 'isInitialPassword');
  await openScreen('SupplierInfo');
  await tap('账号信息');
  const { supplierUrl } = settings.backOffice;
  await seeInRow('电脑端网址：', supplierUrl, '用户名：', 'lvyuan', '初始密码：', shown, hint);
  expect(asked).toEqual([{ mobile: '13800000005' }]);
  press('复制信息');
  const text = ['电脑端网址：', supplierUrl, '用户名：', 'lvyuan', ...lines].join('\n');
  await waitFor(() => expect(copyText).toHaveBeenLastCalledWith(text));
});

test('a full page of providers is not the last', async () => {
  // Ten rows fill a page of pageSize 10, so the list can't tell that it has ended and must ask for
  // page 2.
  const rows = Array.from({ length: 10 }, (_, at) => ({
    vendorPartnershipId: at,
    name: `${at}号`,
  }));
  answerWith(platform, 'operator/page', rows);
  const sent = listenTo(platform, 'operator/page');
  await openScreen('TabSupplierInfo');
  await screen.findByText('0号');
  await loadMore();
  await waitFor(() => expect(sent.at(-1)).toMatchObject({ pageNo: 2, status: null }));
});

test.each([
  ['全部', '四川省成都市', {}],
  ['武侯区', '四川省成都市武侯区', { regionId: 510107 }],
])('providers are asked for by their state and by one city: %s', async (name, text, district) => {
  const sent = listenTo(platform, 'operator/page');
  await openScreen('TabSupplierInfo');
  await tap('待处理');
  await tap('全国区域');
  await tap('四川省');
  await tap('成都市');
  await screen.findByText('武侯区');
  // Not the whole of the province.
  fireEvent.press(screen.getAllByRole('radio', { name }).at(-1) as never);
  press('确定');
  // For the whole city the district adds nothing and regionId is absent; for 武侯区 it is 510107,
  // beside the same province and city.
  const areas = [{ provinceId: 510000, cityId: 510100, ...district }];
  const inCity = { pageNo: 1, pageSize: 10, areas };
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...inCity, status: -2 }));
  await screen.findByText(text);
  // Changing the tab must replace the state alone: status goes from -2 to null while the chosen
  // area stays in the request.
  fireEvent.press(screen.getByRole('tab', { name: '全部' }));
  await waitFor(() => expect(sent.at(-1)).toEqual({ ...inCity, status: null }));
});
