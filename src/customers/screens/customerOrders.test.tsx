/*
 * Runs the screens of this folder against a platform that lives in the test's own process. Each
 * test gets a new one, with a salesman logged in, and may change its state directly, as if others
 * had acted meanwhile. Then it presses what a user would press and compares the screen with that
 * state, or with the log of calls. Failures are staged through switches.failing, loseAnswer or a
 * handle put in place of the platform's own.
 */
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import { writeParam } from '@/kernel/param';
import type { Platform } from '../../../server/platform';
import { dueFor } from '../../../server/rules/money/money';
import { findOrder } from '../../../server/rules/orders/deliveries';
import { statusOf } from '../../../server/rules/orders/orders';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import { getOrderDetail } from '../api';

/**
 * Assigned anew before each test, so the helpers below read it when they are called and must not
 * keep it.
 */
let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('salesman');
});

/**
 * Gives the order that the platform itself works with: tests write to it, and the screens see the
 * change at their next load.
 */
const order = (id: number) => findOrder(platform.state, id);
/**
 * Matches by a part of the path, so 'change/price' is enough to count the requests that change
 * prices.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.includes(path));
/** Leaves this order alone in the lists: all others are deleted. */
const keepOnly = (kept: number) => {
  // Only the mark is set; the orders stay in the state, where tests can still find them.
  for (const each of platform.state.orders) if (each.id !== kept) each.deletedAt = 1;
};

/**
 * Hands the order's goods and sums over as route parameters, the goods under the name
 * modifyPriceRecord, which is where the screen looks for its lines.
 */
async function openPrices(orderId: number) {
  const { goods, ...sums } = (await getOrderDetail(orderId)) ?? { goods: [] };
  await openScreen('SalesmanModifyPrice', { ...sums, modifyPriceRecord: goods } as never);
}

/**
 * Types a price in yuan for the line at this index among the edit buttons. It doesn't wait for the
 * dialog to close, as some prices are meant to be refused.
 */
async function lowerTo(price: string, line = 0) {
  fireEvent.press((await screen.findAllByRole('button', { name: /^修改.*单价$/ }))[line] as never);
  fireEvent.changeText(await screen.findByLabelText('改后单价'), price);
  pressButton('保存');
}

test('lower prices are still there after a login anew', async () => {
  await openPrices(516001);
  await lowerTo('40');
  // The session ends only after the price was typed, so the submit is what leads to the login.
  platform.state.sessions.clear();
  platform.state.visitor = undefined;
  pressButton('确定');
  await arriveAt('Login');
  await fillInLogin(platform, '13800000006');
  await arriveAt('SalesmanModifyPrice');
  // The old total shows only while a price is lowered, so its presence proves that the entry has
  // survived.
  expect(await screen.findByText('原实付: ¥216')).toBeTruthy();
});

test('a lower price is what the shop pays, once, though the answer got lost', async () => {
  // In fen, and for the purchase order 416001, under which the order 516001 is paid.
  const before = dueFor(platform.state, 416001)?.amount ?? 0;
  await openPrices(516001);
  pressButton('确定');
  expect(await screen.findByText('您未修改价格，请修改')).toBeTruthy();

  await lowerTo('0');
  expect(await screen.findByText('改后单价不能小于1')).toBeTruthy();
  // The new price can't be above the old one.
  fireEvent.changeText(screen.getByLabelText('改后单价'), '99');
  // A price above the old one is replaced by the old one, 43.2.
  expect(screen.getByLabelText('改后单价').props.value).toBe('43.2');
  // A doubled decimal point still reads as 40. Five pieces then cost 5 × 40 = 200 instead of 5 ×
  // 43.2 = 216.
  fireEvent.changeText(screen.getByLabelText('改后单价'), '40..0');
  pressButton('保存');
  expect(await screen.findByText('¥200')).toBeTruthy();
  expect(screen.getByText('原实付: ¥216')).toBeTruthy();

  const { handle } = platform;
  platform.handle = async (request) => {
    // The platform carries out the request first and the failure comes after, so the prices are
    // changed while the app hears only of a broken network.
    const answer = await handle(request);
    if (request.url.includes('change/price')) throw new TypeError('Network request failed');
    return answer;
  };
  // Impatient taps must not send the change more than once; the log is counted below.
  for (let tap = 0; tap < 3; tap++) pressButton('确定');
  expect(await screen.findByText('价格修改成功')).toBeTruthy();
  await arriveAt('MainForBusiness');
  // Five pieces at 320 fen less make 1600. Had the change been applied twice, more would be
  // missing.
  expect(dueFor(platform.state, 416001)?.amount).toBe(before - 1600);
  expect(calls('change/price')).toHaveLength(1);
  expect(screen.queryByText(/网络似乎有点慢/)).toBeNull();
});

test('who comes second to lower the prices of an order is led back to it', async () => {
  await openPrices(516001);
  await lowerTo('40');
  // An answer that refuses, not a broken connection. The order can still be changed, so the page
  // has to stay open.
  platform.switches.failing['change/price'] = { text: '{"success":false,"message":"改价失败"}' };
  pressButton('确定');
  expect(await screen.findByText('改价失败')).toBeTruthy();
  // Lets pending updates run, or a page about to close would still count as open in the next line.
  await act(async () => {});
  expect(currentRoute()?.name).toBe('SalesmanModifyPrice');

  platform.switches.failing = {};
  // As if another salesman had changed the prices in the meantime: the order no longer offers the
  // change, so the refusal closes the page.
  order(516001).priceChange = { at: 1, salesmanId: 20006, prices: {} };
  pressButton('确定');
  expect(await screen.findByText('每个订单只能修改一次价格')).toBeTruthy();
  await arriveAt('MainForBusiness');
});

test('of several goods the prices of those are lowered that were chosen, though the answer got lost', async () => {
  await openPrices(516002);
  const prices: Record<number, number> = {};
  // The index serves for the order's lines and for the edit buttons alike, which holds as long as
  // the lines up to there can all be changed. The first line stays untouched and must be missing
  // from the result.
  for (const at of [1, 2]) {
    const { id = 0, price = 0 } = order(516002).lines[at] ?? {};
    // One yuan less, in fen; the dialog gets the same price in yuan.
    prices[id] = price - 100;
    await lowerTo(String((price - 100) / 100), at);
  }
  loseAnswer('change/price');
  pressButton('确定');
  expect(await screen.findByText('价格修改成功')).toBeTruthy();
  expect(order(516002).priceChange?.prices).toEqual(prices);
});

test('what the shop pays adds up with freight and what was taken off before', async () => {
  const [line] = order(516001).lines;
  if (!line) throw new Error('no line');
  Object.assign(line.sums, { promotions: 1000, total: line.sums.total - 1000 });
  const { sums } = order(516001);
  // 600 for freight comes on top and 1000 goes off, which changes the total by -400: 21600 becomes
  // 21200.
  Object.assign(sums, { promotions: 1000, freight: 600, total: sums.total - 400 });
  await openPrices(516001);
  // Five pieces at 1 yuan less lower the payment by 5, from 212 to 207.
  await lowerTo('42.2');
  expect(await screen.findByText('¥207')).toBeTruthy();
  pressButton('明细');
  // The goods still count 216 and the freight 6. The 10 from before and the 5 from now make 15
  // off: 216 + 6 - 15 = 207.
  const shown = ['¥216', '¥6', '-¥10', '-¥15', '-¥0'];
  for (const text of shown) expect(screen.getByText(text)).toBeTruthy();
});

test.each([
  ['SalesmanModifyPrice', 516001, '改前单价'],
  ['SalesmanModifyPriceRecord', 516007, '改后单价'],
] as const)('%s finds the lines again that a reload has dropped', async (name, orderId, text) => {
  // The lines and sums are left out on purpose, so the screen has to get them by the id.
  await openScreen(name, { orderId });
  expect(await screen.findByText(new RegExp(text))).toBeTruthy();
});

test('an order that is sent from a list names its goods, and goes out once', async () => {
  keepOnly(516009);
  await openScreen('OrderTrace', { tab: 'WAIT_FOR_DELIVER' });
  // This press only asks; the order goes out once 确定 is pressed as well.
  fireEvent.press(await screen.findByRole('button', { name: '发货' }));
  fireEvent.press(await screen.findByRole('button', { name: '确定' }));
  expect(await screen.findByText('发货成功！')).toBeTruthy();
  expect(statusOf(order(516009))).toBe(300);
  // The order has left this tab and keepOnly has deleted the others, so the list is empty once it
  // has loaded again.
  expect(await screen.findByText('暂无任何信息~')).toBeTruthy();
});

test('an order that is paid with others tells what its code asks for', async () => {
  keepOnly(516006);
  await openScreen('OrderTrace', { tab: 'WAIT_FOR_PAY' });
  const sum = (dueFor(platform.state, 416006)?.amount ?? 0) / 100;
  expect(await screen.findByText(`合并支付单号：416006，共¥${sum}`)).toBeTruthy();
  // A plain string matches whole texts only. The sum may stand within the text of the merged
  // payment, but not alone, where it would pass for the price of this order.
  expect(screen.queryByText(`¥${sum}`)).toBeNull();
  pressButton('付款二维码');
  await arriveAt('PayQRCode');
  expect(await screen.findAllByText(`合并支付单号：416006，共¥${sum}`)).not.toHaveLength(0);
});

test('an unpaid order is cancelled for its shop, and no other one', async () => {
  // Some orders may be closed from the start, so the test compares the ids before and after.
  const closed = () => platform.state.orders.flatMap((each) => (each.closed ? each.id : []));
  const before = closed();
  await openScreen('OrderTraceDetail', { orderId: 516002 });
  const [more] = await screen.findAllByText('更多');
  // The condition only satisfies the types: findAllByText rejects when it finds nothing.
  if (more) fireEvent.press(more);
  press('取消订单');
  // The first press opens the question, this one confirms it.
  pressButton('取消订单');
  await screen.findByText('订单取消成功');
  expect(closed().filter((id) => !before.includes(id))).toEqual([516002]);
});

test('who pays on delivery only applies for the end of his order, also when the answer is lost', async () => {
  await openScreen('OrderTraceDetail', { orderId: 516010 });
  fireEvent.press(await screen.findByRole('button', { name: '取消订单' }));
  await screen.findByText('货到付款订单需商家审核才可以取消，是否申请取消订单？');
  // The first try fails outright and has to tell so; the second one below is carried out, but its
  // answer gets lost.
  platform.switches.failing['valets/order/initiate'] = 500;
  pressButton('取消订单');
  await screen.findByText('请求遇到了小拥堵，请稍等片刻');
  platform.switches.failing = {};
  // The page is still busy until then, and a press could come too early.
  await seeVanish('加载中');
  pressButton('取消订单');
  loseAnswer('valets/order/initiate');
  pressButton('取消订单');
  expect(await screen.findByText('提交成功！')).toBeTruthy();
  // The shop has only applied: the order stays open until the merchant agrees.
  expect(order(516010).closed).toBeUndefined();
});

test('the title follows the order, whatever its list had told', async () => {
  // The state from the list is right at first and goes stale below.
  await openScreen('OrderTraceDetail', { orderId: 516001, orderSts: '待付款' });
  const title = async (text: string) =>
    expect(await screen.findByRole('header', { name: text })).toBeTruthy();
  await title('待付款');
  order(516001).closed = { at: Date.now(), by: 'buyer' };
  // Going to another page and back shows the screen again, which makes it load the order anew.
  act(() => NavigationService.push('PayQRCode', { purchaseOrderId: 416001 }));
  await arriveAt('PayQRCode');
  act(() => NavigationService.pop());
  await title('订单已取消');
});

test('goods are bought again into the cart of the very shop that had ordered them', async () => {
  keepOnly(516013);
  const { authId } = order(516013);
  // Opened by the customer and not by a shop, so the right shop can only come from the order
  // itself.
  await openScreen('CustomOrderList', { buyerid: 22001 });
  fireEvent.press(await screen.findByRole('link', { name: /的订单516013$/ }));
  await arriveAt('OrderTraceDetail');
  const buttons = await screen.findAllByRole('button', { name: '再次购买' });
  // Several screens may offer this button at the same time; the last match is taken for the one on
  // top.
  fireEvent.press(buttons.at(-1) as never);
  await arriveAt('Cart');
  expect(currentRoute()?.params).toMatchObject({
    buyerId: 22001,
    authId,
    customerAuthId: authId,
    cartSourceType: 'proxyOrder',
  });
  const added = platform.state.cart.filter(({ userId }) => userId === 22001);
  // Compares line by line, so that one line for another shop would fail. No lines at all would
  // pass, which is why their number is checked too.
  expect(added.map((line) => line.authId)).toEqual(added.map(() => authId));
  expect(added).toHaveLength(2);
});

test('where a link names another shop of the owner, its cart says so', async () => {
  const { authId } = order(516013);
  // Another shop of the same owner, so that only the authId tells the two apart.
  const [other] = platform.state.certifications.filter(
    ({ id, buyerId }) => buyerId === 22001 && id !== authId,
  );
  if (!other) throw new Error('no other shop');
  await openScreen('OrderTraceDetail', { orderId: 516013, authId: other.id });
  fireEvent.press((await screen.findAllByRole('button', { name: '再次购买' })).at(-1) as never);
  await arriveAt('Cart');
  expect(await screen.findByText(other.shopName)).toBeTruthy();
});

test('a link that names no shop offers nothing to buy again', async () => {
  await openScreen('OrderTraceDetail', { orderId: 516013 });
  // Waits until the order is shown; before that the button would be missing in any case.
  await screen.findByText('516013');
  expect(screen.queryByRole('button', { name: '再次购买' })).toBeNull();
});

test("a shop's history has its orders only, old ones too", async () => {
  await openScreen('OrderTrace', { isQueryHistoryOrder: true, authId: 220012 });
  const found = await screen.findAllByRole('link', { name: /的订单/ });
  // Cuts the order's number off each label, so that the orders of one shop fall together into one
  // entry of the set.
  expect(new Set(found.map(({ props }) => props.accessibilityLabel.replace(/\d+$/, '')))).toEqual(
    new Set(['福满便利店（东门店）的订单']),
  );
  expect(screen.getByText('516023')).toBeTruthy();
});

test('a search by shop loads on, and its results lead to the orders', async () => {
  await openScreen('OrderTraceSearchPop');
  fireEvent(screen.getByRole('searchbox'), 'submitEditing', { nativeEvent: { text: '' } });
  expect(currentRoute()?.name).toBe('OrderTraceSearchPop');
  press('搜订单');
  fireEvent.press(await screen.findByText('搜门店'));
  fireEvent(screen.getByRole('searchbox'), 'submitEditing', { nativeEvent: { text: '福满' } });
  await arriveAt('OrderTraceSearch');
  await screen.findByText('516001');
  // A page holds ten orders, and the one looked for below comes only with a later page.
  press('上拉加载更多');
  const late = await screen.findByRole('link', { name: /的订单516010$/ });
  expect(within(late).getByText('货到付款')).toBeTruthy();
  fireEvent.press(late);
  await arriveAt('OrderTraceDetail');
  // The card has to hand on the shop as well, or the detail page couldn't offer to buy again.
  expect(currentRoute()?.params).toMatchObject({ orderId: 516010, authId: order(516010).authId });
});

// The second time the page's code is loaded already, as it is on a phone.
test.each([1, 2])('papers that a reload has dropped lead back to the customers: %s', async () => {
  await openScreen('CustomAuthData');
  await arriveAt('CustomList');
  expect(await screen.findByText('惠民便利店')).toBeTruthy();
});

test('so does a link to the papers that are open', async () => {
  await openScreen('CustomAuthData', { param: writeParam({ shopName: '惠民便利店' }) });
  await screen.findByText('惠民便利店');
  // Comes to the page that is open already, this time with no papers in its parameters.
  act(() => NavigationService.navigate('CustomAuthData', {}, 'link'));
  await arriveAt('CustomList');
});

test('customers are found by the names of their shops, or by their own', async () => {
  await openScreen('CustomList');
  // The change is what counts: CustomList searches for the text in its state and doesn't use the
  // one that comes with the submit.
  const search = (text: string) => {
    fireEvent.changeText(screen.getByRole('searchbox'), text);
    fireEvent(screen.getByRole('searchbox'), 'submitEditing', { nativeEvent: { text } });
  };
  search('建国');
  // Waits for a customer of the old list to go, or the names could be read before the new search
  // has loaded.
  await seeVanish('郑和顺');
  const found = async () =>
    (await screen.findAllByRole('link', { name: /的订单$/ })).map(
      ({ props }) => props.accessibilityLabel,
    );
  expect(await found()).toEqual(['周建国的订单']);
  // Opens the choice of kinds, whose button bears the name of the current one.
  press('门店名称');
  fireEvent.press(await screen.findByText('客户名称'));
  search('郑');
  await seeVanish('周建国');
  expect(await found()).toEqual(['郑和顺的订单']);
});

test("a customer's orders are his own, in each tab", async () => {
  await openScreen('CustomList');
  fireEvent.press(await screen.findByRole('link', { name: '郑和顺的订单' }));
  await arriveAt('CustomOrderList');
  const links = await screen.findAllByRole('link', { name: /的订单\d+$/ });
  const own = platform.state.orders.filter(({ buyerId }) => buyerId === 20009);
  // Holds as long as the customer's orders fit on the first page of twenty.
  expect(links).toHaveLength(own.length);
  // Other customers have unpaid orders; this one has none.
  fireEvent.press(screen.getByRole('tab', { name: '待付款' }));
  expect(await screen.findByText('暂无任何信息~')).toBeTruthy();
});

test('customers without orders have none to open; others unfold their shops', async () => {
  await openScreen('CustomList');
  // The space at the end is trimmed while typing, so the field holds the two characters alone.
  fireEvent.changeText(screen.getByRole('searchbox'), '福满 ');
  fireEvent(screen.getByRole('searchbox'), 'submitEditing', { nativeEvent: { text: '福满' } });
  fireEvent.press(await screen.findByRole('button', { name: '更多门店(3)' }));
  expect(await screen.findByText('福满便利店（新城店）')).toBeTruthy();
  // The text of this event is not taken over: the field keeps what was typed, as the next line
  // checks.
  fireEvent(screen.getByRole('searchbox'), 'submitEditing', { nativeEvent: { text: '' } });
  expect(screen.getByRole('searchbox').props.value).toBe('福满');
  fireEvent.press(screen.getByRole('button', { name: '清除' }));
  fireEvent.press(await screen.findByRole('link', { name: '陈立新的订单' }));
  expect(await screen.findByText('没有订单')).toBeTruthy();
  // The message comes without leaving the list.
  expect(currentRoute()?.name).toBe('CustomList');
});

test.each([
  ['OrderTrace', {}],
  ['OrderTraceDetail', { orderId: 516001 }],
  ['CustomOrderList', { buyerid: 22001 }],
  ['CustomList', {}],
] as const)('%s offers to load again what failed', async (name, params) => {
  // Fails every request whose path contains this part, until the switches are emptied below.
  platform.switches.failing['/api/trade/saleman/'] = 500;
  await openScreen(name, params as never);
  const button = await screen.findByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(button);
  await seeVanish('重新加载');
  // What failed to load must not pass for an empty list or a missing order, neither before nor
  // after the second try.
  expect(screen.queryByText(/暂无|不存在/)).toBeNull();
});

test('only the orders of his own shops show to a salesman', async () => {
  const foreign = order(516001);
  // Hands the order to another shop, so that it no longer belongs to the salesman.
  foreign.authId = 1;
  await openScreen('OrderTraceDetail', { orderId: 516001 });
  expect(await screen.findByText('订单不存在')).toBeTruthy();
  // An order that isn't his is a valid answer and is asked for once, not again and again.
  await waitFor(() => expect(calls('getBuyerOrderInfo')).toHaveLength(1));
});
