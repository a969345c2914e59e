/*
 * Runs the seller screens against a simulated platform and checks both what the user sees and what
 * the platform has stored. The first group follows an application through double taps, lost or
 * late answers, failures and missing logins. The others cover the page shown after applying, the
 * ways in and out of the seller mode, and the previews that answer with a notice. Tests set
 * switches or state on the platform before the step that should feel them, so the order of lines
 * matters.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { WebView } from 'react-native-webview';
import { NavigationService } from '@/kernel/navigation';
import { store } from '@/kernel/store';
import { openScreen, renderInApp, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import { SettleApplyButton } from '../components/SettleApplyButton';

const SHOP_OWNER = 20001;

/**
 * Waits for the button and also for the user in the store, because a tap before the user is known
 * would test a guest instead of the shop owner.
 */
async function openSupport(title = '开店需知') {
  const platform = await startPlatform('certified shop');
  await openScreen('SellerShopSupport', { title });
  await screen.findByRole('button', { name: /^立即/ });
  await waitFor(() => expect(store.get('user')?.id).toBe(SHOP_OWNER));
  // A function rather than a list, so that each call filters the platform's state as it is at that
  // moment.
  const sent = () =>
    platform.state.sellerApplications.filter(({ userId }) => userId === SHOP_OWNER);
  return { platform, sent };
}

/**
 * Returns the name field, which serves as proof that the form is open and lets the caller type
 * into it or read its value at once.
 */
async function openForm(button = '立即开店') {
  pressButton(button);
  return screen.findByLabelText('姓名');
}

describe('an application', () => {
  test('is sent once, by two taps and a lost answer, and leads to the back office', async () => {
    const { sent } = await openSupport();
    fireEvent.changeText(await openForm(), ' 林婉清 & 家人 ');
    fireEvent.changeText(screen.getByLabelText('手机号'), '12800000001');
    pressButton('下一步');
    // The first number has eleven digits and is refused all the same, so the check is about more
    // than length. Nothing may have been sent by then.
    await screen.findByText('请输入正确的手机号');
    expect(sent()).toHaveLength(0);

    // Typed with country code, space and dashes, the number is expected at the platform as its
    // bare eleven digits. The name loses its outer spaces but keeps the ampersand.
    fireEvent.changeText(screen.getByLabelText('手机号'), '+86 138-0000-0001');
    // Arranged before the taps, so the sending itself meets the loss. toMatchObject also compares
    // the length of an array, so a second application from the second tap or a retry would fail
    // the check below.
    loseAnswer('settledMerchant/create');
    pressButton('下一步');
    pressButton('下一步');
    await arriveAt('AlreadyCommitInfo');
    expect(sent()).toMatchObject([
      { kind: 'shop', userName: '林婉清 & 家人', mobile: '13800000001' },
    ]);
    expect(store.get('sellerSettledInfo')).toBe('1');
    await screen.findByText('https://supplier.xiaohe.example/login');
  });

  test('takes nobody along who has closed the form, and is found by the next tap', async () => {
    const { platform, sent } = await openSupport('招商入驻');
    expect((await openForm('立即入驻')).props.value).toBe('店老板');
    // Holds the answer back until letGo is called. The application is seen on the platform first,
    // then the form is closed, and only then does the answer arrive: it must not navigate away
    // from the page the user went back to.
    const letGo = hold(platform, 'vendor/create');
    pressButton('下一步');
    const application = { kind: 'brand', userName: '店老板', mobile: '13800000001' };
    await waitFor(() => expect(sent()).toMatchObject([application]));
    pressButton('关闭');
    await letGo();
    await waitFor(() => expect(screen.getByRole('button', { name: '立即入驻' })).toBeEnabled());
    await arriveAt('SellerShopSupport');

    // This tap goes straight to the page of the existing application with no form between, and the
    // count stays at one.
    pressButton('立即入驻');
    await arriveAt('AlreadyCommitInfo');
    await screen.findByText('沈嘉禾');
    expect(sent()).toHaveLength(1);
    press('返回个人中心');
    await arriveAt('MainForBusiness');
    // One route left means that the way back replaced the history, so the back button cannot
    // return to the application.
    expect(NavigationService.getRootState()?.routes).toHaveLength(1);
  });

  test('that the platform has not taken up yet closes the form and stays on the page', async () => {
    const { platform, sent } = await openSupport('招商入驻');
    // The consultant comes back empty, although the application itself is stored. The form then
    // closes with a success message, and the page stays where it was.
    platform.switches.empty = ['find/counselor'];
    await openForm('立即入驻');
    pressButton('下一步');
    await screen.findByText('提交成功');
    await seeVanish('下一步');
    expect(sent()).toHaveLength(1);
    await arriveAt('SellerShopSupport');
  });

  test('can be made where the look-up fails, and keeps what was typed when it fails itself', async () => {
    const { platform } = await openSupport();
    // This one key makes both the look-up and the sending fail. The form must open nevertheless,
    // and after the failed sending the button works again and the typed name is still there.
    platform.switches.failing = { settledMerchant: 500 };
    fireEvent.changeText(await openForm(), '老林');
    pressButton('下一步');
    await screen.findByText(/网络似乎有点慢|小拥堵/);
    await waitFor(() => expect(screen.getByRole('button', { name: '下一步' })).toBeEnabled());
    expect(screen.getByLabelText('姓名').props.value).toBe('老林');
  });

  test('that was made long ago is found, though the look-up before the form has failed', async () => {
    const { platform, sent } = await openSupport();
    // Put into the state directly, after the page has opened, as though it had been made earlier.
    platform.state.sellerApplications.push({
      kind: 'shop',
      userId: SHOP_OWNER,
      userName: '林婉清',
      mobile: '13800000001',
      at: 0,
    });
    platform.switches.failing = { settledMerchant: 500 };
    await openForm();
    // The failure is lifted once the form is open, so the look-up before it has failed while the
    // sending gets through. The platform must then still hold one application, not two.
    platform.switches.failing = {};
    pressButton('下一步');
    await arriveAt('AlreadyCommitInfo');
    expect(sent()).toHaveLength(1);
  });

  test('begins with the login, for guests and for those whose login has run out', async () => {
    const { platform } = await openSupport();
    // Takes the user out of the sessions on the platform while the app has already stored one,
    // which is how a login that has run out looks from the app.
    for (const session of platform.state.sessions.values()) session.userId = undefined;
    platform.state.visitor = undefined;
    pressButton('立即开店');
    await arriveAt('Login');
    expect(screen.queryByLabelText('姓名')).toBeNull();
  });

  test('inside a page of the platform is told to the app around it', async () => {
    const platform = await startPlatform('certified shop');
    platform.state.visitor = 20002;
    const postMessage = jest.fn();
    // This global is how a page inside a web view reaches the app around it. It is set before the
    // button renders and cleared at the end, so later tests do not seem to run inside one.
    Object.assign(globalThis, { ReactNativeWebView: { postMessage } });
    await renderInApp(<SettleApplyButton type={0} title="加入" isCXNative />);
    pressButton('加入');
    await waitFor(() => expect(postMessage).toHaveBeenCalledWith('showAlert'));
    Object.assign(globalThis, { ReactNativeWebView: undefined });
  });
});

// Each row holds the route parameters, the texts to be seen and the texts that must be missing.
// The seen ones become patterns and may match part of a text, while the missing ones are compared
// as whole strings. The third row has a blank name of one space, for which the general label 入驻顾问
// is expected beside the number.
test.each([
  [{}, ['您已提交开店信息', '400 800 6688', '返回首页'], ['入驻顾问']],
  [{ type: 1, userName: '沈', mobile: '13900018001' }, ['提交成功', '沈'], ['后台登录地址：']],
  [{ type: 1, userName: ' ', mobile: '021-5555' }, ['入驻顾问', '021-5555'], []],
  [{ type: 1 }, ['提交成功', '返回个人中心'], ['入驻顾问']],
] as const)('the page of an application opened with %j', async (params, seen, unseen) => {
  await startPlatform('certified shop');
  await openScreen('AlreadyCommitInfo', params);
  for (const text of seen) await screen.findAllByText(new RegExp(text));
  for (const text of unseen) expect(screen.queryByText(text)).toBeNull();
});

test('the consultant is asked for again after a reload, also when that fails at first', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('SellerShopSupport', { title: '招商入驻' });
  await openForm('立即入驻');
  pressButton('下一步');
  await screen.findByText('沈嘉禾');
  // Unmounting stands for the reload: the page is opened again with its type alone, so the
  // consultant has to come from the platform. The failure is switched on first and lifted before
  // the retry.
  screen.unmount();

  platform.switches.failing['find/counselor'] = 500;
  await openScreen('AlreadyCommitInfo', { type: 1 });
  await screen.findByText(/顾问信息加载失败/);
  platform.switches.failing = {};
  press('重新加载');
  await screen.findByText('沈嘉禾');
});

describe('the seller mode', () => {
  test('asks nothing for guests, and knows who has applied', async () => {
    const guest = await startPlatform('guest');
    await openScreen('SellerHome');
    fireEvent.press(await screen.findByText('扫码加客'));
    await screen.findByText('开店后可在后台体验功能');
    // The log of requests shows that no look-up was sent for a guest, neither on opening the tab
    // nor on tapping the notice.
    expect(guest.log.some(({ path }) => path.includes('settledMerchant'))).toBe(false);
    pressButton('我再看看');
    press('返回');
    await arriveAt('MainForBusiness');
    expect(NavigationService.getParams()).toEqual({ screen: 'HomeBusiness' });
    screen.unmount();

    const platform = await startPlatform('certified shop');
    platform.state.visitor = 20002;
    await openScreen('SellerHome');
    // The notice depends on the result of the look-up. Waiting for the store keeps the tap from
    // coming too early, when the button 查询后台地址 might not be offered yet.
    await waitFor(() => expect(store.get('sellerSettledInfo')).toBe('1'));
    fireEvent.press(screen.getByText('扫码加客'));
    pressButton('查询后台地址');
    await arriveAt('AlreadyCommitInfo');
    press('返回首页');
    await arriveAt('SellerHome');
  });

  test('closes the publish panel that was opened as a tab', async () => {
    await startPlatform('certified shop');
    await openScreen('SellerRelease');
    fireEvent.press(await screen.findByLabelText('关闭'));
    await arriveAt('SellerHome');
  });

  test('is where the way back leads from a preview with nothing beneath it', async () => {
    await startPlatform('certified shop');
    await openScreen('SellerShopManage');
    // Leaves the preview as the sole route, so there is nothing to go back to and the seller tabs
    // must be opened instead.
    await act(async () => NavigationService.reset('SellerShopManage'));
    pressButton('返回');
    await arriveAt('MainForSeller');
  });

  test('sells tools to those who open a shop', async () => {
    await startPlatform('certified shop');
    await openScreen('SellerExtension');
    fireEvent.press(await screen.findByRole('button', { name: '购买 App官方推荐' }));
    fireEvent.press(await screen.findByRole('radio', { name: '30周' }));
    expect(screen.getByRole('radio', { name: '30周' })).toBeChecked();
    expect(screen.getByRole('radio', { name: '1周' })).not.toBeChecked();
    // Several buttons can share this name, and the last match is the one wanted. The cast is there
    // because at(-1) may be undefined by its type.
    fireEvent.press(screen.getAllByRole('button', { name: '我要开店' }).at(-1) as never);
    await arriveAt('SellerShopSupport');
    await seeVanish('时间：');
  });

  test('opens the application when the integrity page asks for it', async () => {
    await startPlatform('certified shop');
    await openScreen('IntegrityPage');
    // Delivers a message the way the page inside the web view would. The first one, which reports
    // a height, must not navigate; the second asks for the application.
    const say = (data: string) =>
      fireEvent(screen.UNSAFE_getByType(WebView), 'message', { nativeEvent: { data } });
    await screen.findByText('诚信保障');
    say('{"height":900}');
    await arriveAt('IntegrityPage');
    say('showAlert');
    await arriveAt('AlreadyCommitInfo');
  });
});

describe('previews', () => {
  // Each row names a preview and one text to tap on it, and they all have to end in the same
  // notice.
  test.each([
    ['SellerShopManage', '员工管理'],
    ['SellerAllGoods', '筛选条件'],
    ['QueryCustom', '添加客户'],
    ['SellerProperty', '申请提现'],
    ['SellerAllData', '销售目标'],
    ['CommentManage', '近7天评价'],
    ['SellerMessage', '留言板'],
    ['OpenVipPage', '我要开店'],
  ] as const)('%s answers a tap on %s', async (route, text) => {
    await startPlatform('certified shop');
    await openScreen(route);
    // The text may occur more than once, so the last match is pressed; the event climbs from the
    // text to the nearest press handler.
    fireEvent.press((await screen.findAllByText(text)).at(-1) as never);
    await screen.findByText('开店后可在后台体验功能');
  });

  // The last column is the tab selected at first: index 2 of the order tabs and index 0 of the
  // claim tabs.
  test.each([
    ['订单管理', '待处理订单', '待发货'],
    ['售后维权', '待处售后维权', '待商家处理'],
  ])('%s opens %s at %s', async (entry, title, tab) => {
    await startPlatform('certified shop');
    await openScreen('SellerOrder');
    fireEvent.press(await screen.findByText(entry));
    await screen.findByText(title);
    expect(screen.getByRole('tab', { name: tab, selected: true })).toBeTruthy();
  });
});
