/*
 * Drives the account screens as a user would, against a simulated platform that each test starts
 * anew with a named seed. Texts are found and pressed; the outcome is then checked in the
 * platform's state and log, in the client's store, or on the screen. Failures come from the
 * failing switches, lost answers from loseAnswer, and replies of the device from standIns. Such a
 * fault has to be set before the press that is to meet it.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { passwordDigest } from '@/domain/session/passwordDigest';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { SeedName } from '../../../server/state';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  solveCaptcha,
  takeSmsCode,
  type,
  whoIsIn,
} from '../../../tests/support/steps';

describe('the profile', () => {
  type Platform = Awaited<ReturnType<typeof startPlatform>>;

  // Looks the number up in the live server state at each call, so it gives undefined once the
  // account or its number is gone.
  const accountOf = ({ state }: Platform, mobile: string) =>
    state.accounts.find((account) => account.mobile === mobile);

  // Seed and mobile belong together: the number finds the account that the seed logs in. One
  // account has a birthday that must survive, the other has none, and none may appear.
  test.each([
    ['keeps the birthday', 'certified shop', '13800000001', '1988-06-12'],
    ['makes none up', 'new shop', '13800000007', undefined],
  ] as const)('a change of the gender %s', async (_, seed, mobile, birthday) => {
    const platform = await startPlatform(seed as SeedName);
    await openScreen('UserInfo');
    await screen.findByText('性别');
    // Remembered before the change: the save must merge the gender into userDetail, not replace
    // the rest of it.
    const { salesManTel } = store.get('user')?.userDetail ?? {};
    press('性别');
    fireEvent.press(await screen.findByRole('radio', { name: '男' }));
    press('确定');
    await screen.findByText('更新成功');
    expect(accountOf(platform, mobile)).toMatchObject({ gender: '0' });
    expect(accountOf(platform, mobile)?.birthday).toBe(birthday);
    expect(store.get('user')?.userDetail).toMatchObject({ gender: '0', salesManTel });
    await seeVanish('确定');
  });

  test('a new picture is uploaded and shows everywhere', async () => {
    const platform = await startPlatform('certified shop');
    // The device answers with a local picture path. The /uploads/ in the stored address later
    // proves that the uploaded copy is used and not this path.
    standIns.always('picture', '/pictures/avatar/new.svg');
    await openScreen('UserInfo');
    fireEvent.press(await screen.findByRole('button', { name: '更换头像' }));
    await screen.findByText('更新成功');
    expect(store.get('user')?.avatar).toBe(accountOf(platform, '13800000001')?.avatar);
    expect(store.get('user')?.avatar).toContain('/uploads/');
  });

  test('a nickname of other signs is refused, and a good one saved', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('UpdateName');
    await screen.findByDisplayValue('林婉清');
    // Six characters are within the limit of eleven, so it is the blank that is refused. The
    // underscore in the second name passes.
    type('昵称', '惠民 便利店');
    press('保存');
    await screen.findByText('只能由1-11位的中文、英文、数字组成');
    type('昵称', '惠民_老板');
    press('保存');
    await arriveAt('MainForBusiness');
    expect(accountOf(platform, '13800000001')?.nickname).toBe('惠民_老板');
    expect(store.get('user')?.nickname).toBe('惠民_老板');
  });

  test('a new password is set without the blanks around it, also where its answer is lost', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('UpdatePassword');
    await screen.findByPlaceholderText('原密码');
    type('原密码', 'xiaohe123');
    // The blanks must be gone before the comparison: the confirmation has none, and is accepted
    // once its missing last digit is added.
    type('新密码', ' neu-12345 ');
    type('确认密码', 'neu-1234');
    press('确认');
    await screen.findByText('新密码和确认密码不一致，请重新输入');
    type('确认密码', 'neu-12345');
    type('原密码', 'xiaohe');
    press('确认');
    await screen.findByText('原密码错误');
    // Wrong passwords lock the account, so a refused one is not sent again.
    expect(platform.log.filter(({ path }) => path.endsWith('change-password'))).toHaveLength(1);
    type('原密码', 'xiaohe123');
    // The server has changed the password while the client gets no answer; the page must still end
    // as after a success.
    loseAnswer('change-password');
    press('确认');
    await arriveAt('UserSetting');
    expect(accountOf(platform, '13800000001')?.passwordDigest).toBe(passwordDigest('neu-12345'));
  });

  // The first try gets past the number and fails at user-destroy; the second must finish without a
  // new captcha or code.
  test('a deletion that failed half way goes on where it stopped', async () => {
    const platform = await startPlatform('new shop');
    await openScreen('DestroyAccount');
    await screen.findByText('将13800000007所绑定的账号注销');
    press('下一步');
    await screen.findByText('请勾选协议');
    press('确定');
    fireEvent.press(screen.getByRole('checkbox'));
    press('下一步');
    await screen.findByPlaceholderText('图片验证码');
    await solveCaptcha(platform);
    await takeSmsCode(platform);
    platform.switches.failing['user-destroy'] = 500;
    press('完成注销');
    await waitFor(() => expect(platform.log.map(({ status }) => status)).toContain(500));
    platform.switches.failing = {};
    // The progress bar must be gone first, or the second press could fall into the busy time of
    // the first.
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    press('完成注销');
    await arriveAt('Login');
    expect(accountOf(platform, '13800000007')).toBeUndefined();
    expect(store.get('user')).toEqual({});
    // The first try has already taken the number off; that this fails now is not shown.
    expect(screen.queryByText('请先获取短信验证码')).toBeNull();
  });

  test('an account whose number is off already is deleted without asking for it', async () => {
    const platform = await startPlatform('new shop');
    // Puts the account into the state that a half-done deletion leaves: an id without a number. No
    // captcha or code is entered below.
    Object.assign(accountOf(platform, '13800000007') ?? {}, { mobile: '' });
    await openScreen('UserSetting');
    fireEvent.press(await screen.findByText('注销账户'));
    fireEvent.press(await screen.findByText('申请注销账户'));
    fireEvent.press(await screen.findByRole('checkbox'));
    press('下一步');
    await arriveAt('Login');
    expect(platform.log.some(({ path }) => path.endsWith('user-destroy'))).toBe(true);
    expect(whoIsIn(platform)).toEqual([]);
  });

  const UNSURE = '暂时不知道账号是否已注销，请登录核对';
  // The columns are the call whose answer is lost, the page, the message and the final screen.
  // Losing the answer to mobile/unbind does not stop the flow, which still ends in 注销成功; losing
  // the one to the deletion itself leaves the outcome open.
  test.each([
    ['mobile/unbind', 'DestroyAccount', '注销成功', 'Login'],
    // Now a guest: the account may be deleted, or only logged out.
    ['user-destroy', 'DestroyAccount', UNSURE, 'Login'],
    ['removeUser', 'WriteOff', UNSURE, 'Login'],
    ['', 'WriteOff', '注销成功', 'MainForBusiness'],
  ])('where the answer of “%s” is lost, %s tells “%s”', async (call, page, told, end) => {
    const platform = await startPlatform('new shop');
    // Put there so that the end of the test can show that it is cleared along with the user.
    await appStorage.set('storage_operator_info', '{"sellerId":1001,"userId":20007}');
    if (page === 'DestroyAccount') {
      await openScreen('DestroyAccount', { confirm: 1 });
      fireEvent.press(await screen.findByText('下一步'));
      await screen.findByPlaceholderText('图片验证码');
      await solveCaptcha(platform);
      await takeSmsCode(platform);
      loseAnswer(call);
      press('完成注销');
    } else {
      await openScreen('WriteOff');
      // Waiting for the number matters: WriteOff remounts its form when the number arrives, and
      // codes typed earlier would be lost.
      await screen.findByDisplayValue('13800000007');
      await solveCaptcha(platform, '请输入图形验证码');
      await takeSmsCode(platform, '请输入验证码');
      if (call) loseAnswer(call);
      press('确认注销');
      // A string has to match the whole text, so this finds the dialog's 确认 and not the button
      // 确认注销.
      fireEvent.press(await screen.findByText('确认'));
    }
    await screen.findByText(told);
    await arriveAt(end);
    expect(await appStorage.get('storage_operator_info')).toBeNull();
    expect(store.get('user')).toEqual({});
  });

  test('the new number counts though the answer to it is lost', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('UpdatePhone');
    await screen.findByDisplayValue('13800000001');
    // There are two stages, and both need their own captcha and SMS code: first for the old
    // number, then for the new one. The answer is lost in the second stage alone.
    await solveCaptcha(platform);
    await takeSmsCode(platform);
    press('下一步');
    await screen.findByPlaceholderText('新手机号');
    type('新手机号', '13900000099');
    await solveCaptcha(platform);
    await takeSmsCode(platform);
    loseAnswer('mobile/reset');
    press('完成');
    await arriveAt('UserSetting');
    expect(store.get('user')?.mobile).toBe('13900000099');
  });

  test('only the reason tells why a picture was not taken', async () => {
    const platform = await startPlatform('certified shop');
    platform.switches.failing['files/upload'] = 500;
    standIns.always('picture', '/pictures/avatar/new.svg');
    await openScreen('UserInfo');
    fireEvent.press(await screen.findByRole('button', { name: '更换头像' }));
    await screen.findByText('图片上传失败，请检查网络后重试');
    // The picture was chosen and the upload failed, so the message must speak of the upload; the
    // general one about reading the picture must not come on top.
    expect(screen.queryByText('读取图片信息失败')).toBeNull();
  });

  test('outside accounts are bound and unbound; one whose app is missing is not', async () => {
    await startPlatform('certified shop');
    await openScreen('BindAccountManage');
    await screen.findByText('已绑定');
    // The seed has one account bound. Binding the first free one makes two labels, and unbinding
    // the second makes it one again.
    fireEvent.press(screen.getAllByText('+绑定')[0] as never);
    await waitFor(() => expect(screen.getAllByText('已绑定')).toHaveLength(2));
    fireEvent.press(screen.getAllByText('已绑定')[1] as never);
    await screen.findByText('解除绑定?');
    pressButton('确定');
    await waitFor(() => expect(screen.getAllByText('已绑定')).toHaveLength(1));
  });

  test('a missing app is told', async () => {
    await startPlatform('new shop');
    standIns.always('chatApp', 'absent');
    await openScreen('BindAccountManage');
    await screen.findByText('微信');
    fireEvent.press(screen.getAllByText('+绑定')[1] as never);
    await screen.findByText('请先安装应用');
  });
});

describe('the settings', () => {
  test('a logout leads home as a guest, also where its answer is lost; a refused one changes nothing', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('UserSetting');
    await screen.findByText('用户id: 20001');
    // A refused logout must leave the user in the store. The wait on the log below makes sure that
    // the refusal has happened before the store is read.
    platform.switches.failing.logoutv2 = 500;
    press('退出登录');
    await screen.findByText('确定退出登录?');
    pressButton('确定');
    await waitFor(() => expect(platform.log.map(({ status }) => status)).toContain(500));
    expect(store.get('user')?.id).toBe(20001);

    platform.switches.failing = {};
    // The settings page shows its overlay while the logout runs; a press before it is gone might
    // not count.
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    loseAnswer('logoutv2');
    press('退出登录');
    await screen.findByText('确定退出登录?');
    pressButton('确定');
    await arriveAt('MainForBusiness');
    expect(whoIsIn(platform)).toEqual([]);
    expect(store.get('user')).toEqual({});
  });

  test('what concerns him is what a user sees', async () => {
    await startPlatform('salesman');
    await appStorage.set('storage_operator_info', '{"sellerId":1002}');
    // The hint comes as text here. A string that is not empty is truthy in JavaScript, yet no dot
    // may show.
    await openScreen('UserSetting', { needShowUpdateHint: 'false' });
    await screen.findByText('用户id: 20006');
    expect(screen.queryByText('我的店铺')).toBeNull();
    expect(screen.queryByLabelText('有新消息')).toBeNull();
    // The address row is drawn until the answer arrives, since its flag starts as true. So the
    // test waits for it to go instead of looking once.
    await seeVanish('地址管理');
  });

  test('the cache is cleared, and the storage stays', async () => {
    await startPlatform('certified shop');
    await appStorage.set('addressObj', '1');
    await openScreen('AppSetting');
    await screen.findByText('1.5M');
    press('清除缓存');
    await screen.findByText('确定清除本地缓存？');
    press('确定');
    await screen.findByText('0.0M');
    expect(await appStorage.get('addressObj')).toBe('1');
    // At 0.0M there is nothing left to clear, so a second press opens no dialog.
    press('清除缓存');
    expect(screen.queryByText('确定清除本地缓存？')).toBeNull();
  });

  test('a newer version is offered again after a failed download', async () => {
    const platform = await startPlatform('certified shop');
    platform.switches.update = 'optional';
    // Sets a single reply: the first download fails, and the second, after another press, gets
    // through to 去安装.
    standIns.next('download', 'fail');
    // The user has postponed this update at the start.
    await appStorage.set('appUpdateCancelVersion', '9.0.0');
    await openScreen('About');
    await screen.findByText('有新版本可更新');
    press('检测更新');
    fireEvent.press(await screen.findByText('立即更新'));
    await screen.findByText('下载失败，请重试');
    press('立即更新');
    expect(await screen.findByText('去安装')).toBeTruthy();
  });

  test('the newest version has nothing to offer', async () => {
    await startPlatform('certified shop');
    await openScreen('About');
    fireEvent.press(await screen.findByText('检测更新'));
    await screen.findByText('当前是最新版本');
    expect(screen.queryByText('立即更新')).toBeNull();
  });

  test('another region serves the buyer as soon as he has picked it', async () => {
    await startPlatform('certified shop');
    await openScreen('SwitchPosition');
    fireEvent.press(await screen.findByText('重选'));
    fireEvent.press(await screen.findByText('浙江省'));
    // The operator of this district serves several, and is listed under another one.
    fireEvent.press(await screen.findByText('上城区'));
    // The choice is confirmed once the radio is checked. 上城区 is picked but 西湖区 is shown at the
    // end, the district under which that operator is listed.
    await waitFor(() => expect(screen.getByRole('radio', { name: '上城区' })).toBeChecked());
    press('确定');
    expect(await screen.findByText('浙江省 杭州市 西湖区')).toBeTruthy();
  });
});

test('of a region that nobody serves the buyer is told, and stays where he is', async () => {
  await startPlatform('certified shop');
  await openScreen('SwitchPosition');
  fireEvent.press(await screen.findByText('重选'));
  fireEvent.press(await screen.findByText('河北省'));
  await screen.findByText('长安区');
  press('确定');
  await screen.findByText('所选区域暂未开通服务');
  expect(screen.getByText('北京 北京市 朝阳区')).toBeTruthy();
});

describe('invoices', () => {
  const titlesOf = ({ state }: Awaited<ReturnType<typeof startPlatform>>, userId = 20001) =>
    state.invoiceTitles.filter((title) => title.userId === userId);

  test('a new company title is chosen for the order', async () => {
    await startPlatform('new shop');
    await openScreen('InvoiceSelect', { from: 'preorder' });
    // An address is already chosen for the order; choosing the invoice must add to this record,
    // not replace it.
    store.set('preOrderCommonData', { selectedAddressId: 1 });
    await screen.findByText('您暂未添加发票信息~');
    press('新建发票信息');
    fireEvent.press(await screen.findByRole('radio', { name: '公司' }));
    type('请填写公司抬头', '美玲小卖部');
    // Eighteen characters are a permitted length; the small letters alone get it refused.
    type('请填写纳税人识别码', '92110105ma01a2b3x4');
    press('保存');
    await screen.findByText('请输入15或者18或者20位大写字母、数字组成的纳税人识别码');
    type('请填写纳税人识别码', '92110105MA01A2B3X4');
    press('保存');
    // Pressed a second time at once: findByText below fails on two matches, so a second title
    // would be noticed.
    press('保存');
    fireEvent.press(await screen.findByText(/美玲小卖部/));
    await arriveAt('MainForBusiness');
    expect(store.get('preOrderCommonData')).toMatchObject({
      selectedAddressId: 1,
      selectedInvoice: {
        ...{ title: '美玲小卖部', taxpayerCode: '92110105MA01A2B3X4' },
        ...{ invoiceKind: 2, invoiceType: 2 },
      },
    });
  });

  // The keys of the texts are field names, which the loop turns into placeholders such as 请填写注册地址.
  // The personal title needs no typing and is simply called 个人.
  test.each([
    ['个人', '电子普通发票', {}, { title: '个人', invoiceKind: 2, invoiceType: 1 }],
    [
      'VAT',
      '增值税专用发票',
      {
        公司抬头: '美玲小卖部',
        纳税人识别码: '92110105MA01A2B3X4',
        注册地址: '幸福路 1 号',
        注册电话: '010-65880018',
        开户银行: '华北商业银行',
        银行账号: '6222000100010001000',
      },
      {
        ...{ title: '美玲小卖部', invoiceKind: 3, taxpayerCode: '92110105MA01A2B3X4' },
        ...{ regAddress: '幸福路 1 号', regPhone: '010-65880018' },
        ...{ regBankName: '华北商业银行', regBankAccount: '6222000100010001000' },
      },
    ],
  ] as const)('a title is made: %s', async (_, kind, texts, expected) => {
    const platform = await startPlatform('new shop');
    await openScreen('InvoiceCreate');
    fireEvent.press(await screen.findByRole('radio', { name: kind }));
    for (const [field, text] of Object.entries(texts)) type(`请填写${field}`, text);
    // This kind is chosen already: tapping it again keeps what was typed.
    fireEvent.press(screen.getByRole('radio', { name: kind }));
    press('保存');
    await arriveAt('MainForBusiness');
    // An array given to toMatchObject must have the same length, so there is exactly one title,
    // and being the first it is the default.
    expect(titlesOf(platform, 20007)).toMatchObject([{ ...expected, isDefault: true }]);
  });

  // The last column is the id of the title that the purchase ends up with; undefined means that
  // the tap must do nothing and the notice must show.
  test.each([
    ['only goods that allow it get a VAT invoice', 'false', undefined],
    ['a missing invoice is asked for once', 'true', 3103],
  ] as const)('%s', async (_, supportVAT, expected) => {
    const platform = await startPlatform('certified shop');
    // A live object of the server state: a request that succeeds shows in it directly. The screen
    // wants an order id, so the order is looked up through its purchase, which is what carries the
    // invoice.
    const purchase = platform.state.purchases.find(
      ({ buyerId, invoiceTitle }) => buyerId === 20001 && !invoiceTitle,
    );
    const order = platform.state.orders.find(({ purchaseId }) => purchaseId === purchase?.id);
    await openScreen('InvoiceSelect', { from: 'order', orderId: order?.id, supportVAT });
    const row = await screen.findByText('增值税专用发票');
    expect(Boolean(screen.queryByText('当前订单商品不能开具增值税专用发票'))).toBe(!expected);
    fireEvent.press(row);
    if (expected) {
      // A tap by mistake can be cancelled.
      await screen.findByText(/^北京惠民便利店有限公司（增值税专用发票）/);
      pressButton('取消');
      await seeVanish('确定用此抬头开票？');
      expect(purchase?.invoiceTitle).toBeUndefined();
      fireEvent.press(row);
      fireEvent.press(await screen.findByRole('button', { name: '确定' }));
      await arriveAt('MainForBusiness');
    }
    expect(purchase?.invoiceTitle?.id).toBe(expected);
    const asked = platform.log.filter(({ path }) => path.endsWith('invoice/append'));
    expect(asked).toHaveLength(expected ? 1 : 0);
  });

  // In the second case the id equals that of the title tapped and the bank account alone differs,
  // so comparing ids would not be enough.
  test.each([
    ['another kind', 3102, {}],
    ['another bank account', 3103, { regBankAccount: '6222000100010009999' }],
  ])('an invoice for %s is not taken for the one that is asked for', async (_, id, other) => {
    const platform = await startPlatform('certified shop');
    const { purchases, orders, invoiceTitles } = platform.state;
    const purchase = purchases.find(({ buyerId }) => buyerId === 20001);
    const order = orders.find(({ purchaseId }) => purchaseId === purchase?.id);
    // Another phone has requested an invoice with another title of the same company.
    const invoiceTitle = { ...invoiceTitles.find((title) => title.id === id), ...other };
    Object.assign(purchase ?? {}, { invoiceTitle });
    await openScreen('InvoiceSelect', { from: 'order', orderId: order?.id, supportVAT: true });
    fireEvent.press(await screen.findByText('增值税专用发票'));
    fireEvent.press(await screen.findByRole('button', { name: '确定' }));
    await screen.findByText('该订单已申请开票，请勿重复提交');
    expect(screen.queryByText('开票申请已提交')).toBeNull();
  });

  test('what is deleted leaves the order too; another title becomes the default', async () => {
    const platform = await startPlatform('certified shop');
    await openScreen('InvoiceList');
    store.set('preOrderCommonData', { selectedInvoice: { id: 3102 } });
    await screen.findByText('电子普通发票');
    // Of three titles, two carry 设为默认. Index 1 among those is the third title, which is index 2
    // among all the checkboxes.
    fireEvent.press(screen.getAllByRole('checkbox', { name: '设为默认' })[1] as never);
    await waitFor(() => expect(screen.getAllByRole('checkbox')[2]).toBeChecked());
    // Index 1 is 3102, the title that the order has selected. Deleting it leaves 3101 and 3103,
    // and selectedInvoice becomes null.
    fireEvent.press(screen.getAllByRole('button', { name: '删除' })[1] as never);
    await screen.findByText('确定删除吗？');
    pressButton('确定');
    await seeVanish('电子普通发票');
    expect(titlesOf(platform).map(({ id, isDefault }) => [id, isDefault])).toEqual([
      [3101, false],
      [3103, true],
    ]);
    expect(store.get('preOrderCommonData')?.selectedInvoice).toBeNull();
  });
});
