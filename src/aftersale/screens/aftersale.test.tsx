/*
 * Drives the after-sale screens as a user would, against a platform that runs inside the test, and
 * then checks both what is on screen and what the platform has stored. Most cases follow one
 * pattern: open a screen, fill it in, submit, wait for the next screen and read the claims.
 * Failures are staged by losing the answer to one request, by switches that make paths fail, or by
 * wrapping the platform's handler. Wherever an answer is lost, the point is that the work was done
 * once and the user still gets on.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavigationService } from '@/kernel/navigation';
import type { Platform } from '../../../server/platform';
import { claimStatusOf } from '../../../server/rules/aftersale/claimStatus';
import { answerClaim } from '../../../server/rules/aftersale/claims';
import { place } from '../../../server/seeds/place';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';

const SHOP = 20012;
/** A line of three pieces, for which ¥10.00 were paid. */
const line = { tradeOrderId: 512002, tradeOrderLineId: 51200200 };

let platform: Platform;
// The tests count claims from zero and leave switches and handlers changed, so each needs a
// platform started just for it.
beforeEach(async () => {
  platform = await startPlatform('certified shop');
  platform.state.visitor = SHOP;
});

/**
 * Reads the platform's own state, so a claim counts here only if it really arrived, whatever the
 * screen says.
 */
const claims = (orderId: number) =>
  platform.state.claims.filter((claim) => claim.orderId === orderId);
const claim = (id: number) => {
  const found = platform.state.claims.find((each) => each.id === id);
  if (!found) throw new Error(`no claim ${id}`);
  return found;
};
/**
 * Matches by part of the path and counts requests, which shows whether something was sent a second
 * time even if the stored result looks the same.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.includes(path));
const amount = () => screen.getByLabelText('申请金额').props.value;
const stack = () => NavigationService.getRootState()?.routes.map(({ name }) => name);

test('the amount follows the pieces, no more than they brought can be typed, and all that was said is sent', async () => {
  await openScreen('AsApply', line);
  await screen.findByText('提交');
  // 1000 cents are shown as 10, without decimals.
  expect(amount()).toBe('10');
  pressButton('减少');
  // Two thirds of 1000 cents are 666.67, rounded down to 666. The next step types 6.67, the
  // smallest amount that is too much.
  expect(amount()).toBe('6.66');
  fireEvent.changeText(screen.getByLabelText('申请金额'), '6.67');
  expect(await screen.findByText('退款金额不可超过实付金额')).toBeTruthy();
  press('提交');
  fireEvent.changeText(screen.getByLabelText('申请金额'), '.5');
  expect(await screen.findByText('请输入正确格式的数字，最多两位小数')).toBeTruthy();
  press('提交');
  // Lets pending work finish first; without it the count could be zero merely because a wrongly
  // accepted claim was still on its way.
  await act(async () => {});
  expect(claims(512002)).toHaveLength(0);

  // A leading zero and a single decimal are accepted: 06.5 is stored as 650 cents.
  fireEvent.changeText(screen.getByLabelText('申请金额'), '06.5');
  fireEvent.press(screen.getByRole('button', { name: /^请选择退货退款原因/ }));
  fireEvent.press(await screen.findByText('发错商品'));
  press('确定');
  type('     请输入您想说的话', '漏液');
  fireEvent.press(screen.getByLabelText('添加图片'));
  await screen.findByRole('button', { name: '删除第 1 张图片' });
  // Two taps in a row must give one claim. The match below proves it, since toMatchObject also
  // compares the length of an array.
  for (let tap = 0; tap < 2; tap++) press('提交');
  await arriveAt('AfterSales');
  expect(currentRoute()?.params).toMatchObject({ tab: 'processing' });
  expect(claims(512002)).toMatchObject([
    {
      ...{ kind: 'return', reason: '发错商品', notes: '漏液' },
      pictures: [expect.stringContaining('/uploads/')],
      lines: [{ lineId: 51200200, quantity: 2, amount: 650 }],
    },
  ]);
  // The form has left the stack, so going back from the list can't lead to a claim that was
  // already sent.
  expect(stack()).not.toContain('AsApply');
  expect(await screen.findByText(/512002/)).toBeTruthy();
});

test('new goods have reasons of their own and no amount; a lost answer claims nothing twice', async () => {
  await openScreen('AsApply', line);
  fireEvent.press(await screen.findByRole('button', { name: '请选择售后类型 退货退款' }));
  fireEvent.press(await screen.findByText('换货'));
  press('确定');
  expect(await screen.findByRole('button', { name: '请选择换货原因 商品破损' })).toBeTruthy();
  expect(screen.queryByText('申请金额')).toBeNull();
  // From three pieces to one, which makes the amount 333: a third of 1000 cents, rounded down.
  pressButton('减少');
  pressButton('减少');
  loseAnswer('replacement/buyer/apply');
  press('提交');
  await arriveAt('AfterSales');
  // The amount is sent although an exchange has no field for it, and the array of one shows that
  // the lost answer caused no second claim.
  expect(claims(512002)).toMatchObject([{ kind: 'replacement', lines: [{ amount: 333 }] }]);
});

test('a claim whose answer was lost is known again though the platform adds the gift of its goods', async () => {
  // The original handler is kept so that the wrapper can pass each request on and change just the
  // answers about a claim's details.
  const { handle } = platform;
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (!request.url.includes('detail-with-operation')) return answer;
    const text = await answer.text();
    // In the replacement below, $& puts the matched text back, so the gift becomes the first entry
    // of skuDetail, ahead of the goods that were claimed.
    const gift = '{"itemName":"赠品","orderLineId":51200299,"quantity":1,"isGift":1}';
    // The platform also leaves "https:" out of the pictures' addresses.
    const shown = text
      .replace('"skuDetail":[', `$&${gift},`)
      .replace(/https:(?=[^"]*uploads)/g, '');
    // Guards the test itself: if neither replacement found its text, the case would pass without
    // having tried anything.
    expect(shown).not.toBe(text);
    // The body was used up by text(), so a new response is needed; passing the old one as options
    // keeps its status and headers.
    return new Response(shown, answer);
  };
  await openScreen('AsApply', line);
  await screen.findByText('提交');
  fireEvent.press(screen.getByLabelText('添加图片'));
  await screen.findByRole('button', { name: '删除第 1 张图片' });
  loseAnswer('returned/buyer/apply');
  press('提交');
  await arriveAt('AfterSales');
  expect(claims(512002)).toHaveLength(1);
});

test('who changes a claim that has come without a word sees it before he claims more', async () => {
  await openScreen('AsApply', line);
  await screen.findByText('提交');
  // The first claim is for one piece, so that it can be told from the later one for two.
  pressButton('减少');
  pressButton('减少');
  loseAnswer('returned/buyer/apply');
  const { handle } = platform;
  platform.handle = async (request) => {
    // The claim is handled before the switch is set. It is therefore stored, while the form can
    // neither get its answer nor look it up.
    const answer = await handle(request);
    // After that the platform can't be asked about claims, either.
    if (request.method === 'POST') platform.switches.failing['/api/trade/reverse/'] = 500;
    return answer;
  };
  press('提交');
  await screen.findByText(/网络似乎有点慢/);
  // With the handler and the switches back to normal, the next submit can find the claim that
  // came.
  Object.assign(platform, { handle });
  platform.switches.failing = {};
  pressButton('增加');
  press('提交');
  fireEvent.press(await screen.findByText('去查看'));
  await arriveAt('AfterSales');
  // The list shows the one piece of the first claim, not the two now set in the form.
  expect(await screen.findByText('x1')).toBeTruthy();
  // The changed form sent no second application: it found the first claim and offered to show it.
  expect(calls('returned/buyer/apply')).toHaveLength(1);

  // The form still has its values.
  await act(async () => NavigationService.goBack());
  // This time the user insists, and the claim for two pieces is added to the one for a single
  // piece, which uses up the line's three.
  press('提交');
  fireEvent.press(await screen.findByText('仍要提交'));
  await arriveAt('AfterSales');
  expect(claims(512002).map(({ lines }) => lines[0]?.quantity)).toEqual([1, 2]);
});

test('several lines are claimed at once, each for its own pieces', async () => {
  await openScreen('BatchApply', { tradeOrderId: 512008 });
  const boxes = await screen.findAllByRole('checkbox');
  press('提交');
  expect(await screen.findByText('请选择售后商品')).toBeTruthy();
  for (const at of [0, 1, 2, 1]) fireEvent.press(boxes[at] as never);
  expect(screen.getByRole('checkbox', { name: '全选' })).not.toBeChecked();
  const whole = Number(amount());
  // The first line goes from three pieces to two while the other keeps its three, as the stored
  // quantities show below.
  fireEvent.press(screen.getAllByRole('button', { name: '减少' })[0] as never);
  expect(Number(amount())).toBeLessThan(whole);
  // Yuan times 100 can miss the whole number by a tiny fraction in floating point, so it is
  // rounded before the comparison in cents.
  const shown = Math.round(Number(amount()) * 100);
  press('提交');
  await arriveAt('AfterSales');
  // The defaults give an empty list if no claim was stored, so the test fails at the comparison
  // and not while unpacking.
  const [{ lines = [] } = {}] = claims(512008);
  expect(lines.map(({ lineId, quantity }) => [lineId, quantity])).toEqual([
    [51200800, 2],
    [51200802, 3],
  ]);
  // The user must be promised exactly what is claimed: the stored amounts add up to the total that
  // was on screen.
  expect(lines.reduce((sum, each) => sum + each.amount, 0)).toBe(shown);
});

test('several lines that can only be exchanged lead each to its own form', async () => {
  // A received order with three lines of two pieces each, bought by the same visitor so that the
  // screens can open it.
  const { order } = place(platform.state, {
    ago: 50,
    buyerId: SHOP,
    goods: { 101201: 2, 101202: 2, 101203: 2 },
  })
    .pay()
    .ship()
    .receive();
  await openScreen('BatchApply', { tradeOrderId: order.id });
  expect(await screen.findByText('以下商品仅支持换货，请逐个申请')).toBeTruthy();
  // Takes the second of the three buttons, so that a form opened for the wrong line would show in
  // the stored lineId.
  fireEvent.press(screen.getAllByText('申请换货')[1] as never);
  await arriveAt('AsApply');
  expect(await screen.findByText('换货')).toBeTruthy();
  press('提交');
  await arriveAt('AfterSales');
  expect(claims(order.id)).toMatchObject([
    { kind: 'replacement', lines: [{ lineId: order.lines[1]?.id, quantity: 2 }] },
  ]);
  // Going back loads the lines again. The one just claimed has nothing left and drops out, so two
  // buttons remain of three.
  await act(async () => NavigationService.goBack());
  await waitFor(() => expect(screen.getAllByText('申请换货')).toHaveLength(2));
});

test("an order's only line can be replaced from the form for several too", async () => {
  await openScreen('BatchApply', { tradeOrderId: 512002 });
  fireEvent.press(await screen.findByRole('button', { name: '请选择售后类型 退货退款' }));
  fireEvent.press(await screen.findByText('换货'));
  press('确定');
  await seeVanish('申请金额');
  // With a single line the box for all lines ticks just that one, and its three pieces carry the
  // full 1000 cents.
  fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
  press('提交');
  await arriveAt('AfterSales');
  expect(claims(512002)).toMatchObject([
    { kind: 'replacement', lines: [{ quantity: 3, amount: 1000 }] },
  ]);
});

test.each([
  ['return', 12031, 'returned'],
  ['replacement', 12036, 'replacement'],
] as const)(
  'goods of a %s go back with their courier, and the form with them',
  async (t, roid, path) => {
    await openScreen('ReturnDelivery', { roid, t });
    fireEvent.press(await screen.findByRole('button', { name: '请选择物流公司' }));
    // Lower-case letters find EMS, and couriers that don't match disappear from the choice.
    type('顺风', 'em');
    expect(screen.queryByText('中通快递')).toBeNull();
    press('EMS');
    // The hyphen breaks the pattern, so the number is refused in the form before the valid one is
    // typed.
    type('退货物流单号', 'E-12');
    press('提交');
    expect(await screen.findByText('请输入正确的快递单号')).toBeTruthy();
    type('退货物流单号', 'EX12cn');
    // The delivery reaches the platform but its answer doesn't; the screen must still move on,
    // which it can only do by looking the claim up.
    loseAnswer(`${path}/buyer/delivery`);
    press('提交');
    await arriveAt('AfterSales');
    expect(currentRoute()?.params).toMatchObject({ tab: 'afterSale' });
    expect(stack()).not.toContain('ReturnDelivery');
    // Small letters in the number are stored as typed.
    expect(claim(roid).sentBack).toMatchObject({ courier: 'EMS', trackingNumber: 'EX12cn' });
  },
);

test('who corrects a number that has come already reads which one the platform has', async () => {
  await openScreen('ReturnDelivery', { roid: 12031, t: 'return' });
  fireEvent.press(await screen.findByRole('button', { name: '请选择物流公司' }));
  press('EMS');
  type('退货物流单号', 'EX12');
  loseAnswer('returned/buyer/delivery');
  // Together with the lost answer this leaves the form unable to learn that EX12 was registered,
  // so it stays open for a second try.
  platform.switches.failing['detail-with-operation'] = 500;
  press('提交');
  await waitFor(() => expect(claim(12031).sentBack).toBeTruthy());
  // Both waits come before the switch is cleared. A lookup still under way could otherwise succeed
  // and close the form before EX13 is typed.
  await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
  platform.switches.failing = {};
  type('退货物流单号', 'EX13');
  press('提交');
  // The notice names EX12, which the platform holds, and not the EX13 just typed; afterwards the
  // list opens as after a success.
  expect(await screen.findByText(/EMS EX12。/)).toBeTruthy();
  await arriveAt('AfterSales');
});

test('a search asks once, tabs keep the word, and a scan opens a list of its own', async () => {
  // The spy only records: without an implementation of its own it passes each call on to the real
  // fetch.
  const sent = jest.spyOn(globalThis, 'fetch');
  const asked = () =>
    sent.mock.calls
      .map(([address]) => new URL(String(address)))
      .filter(({ pathname }) => /app\/list|paging-with-operation/.test(pathname))
      .map(({ searchParams }) =>
        ['keyword', 'barcode', 'statusType', 'afterId'].map((key) => searchParams.get(key)),
      );
  await openScreen('AfterSales');
  await screen.findAllByText('申请售后');
  expect(asked()).toEqual([[null, null, null, '0']]);

  type('订单编号、商品名称', '薯片');
  // Typing alone sends nothing; the search starts with the button.
  expect(asked()).toHaveLength(1);
  pressButton('搜索');
  // Leaving the field after a search must not start the same search again, so the count below has
  // to be exactly two.
  fireEvent(screen.getByPlaceholderText('订单编号、商品名称'), 'blur');
  await waitFor(() => expect(asked()).toHaveLength(2));
  fireEvent.press(screen.getByRole('tab', { name: '处理中' }));
  await waitFor(() => expect(asked()).toHaveLength(3));
  // Each row holds keyword, barcode, statusType and afterId. The word is kept on the second tab,
  // whose list is asked for by status and not by afterId.
  expect(asked().slice(1)).toEqual([
    ['薯片', null, null, '0'],
    ['薯片', null, '1', null],
  ]);
  expect(currentRoute()?.params).toMatchObject({ tab: 'processing' });

  pressButton('扫一扫');
  fireEvent.press(await screen.findByRole('button', { name: '模拟相机：读取示例条码' }));
  await arriveAt('ResultAfterSales');
  expect(await screen.findByText('搜索结果')).toBeTruthy();
  expect(screen.queryByPlaceholderText('订单编号、商品名称')).toBeNull();
  fireEvent.press(screen.getByRole('tab', { name: '售后申请' }));
  expect(await screen.findByText(/512004/)).toBeTruthy();
  // The list opened by the scan asks by barcode and doesn't take over the word searched for
  // before.
  expect(asked().at(-1)?.slice(0, 2)).toEqual([null, '6901028075831']);
});

test.each([
  [12030, '撤销退货'],
  [12035, '撤销换货'],
])('a claim can be taken back, and tells what has happened since: %s', async (asid, name) => {
  await openScreen('ASDetail', { asid });
  fireEvent.press(await screen.findByRole('button', { name }));
  pressButton('取消申请');
  expect(await screen.findByText('您的售后已取消')).toBeTruthy();
  expect(await screen.findByText('您撤销了售后申请')).toBeTruthy();
  expect(screen.queryByText(/拒绝原因/)).toBeNull();
  expect(screen.queryByRole('button', { name })).toBeNull();
  // Cancelling sends one request, and the button that did it is gone.
  expect(calls('buyer/cancel')).toHaveLength(1);
});

test('new goods are confirmed on the page of their claim, also when the answer is lost', async () => {
  await openScreen('AfterSales', { tab: 'processing', orderId: 512039 });
  expect(await screen.findByText('待确认收货')).toBeTruthy();
  press('换货商品已寄出：收到后请在售后详情中确认收货');
  await arriveAt('ASDetail');
  expect(screen.queryByText(/退款金额/)).toBeNull();
  const confirm = await screen.findByRole('button', { name: '确认收货' });
  expect(await screen.findByRole('button', { name: '查看换货' })).toBeTruthy();
  // The confirmation is stored though its answer is lost. The page has to show the receipt all the
  // same, and the platform's own status is compared as well.
  loseAnswer('replacement/buyer/confirm');
  fireEvent.press(confirm);
  press('确定');
  expect(await screen.findByText('您已收到换货商品')).toBeTruthy();
  expect(claimStatusOf(claim(12039))).toBe(180);
});

test('a refund shows on the card and on the order, which leads back to it', async () => {
  // The claim is moved on by two steps on the platform before any screen opens, so the order is
  // loaded with its refund already made.
  for (const step of ['next', 'next'] as const) answerClaim(platform.state, claim(12032), step);
  await openScreen('OrderDetail', { orderId: 512032 });
  fireEvent.press(await screen.findByText('已部分退款'));
  await arriveAt('ResultAfterSales');
  expect(await screen.findByText(/退款金额¥/)).toBeTruthy();
  // The list reached from the order is already searched by that order's number.
  expect(screen.getByPlaceholderText('订单编号、商品名称').props.value).toBe('512032');

  // An exchange that ended with a refund shows the amount, too.
  await openScreen('ASDetail', { asid: 12044 });
  expect(await screen.findByText('退款成功')).toBeTruthy();
  expect(screen.getByText(/^退款金额/)).toBeTruthy();
});

test.each([
  ['AfterSales', {}],
  ['ASDetail', { asid: 12030 }],
  ['AsApply', line],
  ['BatchApply', { tradeOrderId: 512008 }],
  ['ReturnDelivery', { roid: 12031, t: 'return' }],
] as const)('%s offers to load again what failed', async (name, params) => {
  // The switch covers the paths under /api/trade/, so one case serves screens that load different
  // things.
  platform.switches.failing['/api/trade/'] = 500;
  await openScreen(name, params as never);
  // A screen may show the label more than once, hence the search for all of them; the first is
  // pressed.
  const [button] = await screen.findAllByText('重新加载');
  platform.switches.failing = {};
  fireEvent.press(button as never);
  await seeVanish('重新加载');
  // After loading again no text for an empty or missing record may remain, so a failure is not
  // mistaken for having nothing to show.
  expect(screen.queryByText(/暂无|不存在|没有可/)).toBeNull();
});

test('the address to send goods to holds nothing else back, and is asked for again', async () => {
  // The address request is held open, and the rest of the page must appear meanwhile. Only then is
  // it made to fail, which brings up the button to retry.
  platform.switches.failing['shop/single'] = 'wait';
  await openScreen('ASDetail', { asid: 12031 });
  expect(await screen.findByText('订单跟踪')).toBeTruthy();
  platform.switches.failing['shop/single'] = 500;
  const again = await screen.findByRole('button', { name: '加载失败，点击重试' });
  platform.switches.failing = {};
  fireEvent.press(again);
  expect(await screen.findByRole('button', { name: '复制地址' })).toBeTruthy();
});

test('whoever would get nothing back for his goods is asked first', async () => {
  await openScreen('AsApply', line);
  await screen.findByText('提交');
  fireEvent.changeText(screen.getByLabelText('申请金额'), '0');
  press('提交');
  fireEvent.press(await screen.findByRole('button', { name: '取消' }));
  // Gives a claim sent in spite of the refusal time to arrive before the count.
  await act(async () => {});
  expect(claims(512002)).toHaveLength(0);
  press('提交');
  fireEvent.press(await screen.findByRole('button', { name: '仍要提交' }));
  await arriveAt('AfterSales');
  // Once confirmed, the claim goes out with an amount of 0, not with the largest refund.
  expect(claims(512002)).toMatchObject([{ lines: [{ amount: 0 }] }]);
});

test('where nothing is left to claim, the form says so and has no button', async () => {
  // The loader returns null for this line, so the form is never built and there is no button to
  // press.
  await openScreen('AsApply', { tradeOrderId: 512034, tradeOrderLineId: 51203400 });
  expect(await screen.findByText('没有可申请售后的商品')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();
});
