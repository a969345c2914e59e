/*
 * Runs the partner pages against a simulated platform and checks both sides: what the screen
 * shows, and what the platform has stored or logged. Each test starts its own platform, and the
 * user it answers for is set by `state.visitor`. Several tests change that state directly while
 * the app is open, to play a reviewer or a second phone. The order of steps matters there, since
 * the app must first have loaded the older state.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { socialModule } from '@/device/social';
import { standIns } from '@/device/standIns';
import { writeParam } from '@/kernel/param';
import type { Platform } from '../../server/platform';
import { keepBringer } from '../../server/rules/people/invitations';
import { applyAsPartner, judgePartner } from '../../server/rules/people/partners';
import { currentRoute, openScreen, startPlatform } from '../../tests/support/platform';
import { arriveAt, loseAnswer, press, pressButton, type } from '../../tests/support/steps';

// Undoes spies such as the one on `share`, so they don't reach into the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * The user who is logged in after `startPlatform('new shop')`; he has no application at first.
 */
const NEWCOMER = 20007;
/**
 * Searches the current state at every call, and gives undefined as long as the user has no
 * application.
 */
const partnerOf = ({ state }: Platform, id: number) =>
  state.partners.find(({ userId }) => userId === id);
/**
 * Compares the end of the path, so the last part of an address is enough to count its requests.
 */
const sentTo = ({ log }: Platform, call: string) => log.filter(({ path }) => path.endsWith(call));

/** Logs in as a user who has no seed of his own. */
async function comeAs(userId: number) {
  // The visitor is switched before a screen is opened, so the first requests are already answered
  // for him.
  const platform = await startPlatform('new shop');
  platform.state.visitor = userId;
  return platform;
}

describe('an application for the partner programme', () => {
  // The picture is queued before the button asks for it. Waiting for the delete button makes sure
  // the form holds the picture before a test goes on to submit.
  const choosePicture = async () => {
    standIns.next('picture', 'https://pictures.xiaohe.example/me.jpg');
    pressButton('添加图片');
    await screen.findByRole('button', { name: '删除第 1 张图片' });
  };

  test('tells what is missing, and reaches the platform once', async () => {
    const platform = await startPlatform('new shop');
    await openScreen('PartnerRegist');
    const box = await screen.findByRole('checkbox');
    // The box starts ticked, so this press clears it, and the next one ticks it again.
    fireEvent.press(box);
    press('认证提交');
    await screen.findByText('请阅读并同意协议');
    fireEvent.press(box);
    // Blanks alone are a value, but they fail the `/\S/` pattern.
    type('请填写姓名', '   ');
    press('认证提交');
    await screen.findByText('请填写姓名');
    type('请填写姓名', '赵小满');
    type('没有可不填', '1380000');
    press('认证提交');
    await screen.findByText('电话号码不正确');
    // The blanks are removed on typing: the platform gets 13800000010 below.
    type('没有可不填', '138 0000 0010');
    press('认证提交');
    await screen.findByText('请上传头像, 谢谢');
    // None of the failed attempts may have reached the platform.
    expect(sentTo(platform, 'createPartner')).toHaveLength(0);

    await choosePicture();
    pressButton('性别 男');
    fireEvent.press(await screen.findByText('女'));
    // The picker's confirm button may appear late, so each try presses it if it is there, until
    // the row shows the new choice.
    await waitFor(() => {
      if (screen.queryByText('确定')) press('确定');
      expect(screen.getByRole('button', { name: '性别 女' })).toBeTruthy();
    });
    // The answer gets lost and the button is pressed twice, yet one request and a success message
    // are expected: the form finds its application on the platform instead of posting again.
    loseAnswer('createPartner');
    press('认证提交');
    press('认证提交');
    await screen.findByText('提交成功，请等待处理');
    await arriveAt('MainForBusiness');
    expect(sentTo(platform, 'createPartner')).toHaveLength(1);
    // Address and skill were never typed: they come from the default address and the first key of
    // the skill list.
    expect(partnerOf(platform, NEWCOMER)).toMatchObject({
      name: '赵小满',
      mobile: '13800000007',
      sex: '1',
      idCard: '010010001000011000',
      provinceId: 110000,
      cityId: 110100,
      skilled: 'RETAIL',
      inviterMobile: '13800000010',
      status: '0',
    });
  });

  test('is corrected without being typed again; what was not changed stays', async () => {
    // This user's application was refused, so the form opens filled in and can be edited.
    const platform = await comeAs(20008);
    await openScreen('PartnerRegist');
    await screen.findByText('驳回原因: 头像不清晰，请上传本人近照');
    expect(screen.getByRole('button', { name: '性别 女' })).toBeTruthy();
    pressButton('删除第 1 张图片');
    await choosePicture();
    // Reading the agreement meanwhile keeps what was filled in.
    press('《会员注册协议》');
    await arriveAt('PartnerArticle2');
    pressButton('返回');
    await arriveAt('PartnerRegist');
    // One query for opening the page and one for coming back to it.
    await waitFor(() => expect(sentTo(platform, 'queryUserPartner')).toHaveLength(2));
    // Lets the reloaded application settle before submitting, so the test would notice if it
    // overwrote the new picture.
    await act(async () => {});
    press('认证提交');
    await arriveAt('MainForBusiness');
    // Region and skills aren't on the form, so they must come back as they were; the picture must
    // no longer be the old one.
    expect(partnerOf(platform, 20008)).toMatchObject({
      name: '孙美玲',
      sex: '1',
      provinceId: 330000,
      cityId: 330100,
      skilled: 'CATERING,LOGISTICS',
      inviterMobile: '13800000010',
      headPortrait: expect.not.stringContaining('avatar'),
      status: '0',
    });
  });

  test('that was sent on another phone is shown in the place of the form', async () => {
    const platform = await startPlatform('new shop');
    await openScreen('PartnerRegist');
    await screen.findByPlaceholderText('请填写姓名');
    type('请填写姓名', '赵小满');
    await choosePicture();
    // Stores another application straight in the platform once the form is open, so the app still
    // believes that there is none.
    const user = platform.state.accounts.find(({ id }) => id === NEWCOMER);
    if (user)
      applyAsPartner(platform.state, user, {
        name: '赵大满',
        sex: '0',
        headPortrait: '/me.jpg',
      } as never);
    press('认证提交');
    await screen.findByText('审核中');
    // The name is the one from the other phone, not the 赵小满 typed here.
    expect(screen.getByDisplayValue('赵大满')).toBeTruthy();
    expect(screen.queryByText('认证提交')).toBeNull();
  });

  test('that was certified while its answer got lost leads to the code, and promises no review', async () => {
    const platform = await startPlatform('new shop');
    await openScreen('PartnerRegist');
    await screen.findByPlaceholderText('请填写姓名');
    type('请填写姓名', '赵小满');
    await choosePicture();
    loseAnswer('createPartner');
    const { handle } = platform;
    // The original handler runs first, so the application is stored and then certified before the
    // app can ask for it. The lookup after the lost answer therefore finds status "1". Requests
    // made before there is an application pass unchanged.
    platform.handle = async (request) => {
      const answer = await handle(request);
      const partner = partnerOf(platform, NEWCOMER);
      if (partner) judgePartner(partner, '1', undefined, Date.now());
      return answer;
    };
    press('认证提交');
    await arriveAt('PartnerShare');
    expect(screen.queryByText('提交成功，请等待处理')).toBeNull();
  });

  test('can only be read while it is under review, and opens the code afterwards', async () => {
    const platform = await comeAs(20009);
    await openScreen('PartnerRegist');
    await screen.findByText('审核中');
    expect(screen.getByDisplayValue('郑和顺').props.editable).toBe(false);
    expect(screen.queryByText('认证提交')).toBeNull();
    // While read-only, the sex is a plain row and not a button that opens the picker.
    expect(screen.queryByRole('button', { name: /性别/ })).toBeNull();

    const partner = partnerOf(platform, 20009);
    if (partner) judgePartner(partner, '1', undefined, Date.now());
    // The page is opened afresh, so it loads the new status and is replaced by the one with the
    // code.
    screen.unmount();
    await openScreen('PartnerRegist');
    await arriveAt('PartnerShare');
    await screen.findByText('普通会员');
  });

  test('names who has brought the user, and he counts as won', async () => {
    const { state } = await startPlatform('new shop');
    const newcomer = state.accounts.find(({ id }) => id === NEWCOMER);
    const relation = state.relations.find(({ userId }) => userId === NEWCOMER);
    // Records user 20010 as the one who brought the newcomer. His number then comes from the
    // platform, which is why the field can't be edited.
    if (newcomer && relation) keepBringer(state, newcomer, relation, { sid2: '20010' });
    await openScreen('PartnerRegist');
    const inviter = await screen.findByDisplayValue('13800000010');
    expect(inviter.props.editable).toBe(false);
    screen.unmount();
    // Now the inviter looks at his own count: 46, one more than the 45 he has in the last test.
    state.visitor = 20010;
    await openScreen('Popularize');
    await screen.findByText('共成功推广46位用户 ');
  });

  test('begins with the article, which hands on what it was given', async () => {
    const platform = await startPlatform('new shop');
    // `yqrMobleEdit` is left out, so the given inviter's number is shown but can't be changed.
    const param = writeParam({
      model: 'create',
      status: '4',
      isEdit: true,
      inviterMobile: '13800000010',
    });
    await openScreen('PartnerArticle', { param });
    fireEvent.press(await screen.findByRole('button', { name: '去认证' }));
    const inviter = await screen.findByDisplayValue('13800000010');
    expect(inviter.props.editable).toBe(false);
    expect(currentRoute()?.name).toBe('PartnerRegist');

    type('请填写姓名', '赵小满');
    press('《会员注册协议》');
    await arriveAt('PartnerArticle2');
    pressButton('返回');
    // Only one query, made on coming back: the first show used the application handed on by the
    // article.
    await waitFor(() => expect(sentTo(platform, 'queryUserPartner')).toHaveLength(1));
    await act(async () => {});
    // The reload must not wipe what was typed meanwhile.
    expect(screen.getByDisplayValue('赵小满')).toBeTruthy();
    // Leaving with unsent input asks for confirmation first.
    pressButton('返回');
    press('确定');
    await arriveAt('MainForBusiness');
  });

  test('needs a login, from which guests get back to the article', async () => {
    await startPlatform('guest');
    await openScreen('PartnerArticle');
    fireEvent.press(await screen.findByRole('button', { name: '去认证' }));
    await arriveAt('Login');
    // Back from the login leads to the article and not to the form, which a guest can't use.
    pressButton('返回');
    await arriveAt('PartnerArticle');
  });
});

describe('the code of a member', () => {
  test('is shared with its link, and can be looked at alone', async () => {
    await comeAs(20010);
    const share = jest.spyOn(socialModule as NonNullable<typeof socialModule>, 'share');
    await openScreen('PartnerShare');
    await screen.findByText('银牌会员');
    fireEvent.press(await screen.findByRole('button', { name: '放大推荐码' }));
    // The enlarged code stands alone, so the member's number is hidden until it is made small
    // again.
    expect(screen.queryByText('13800000010')).toBeNull();
    pressButton('缩小推荐码');
    pressButton('放大推荐码');
    // The hardware back button must close the enlarged code and stay on the page.
    act(() => DeviceEventEmitter.emit('hardwareBackPress'));
    expect(screen.getByText('13800000010')).toBeTruthy();
    press('分享');
    fireEvent.press(await screen.findByText('微信好友'));
    // The shared link carries the member's own id as `sid2`.
    await waitFor(() =>
      expect(share).toHaveBeenLastCalledWith(
        expect.objectContaining({
          title: '何志远 邀请您成为小禾集的会员',
          url: expect.stringContaining('/sign-up?sid2=20010'),
        }),
      ),
    );
  });

  test('can’t be shared before it is there', async () => {
    const platform = await comeAs(20010);
    const path = '/api/user/web/userPartner/qrcode-url';
    platform.switches.failing[path] = 500;
    await openScreen('PartnerShare');
    const again = await screen.findByText('重新加载');
    expect(screen.queryByText('分享')).toBeNull();
    // The fault is removed before the retry, so the same page recovers without being opened again.
    delete platform.switches.failing[path];
    fireEvent.press(again);
    await screen.findByText('分享');
  });

  // The newcomer has no application, so `pageOf` turns the share page into the article.
  test('is not for others: they read first what it is for', async () => {
    await startPlatform('new shop');
    await openScreen('PartnerShare');
    await arriveAt('PartnerArticle');
  });
});

test('a member sees whom he has won, all or by their kind', async () => {
  const { state } = await comeAs(20010);
  await openScreen('Popularize');
  await screen.findByText('共成功推广45位用户 ');
  await screen.findByText(/^139\*\*\*\*4001手机用户于\d{4}-\d\d-\d\d加入$/);
  fireEvent.press(screen.getByRole('tab', { name: '普通用户' }));
  // Waits for the end of the list, as the check below would also pass on a list that hasn't
  // loaded.
  await screen.findByText('没有更多了...');
  // Some users have no status at all, which must not count as 0.
  expect(screen.queryByText('已认证会员')).toBeNull();
  // Emptied while the page is open: changing the tab must load both the list and the total anew.
  state.promotions = [];
  fireEvent.press(screen.getByRole('tab', { name: '会员' }));
  await screen.findByText('暂无任何信息~');
  await screen.findByText('共成功推广0位用户 ');
});
