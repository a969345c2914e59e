/*
 * Drives the wallet pages against a simulated platform: withdrawals, the statement, payments, card
 * changes and registration. A test starts the platform, opens a screen, acts as a user would, and
 * then checks the texts, the call log or the platform's state. Trouble on the network comes from
 * platform.switches, from lost or delayed answers, or from a wrapped platform.handle, and shows
 * whether money or data is sent twice. Amounts are typed in whole units but kept in hundredths, so
 * 1.1 on the screen is 110 in the state.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { toast } from '@/components/overlay/toast';
import { branches } from '../../../server/data/banks';
import type { Platform } from '../../../server/platform';
import { walletBalance } from '../../../server/rules/money/balances';
import { cancel, pay as payBooked } from '../../../server/rules/money/money';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  delayCall,
  fillInLogin,
  letTimePass,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  takeSmsCode,
  type,
} from '../../../tests/support/steps';

const WITHDRAW = '/api/wallet/web/masgetBankaccountBankWalletWithdraw/create';
const PAY = '/api/pay/center/payment/apply';
/**
 * Counts logged requests by exact path. The tests below rely on an unreachable call being counted
 * as well.
 */
const calls = ({ log }: Platform, path: string) => log.filter((call) => call.path === path).length;
const balance = ({ state }: Platform) => walletBalance(state, 20001);

async function openWithdrawal() {
  const platform = await startPlatform('certified shop');
  await openScreen('YLQBWithDraw');
  // The button's text tells that the page has loaded; before that there would be no field to type
  // in.
  await screen.findByText('提交请求');
  return platform;
}

// The %j in the title prints the amount as JSON, so the empty one is still visible there as "".
test.each([
  ['', '请输入提现金额'],
  ['1.234', '请输入正确的提现金额'],
  ['99999999', '输入的提现金额大于可提现金额'],
])('an amount of %j is not sent', async (amount, message) => {
  const platform = await openWithdrawal();
  // The code is taken first, so that the amount is the only thing left to refuse.
  await takeSmsCode(platform);
  type('提现金额', amount);
  press('提交请求');
  expect(await screen.findByText(message)).toBeTruthy();
  // Counted after the message has appeared, when the app has already made its decision.
  expect(calls(platform, WITHDRAW)).toBe(0);
});

test('the whole balance can be withdrawn, once for three presses', async () => {
  const platform = await openWithdrawal();
  await takeSmsCode(platform);
  // The balance is in hundredths and the field takes whole units, hence the division.
  type('提现金额', String(balance(platform) / 100));
  // No await stands between the presses, so the later ones come before the first withdrawal can
  // have been answered.
  for (const _ of [1, 2, 3]) press('提交请求');
  await waitFor(() => expect(balance(platform)).toBe(0));
  await arriveAt('MainForBusiness');
  // Counted only after the page was left, so a second call sent in the meantime would show up
  // here.
  expect(calls(platform, WITHDRAW)).toBe(1);
});

test('a withdrawal whose answer is lost is done when the statement has it', async () => {
  const platform = await openWithdrawal();
  const before = balance(platform);
  await takeSmsCode(platform);
  type('提现金额', '1.1');
  type('请输入备注', '房租');
  // The withdrawal is booked but the app gets no answer, so it can arrive at the next page only by
  // finding out in another way.
  loseAnswer(WITHDRAW);
  press('提交请求');
  await arriveAt('MainForBusiness');
  // Typed 1.1 is 110 in the state. Had the app sent it again, 220 would be gone.
  expect(balance(platform)).toBe(before - 110);
  expect(platform.state.walletMoves.at(-1)).toMatchObject({ amount: -110, remark: '房租' });
});

test('the statement has the entries of the chosen kind and month alone', async () => {
  await startPlatform('certified shop');
  await openScreen('YLQBDetail');
  // Opens a filter, picks the given rows and confirms, then waits until the filter's button names
  // the choice.
  const turnTo = async (filter: RegExp, rows: string[], chosen: string) => {
    fireEvent.press(await screen.findByRole('button', { name: filter }));
    for (const row of rows) fireEvent.press(await screen.findByText(row));
    // The wheel needs a moment to stop at the chosen value.
    await waitFor(() => {
      // waitFor repeats this block until nothing throws. The sheet may have closed in an earlier
      // round, so the press happens only while its button is there.
      if (screen.queryByText('确定')) press('确定');
      expect(screen.getByRole('button', { name: chosen })).toBeTruthy();
    });
  };
  await turnTo(/^收支类型/, ['收入'], '收支类型：收入');
  const now = new Date();
  // Leaving out the day means the first, so a long month can't spill over: on 31 March this is 1
  // February. In January the month is -1, which Date turns into December of the year before.
  const last = new Date(now.getFullYear(), now.getMonth() - 1);
  // getMonth counts from 0, so the label needs one more.
  const [year, month] = [`${last.getFullYear()}年`, `${last.getMonth() + 1}月`];
  await turnTo(/^月份/, [year, month], `月份：${year}${month}`);
  expect(await screen.findByText('+5,000')).toBeTruthy();
  // Exactly one incoming entry may be left; others would mean that the month was not applied.
  expect(screen.getAllByText(/^\+[\d,.]+$/)).toHaveLength(1);
});

test('of a withdrawal that never arrived the user is asked before money leaves again', async () => {
  const withdraw = async (platform: Platform) => {
    await takeSmsCode(platform);
    type('提现金额', '1.1');
    press('提交请求');
  };
  const platform = await openWithdrawal();
  // From here the request fails, and the app can't know whether the money has left.
  platform.switches.failing[WITHDRAW] = 'unreachable';
  await withdraw(platform);
  await screen.findByText(/网络似乎有点慢/);
  // The network works again, so that only the question can keep the second withdrawal back.
  platform.switches.failing = {};

  // The page is opened anew, so the doubt about the first withdrawal has to outlive the page that
  // sent it.
  await openScreen('YLQBWithDraw');
  await screen.findByText('提交请求');
  await withdraw(platform);
  expect(await screen.findByText('上一笔提现结果未知，仍要提现？')).toBeTruthy();
  press('取消');
  // An empty async act lets pending promises run on. A withdrawal sent in spite of the cancel
  // would get the chance to be logged before the count.
  await act(async () => {});
  // The one call is the first, unreachable one.
  expect(calls(platform, WITHDRAW)).toBe(1);
});

test('a withdrawal that came as the month ended is found in the next one', async () => {
  const platform = await openWithdrawal();
  const withdrawn = async () => {
    await takeSmsCode(platform);
    type('提现金额', '1.1');
    press('提交请求');
  };
  const before = balance(platform);
  loseAnswer(WITHDRAW);
  // Kept before it is replaced, since the wrapper below would otherwise call itself without end.
  const { handle } = platform;
  platform.handle = async (request) => {
    const answer = await handle(request);
    // The switch is set after the withdrawal has been handled, so the money is booked, but what
    // the app asks next to learn about it fails.
    if (request.url.includes(WITHDRAW)) platform.switches.failing['/api/'] = 'unreachable';
    return answer;
  };
  await withdrawn();
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};

  const now = new Date();
  // Moves the clock to one o'clock on the first of the next month. From noon on 20 May that is 11
  // days and 13 hours; in December month 12 becomes January of the next year.
  letTimePass(new Date(now.getFullYear(), now.getMonth() + 1, 1, 1).getTime() - now.getTime());
  await openScreen('YLQBWithDraw');
  await screen.findByText('提交请求');
  await withdrawn();
  // The first withdrawal lies in the month before, so a look at the current month alone would miss
  // it and send another.
  expect(await screen.findByText('上一笔提现已提交成功，请核对')).toBeTruthy();
  expect(balance(platform)).toBe(before - 110);
});

test('who has withdrawn hears of it though his new balance is late', async () => {
  const platform = await openWithdrawal();
  await takeSmsCode(platform);
  type('提现金额', '1.1');
  // The balance stays unanswered from here on, so the message can appear only if it doesn't wait
  // for it.
  platform.switches.failing.userWalletGet = 'wait';
  press('提交请求');
  expect(await screen.findByText('提交提现申请成功')).toBeTruthy();
});

test('the rest of a presale leaves the wallet once, though its answer is lost', async () => {
  const platform = await startPlatform('certified shop');
  // Read before the page opens, to compare with after the payment.
  const before = balance(platform);
  await openScreen('YLQBPay', { orderId: 400008, payChannel: 'masgetpay' });
  await screen.findByText('立即支付');
  await takeSmsCode(platform);
  loseAnswer(PAY);
  press('立即支付');
  await arriveAt('Checkout');
  // The checkout has to be told the stage too, since this order is paid in two.
  expect(currentRoute()?.params).toMatchObject({ orderId: 400008, stage: 2 });
  // 14000 is 140.00, taken once.
  expect(balance(platform)).toBe(before - 14000);
  expect(screen.queryByText(/网络似乎有点慢/)).toBeNull();
});

test('a payment that came late is not sent again', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('YLQBPay', { orderId: 400001, payChannel: 'masgetpay' });
  await screen.findByText('立即支付');
  await takeSmsCode(platform);
  platform.switches.failing[PAY] = 'unreachable';
  press('立即支付');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  // Books the payment straight into the state, as if the request that seemed lost had come through
  // after all.
  payBooked(platform.state, 400001, { channel: 'masgetpay' });
  press('立即支付');
  await arriveAt('Checkout');
  // The first press was logged though it failed, so a count of 1 means that the second press sent
  // no payment.
  expect(calls(platform, PAY)).toBe(1);
});

test('an order that was paid or closed meanwhile can not be paid from its wallet page', async () => {
  const platform = await startPlatform('certified shop');
  const tryToPay = async (orderId: number, change: () => void) => {
    await openScreen('YLQBPay', { orderId, payChannel: 'masgetpay' });
    await screen.findByText('立即支付');
    await takeSmsCode(platform);
    // The change comes after the page has loaded and the code is there, so the page still offers
    // the payment when the button is pressed.
    change();
    press('立即支付');
  };
  // A closed order ends in an offer to load again, with the pay button gone; the order paid
  // through another channel below leads on to the checkout.
  await tryToPay(400001, () => cancel(platform.state, 400001, 'buyer'));
  expect(await screen.findByText('重新加载')).toBeTruthy();
  expect(screen.queryByText('立即支付')).toBeNull();

  await tryToPay(400003, () => payBooked(platform.state, 400003, { channel: 'alipay-app' }));
  await arriveAt('Checkout');
});

test('another number has another branch, and late answers for the old one are dropped', async () => {
  const platform = await startPlatform('certified shop');
  // The spy only watches; the toast itself still runs.
  const info = jest.spyOn(toast, 'info');
  await openScreen('BankModify');
  const card = await screen.findByDisplayValue('6222000100010001234');
  press('查询');
  expect(await screen.findByText(/支行$/)).toBeTruthy();
  fireEvent.changeText(card, '6222000100010001235');
  // Checked without waiting: the branch must go together with the number it was found for.
  expect(screen.queryByText(/支行$/)).toBeNull();

  // The lookup for the number ending in 1235 hangs while the field moves on to 1236, so its answer
  // no longer fits when the switch is cleared.
  platform.switches.failing['/api/'] = 'wait';
  press('查询');
  fireEvent.changeText(card, '6222000100010001236');
  platform.switches.failing = {};
  await takeSmsCode(platform);
  expect(screen.queryByText(/支行$/)).toBeNull();
  press('保存数据');
  // No branch is known for the new number, so saving must stop here and not fall back on an
  // earlier one.
  await waitFor(() => expect(info).toHaveBeenCalledWith('开户支行名称不能为空', 2));
  press('查询');
  // The text is read off the screen to be compared with what is stored, whatever branch the lookup
  // gives.
  const branch = (await screen.findByText(/支行$/)).props.children;
  press('保存数据');
  await arriveAt('MainForBusiness');
  expect(platform.state.wallets.find(({ userId }) => userId === 20001)).toMatchObject({
    bankAccount: '6222000100010001236',
    bank: branch,
    mobile: '13800000001',
  });
});

test('the card that was typed is still there after a login anew', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('BankModify');
  const card = await screen.findByDisplayValue('6222000100010001234');
  fireEvent.changeText(card, '6222000100010009999');
  press('查询');
  const branch = (await screen.findByText(/支行$/)).props.children;
  type('短信验证码', '111111');
  // Ends the session on the platform while the form is filled in, so that saving leads to the
  // login.
  platform.state.sessions.clear();
  platform.state.visitor = undefined;
  press('保存数据');
  await arriveAt('Login');
  await fillInLogin(platform, '13800000001');
  await arriveAt('BankModify');
  // Number and branch both have to survive the way through the login; the branch isn't looked up
  // again here.
  expect(await screen.findByDisplayValue('6222000100010009999')).toBeTruthy();
  expect(screen.getByText(branch)).toBeTruthy();
});

test('a company finds the branch of another card on a page of its own', async () => {
  const platform = await startPlatform('certified shop');
  // Set before the screen opens, so that the page loads the wallet of this user.
  platform.state.visitor = 20002;
  await openScreen('BankModify');
  fireEvent.press(await screen.findByText('编辑'));
  fireEvent.changeText(await screen.findByPlaceholderText('银行卡号'), '6222000700070008888');
  type('银行关键字', '禾丰银行');
  press('查询');
  fireEvent.press(await screen.findByText('开户支行：禾丰银行西湖支行'));
  await arriveAt('BankModify');
  await takeSmsCode(platform);
  press('保存数据');
  await arriveAt('MainForBusiness');
  expect(platform.state.wallets.find(({ userId }) => userId === 20002)).toMatchObject({
    bankAccount: '6222000700070008888',
    bank: '禾丰银行西湖支行',
  });
});

test('a refused change of the phone alone is not done because the card is as before', async () => {
  const platform = await startPlatform('certified shop');
  await openScreen('BankModify');
  await screen.findByDisplayValue('6222000100010001234');
  press('查询');
  await screen.findByText(/支行$/);
  const wallet = platform.state.wallets.find(({ userId }) => userId === 20001);
  // Changes the stored wallet behind the page, which has loaded it already.
  if (wallet) wallet.bankCode = '313100000120';
  type('手机号', '13911112222');
  // A wrong code makes the platform refuse, while the phone number is the only thing the user has
  // changed.
  type('短信验证码', '000000');
  press('保存数据');
  // Waits until the account has been read after the refusal. Only then does the missing success
  // message below prove anything.
  await waitFor(() => expect(platform.log.at(-1)?.path).toMatch('viewUserInfo'));
  expect(await screen.findByText('请先获取短信验证码')).toBeTruthy();
  expect(screen.queryByText('操作成功')).toBeNull();
});

test('a wallet that was opened late, with another number than the one sent now, is told of', async () => {
  const platform = await startPlatform('new shop');
  // An index may be undefined to the type checker, hence the optional chaining.
  const branch = { bank: branches[0]?.bankname, bankcode: branches[0]?.bankcode };
  const holder = { accountname: '王店主', bankaccount: '6222000100010001234', ...branch };
  const papers = { idcardno: '110101199001011234', address: '文化路 186 号' };
  const photos = { certfront: '/a.svg', certback: '/b.svg' };
  // The param fills in all that the form asks for, so the first press already sends it.
  await openScreen('YlqbAuth', {
    param: {
      ...{ model: 'create', isCreate: true, isPersonals: true, mobilephone: '13800000007' },
      ...{ ...holder, ...papers, ...photos },
    },
  });
  const mobile = await screen.findByDisplayValue('13800000007');
  // Holds the creation back until arrive is called, so the app gives up waiting before the wallet
  // exists.
  const arrive = delayCall(platform, 'createAccountUserInfo');
  pressButton('注册用户');
  await screen.findByText(/网络似乎有点慢/);
  await arrive();
  // The wallet now exists with the number ending in 0007, and the form asks for another. Reporting
  // success would hide that the new number was not taken.
  fireEvent.changeText(mobile, '13911112222');
  pressButton('注册用户');
  expect(await screen.findByText('您已经开通了钱包账户')).toBeTruthy();
  expect(screen.queryByText('提交成功')).toBeNull();
});

test.each([
  { dates: 'can be picked', isOnlyBankEdit: false },
  { dates: 'stand', isOnlyBankEdit: true },
])('a change of what is unknown here asks for it; where dates $dates', async (start) => {
  const platform = await startPlatform('certified shop');
  const { handle } = platform;
  let sent: Record<string, unknown> = {};
  platform.handle = async (request) => {
    // A request's body can be read only once, so a clone is read here and the original goes on to
    // the handler.
    if (request.url.endsWith('updateUserInfo')) sent = await request.clone().json();
    return handle(request);
  };
  const papers = { idcardno: '110101199001011234', address: '文化路 186 号' };
  const photos = { certfront: '/a.svg', certback: '/b.svg' };
  const pushIndustrymapList = [
    { key: '11', value: '教师' },
    { key: '12', value: '个体工商户' },
  ];
  const { isOnlyBankEdit } = start;
  await openScreen('YlqbAuth', {
    param: {
      ...{ model: 'edit', isEdit: true, isOnlyBankEdit, pushIndustrymapList },
      ...{ ...papers, ...photos },
    },
  });
  const save = await screen.findByRole('button', { name: '修改信息' });
  // Confirms the picker where it stands, which gives the first industry, '11'. Waiting for the
  // sheet to vanish keeps the next confirmation from hitting the old one.
  const choose = async (name: RegExp) => {
    fireEvent.press(screen.getByRole('button', { name }));
    fireEvent.press(await screen.findByText('确定'));
    await seeVanish('确定');
  };
  fireEvent.press(save);
  await screen.findByText('请选择职业');
  await choose(/^职业/);
  // Dates that can't be picked must not be asked for either; they are sent empty, as the
  // expectations below show.
  if (!isOnlyBankEdit) {
    fireEvent.press(save);
    await screen.findByText('请选择证件有效期开始日期');
    await choose(/^证件有效期开始日期/);
    press('长期');
  }
  fireEvent.press(save);
  await screen.findByText('提交成功');
  // What was picked is sent, with 长期 as 2099-12-31, and what nobody has given stays an empty
  // string instead of a made-up value.
  expect(sent).toMatchObject({
    industry: '11',
    customercertexpiry: isOnlyBankEdit ? '' : expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    customercertexpiryend: isOnlyBankEdit ? '' : '2099-12-31',
    corpratecertexpiry: '',
    companycategory: '',
  });
});

test('who looks at the papers of his wallet reads nothing that nobody has given', async () => {
  await startPlatform('certified shop');
  const pushIndustrymapList = [{ key: '11', value: '教师' }];
  // Without model and flags the page is only for reading, yet it still gets a list of industries.
  await openScreen('YlqbAuth', { param: { pushIndustrymapList } });
  const rows = await screen.findAllByText(/有效期/);
  expect(rows).toHaveLength(2);
  // Neither a date nor the only industry on offer may show, as both would look like data of the
  // user.
  expect(screen.queryByText(/^\d{4}-|教师/)).toBeNull();
});

test('a company gets a card of its own, not that of the person who was chosen before', async () => {
  await startPlatform('new shop');
  // The link brings a card, and the page starts with a person, so there is something to lose in
  // the switch.
  const card = { bankaccount: '6222000100010001234', bank: '华北商业银行朝阳支行' };
  await openScreen('YlqbAuth', { param: { model: 'create', isCreate: true, ...card } });
  await screen.findByDisplayValue(card.bankaccount);
  fireEvent.press(screen.getByRole('button', { name: /^帐户类型/ }));
  fireEvent.press(await screen.findByText('企业账户'));
  await waitFor(() => {
    // The sheet may already be closed when waitFor comes round again.
    if (screen.queryByText('确定')) press('确定');
    expect(screen.getByRole('button', { name: /^帐户类型.*企业账户/ })).toBeTruthy();
  });
  // Number and branch have to go together, or the company would be registered with a branch of
  // someone else's card.
  expect(screen.queryByDisplayValue(card.bankaccount)).toBeNull();
  expect(screen.queryByText(card.bank)).toBeNull();
});

test('who has no wallet does not stay on its page', async () => {
  const platform = await startPlatform('new shop');
  // Makes sure that the visitor is the new shop's user before the page is blamed for anything.
  expect(platform.state.visitor).toBe(20007);
  await openScreen('YLQBDetail');
  await arriveAt('MainForBusiness');
});
