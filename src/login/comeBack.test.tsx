/*
 * Follows users through a login that interrupts them, and checks where they stand afterwards and
 * what is left of their forms. Each test starts a platform, opens a page as a guest or as a shop,
 * and logs in once the login screen has come up. Where a session has to run out, it is ended on
 * the platform after the form is filled in, so that saving meets the ended login. What the
 * platform has stored at the end tells whether the second save sent the restored fields.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import type { RouteName } from '@/kernel/routes';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Platform } from '../../server/platform';
import { openLink, openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt, fillInLogin, press, pressButton, type } from '../../tests/support/steps';

async function logIn(platform: Platform, mobile = '13800000001') {
  await arriveAt('Login');
  await fillInLogin(platform, mobile);
}

/**
 * Changes the platform alone: the app is not told, and finds out when it next asks.
 */
const endSessions = ({ state }: Platform) => {
  state.sessions.clear();
  state.visitor = undefined;
};

const stack = () => NavigationService.getRootState()?.routes.map(({ name }) => name);

test.each<[link: string, route: RouteName, shown: string | RegExp]>([
  ['/account/authenticate', 'UserAuthenticate', '客户认证'],
  ['/address/create?id=3002', 'CreateAddress', '编辑收货地址'],
  ['/invoice/create', 'InvoiceCreate', '新建发票'],
  ['/messagess/1', 'MessageList', '消息列表'],
  ['/partner/regist:param', 'PartnerRegist', '会员认证'],
  ['/userAuth', 'UserAuth', '认证资料'],
])('a guest at %s logs in first, and is back then', async (link, route, shown) => {
  const platform = await startPlatform('guest');
  await openLink(link);
  await logIn(platform);
  await arriveAt(route);
  expect(await screen.findByText(shown)).toBeTruthy();
  // The whole stack is compared, so a login screen left beneath the page would fail here.
  expect(stack()).toEqual(['MainForBusiness', route]);
});

test('who goes back from such a login is at the home', async () => {
  await startPlatform('guest');
  await openScreen('InvoiceCreate');
  await arriveAt('Login');
  pressButton('返回');
  await arriveAt('MainForBusiness');
});

test('the browser may load the login anew', async () => {
  const platform = await startPlatform('guest');
  await openScreen('CreateAddress', { id: 3002 });
  await arriveAt('Login');
  // The reset leaves the login as the only route, so the way back, with its id, can't depend on
  // the routes beneath it.
  act(() => NavigationService.reset('Login'));
  await logIn(platform);
  await arriveAt('CreateAddress');
  expect(await screen.findByText('编辑收货地址')).toBeTruthy();
});

test('the partner programme is read before the login, and after it again', async () => {
  const platform = await startPlatform('guest');
  await openScreen('PartnerArticle');
  // The store also knows the user once it has learned that there is none; a press before that
  // would test a page still waiting for the answer.
  await waitFor(() => expect(store.isKnown('user')).toBe(true));
  fireEvent.press(await screen.findByRole('button', { name: '去认证' }));
  await logIn(platform, '13800000007');
  await arriveAt('PartnerArticle');
  fireEvent.press(await screen.findByRole('button', { name: '去认证' }));
  await arriveAt('PartnerRegist');
});

test('a page that starts afresh, as the shop has become known late, keeps what was typed', async () => {
  const { switches } = await startPlatform('certified shop');
  await openScreen('CreateAddress');
  type('请输入收货人姓名', '林师傅');
  switches.failing.locationv2 = 'wait';
  act(() => store.set('changedPosition', { refreshId: 1 }));
  // The field has to be gone in between: otherwise a page that never started afresh would pass as
  // well.
  expect(screen.queryByDisplayValue('林师傅')).toBeNull();
  switches.failing = {};
  expect(await screen.findByDisplayValue('林师傅')).toBeTruthy();
});

describe('a login that runs out while a form is filled in', () => {
  async function typeAndSend(before?: () => Promise<unknown>) {
    const platform = await startPlatform('certified shop');
    await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20001,"sellerId":1001}');
    await openScreen('CreateAddress');
    type('请输入收货人姓名', '林师傅');
    type('请输入联系方式', '13900000001');
    type('例如街道、楼牌号等', '幸福路 1 号');
    fireEvent.press(await screen.findByText('请选择省市区街道'));
    fireEvent.press(await screen.findByText('确定'));
    // The placeholder goes once the region is taken over; only then is the form complete for
    // saving.
    await waitFor(() => expect(screen.queryByText('请选择省市区街道')).toBeNull());
    endSessions(platform);
    // `before` runs between the end of the session and the save; `act` lets the updates it causes
    // settle first.
    await act(async () => void (await before?.()));
    press('保  存');
    return platform;
  }

  test('keeps what was typed', async () => {
    const platform = await typeAndSend();
    await logIn(platform);
    await arriveAt('CreateAddress');
    expect(await screen.findByDisplayValue('林师傅')).toBeTruthy();
    await act(async () => press('保  存'));
    await arriveAt('MainForBusiness');
    // The newest address on the platform shows that the restored text was really sent, under the
    // same user, and not just displayed.
    expect(platform.state.addresses.at(-1)).toMatchObject({
      userId: 20001,
      detail: '幸福路 1 号',
    });
  });

  test('keeps what was chosen, and with it the fields of the choice', async () => {
    const platform = await startPlatform('certified shop');
    await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20001,"sellerId":1001}');
    await openScreen('InvoiceCreate');
    // Chosen before anything is typed, as the fields below come with this choice; finding the
    // title again later means that the choice is back too.
    fireEvent.press(await screen.findByRole('radio', { name: '公司' }));
    type('请填写公司抬头', '美玲小卖部');
    type('请填写纳税人识别码', '92110105MA01A2B3X4');
    endSessions(platform);
    press('保存');
    await logIn(platform);
    expect(await screen.findByDisplayValue('美玲小卖部')).toBeTruthy();
    await act(async () => press('保存'));
    await arriveAt('MainForBusiness');
    expect(platform.state.invoiceTitles.at(-1)).toMatchObject({ title: '美玲小卖部' });
  });

  // In the first case the save is what meets the ended session; in the second the store has asked
  // for the user again before it.
  test.each([
    ['', async () => {}],
    [' though the platform has told that nobody is there', () => store.reload('user')],
  ])('is nothing to somebody else%s: he is on the home, and the form is empty', async (_, tell) => {
    const platform = await typeAndSend(tell);
    // A number other than the default of `logIn`, so somebody else takes over the app.
    await logIn(platform, '13800000009');
    await arriveAt('MainForBusiness');
    await openScreen('CreateAddress');
    await screen.findByPlaceholderText('请输入收货人姓名');
    // Lets pending work finish, so that text restored late would be seen by the check for its
    // absence.
    await act(async () => {});
    expect(screen.queryByDisplayValue('林师傅')).toBeNull();
  });
});
