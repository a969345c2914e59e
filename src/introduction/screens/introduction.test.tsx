/*
 * Drives the introductions, their two application forms and the operator's account page against a
 * platform that runs inside the test. Each test starts a platform, opens a screen by its route and
 * acts through the texts that a user sees; then it checks the screen, the route, the phone's
 * storage or what the platform has recorded. The forms are tried with missing input, double taps,
 * lost answers and an early closing. The phone's storage and the spy on the toasts are shared by
 * the tests, so they are cleared after each one.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Image, Linking } from 'react-native';
import { WebView } from 'react-native-webview';
import { toast } from '@/components/overlay/toast';
import { copyText } from '@/device/clipboard';
import { standIns } from '@/device/standIns';
import { introductions } from '@/domain/introductions/introductions';
import { SIBLING_PRODUCTS } from '@/domain/introductions/siblingProducts';
import { OperatorAccountKey } from '@/kernel/constants';
import { NavigationService } from '@/kernel/navigation';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  letTimePass,
  loseAnswer,
  press,
  pressButton,
  type,
} from '../../../tests/support/steps';

// Nothing is copied in these tests; the mock lets them compare the exact text that would have
// been.
jest.mock('@/device/clipboard', () => ({ copyText: jest.fn(async () => {}) }));

/**
 * The plain digits that the platform must receive. The forms are given them with spaces, a dash or
 * a stray letter as well.
 */
const MOBILE = '13912345678';
/**
 * The ends of request paths. With them the tests count calls and choose whose answer is held back,
 * lost or emptied.
 */
const REGISTER = 'operator/register';
const BRAND = 'brandTraderJoin/addOrUpdate';

/**
 * The spy only records; the real toast still runs.
 */
const info = jest.spyOn(toast, 'info');
/**
 * The text of the latest toast, or undefined when there has been none since the last clearing.
 */
const lastNote = () => info.mock.lastCall?.[0];
/**
 * Compares only the end of the path, so what stands before it doesn't matter.
 */
const calls = ({ log }: Platform, path: string) => log.filter((call) => call.path.endsWith(path));

afterEach(async () => {
  act(() => toast.info('', 0)());
  // Must follow the line above, whose own call lands in the spy too. In the other order the next
  // test would begin with a toast on record, and waiting for one would end at once.
  info.mockClear();
  // An account left here would lead the next test past the form, straight to the account page.
  for (const key of [OperatorAccountKey, 'submit_id', 'submit_info']) await appStorage.remove(key);
});

/**
 * Returns once the field for the name is there, so that callers can type at once.
 */
async function openOperatorForm() {
  await openScreen('LumoIntroduce', introductions.operatorPlatform);
  pressButton('我要加入');
  await screen.findByPlaceholderText('请输入公司名称');
}

/**
 * Leaves a complete form that has not been sent. Callers may still change a choice, such as the
 * role, before they submit.
 */
async function fillInOperator(platform: Platform) {
  type('请输入公司名称', '朝阳好货商贸');
  press('医疗');
  press('渠道方');
  type('请输入联系人姓名', '高明');
  type('期望通过平台实现的目标,介绍公司的特色或优势', '覆盖朝阳');
  type('请输入联系电话', '139 1234 5678');
  press('发送验证码');
  // The countdown shows that the code has been sent. Only then does the platform's state hold it,
  // and the latest one is the one that counts.
  await screen.findByText('60秒后重新发送');
  type('请输入验证码', platform.state.smsCodes.at(-1)?.code ?? '');
}

describe('a company that wants to be an operator', () => {
  // A number can get only one code a minute.
  beforeEach(() => letTimePass(61_000));

  test('reads at each field what is missing, and what it has chosen last is sent', async () => {
    const platform = await startPlatform();
    await openOperatorForm();
    expect(screen.queryByText(/不能为空/)).toBeNull();
    pressButton('立即提交');
    // Five fields say that they are empty. The sixth problem, the phone number, has wording of its
    // own and is checked separately.
    expect(await screen.findAllByText(/不能为空$/)).toHaveLength(5);
    expect(screen.getByText('请输入正确的手机号')).toBeTruthy();

    // This name has four characters, one fewer than the form asks for.
    type('请输入公司名称', '朝阳好货');
    expect(screen.getByText('请输入5个字及以上')).toBeTruthy();
    // A number that begins with 129 is refused before a code is requested, so the platform has
    // sent none.
    type('请输入联系电话', '12912345678');
    press('发送验证码');
    expect(await screen.findByText('请输入正确的手机号')).toBeTruthy();
    expect(platform.state.smsCodes).toHaveLength(0);

    // Overwrites the short name and the wrong number from above.
    await fillInOperator(platform);
    // Several groups have an option with this name. The last one belongs to the supply chain role,
    // as the message on the next line shows.
    fireEvent.press(screen.getAllByRole('radio', { name: '其他' }).at(-1) as never);
    expect(screen.getByText('其他供应链角色不能为空')).toBeTruthy();
    type('请输入其他供应链角色', '仓储方');
    // Choosing another role must also drop the text typed for the former one: the application
    // below has role '1' and an empty `supplyChainRoleOther`, not 仓储方.
    press('品牌方');
    expect(screen.queryByText(/不能为空|5个字|正确的/)).toBeNull();
    pressButton('立即提交');
    await arriveAt('OperatorAccountPage');
    expect(platform.state.operatorApplications).toMatchObject([
      {
        ...{ name: '朝阳好货商贸', industryType: '2', contactName: '高明', mobile: MOBILE },
        ...{ supplyChainRole: '1', supplyChainRoleOther: '', remarks: '覆盖朝阳' },
      },
    ]);
  });

  test('signs up once with two taps, and finds its account again after that', async () => {
    const platform = await startPlatform();
    await openOperatorForm();
    await fillInOperator(platform);
    fireEvent.press(screen.getAllByRole('radio', { name: '其他' }).at(-1) as never);
    type('请输入其他供应链角色', '仓储方');
    pressButton('立即提交');
    // Comes before the first tap has been answered, and must not send a second request.
    pressButton('立即提交');
    await arriveAt('OperatorAccountPage');
    expect(calls(platform, REGISTER)).toHaveLength(1);
    expect(platform.state.operatorApplications).toMatchObject([{ supplyChainRoleOther: '仓储方' }]);
    expect(await screen.findByText(`u${MOBILE}`)).toBeTruthy();
    // Back on the introduction, the same button now leads to the account instead of opening the
    // form.
    act(() => NavigationService.pop());
    pressButton('我要加入');
    await arriveAt('OperatorAccountPage');
  });

  test('closes the sheet for a moment: texts stay, and the number waits for a minute', async () => {
    const platform = await startPlatform();
    await openOperatorForm();
    await fillInOperator(platform);
    pressButton('关闭');
    // The sheet has to be gone first; otherwise the checks below could find the fields of the old
    // one.
    await waitFor(() => expect(screen.queryByPlaceholderText('请输入公司名称')).toBeNull());
    pressButton('我要加入');
    // Any number of seconds will do, as some may have passed since the code was sent.
    expect(await screen.findByText(/^\d+秒后重新发送$/)).toBeTruthy();
    expect(screen.getByDisplayValue('朝阳好货商贸')).toBeTruthy();

    // A new form has forgotten the number and offers a code. Typing the same number brings the
    // countdown back, and another one, which differs in the last digit, ends it: the wait belongs
    // to the number, not to the form.
    screen.unmount();
    await openOperatorForm();
    expect(screen.getByText('发送验证码')).toBeTruthy();
    type('请输入联系电话', MOBILE);
    expect(screen.getByText(/^\d+秒后重新发送$/)).toBeTruthy();
    type('请输入联系电话', '13912345679');
    expect(screen.getByText('发送验证码')).toBeTruthy();
  });

  test('stays where it is when it closes the sheet while that is on its way', async () => {
    const platform = await startPlatform();
    await openOperatorForm();
    await fillInOperator(platform);
    // Keeps the answer back until `letGo` is called, which leaves time to close the sheet in
    // between.
    const letGo = hold(platform, REGISTER);
    pressButton('立即提交');
    // The request must have reached the platform before the sheet closes, or the test would show
    // nothing about an answer on its way.
    await waitFor(() => expect(calls(platform, REGISTER)).toHaveLength(1));
    pressButton('关闭');
    await letGo();
    expect(await screen.findByText('已提交成功')).toBeTruthy();
    // The success is announced, but a user who has closed the sheet isn't moved to another page.
    expect(currentRoute()?.name).toBe('LumoIntroduce');
  });

  test('sends again what the platform has had already, and gets the same account', async () => {
    const platform = await startPlatform();
    await openOperatorForm();
    await fillInOperator(platform);
    // The platform carries out the request, and only its answer is lost. The form can't tell this
    // from a failure.
    loseAnswer(REGISTER);
    pressButton('立即提交');
    await waitFor(() => expect(info).toHaveBeenCalled());
    // The first try must be over: a tap during it could be swallowed, as the second of two quick
    // taps is.
    await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
    // An empty answer doesn't count as a success, either.
    platform.switches.empty = [REGISTER];
    pressButton('立即提交');
    await waitFor(() => expect(lastNote()).toBe('提交失败，请稍后重试'));
    platform.switches.empty = [];
    await waitFor(() => expect(screen.queryByLabelText('加载中')).toBeNull());
    pressButton('立即提交');
    await arriveAt('OperatorAccountPage');
    // Three tries have been made, yet the platform holds one application.
    expect(platform.state.operatorApplications).toHaveLength(1);
  });
});

describe('a brand', () => {
  async function openBrandForm() {
    await openScreen('LumoIntroduce', introductions.brandEngine);
    pressButton('我要加入');
    await screen.findByPlaceholderText('请输入您的品牌名称');
  }
  // The asynchronous `act` lets the updates that follow the tap settle before the next line reads
  // the screen.
  const submit = () => act(async () => pressButton('立即提交'));
  // The categories are tapped in the order 其它, 休闲食品 but arrive as 休闲食品,其它, so the order of the
  // taps isn't what is sent. The dash, the space and the final x of the number must be gone as
  // well.
  async function fillIn() {
    type('请输入您的品牌名称', '麦小匠');
    press('其它');
    press('休闲食品');
    type('请输入您的称呼', '王经理');
    type('请输入您的手机号码', '139-1234 5678x');
    type('请输入公司名称', '麦小匠食品公司');
  }

  test('is told of one thing after the other', async () => {
    const platform = await startPlatform();
    await openBrandForm();
    // Each pair holds the message expected first and the input that settles it. The company name
    // takes two rounds: 麦小匠 with three characters is still refused, and 麦小匠食品 with five is
    // accepted.
    const steps: [problem: string, mend: () => unknown][] = [
      ['请填写品牌名称', () => type('请输入您的品牌名称', '麦小匠')],
      ['请选择品类', () => press('其它')],
      ['请填写您的称呼', () => type('请输入您的称呼', '王经理')],
      ['请填写正确的手机号码', () => type('请输入您的手机号码', MOBILE)],
      ['请填写完整的公司名称', () => type('请输入公司名称', '麦小匠')],
      ['请填写完整的公司名称', () => type('请输入公司名称', '麦小匠食品')],
    ];
    // The order of the pairs is the order of the form's checks, since one toast names one problem
    // at a time.
    for (const [problem, mend] of steps) {
      await submit();
      expect(lastNote()).toBe(problem);
      await act(async () => mend());
    }
    // None of the refused tries has reached the platform.
    expect(calls(platform, BRAND)).toHaveLength(0);
    await submit();
    expect(await screen.findByText('查看已填信息')).toBeTruthy();
  });

  test('sees what it has sent, and changes it in place of applying again', async () => {
    const platform = await startPlatform();
    await openBrandForm();
    await fillIn();
    pressButton('立即提交');
    pressButton('立即提交');
    fireEvent.press(await screen.findByText('查看已填信息'));
    expect(platform.state.brandApplications).toMatchObject([
      {
        ...{ brandName: '麦小匠', category: '休闲食品,其它', mobile: MOBILE },
        ...{ username: '王经理', companyName: '麦小匠食品公司' },
      },
    ]);
    // Counted after both taps: the second has sent nothing.
    expect(calls(platform, BRAND)).toHaveLength(1);

    // If the answer has no id, the known one is kept.
    platform.switches.empty = [BRAND];
    // The first round gets an empty answer and the second a full one, because the switch is reset
    // in between. Both must change the same application, so in the end there is one, named 麦师傅.
    for (const name of ['麦大匠', '麦师傅']) {
      fireEvent.press(await screen.findByText('重新填写'));
      type('请输入您的品牌名称', name);
      await submit();
      await screen.findByText('查看已填信息');
      platform.switches.empty = [];
      pressButton('查看已填信息');
      await screen.findByText(name);
    }
    expect(platform.state.brandApplications).toMatchObject([{ brandName: '麦师傅' }]);
    // The id on the phone has survived the empty answer and still fits the platform's record.
    expect(await appStorage.get('submit_id')).toBe(platform.state.brandApplications[0]?.id);
  });

  test('is asked before it closes a form that it has begun, which is empty then', async () => {
    await startPlatform();
    await openBrandForm();
    type('请输入您的品牌名称', '麦小匠');
    // The first answer goes on with the form, the second closes it. The check at the start of the
    // second round proves that the text was kept after the first.
    for (const answer of ['继续填写', '确定']) {
      expect(screen.getByDisplayValue('麦小匠')).toBeTruthy();
      pressButton('关闭');
      fireEvent.press(await screen.findByText(answer));
    }
    await waitFor(() => expect(screen.queryByDisplayValue('麦小匠')).toBeNull());
    pressButton('我要加入');
    expect((await screen.findByPlaceholderText('请输入您的品牌名称')).props.value).toBe('');
  });

  test('whose answer got lost is there once', async () => {
    const platform = await startPlatform();
    await openBrandForm();
    await fillIn();
    loseAnswer(BRAND);
    await submit();
    // After the lost answer the form stays open with its texts, and nothing is stored as sent. The
    // user can submit again, and the platform must not make a second record of it.
    expect(screen.getByDisplayValue('麦小匠食品公司')).toBeTruthy();
    expect(await appStorage.get('submit_info')).toBeFalsy();
    await submit();
    await screen.findByText('查看已填信息');
    expect(platform.state.brandApplications).toHaveLength(1);
  });
});

describe('an introduction', () => {
  // Plays the part of the page inside the web view, which posts its height as text.
  const report = (height: string) =>
    act(async () =>
      fireEvent(screen.UNSAFE_getByType(WebView), 'message', { nativeEvent: { data: height } }),
    );

  test('leads to others, each a page of its own', async () => {
    await startPlatform();
    await openScreen('LumoIntroduce', introductions.product);
    await report('3000');
    // Right after the height has come the link is still absent, so the next line waits for it.
    expect(screen.queryByRole('link', { name: '我要加盟' })).toBeNull();
    fireEvent.press(await screen.findByRole('link', { name: '我要加盟' }));
    await waitFor(() => expect(currentRoute()?.params).toEqual(introductions.franchise));
    // Going back brings the first introduction again, which shows that the second was put on top
    // and didn't take its place.
    act(() => NavigationService.pop());
    await waitFor(() => expect(currentRoute()?.params).toEqual(introductions.product));
  });

  // The last column tells whether the introduction offers an app to open. Of these four, only
  // 供应链服务 does.
  test.each([
    ['小禾集', '4008006688', false],
    ['城市合伙人', '4008006607', false],
    ['小禾优品', '4008006604', false],
    ['供应链服务', '4008006601', true],
  ])('%s names who answers for it', async (title, phone, canOpen) => {
    await startPlatform();
    await openScreen('LumoIntroduce', { title });
    expect(Boolean(screen.queryByText('立即打开'))).toBe(canOpen);
    await act(async () => press('立即咨询'));
    expect(await screen.findByText(phone)).toBeTruthy();
  });

  test('opens the app, or the page from which it is installed', async () => {
    // Keeps the test from opening a real address and records which one was asked for.
    const openPage = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    await startPlatform();
    await openScreen('LumoIntroduce', { title: '供应链服务' });
    await act(async () => pressButton('立即打开'));
    expect(openPage).not.toHaveBeenCalled();
    // Until here the app counts as installed and no page is opened. From now on it is absent, and
    // the same tap leads to the download address.
    standIns.next('siblingApps', 'absent');
    await act(async () => pressButton('立即打开'));
    const product = SIBLING_PRODUCTS.find(({ title }) => title === '供应链服务');
    expect(openPage).toHaveBeenCalledWith(product?.opening?.downloadUrl);
    openPage.mockRestore();
  });

  test('of something unknown offers nothing that would do nothing', async () => {
    await startPlatform();
    // A picture alone, without a title, gives neither a phone number nor an app, so both buttons
    // are off.
    await openScreen('LumoIntroduce', { imgUrl: introductions.buying.imgUrl });
    for (const name of ['立即咨询', '立即打开'])
      expect(screen.getByRole('button', { name })).toBeDisabled();
  });

  // With no title, or an unknown one, and no picture either, the page falls back to the
  // introduction of the product, and its button works.
  test.each([undefined, '没有这一页'])('of nothing (%s) is that of the platform', async (title) => {
    await startPlatform();
    await openScreen('LumoIntroduce', { title });
    expect(screen.getByRole('header', { name: introductions.product.title })).toBeTruthy();
    expect(screen.getByRole('button', { name: '立即咨询' })).toBeEnabled();
  });
});

describe("an operator's account", () => {
  test('is known to the phone when the address does not tell it', async () => {
    // Must be stored before the page opens, since the page reads the record then.
    await appStorage.set(OperatorAccountKey, JSON.stringify({ mobile: `u${MOBILE}`, name: '' }));
    await startPlatform();
    await openScreen('OperatorAccountPage', {});
    await screen.findByText(`u${MOBILE}`);
    await act(async () => pressButton('一键复制'));
    const indent = ' '.repeat(8);
    expect(copyText).toHaveBeenCalledWith(
      `\n${indent}运营商后台：https://operator.xiaohe.example/login,\n${indent}运营商账号：u${MOBILE},\n${indent}初始密码：xiaohe123\n    `,
    );
    pressButton('返回');
    await arriveAt('MainForBusiness');
  });

  test('can save its code once that is there', async () => {
    await startPlatform();
    await openScreen('OperatorAccountPage', { mobile: `u${MOBILE}` });
    const save = () => screen.getByRole('button', { name: '保存相册' });
    expect(save()).toBeDisabled();
    // No picture is loaded in a test, so the event is fired by hand. `UNSAFE_getByType` also fails
    // if there is more than one image on the page.
    fireEvent(screen.UNSAFE_getByType(Image), 'load', { nativeEvent: { source: {} } });
    expect(save()).toBeEnabled();
  });

  test('that nobody has leads to where there is one', async () => {
    await startPlatform();
    // Neither the route nor the storage, which is cleared after each test, has an account here.
    await openScreen('OperatorAccountPage', {});
    await arriveAt('LumoIntroduce');
  });
});
