/*
 * Drives the order and comment pages by taps, then compares what the buyer sees with what the
 * platform holds. A platform is started before each test, so tests may change its orders, goods
 * and cart directly, as another phone would. Its switches make paths fail, wait or answer with
 * nothing, and its log tells how often a path was called. Orders and purchases have separate ids:
 * 500001 is an order, 400001 the purchase it is paid with, and a merged purchase covers several
 * orders.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { LOCATION_CONSENT } from '@/domain/area/saveDeliverAddress';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Goods } from '../../../server/data/types';
import type { Platform } from '../../../server/platform';
import { cancelPaid } from '../../../server/rules/aftersale/claims';
import { mayComment } from '../../../server/rules/goods/comments';
import { stockOf } from '../../../server/rules/goods/stock';
import { dueFor, refund } from '../../../server/rules/money/money';
import { findOrder } from '../../../server/rules/orders/deliveries';
import { paidFor, statusOf } from '../../../server/rules/orders/orders';
import { mergePurchases } from '../../../server/rules/orders/purchases';
import { place } from '../../../server/seeds/place';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  loadMore,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../../tests/support/steps';
import { submitComment } from '../api';

/**
 * The helpers below read this variable when they are called, so they use the platform of the
 * running test.
 */
let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('certified shop');
});

/**
 * Looks the order up at each call, so a check after a tap reads the present state.
 */
const order = (id: number) => findOrder(platform.state, id);
/**
 * A part of the path is enough to match. Calls that a switch lets fail are in the log too.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.includes(path));
const awaitsComments = (id: number) => mayComment(platform.state, order(id));
/**
 * Waits for the checkbox, so awaiting it also means that the list has loaded.
 */
const box = (id: number) => screen.findByRole('checkbox', { name: `选择订单${id}` });

/** The button below the list: orders that are merged already have one of the same name. */
const payTogether = () =>
  fireEvent.press(screen.getAllByRole('button', { name: '合并支付' }).at(-1) as never);

// Goes through one ticked order, a merge that gets an empty answer and a merge that succeeds, all
// on the same open page.
test('several unpaid orders become one payment; one alone is paid as it is', async () => {
  await openScreen('Orders', { tab: 'unpaid' });
  // One order needs no merge, so the cashier gets 400001, the purchase it already had.
  fireEvent.press(await box(500001));
  payTogether();
  await arriveAt('Cashier');
  expect(currentRoute()?.params).toMatchObject({ orderId: 400001 });
  act(() => NavigationService.pop());

  // Selecting everything and then tapping 500004 leaves that one out, so 500001 and 500003 are to
  // be merged.
  fireEvent.press(await box(500001));
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  fireEvent.press(await box(500004));
  // Merged orders, presales and orders paid by transfer have no checkbox.
  expect(screen.queryByRole('checkbox', { name: '选择订单500002' })).toBeNull();
  // An empty answer opens no payment.
  platform.switches.empty = ['buyer/merge/pay'];
  payTogether();
  fireEvent.press(await screen.findByText('提交合并支付'));
  expect(await screen.findByText('提交失败，请重试')).toBeTruthy();
  expect(currentRoute()?.name).toBe('Orders');
  platform.switches.empty = [];
  // Nothing is ticked again here: the selection has to survive the failed attempt.
  payTogether();
  fireEvent.press(await screen.findByText('提交合并支付'));
  await arriveAt('Cashier');
  // Read after the merge, because that is what puts both orders under a common purchase.
  const { purchaseId } = order(500001);
  expect(currentRoute()?.params).toMatchObject({ orderId: purchaseId });
  expect(order(500003).purchaseId).toBe(purchaseId);
  expect(order(500004).purchaseId).not.toBe(purchaseId);
  expect(dueFor(platform.state, purchaseId)?.amount).toBeGreaterThan(12850 + 9800);
});

// The buyer ticks the orders of purchases 400001 and 400003. In the first case 400001 has been
// merged with 400004, so the selection no longer fits. In the second the other phone made the very
// same merge, and its purchase can be paid.
test.each([
  ['with another one', [400001, 400004], 'Orders'],
  ['with each other', [400001, 400003], 'Cashier'],
])('orders that another phone has merged %s meanwhile', async (_, ids, page) => {
  await openScreen('Orders', { tab: 'unpaid' });
  fireEvent.press(await box(500001));
  fireEvent.press(await box(500003));
  payTogether();
  const button = await screen.findByText('提交合并支付');
  // The merge happens while the dialog is open, so the page sends a choice that was right when it
  // was made.
  const { id } = mergePurchases(platform.state, 20001, ids);
  fireEvent.press(button);
  // The route is compared once the dialog has gone, as before that the answer may still be on its
  // way.
  await seeVanish('提交合并支付');
  expect(currentRoute()?.name).toBe(page);
  if (page === 'Cashier') expect(currentRoute()?.params).toMatchObject({ orderId: id });
  else expect(screen.getByText('所选订单不能合并支付')).toBeTruthy();
});

test('who cancels one of several orders that are paid together reads first which others go with it', async () => {
  // Merged before the page opens, so the order is loaded as part of a common purchase.
  const { id } = mergePurchases(platform.state, 20001, [400001, 400003]);
  await openScreen('OrderDetail', { orderId: 500001 });
  fireEvent.press(await screen.findByRole('button', { name: '合并取消' }));
  await screen.findByText('确定取消以下 2 个订单？');
  for (const orderId of [500001, 500003]) screen.getByText(`订单号：${orderId}`);
  // Both orders still have status 100: opening the dialog alone must not cancel anything.
  expect([500001, 500003].map((each) => statusOf(order(each)))).toEqual([100, 100]);
  press('确认取消');
  // One call closes the whole purchase. Order 500003 is closed by it too, although the page was
  // opened for 500001.
  await waitFor(() => expect(calls(`buyer/close/${id}`)).toHaveLength(1));
  await waitFor(() => expect(statusOf(order(500003))).toBe(500));
});

test('a cancelled order leaves the tab of unpaid ones, and the newest tab holds', async () => {
  await openScreen('Orders', { tab: 'unpaid' });
  await box(500001);
  // Several cards have this button, and the first belongs to 500001, as the status check below
  // confirms. The second press, by the same name, answers the dialog.
  fireEvent.press(screen.getAllByRole('button', { name: '取消订单' })[0] as never);
  pressButton('取消订单');
  await waitFor(() => expect(statusOf(order(500001))).toBe(500));
  await seeVanish('禾田 稻花香大米 10kg');
  // The page is already open, so this changes its route parameter instead of tapping a tab. The
  // list and the selected tab must both follow.
  act(() => NavigationService.navigate('Orders', { tab: 'finished' }));
  expect(await screen.findAllByText('立即评价')).not.toHaveLength(0);
  expect(screen.getByRole('tab', { name: '已完成' })).toBeSelected();
});

test.each(['待发货', '已完成'])('the tab %s has its orders alone', async (tab) => {
  await openScreen('Orders', {});
  fireEvent.press(await screen.findByRole('tab', { name: tab }));
  // Counts exact texts, the label of the tab included. A tab without a matching order therefore
  // gives 1, and at least one order makes it 2.
  const countOf = (state: string) => screen.queryAllByText(state).length;
  await waitFor(() => {
    expect(countOf(tab)).toBeGreaterThan(1);
    // The names of the other states appear only once, on their tabs.
    const others = ['待发货', '待收货', '已完成', '已关闭'].filter((state) => state !== tab);
    // Counts of 1, 1 and 1 for the other states give a maximum of 1. A single order of another
    // state would raise it to 2.
    expect(Math.max(...others.map(countOf))).toBe(1);
  });
});

// Nobody taps or refreshes here, so the list has to notice the end of the time itself.
test('an order whose time is over leaves the tab of unpaid ones by itself', async () => {
  await openScreen('Orders', { tab: 'finished' });
  await screen.findAllByText('立即评价');
  // Rounding up and adding 1900 ms leaves between 1.9 and 2.9 seconds. At 10,300 ms the time is
  // set to 12,900 ms, which is 2.6 seconds ahead.
  const purchase = platform.state.purchases.find(({ id }) => id === 400001);
  // The platform sends this time in whole seconds.
  if (purchase) purchase.expiresAt = Math.ceil(Date.now() / 1000) * 1000 + 1900;
  // The unpaid orders are loaded only now, after the new time was set.
  act(() => NavigationService.navigate('Orders', { tab: 'unpaid' }));
  await box(500001);
  await waitFor(() => expect(screen.queryByLabelText('选择订单500001')).toBeNull());
  expect(statusOf(order(500001))).toBe(500);
});

test('success is told only when the platform has agreed to a receipt', async () => {
  await openScreen('OrderDetail', { orderId: 500013 });
  const path = '/api/trade/order/management/buyer/confirm';
  // The platform refuses this path with status 500 until the switch is deleted.
  platform.switches.failing[path] = 500;
  fireEvent.press(await screen.findByRole('button', { name: '确认收货' }));
  fireEvent.press(await screen.findByText('确定'));
  await waitFor(() => expect(calls(path)).toHaveLength(1));
  // Waits until the page is no longer loading. Checked earlier, the route would be unchanged even
  // if the page were about to leave.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  expect(currentRoute()?.name).toBe('OrderDetail');

  // The refused receipt changed nothing, so the same order can be confirmed on the same page.
  delete platform.switches.failing[path];
  pressButton('确认收货');
  fireEvent.press(await screen.findByText('确定'));
  await arriveAt('OrderConfirmed');
  expect(await screen.findByText('交易成功')).toBeTruthy();
  expect(statusOf(order(500013))).toBe(400);
});

// In both halves the platform does what was asked but its answer is lost. The page must find that
// out and go on, without sending the same thing twice.
test('what was received or said although no answer came is not asked for again', async () => {
  await openScreen('OrderConfirm', { orderId: 500014 });
  const [first] = await screen.findAllByRole('button', { name: '确认收货' });
  fireEvent.press(first as never);
  // Set just before the confirming tap, so the answer to that request is the one that gets lost.
  loseAnswer('/buyer/confirm');
  fireEvent.press(await screen.findByText('确定'));
  await arriveAt('OrderConfirmed');
  expect(calls('/buyer/confirm')).toHaveLength(1);

  // The order's other parcels are still on their way.
  expect(statusOf(order(500014))).toBe(401);
  fireEvent.press(await screen.findByRole('button', { name: '立即评价' }));
  const fields = await screen.findAllByPlaceholderText(/请输入您想说的话/);
  for (const field of fields) fireEvent.changeText(field, '很好');
  loseAnswer('add/comment');
  pressButton('提交');
  await arriveAt('CommentList');
  expect(calls('add/comment')).toHaveLength(1);
  // One stored comment per field shows that each line was saved once.
  expect(platform.state.comments.filter(({ orderId }) => orderId === 500014)).toHaveLength(
    fields.length,
  );
  // OrderConfirmed stayed mounted below the pages for comments, so it heard the COMMENTED event
  // and its button is gone.
  act(() => NavigationService.pop());
  expect(await screen.findByText('交易成功')).toBeTruthy();
  expect(screen.queryByText('立即评价')).toBeNull();
});

test('nobody is asked whether to lose a comment that has arrived', async () => {
  await openScreen('OrderDetail', { orderId: 500023 });
  fireEvent.press(await screen.findByRole('button', { name: '立即评价' }));
  for (const field of await screen.findAllByPlaceholderText(/请输入您想说的话/))
    fireEvent.changeText(field, '很好');
  // The request is held until `release` is called, which keeps the form in the state of sending.
  const release = hold(platform, 'add/comment');
  pressButton('提交');
  await waitFor(() => expect(calls('add/comment')).toHaveLength(1));
  pressButton('返回');
  // With the outcome still open, going back brings up the question.
  await screen.findByText('确定退出评价吗？');
  await release();
  // The question must close by itself once the comment is in. The next tap on the back button then
  // leaves without asking.
  await seeVanish('确定退出评价吗？');
  pressButton('返回');
  await arriveAt('OrderDetail');
});

test('a comment that arrives after its form was left is not asked for again', async () => {
  await openScreen('OrderDetail', { orderId: 500023 });
  fireEvent.press(await screen.findByRole('button', { name: '立即评价' }));
  for (const field of await screen.findAllByPlaceholderText(/请输入您想说的话/))
    fireEvent.changeText(field, '很好');
  // The request waits, so the form can be left before its outcome is known.
  platform.switches.failing['add/comment'] = 'wait';
  pressButton('提交');
  await waitFor(() => expect(calls('add/comment')).toHaveLength(1));
  pressButton('返回');
  fireEvent.press(await screen.findByText('退出评价'));
  await arriveAt('OrderDetail');
  // The comment has not arrived yet, so the order rightly still offers the button.
  await screen.findByRole('button', { name: '立即评价' });
  // Clearing the switches lets the waiting request finish. The order page is in front by then and
  // must drop the button without a tap.
  platform.switches.failing = {};
  await seeVanish('立即评价');
});

test('goods are bought again once, however often the button is tapped, and the badge knows', async () => {
  const before = platform.state.cart.length;
  await openScreen('OrderDetail', { orderId: 500001 });
  const button = await screen.findByRole('button', { name: '再次购买' });
  // No await stands between the three taps, so the later ones come before the first request can
  // have been answered.
  for (let tap = 0; tap < 3; tap++) fireEvent.press(button);
  expect(await screen.findByText('加入购物车成功')).toBeTruthy();
  expect(calls('/cart/addBatch')).toHaveLength(1);
  expect(platform.state.cart).toHaveLength(before + 1);
  // The platform's cart holds the lines of other users too, while the badge counts this buyer's.
  const own = platform.state.cart.filter(({ userId }) => userId === 20001);
  // The badge counts pieces and not lines: lines of 2 and 3 make 5.
  const pieces = own.reduce((sum, { quantity }) => sum + quantity, 0);
  await waitFor(() => expect(store.get('cartCount')).toEqual({ quantity: pieces }));
});

// Neither kind goes into the cart. The button leads to the page given in the last column.
test.each([
  ['a membership', 514011, 'VIPIntroduce'],
  ['a gift set', 514061, 'GiftList'],
] as const)('%s is bought again where it is sold', async (_, orderId, page) => {
  // The visitor is switched before the page opens, so the order is loaded for the user 20014.
  platform.state.visitor = 20014;
  await openScreen('OrderDetail', { orderId });
  fireEvent.press(await screen.findByRole('button', { name: '再次购买' }));
  await arriveAt(page);
});

test('what is bought again is all in the cart: as it is sold now, or with what can not be had', async () => {
  const { state } = platform;
  const skuIds = order(500014).lines.map(({ skuId }) => skuId);
  // The first of the four goods stays as it is. Each of the others gets a different obstacle: no
  // stock, taken off sale, or sold in sixes.
  const [, soldOut = 0, delisted = 0, inSixes = 0] = skuIds;
  // Stock is changed by adding a move. With 40 in stock the quantity is -40, which brings the sum
  // to 0.
  const quantity = -stockOf(state, 1001, soldOut);
  state.stockMoves.push({ at: 0, operatorId: 1001, skuId: soldOut, quantity });
  // Merges the changes into a copy of the goods, so the other fields keep their values.
  const change = (id: number, changes: Partial<Goods>) =>
    state.goods.set(id, { ...state.goods.get(id), ...changes } as Goods);
  change(delisted, { status: -1 });
  change(inSixes, { minQuantity: 6, isMultiple: true });
  // Empties the cart, so the pieces counted at the end come from buying again.
  state.cart.length = 0;
  await appStorage.set(LOCATION_CONSENT, '1');
  await openScreen('OrderDetail', { orderId: 500014 });
  fireEvent.press(await screen.findByRole('button', { name: '再次购买' }));
  fireEvent.press(await screen.findByText('去购物车'));
  await arriveAt('Cart');
  expect(await screen.findByText('有商品无库存/下架，请在底部查看')).toBeTruthy();
  const pieces = new Map(state.cart.map((line) => [line.skuId, line.quantity]));
  // One piece of each was ordered. The last becomes 6, its new minimum, while the two that can not
  // be had are still added with 1.
  expect(skuIds.map((skuId) => pieces.get(skuId))).toEqual([1, 1, 1, 6]);
});

test('orders are found by the bar code of their goods', async () => {
  await openScreen('Orders', { tab: 'unreceived' });
  fireEvent.press(await screen.findByLabelText('搜索订单'));
  await arriveAt('ManageSearchPop');
  fireEvent.press(screen.getByText('搜订单'));
  fireEvent.press(await screen.findByText('搜条码'));
  fireEvent.changeText(screen.getByPlaceholderText('请输入商品条形码'), '6920201004024');
  pressButton('搜索');
  await arriveAt('SearchOrders');
  // The tab has to travel from the list through the search page to the results.
  expect(currentRoute()?.params).toMatchObject({ tab: 'unreceived' });
  const found = await screen.findAllByText(/^条形码：/);
  // Comparing the whole list also proves that no line with another bar code was found.
  expect(found.map(({ props }) => props.children)).toEqual(['条形码：6920201004024']);
});

test('a paid order is cancelled with all of its goods, and all money comes back', async () => {
  const { order: paid } = place(platform.state, { ago: 3, goods: { 100718: 1, 100801: 2 } }).pay();
  await openScreen('OrderDetail', { orderId: paid.id });
  fireEvent.press(await screen.findByRole('button', { name: '取消订单' }));
  // The first tap opened the dialog. This one, on a button of the same name, confirms it.
  pressButton('取消订单');
  await screen.findByText('订单取消成功 ！');
  // Nothing is left as paid, so both goods were refunded and not just the first line.
  expect([paidFor(paid), statusOf(paid)]).toEqual([0, 505]);
});

// In both cases one piece is claimed elsewhere and the buyer's own request then fails. The reason
// of that claim alone decides whether the page may tell of success.
test.each([
  ['a claim for one of its goods', '商品损坏', false],
  ['the same from another phone', '买家支付后申请取消', true],
])('an order that goes on is not called cancelled for %s', async (_, reason, isCancelled) => {
  const { order: cod } = place(platform.state, {
    ...{ ago: 3, payType: 'COD', goods: { 100718: 1, 100801: 2 } },
  });
  await openScreen('OrderDetail', { orderId: cod.id });
  fireEvent.press(await screen.findByRole('button', { name: '取消订单' }));
  const [line] = cod.lines;
  // Done after the dialog was opened, so the page does not know of this claim when the buyer
  // confirms.
  cancelPaid(platform.state, cod, [{ lineId: line?.id ?? 0, quantity: 1 }], { reason });
  platform.switches.failing['order/initiate'] = 500;
  pressButton('取消订单');
  await screen.findByText(isCancelled ? '提交成功！' : '请求遇到了小拥堵，请稍等片刻');
  expect(screen.queryByText('提交成功！') !== null).toBe(isCancelled);
});

test('an order that is deleted goes, and no other one', async () => {
  const { state } = platform;
  await openScreen('OrderDetail', { orderId: 500018 });
  fireEvent.press(await screen.findByRole('button', { name: '删除订单' }));
  press('确定');
  await waitFor(() => expect(order(500018).deletedAt).toBeTruthy());
  // Exactly one deleted order on the whole platform rules out that another went with it.
  expect(state.orders.filter(({ deletedAt }) => deletedAt)).toHaveLength(1);
});

test('a receipt that was put off says so, also when the answer is lost', async () => {
  await openScreen('OrderConfirm', { orderId: 500013 });
  fireEvent.press(await screen.findByRole('button', { name: '延长收货' }));
  // The platform carries out the delay although the page gets no answer, so the message has to
  // rest on a later look at the order.
  loseAnswer('/buyer/postpone');
  fireEvent.press(await screen.findByText('确定'));
  expect(await screen.findByText('延长收货成功 ！')).toBeTruthy();
  expect(order(500013).parcels[0]?.postponedDays).toBe(3);
});

test('of several parcels those that are ticked are received', async () => {
  await openScreen('OrderConfirm', { orderId: 500014 });
  fireEvent.press(await screen.findByText('批量收货'));
  // Everything is ticked, then the batch mode is left and entered again. The old ticks must be
  // gone, which the disabled button shows.
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  press('取消批量');
  press('批量收货');
  expect(screen.getByRole('button', { name: '确认收货' })).toBeDisabled();
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  // Parcel 2 was ticked with the others, so this tap takes it out again.
  fireEvent.press(screen.getByRole('checkbox', { name: '选择包裹2' }));
  pressButton('确认收货');
  fireEvent.press(await screen.findByText('确定'));
  await waitFor(() => expect(statusOf(order(500014))).toBe(401));
  // Keeps the order of the parcels, so the false in second place is the one that was not ticked.
  const received = order(500014).parcels.map(({ receivedAt }) => Boolean(receivedAt));
  expect(received).toEqual([true, false, true, true]);
});

test('a receipt that failed says so, also where the parcels are not told then', async () => {
  await openScreen('OrderConfirm', { orderId: 500014 });
  fireEvent.press(await screen.findByText('批量收货'));
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  pressButton('确认收货');
  // The receipt is refused, and the parcels that could tell its outcome come back empty. The page
  // must then report a failure and not take the silence for success.
  platform.switches.failing['batch/confirm'] = 500;
  platform.switches.empty = ['shipment/info'];
  fireEvent.press(await screen.findByText('确定'));
  expect(await screen.findByText('请求遇到了小拥堵，请稍等片刻')).toBeTruthy();
});

test('a parcel without a number asks nobody; the track is always that of the chosen one', async () => {
  await openScreen('OrderLogistics', { orderId: 500016 });
  expect(await screen.findByText('暂无物流信息')).toBeTruthy();
  // An empty number can not be tracked, so the text appears without a request.
  expect(calls('express/track')).toHaveLength(0);

  act(() => NavigationService.navigate('OrderLogistics', { orderId: 500015 }));
  await screen.findByText(/755000150正在派送/);
  // Tracking fails only from here on, after the first parcel's track is on the screen. That track
  // must not stay when parcel 2 is chosen and its own can not be loaded.
  platform.switches.failing['/api/trade/order/management/common/express/track/query'] = 500;
  fireEvent.press(screen.getByRole('tab', { name: '包裹2' }));
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.queryByText(/755000150正在派送/)).toBeNull();
});

test('a comment is about the order that was chosen, needs a text for each line, and is sent once with all that was said', async () => {
  const { lines } = order(500023);
  await openScreen('CommentList', {});
  const card = await screen.findByRole('link', { name: '查看订单500023' });
  // The buttons do not name their order, so the position of the card among the links picks the one
  // that belongs to it.
  const at = screen.getAllByRole('link', { name: /^查看订单/ }).indexOf(card);
  // If the order were first in the list, a form that wrongly took the first one would pass as
  // well.
  expect(at).toBeGreaterThan(0);
  fireEvent.press(screen.getAllByRole('button', { name: '立即评价' })[at] as never);
  const fields = await screen.findAllByPlaceholderText(/请输入您想说的话/);
  expect(fields).toHaveLength(lines.length);
  // Just the first field is filled, so the form must refuse and send nothing.
  fireEvent.changeText(fields[0] as never, '很好');
  pressButton('提交');
  expect(await screen.findByText('评论内容不能为空')).toBeTruthy();
  expect(calls('add/comment')).toHaveLength(0);

  // Index 0 is skipped, which keeps the text that was typed before the refusal.
  for (const [nth, field] of fields.entries()) if (nth) fireEvent.changeText(field, `也好${nth}`);
  // The stars go to the first line and the picture to the last, so a mix-up between lines would
  // show in what is stored.
  fireEvent.press(screen.getAllByRole('radio', { name: '3星' })[0] as never);
  fireEvent.press(screen.getAllByLabelText('添加图片').at(-1) as never);
  await screen.findByRole('button', { name: '删除第 1 张图片' });
  for (let tap = 0; tap < 2; tap++) pressButton('提交');
  await arriveAt('CommentList');
  expect(calls('add/comment')).toHaveLength(1);
  const written = platform.state.comments.filter(({ orderId }) => orderId === 500023);
  // Lines without a chosen rating are expected with 5 stars, and those without a picture with an
  // empty list.
  expect(written).toMatchObject(
    lines.map(({ id, skuId }, nth) => ({
      ...{ orderLineId: id, skuId, userId: 20001 },
      ...{ rate: nth ? 5 : 3, text: nth ? `也好${nth}` : '很好' },
      images: nth === lines.length - 1 ? [expect.stringContaining('/uploads/')] : [],
    })),
  );
});

test('what is added to a comment stands below that one', async () => {
  // The buyer's comments without replies, newest first. The page is expected to list them in the
  // same order, so index 1 here is the second button there.
  const open = platform.state.comments
    .filter(({ userId, replies }) => userId === 20001 && !replies.length)
    .sort((one, other) => other.at - one.at);
  await openScreen('CommentList', { initialPage: 1 });
  const buttons = await screen.findAllByText('追加评论');
  // The second comment is chosen, because the first would hide a reply that lands on the wrong
  // one.
  fireEvent.press(buttons[1] as never);
  fireEvent.changeText(await screen.findByPlaceholderText(/请输入您想说的话/), '又卖完了');
  loseAnswer('add/comment');
  pressButton('提交');
  await arriveAt('CommentList');
  expect(await screen.findByText('又卖完了')).toBeTruthy();
  expect(open[1]?.replies).toMatchObject([{ by: 'buyer', text: '又卖完了' }]);
  expect(open[0]?.replies).toEqual([]);
});

test('of an order that came in parts, only what came and has no comment yet is asked for', async () => {
  const { state } = platform;
  // Three goods are paid for. Two are shipped and received, and the third is left over.
  const { id, lines } = place(state, { ago: 30, goods: { 100718: 1, 100801: 1, 100806: 1 } })
    .pay()
    .ship(2, { isWhole: false })
    .receive().order;
  const [first = 0, second, third = 0] = lines.map((line) => line.id);
  // The third line is refunded and the first gets its comment below, which leaves the second as
  // the one to ask about.
  refund(state, id, [{ lineId: third, quantity: 1 }]);
  const said = { comment: '早到的', images: [], skuAttributes: {}, sourceId: '-1' };
  await submitComment([{ ...said, orderLineId: first }]);

  await openScreen('OrderDetail', { orderId: id });
  fireEvent.press(await screen.findByRole('button', { name: '立即评价' }));
  // This query fails if it finds more than one field, so it also proves that a single line is
  // asked for.
  fireEvent.changeText(await screen.findByPlaceholderText(/请输入您想说的话/), '晚到的');
  platform.switches.failing['add/comment'] = 'unreachable';
  pressButton('提交');
  // The second reading of the comments follows the failed sending and shows that the page looks
  // whether the comment arrived after all.
  await waitFor(() => expect(calls('paging-tree')).toHaveLength(2));
  platform.switches.failing = {};
  await seeVanish('加载中');
  // The text is not typed again, so the form must have kept it through the failure.
  pressButton('提交');
  await arriveAt('CommentList');
  const comments = state.comments.filter(({ orderId }) => orderId === id);
  // Each line has one comment: the attempt that never reached the platform left nothing behind.
  expect(comments.map(({ orderLineId }) => orderLineId)).toEqual([first, second]);
  expect(awaitsComments(id)).toBe(false);
});

test.each([
  ['Orders', {}],
  ['OrderDetail', { orderId: 500001 }],
  ['OrderConfirm', { orderId: 500014 }],
  ['CommentList', { initialPage: 1 }],
  ['CreateComment', { orderLineIds: [50002300] }],
] as const)('%s offers to load again what failed', async (name, params) => {
  // Both prefixes fail, which covers the pages of orders as well as those of comments.
  platform.switches.failing['/api/trade/order/'] = 500;
  platform.switches.failing['/api/item/comment/'] = 500;
  await openScreen(name, params as never);
  const button = await screen.findByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(button);
  await seeVanish('重新加载');
  // A page whose loading failed and then succeeded must not claim that there is nothing to show.
  expect(screen.queryByText(/暂无|不存在|没有可/)).toBeNull();
});

test('many unpaid orders come in two pages; a page that failed is asked for again', async () => {
  // Hands the orders of another buyer to this one, so that the unpaid ones exceed a page of 50.
  for (const each of platform.state.orders) if (each.buyerId === 20002) each.buyerId = 20001;
  // The spy lets the requests through and keeps their addresses, from which the paging parameters
  // are read below.
  const sent = jest.spyOn(globalThis, 'fetch');
  await openScreen('Orders', { tab: 'unpaid' });
  await box(500001);
  const path = '/api/trade/order/management/buyer/app/list';
  // Switched on after the first page has loaded, so it is the second page that fails.
  platform.switches.failing[path] = 500;
  await loadMore();
  const again = await screen.findByText('加载失败，点击重试');
  platform.switches.failing = {};
  fireEvent.press(again);
  await seeVanish('加载失败，点击重试');
  // `get` gives null for a parameter that is not in the address, as `afterId` is on the first
  // page.
  const asked = sent.mock.calls
    .map(([address]) => new URL(String(address)))
    .filter(({ pathname }) => pathname === path)
    .map(({ searchParams }) =>
      ['afterId', 'pageSize', 'status'].map((key) => searchParams.get(key)),
    );
  // The first request has no `afterId`. The second asks from 50 and fails, and the retry asks from
  // 50 again, so no page is skipped and the first is not loaded twice.
  expect(asked).toEqual([
    [null, '50', '100'],
    ['50', '50', '100'],
    ['50', '50', '100'],
  ]);
});
