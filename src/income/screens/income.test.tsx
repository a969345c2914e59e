/*
 * Drives the income screens as a user would, by typing and pressing, against a platform that runs
 * within the test and whose state can be read and changed directly. A test starts a platform for
 * one kind of user, opens a screen, and then compares the words on it with what the platform has
 * stored. Many of them lose an answer, make calls fail or change the state behind the screen's
 * back, to show that money and cards are neither doubled nor misreported.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { socialModule } from '@/device/social';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import type { Platform } from '../../../server/platform';
import { withdraw } from '../../../server/rules/people/income';
import { judgeReport } from '../../../server/rules/people/salesTasks';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  fillInLogin,
  hold,
  loseAnswer,
  press,
  pressButton,
  type,
} from '../../../tests/support/steps';
import { MARKETING_PLANS } from '../constants';
import { whyNot } from '../lib/withdrawal';

let platform: Platform;
/**
 * Fills the shared variable above, so it has to be awaited before a test reads the state or calls
 * sharer() or cutOffAfter().
 */
const start = async (who: Parameters<typeof startPlatform>[0]) => {
  platform = await startPlatform(who);
};
const SALESMAN = 20006;
/**
 * Looks the account up at each call, because every start puts another platform in place. It throws
 * when the account is absent, so a test stops there and not at a later, less clear failure.
 */
const sharer = () => {
  const found = platform.state.accounts.find(({ id }) => id === 20001);
  if (!found) throw new Error('no sharer');
  return found;
};
const CREATE = 'createUserDraw';

/** The platform carries out the next call of a path. Its answer is lost, and all later calls fail. */
function cutOffAfter(path: string) {
  // The handler is taken out before it is replaced; the new one calls it and would otherwise call
  // itself.
  const { handle } = platform;
  platform.handle = async (request) => {
    // The answer is awaited before the switch is set, so the matching call itself is still carried
    // out and changes the state. Only what comes after it under '/api/' is unreachable, until a
    // test sets failing back to {}.
    const answer = await handle(request);
    if (request.url.includes(path)) platform.switches.failing['/api/'] = 'unreachable';
    return answer;
  };
  loseAnswer(path);
}

/**
 * Amounts here are in hundredths of the typed unit: a limit of 100_000 stands for 1000, and an
 * account of 200_000 for 2000.
 */
const info = { isDrawcash: true, drawcashLimit: 100_000 };
const known = { info, account: 200_000, card: { id: 1 } };
// Both bounds are allowed themselves: 1000 and 2000 pass, while 999.99 and 2000.01 don't. A change
// replaces a whole entry of the known values, so the row with 0.29 has no lower limit at all; that
// amount times 100 is 28.999999999999996 in floating point, which makes it a good probe for
// rounding. The last rows fix which reason wins when several apply: missing info comes before an
// empty account, and an empty account before a missing card.
test.each([
  ['1000', {}, undefined],
  ['2000', {}, undefined],
  ['2000.01', {}, '输入的提现金额大于可提现金额'],
  ['999.99', {}, '输入的提现金额小于最小可提现金额'],
  ['0.29', { info: { isDrawcash: true } }, undefined],
  ['0.00', {}, '请输入正确的提现金额'],
  ['', {}, '请输入提现金额'],
  ['', { info: { ...info, isDrawcash: false } }, '本月提现申请已到上限,请下个月在申请'],
  ['1000', { card: undefined }, '请先绑定提现银行卡'],
  ['1000', { account: 0, card: undefined }, '无可提现金额'],
  ['1000', { info: null, account: 0 }, '提现信息不存在,请退出当前页面重试'],
])('withdrawing %p with %j: %s', (typed, change, reason) => {
  // The change is spread last, so a card of undefined really removes the known card.
  expect(whyNot({ ...known, ...change }, typed)).toBe(reason);
});

describe('a withdrawal', () => {
  const withdrawn = () => platform.state.withdrawals.filter(({ status }) => status === '1');
  // Leaves the page with 100 typed, which the platform stores as 10_000.
  const open = async () => {
    await openScreen('Withdrawal', { pageSource: MARKETING_PLANS });
    fireEvent.changeText(await screen.findByPlaceholderText('请输入提现金额'), '100');
  };
  beforeEach(() => start('certified shop'));

  test('reaches the platform once, however often the button is tapped', async () => {
    await open();
    // All three taps happen before letGo() is called, so the second and third meet a withdrawal
    // that is still under way.
    const letGo = hold(platform, CREATE);
    for (let taps = 0; taps < 3; taps++) pressButton('立即提现');
    await letGo();
    expect(await screen.findByText('提现申请提交成功')).toBeTruthy();
    // After the success a further tap asks for an amount: the field has been emptied, so the same
    // sum can't go out again by accident.
    pressButton('立即提现');
    expect(await screen.findByText('请输入提现金额')).toBeTruthy();
    expect(withdrawn()).toMatchObject([{ amount: 10_000, isSharer: true }]);
    expect(screen.getByText('待入账金额 100元')).toBeTruthy();
    await openScreen('WithdrawalTrace', { pageSource: MARKETING_PLANS });
    expect(await screen.findByText('状态：待入账')).toBeTruthy();
  });

  test('of which nobody has heard is not sent again', async () => {
    await open();
    cutOffAfter(CREATE);
    pressButton('立即提现');
    await screen.findByText(/网络似乎有点慢/);
    // The first try has to be over, with no progress bar left, before the connection is restored;
    // otherwise its own retries could still get through.
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    platform.switches.failing = {};
    // The user comes back to the page, or has restarted the app.
    await open();
    // This press must find out about the earlier withdrawal and report it. The count below stays
    // at one, although the button was pressed twice and 100 was typed twice.
    pressButton('立即提现');
    expect(await screen.findByText('上一笔提现已提交成功，请核对')).toBeTruthy();
    expect(withdrawn()).toHaveLength(1);
  });

  test('that the platform answers with nothing is neither done nor refused', async () => {
    await open();
    // A success without any data proves nothing, so the page may claim neither outcome. The next
    // press therefore asks whether to withdraw all the same, and doesn't send at once.
    platform.switches.failing[CREATE] = { text: '{"success":true}' };
    pressButton('立即提现');
    expect(await screen.findByText('提现结果未知，请稍后核对')).toBeTruthy();
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    pressButton('立即提现');
    expect(await screen.findByText('上一笔提现结果未知，仍要提现？')).toBeTruthy();
  });

  test('goes on after a login anew', async () => {
    await open();
    // With its sessions and visitor gone, the platform no longer knows the user, although the page
    // is already open. The press leads to the login, and from there back to the same page with its
    // pageSource.
    platform.state.sessions.clear();
    platform.state.visitor = undefined;
    pressButton('立即提现');
    await arriveAt('Login');
    await fillInLogin(platform, '13800000001');
    await arriveAt('Withdrawal');
    expect(currentRoute()?.params).toMatchObject({ pageSource: MARKETING_PLANS });
  });

  test('waits for another look when there is one from another phone since', async () => {
    await open();
    // The same amount as the typed one, made after the page was opened. The first press only
    // points to it and refreshes the pending sum; it takes the second press to send, which then
    // makes two.
    withdraw(platform.state, sharer(), 10_000, true);
    pressButton('立即提现');
    expect(await screen.findByText('已有一笔新的提现，请先核对')).toBeTruthy();
    expect(await screen.findByText('待入账金额 100元')).toBeTruthy();
    expect(withdrawn()).toHaveLength(1);
    pressButton('立即提现');
    expect(await screen.findByText('提现申请提交成功')).toBeTruthy();
    expect(withdrawn()).toHaveLength(2);
  });

  test('that the platform refuses says why, and shows what there is now', async () => {
    await open();
    const { handle } = platform;
    // The other withdrawal is made after the page has done its own checks and before the platform
    // judges the request, so the refusal can come only from the platform. The 20_000 taken by the
    // other phone then appears as 200 pending.
    platform.handle = async (request) => {
      // Another phone withdraws money just before this one.
      if (request.url.includes(CREATE)) withdraw(platform.state, sharer(), 20_000, true);
      return handle(request);
    };
    pressButton('立即提现');
    expect(await screen.findByText('提现金额大于可提现金额')).toBeTruthy();
    expect(await screen.findByText('待入账金额 200元')).toBeTruthy();
  });
});

test('a card is bound once: its number is cleaned, and whoever comes again changes it', async () => {
  await start('salesman');
  await openScreen('AccountDetail');
  pressButton('确定');
  expect(await screen.findByText('请输入持卡人姓名')).toBeTruthy();
  type('请输入持卡人姓名', '王海涛');
  // Twenty digits in groups of four. The stored number below has no spaces and ends after nineteen
  // digits, so the final 2 is cut off.
  type('请输入银行卡卡号', '6228 4800 1234 5678 9012');
  pressButton('确定');
  expect(await screen.findByText('请选择提现银行信息')).toBeTruthy();
  pressButton('请选择银行');
  // The page has a 确定 button of its own, so the last one found is taken, which belongs to the bank
  // picker opened above it.
  fireEvent.press((await screen.findAllByRole('button', { name: '确定' })).at(-1) as never);
  loseAnswer('userBankCard/create');
  await screen.findByText('华北商业银行');
  pressButton('确定');
  expect(await screen.findByText('绑定银行卡成功')).toBeTruthy();
  const { bankCards } = platform.state;
  // Filters anew at each call, so the check after the update sees the current cards. Matching
  // against a list of one also fails if a second card was added.
  const own = () => bankCards.filter(({ userId }) => userId === SALESMAN);
  const card = { bankCardNo: '6228480012345678901', bankName: '华北商业银行' };
  expect(own()).toMatchObject([{ ...card, userName: '王海涛', bankCode: expect.any(String) }]);

  await openScreen('AccountDetail');
  // The field is found by the name it already shows, which proves that the stored card has been
  // filled in for whoever returns.
  fireEvent.changeText(await screen.findByDisplayValue('王海涛'), '王小涛');
  pressButton('确定');
  expect(await screen.findByText('更新银行卡成功')).toBeTruthy();
  expect(own()).toMatchObject([{ ...card, userName: '王小涛' }]);
});

test('a card that was bound by a try that seemed to fail is corrected by the next', async () => {
  await start('salesman');
  await openScreen('AccountDetail');
  await screen.findByText('请选择银行');
  type('请输入持卡人姓名', '王海涛');
  type('请输入银行卡卡号', '622848001234');
  pressButton('请选择银行');
  fireEvent.press((await screen.findAllByRole('button', { name: '确定' })).at(-1) as never);
  await screen.findByText('华北商业银行');
  // The card is stored here, but the page can't learn of it, as the calls that follow fail as
  // well.
  cutOffAfter('userBankCard/create');
  pressButton('确定');
  await screen.findByText(/网络似乎有点慢/);
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  platform.switches.failing = {};
  // Another number than the first try had. The platform must end up with one card carrying this
  // number, not with two cards or the old number.
  type('请输入银行卡卡号', '622848005678');
  pressButton('确定');
  expect(await screen.findByText('绑定银行卡成功')).toBeTruthy();
  const own = platform.state.bankCards.filter(({ userId }) => userId === SALESMAN);
  expect(own).toMatchObject([{ bankCardNo: '622848005678' }]);
});

test('a card that could not be asked for is no missing card', async () => {
  await start('certified shop');
  // A failed request must offer a reload; inviting the user to create an account would treat the
  // failure as if there were no card.
  platform.switches.failing.userBankCard = 500;
  await openScreen('WithdrawalAccount');
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.queryByText('创建提现账户')).toBeNull();
});

test('a task leads from its offer to its bonus', async () => {
  await start('salesman');
  await openScreen('Task');
  fireEvent.press(await screen.findByRole('link', { name: '端午礼盒预订' }));
  await arriveAt('TaskDetail');
  const receive = await screen.findByText('领取任务');
  // The answer to the first try is lost, yet the user must still read that the task was received.
  loseAnswer('receiveTask');
  fireEvent.press(receive);
  expect(await screen.findByText('领取成功')).toBeTruthy();

  await openScreen('TaskList');
  fireEvent.press(await screen.findByRole('link', { name: '端午礼盒预订' }));
  await screen.findByPlaceholderText('请输入您的内容');
  // The blanks around the text are there to be trimmed: the stored report further down begins and
  // ends without them.
  type('请输入您的内容', '  已预订 80 份 ');
  // Each pass prepares one camera picture and waits for its numbered delete button, so the second
  // is added only once the first is in place.
  for (const name of ['1', '2']) {
    standIns.next('picture', 'camera');
    pressButton('添加图片');
    await screen.findByRole('button', { name: `删除第 ${name} 张图片` });
  }
  loseAnswer('submitTask');
  pressButton('提  交');
  expect(await screen.findByText('提交成功')).toBeTruthy();
  await arriveAt('TaskList');
  // A report that has been handed in moves to this tab and can only be read there, so its submit
  // button is gone.
  fireEvent.press(screen.getByRole('tab', { name: '待审核' }));
  fireEvent.press(await screen.findByRole('link', { name: '端午礼盒预订' }));
  expect(await screen.findByText('已预订 80 份')).toBeTruthy();
  expect(screen.queryByRole('button', { name: '提  交' })).toBeNull();
  const photo = expect.stringContaining('/uploads/');
  expect(platform.state.salesTaskParts.at(-1)).toMatchObject({
    report: '已预订 80 份',
    paths: [photo, photo],
  });

  // The approval is made directly on the platform's state, and the bonus has to show up in the
  // income afterwards.
  judgeReport(platform.state, undefined, { isApproved: true });
  await openScreen('IncomeDetail');
  fireEvent.press(await screen.findByRole('tab', { name: '任务激励' }));
  expect(await screen.findByText('端午礼盒预订')).toBeTruthy();
});

test('a task that has ended since it was offered is not called received', async () => {
  await start('salesman');
  await openScreen('Task');
  const offer = await screen.findByRole('button', { name: '领取 端午礼盒预订' });
  const ended = platform.state.salesTasks.find(({ name }) => name === '端午礼盒预订');
  // The offer is already on the screen when the task ends, so the press acts on an outdated page
  // and the platform has to refuse it.
  if (ended) ended.until = Date.now();
  fireEvent.press(offer);
  expect(await screen.findByText('任务已结束')).toBeTruthy();
  expect(screen.queryByText('领取成功')).toBeNull();
});

test('a refused report opens as it was, and loses the photos that are deleted', async () => {
  await start('salesman');
  await openScreen('TaskList');
  fireEvent.press(await screen.findByRole('tab', { name: '被驳回' }));
  fireEvent.press(await screen.findByRole('link', { name: '门店陈列整改' }));
  expect(await screen.findByDisplayValue('已完成 3 家门店的整改。')).toBeTruthy();
  // The list gets shorter with every deletion, so the first button is looked up again each time;
  // buttons found beforehand would be stale.
  for (let left = 2; left > 0; left--)
    fireEvent.press(screen.getAllByRole('button', { name: /删除/ })[0] as never);
  pressButton('提  交');
  expect(await screen.findByText('提交成功')).toBeTruthy();
  const part = platform.state.salesTaskParts.find(({ id }) => id === 17303);
  // Handing the report in again also removes the verdict, so it counts as not yet judged.
  expect(part).toMatchObject({ paths: [], verdict: undefined });
});

test('an estimate keeps the chosen month when it is shown again', async () => {
  await start('salesman');
  await openScreen('PreBonus');
  await screen.findByText(/^预估总收益/);
  pressButton('上月');
  press('确定');
  const now = new Date();
  // In January the month becomes -1, which Date turns into December of the year before: from
  // January 2025 the label reads 2024年12月.
  const month = new Date(now.getFullYear(), now.getMonth() - 1);
  const label = `${month.getFullYear()}年${month.getMonth() + 1}月`;
  expect(await screen.findByRole('button', { name: label })).toBeSelected();
  const asked = () => platform.log.filter(({ path }) => path.includes('getMyIncomePreInfo')).length;
  // Counted before leaving the page, so a greater number proves that coming back has loaded the
  // estimate again. Only then does the selected month say anything.
  const before = asked();
  await act(async () => NavigationService.push('Task'));
  await act(async () => NavigationService.goBack());
  await waitFor(() => expect(asked()).toBeGreaterThan(before));
  expect(screen.getByRole('button', { name: label })).toBeSelected();

  const sent = jest.spyOn(globalThis, 'fetch');
  pressButton('本月');
  // The month goes out without a leading zero, such as date=2025-3.
  const current = `date=${now.getFullYear()}-${now.getMonth() + 1}`;
  await waitFor(() => expect(sent.mock.calls.join()).toContain(current));
});

test('an order can bring the same money twice', async () => {
  await start('salesman');
  // The same line is sent twice, with nothing to tell the two apart, so a list that dropped
  // duplicates would lose one. Two times 250 is the sumMoney of 500, shown as 5; the totalMoney of
  // 900 differs on purpose from it, so a mix-up would be seen.
  const line = { orderId: 500101, comPriceType: 1, orderTime: '', orderType: '已完成', money: 250 };
  const answer = (data: object) => ({ text: JSON.stringify({ success: true, data: { data } }) });
  Object.assign(platform.switches.failing, {
    getMyIncomePreInfo: answer({ data: [line, line], total: 2 }),
    getMyIncomePreTotalMoney: answer({ totalMoney: 900, sumMoney: 500 }),
  });
  await openScreen('PreBonus');
  expect(await screen.findByText('合计: ￥ 5 元')).toBeTruthy();
  expect(screen.getAllByText(/500101/)).toHaveLength(2);
});

test('goods are sorted among those of the typed word', async () => {
  await start('certified shop');
  await openScreen('MarketingPlans');
  await screen.findAllByRole('button', { name: /^分享赚钱/ });
  fireEvent.changeText(screen.getByPlaceholderText('搜索商品'), '馄饨');
  pressButton('价格');
  // Tried again until every card left has the word in its label. An empty list doesn't pass
  // either, as getAllByRole throws when it finds nothing.
  await waitFor(() => {
    const found = screen.getAllByRole('button', { name: /^分享赚钱/ });
    for (const { props } of found) expect(props.accessibilityLabel).toContain('馄饨');
  });
});

test('goods are shared with the name of who earns by them, whatever stands in it', async () => {
  await start('certified shop');
  const share = jest.spyOn(socialModule as NonNullable<typeof socialModule>, 'share');
  // Unescaped, the # would start the fragment of the link and the & another parameter, and the
  // name would arrive as 惠民 alone.
  sharer().nickname = '惠民#1&Co';
  await openScreen('MarketingPlans');
  const [, second] = await screen.findAllByRole('button', { name: /^分享赚钱/ });
  fireEvent.press(second as never);
  fireEvent.press(await screen.findByText('朋友圈'));
  await waitFor(() => expect(share).toHaveBeenCalled());
  const link = new URL(share.mock.lastCall?.[0].url ?? '');
  // The last part of the path is the id of the goods. Its name is compared with the pressed
  // button, so sharing the wrong item of the list would fail.
  const goods = platform.state.goods.get(Number(link.pathname.split('/').at(-1)));
  expect(second?.props.accessibilityLabel).toContain(goods?.name);
  expect(Object.fromEntries(link.searchParams)).toMatchObject({
    shareUserId: '20001',
    shareUserName: '惠民#1&Co',
    shareType: 'rch',
  });
});
