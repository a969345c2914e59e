/*
 * Covers the user centre tab, the salesmen page, a guest's way through the login, the messages and
 * the goods records, by opening the screens on a test platform. `state` holds the platform's data,
 * `switches` makes chosen requests fail, wait or come back empty, and `log` keeps the requests
 * that were sent. The tests change these between steps and wait for a text or a state before they
 * go on, since answers arrive later.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { SwipeRow } from '@/components/list/SwipeRow';
import * as dialler from '@/device/dialler';
import { HorizontalGoodsCard } from '@/domain/cards/HorizontalGoodsCard';
import { getOrderStatInfo } from '@/domain/service/userCounts';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { settings } from '@/kernel/settings';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import { expo } from '../../../app.json';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import { arriveAt, press, pressButton, seeVanish } from '../../../tests/support/steps';

describe('the tab', () => {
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
        expect(
          screen.queryByText(text) ?? screen.queryByRole('button', { name: text }),
        ).toBeTruthy(),
      );
    // Checked only after the wanted tools have shown; on a page that is still blank this would
    // pass without proving anything.
    for (const text of absent) expect(screen.queryByText(text)).toBeNull();
    // Income is only asked for by salesmen: others would see a refusal at each show.
    const asksForIncome = log.some(({ path }) => path.endsWith('getMyIncome'));
    expect(asksForIncome).toBe(seed === 'salesman');
  });

  test.each([
    [1001, 1],
    [1003, 0],
  ])(
    'a salesman of %i, who may hide them, finds the figures of his sales: %i',
    async (sellerId, count) => {
      await startPlatform('salesman');
      // The seller comes from the stored operator, so it has to be written before the page opens.
      await appStorage.set(STORAGE_OPERATOR_INFO, JSON.stringify({ sellerId }));
      await openScreen('UserCenterV2');
      // These two waits come first, so that a count of 0 for seller 1003 means hidden figures and
      // not a page that is still loading.
      await screen.findByText('客户数据');
      await screen.findByText('融采汇开店');
      expect(screen.queryAllByText('销售数据')).toHaveLength(count);
    },
  );

  test('no late answer moves a tool away from the finger', async () => {
    const { switches } = await startPlatform('certified shop');
    // Holds back this one answer while the others come through.
    switches.failing['/api/item/shop/wkj/wxConfig'] = 'wait';
    await openScreen('UserCenterV2');
    await screen.findByRole('button', { name: /^待付款 \d+$/ });
    expect(screen.getByText('常用工具')).toBeTruthy();
    // The counters and the heading are there, but the tools wait for the answer held back. Drawing
    // some of them early would let a later one shift the rest.
    expect(screen.queryByText('我的认证')).toBeNull();
    switches.failing = {};
    expect(await screen.findByText('我的认证')).toBeTruthy();
    expect(screen.getByText('礼品购送')).toBeTruthy();
  });

  test('a shop that was refused reads so before it opens its papers', async () => {
    await startPlatform('certified shop');
    await openScreen('UserCenterV2');
    // The plain label must be seen first, so that the new one is known to come from the change in
    // the store.
    expect(await screen.findByRole('button', { name: '我的认证' })).toBeTruthy();
    // `act` lets the components that listen to the store redraw before the next look.
    act(() => store.set('authUser', { authenticationStatus: '2' }));
    expect(await screen.findByRole('button', { name: '我的认证 未通过' })).toBeTruthy();
  });

  test('the counters follow the orders', async () => {
    await startPlatform('certified shop');
    await openScreen('UserCenterV2');
    // The expected numbers are asked of the same platform instead of being written down, so they
    // follow the seeds. With a `payingNum` of 3, the button has to be named 待付款 3.
    const { payingNum, sendingNum, receivingNum, evaluationNum } = await getOrderStatInfo();
    const counts = { 待付款: payingNum, 待发货: sendingNum, 待收货: receivingNum };
    for (const [name, count] of Object.entries({ ...counts, 待评价: evaluationNum }))
      expect(await screen.findByRole('button', { name: `${name} ${count}` })).toBeTruthy();
    press('待付款');
    await arriveAt('Orders');
  });
});

test('a shop calls its salesman with one tap', async () => {
  // Stands in for the dialler, so that the test can read the number without starting a call.
  const dial = jest.spyOn(dialler, 'dial').mockResolvedValue();
  await startPlatform('certified shop');
  await openScreen('UserSalesMan');
  fireEvent.press(await screen.findByRole('button', { name: '拨打王海涛的电话' }));
  expect(dial).toHaveBeenCalledWith('13800000006');
  dial.mockRestore();
});

test('a shop of which the platform knows no salesman is led to the service', async () => {
  const { switches } = await startPlatform('certified shop');
  // The page must tell this from a failed load, which it turns into an error: here the request
  // succeeds but names no salesman.
  switches.empty = ['queryAllSalesManInfoForApp'];
  await openScreen('UserSalesMan');
  expect(await screen.findByText(/没有找到与您相关的业务员/)).toBeTruthy();
});

test('a guest who comes by an address logs in, or goes home', async () => {
  await startPlatform('guest');
  await openScreen('UserCenterV2');
  await arriveAt('Login');
  // The login has replaced the page, which would open it again when the user goes back.
  expect(NavigationService.getRootState()?.routes.map(({ name }) => name)).toEqual(['Login']);
  // With the login as the only route there is no page to go back to, so the button leads home.
  pressButton('返回');
  await arriveAt('HomeBusiness');
});

test('phones may tell whether the app that runs the shops of others is there', () => {
  const { scheme } = settings.crossBusiness;
  // iOS says that an app can not be opened if its scheme is missing from this list, even when the
  // app is installed. The plugin below must get the same scheme, so a change in the settings alone
  // fails here.
  expect(expo.ios.infoPlist.LSApplicationQueriesSchemes).toContain(scheme);
  const schemes = expect.arrayContaining([scheme]);
  expect(expo.plugins).toContainEqual(['./scripts/withQueries', { schemes }]);
});

describe('messages', () => {
  // Counts the unread messages of user 20001 on the platform, not on the screen. It reads `state`
  // anew at each call, so it can be polled by `waitFor`.
  const unread = ({ state }: Awaited<ReturnType<typeof startPlatform>>) =>
    state.messages.filter(({ userId, isRead }) => userId === 20001 && !isRead).length;

  test('a tapped message opens its order and is read', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('MessageCenter');
    fireEvent.press(await screen.findByText('订单已发货'));
    await arriveAt('OrderDetail');
    expect(currentRoute()?.params).toMatchObject({ orderId: '500013' });
    // One of three unread messages was tapped, which leaves two. The order may open before the
    // mark has reached the platform, hence the wait.
    await waitFor(() => expect(unread(platform)).toBe(2));
  });

  test('a promotion opens its goods, wherever its id stands in the link', async () => {
    const { state } = await startPlatform('certified shop');
    const [first, second] = state.messages;
    // Another parameter stands before the id, so code that took the first value of the link would
    // get `a` instead of 9001.
    if (second) second.redirectUrl = '/pages/Pagerouting/search?title=a&activityId=9001';
    await openScreen('MessageCenter');
    fireEvent.press(await screen.findByText(second?.messageTitle ?? ''));
    // The first message stays unread: a tap marks only the message it hits.
    await waitFor(() => expect([first?.isRead, second?.isRead]).toEqual([false, true]));
    await arriveAt('Search');
    expect(currentRoute()?.params).toMatchObject({ activityId: '9001', activityDesc: 'desc' });
  });

  test('all are marked read, and stay in sight while the new ones can not be had', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('MessageCenter');
    await screen.findByText('订单已发货');
    expect(screen.getAllByLabelText('有新消息')).toHaveLength(3);
    // Only the list fails, while the marking still works. The platform therefore gets to 0 unread
    // although no new list arrives, and the old messages must stay in sight without their marks.
    platform.switches.failing = { messageList: 500 };
    press('全部标为已读');
    await waitFor(() => expect(unread(platform)).toBe(0));
    await waitFor(() => expect(screen.queryByLabelText('有新消息')).toBeNull());
    expect(screen.getByText('订单已发货')).toBeTruthy();
    // Nothing is unread by now, so the second press brings up the hint instead.
    press('全部标为已读');
    await screen.findByText('暂无未读消息');
  });

  test('what was read on another phone is not marked as new any more', async () => {
    const { state } = await startPlatform('certified shop');
    await openScreen('MessageCenter');
    await screen.findByText('订单已发货');
    // Changes the platform behind the screen, which still shows its old marks. The press must then
    // both say that nothing is unread and take those marks away.
    for (const message of state.messages) message.isRead = true;
    press('全部标为已读');
    await screen.findByText('暂无未读消息');
    await waitFor(() => expect(screen.queryByLabelText('有新消息')).toBeNull());
  });
});

describe('records', () => {
  test('the history reads day by day, and goes on behind goods that are gone', async () => {
    const { state, log } = await startPlatform('certified shop');
    const now = Date.now();
    const [first, ...others] = state.footprints;
    // Ids above 200030 serve as the delisted goods that crowd the first page; the one below 200000
    // becomes yesterday's record.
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
    // The second page loads by itself, as most goods of the first are hidden.
    await screen.findByText('昨天');
    expect(log.filter(({ path }) => path.endsWith('footprint/paging'))).toHaveLength(2);
  });

  test.each([
    ['BrowseRecord', 'footprints'],
    ['MyCollection', 'favourites'],
  ] as const)('of %s the one that is deleted goes, and no other', async (page, kind) => {
    const { state } = await startPlatform('certified shop');
    // A copy, since the deletion may change the platform's own list in place and the comparison
    // below needs what was there before.
    const before = [...state[kind]];
    await openScreen(page);
    // `waitFor` tries again for as long as the query throws, which it does while there is no row.
    // Taking the second row catches a deletion that goes for the first whatever was chosen.
    const second = await waitFor(() => {
      const [, found] = screen.UNSAFE_getAllByType(SwipeRow);
      return found as NonNullable<typeof found>;
    });
    // Read now, because the row is gone after the deletion.
    const { name } = second.findByType(HorizontalGoodsCard).props.item;
    // Calls the first action of the row directly, so no swipe has to be imitated.
    act(() => second.props.actions[0].onPress());
    await screen.findByText('确定删除？');
    pressButton('确定');
    await seeVanish(name);
    // Compares the records by identity and keeps those that have left the list. A second lost
    // record would make the array longer than the one expected name.
    const gone = before.filter((record) => !(state[kind] as object[]).includes(record));
    expect(gone.map(({ itemId }) => state.goods.get(itemId)?.name)).toEqual([name]);
  });

  test('favourites are gone once the platform says so', async () => {
    const { state, switches } = await startPlatform('certified shop');
    await openScreen('MyCollection');
    fireEvent.press(await screen.findByText('清空'));
    await screen.findByText('确定删除？');
    switches.failing = { 'cancel/empty': 500 };
    pressButton('确定');
    // The dialog closes after the failure as well, so the platform's 25 records are what tells
    // that nothing was cleared.
    await waitFor(() => expect(screen.queryByText('确定删除？')).toBeNull());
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
    // A failed load has no rows either; it must offer another try and not the text for an empty
    // collection.
    await screen.findByText('重新加载');
    expect(screen.queryByText('您还没有收藏过商品哦')).toBeNull();
  });
});
