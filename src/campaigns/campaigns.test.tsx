/*
 * Copies a supplier's activities through the form and checks what reaches the platform when
 * sending is disturbed by failures, lost answers, changes or the user leaving. A new activity is
 * created with status 0, then moved to 7 and to 1, and most tests stop it at one of these steps.
 * They do so with a failing path or with `hold`, which keeps an answer back until the returned
 * function is called. The outcome is read from the platform's campaigns: how many there are, and
 * which status the new one and the original have.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { resetToHome } from '@/kernel/homes';
import type { Platform } from '../../server/platform';
import { moveCampaign } from '../../server/rules/suppliers/campaigns';
import { openScreen, startPlatform } from '../../tests/support/platform';
import {
  arriveAt,
  hold,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
} from '../../tests/support/steps';
import { termsOf } from './lib/activityForm';

/**
 * Creates an activity; followed by a slash and an id it is the path for status changes. A switch
 * on 'activity/tree/' therefore leaves creation working.
 */
const TREE = '/api/promotion/activity/tree';
/**
 * `CUT` has fixed prices and is created through the simple path, `GIFTS` gives goods away, and
 * `OFF` takes a sum off the order.
 */
const [CUT, GIFTS, OFF] = [92021, 92022, 92023];

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

const ref = (id: number) => ({ id, operatorId: 1004, shopId: 20005 });
/**
 * Returns once the submit button is there, so the tests can press or type right away.
 */
async function copy(id: number) {
  await openScreen('CreateActivity', { activityInfo: ref(id), isCopyActivity: true });
  await screen.findByText('提交');
}
const send = () => press('提交');
/**
 * The platform puts new activities first. Before a copy has arrived, this is still an older one.
 */
const newest = () => platform.state.campaigns[0];
/**
 * Matches the start of the name only, because the chosen value follows the label. The label is
 * used as a pattern, so special characters in it would count as such.
 */
const row = (label: string) => screen.getByRole('button', { name: new RegExp(`^${label}`) });

test.each([CUT, GIFTS, OFF])('an untouched copy of %i is the same activity', async (id) => {
  await copy(id);
  send();
  await arriveAt('MainForBusiness');
  const [{ body } = {}, original] = [newest(), platform.state.campaigns.find((c) => c.id === id)];
  // The badge is blanked on both sides, so it may differ; everything else has to be equal.
  expect({ ...body, brandImage: '' }).toEqual({ ...original?.body, brandImage: '' });
});

// Sums are typed in yuan and sent in fen, so '5' becomes 500 and '99.5' becomes 9950. The number
// of gifts per order is no sum and stays '5'.
test.each([
  [OFF, '扣减金额', { discount: 500 }],
  [GIFTS, '单笔订单可领取赠品', { perOrder: '5' }],
])('a copy of %i holds all that is typed, and the rest as it was', async (id, label, terms) => {
  const original = platform.state.campaigns.find((campaign) => campaign.id === id)?.body;
  if (!original) throw new Error('no activity');
  await copy(id);
  fireEvent.changeText(screen.getByLabelText('活动名称'), '开学季');
  fireEvent.changeText(screen.getByLabelText('使用条件 金额大于或等于'), '99.5');
  fireEvent.changeText(screen.getByLabelText(label), '5');
  fireEvent.press(row('活动描述'));
  fireEvent.changeText(await screen.findByDisplayValue(original.desc ?? ''), '满额有礼');
  pressButton('保存');
  await arriveAt('CreateActivity');
  fireEvent.press(row('用户来源'));
  // The press takes 微信 off, which leaves the three sources expected below.
  fireEvent.press(await screen.findByRole('checkbox', { name: '微信' }));
  pressButton('确定');
  await seeVanish('请选择用户来源');
  send();
  await arriveAt('MainForBusiness');
  const { body } = newest() ?? {};
  const extra = { deviceSource: 'H5,IOS,ANDROID' };
  expect(body).toMatchObject({ name: '开学季', desc: '满额有礼', extra });
  const termsIn = (sent: object | undefined) => termsOf(sent as Parameters<typeof termsOf>[0]);
  // Starts from the original's terms and overrides just those that were typed, so a change to any
  // other term would fail.
  expect(termsIn(body)).toEqual({ ...termsIn(original), fee: 9950, ...terms });
});

test('of several activities the one whose button is pressed ends', async () => {
  await openScreen('TabSupplierMarketing');
  await screen.findByText('茯苓糕满赠');
  // Picked before the press, so the one that ends can still be found among them by its changed
  // status.
  const running = platform.state.campaigns.filter(({ status }) => status === 1);
  fireEvent.press(screen.getAllByRole('button', { name: '使失效' })[1] as never);
  fireEvent.press(await screen.findByText('确定'));
  await waitFor(() => expect(running.filter(({ status }) => status !== 1)).toHaveLength(1));
  expect(running.find(({ status }) => status !== 1)?.id).toBe(GIFTS);
});

test.each([
  [OFF, TREE],
  [CUT, '/api/promotion/activity/simple'],
])('a status that fails, or lost answers, make no second activity: %i', async (id, path) => {
  const before = platform.state.campaigns.length;
  await copy(id);
  loseAnswer(path);
  // Creation gets through, though its answer is lost, while the status change fails. So the
  // activity exists with status 0 when the form stops.
  platform.switches.failing['activity/tree/'] = 500;
  send();
  await waitFor(() => expect(platform.state.campaigns).toHaveLength(before + 1));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  expect(newest()?.status).toBe(0);

  platform.switches.failing = {};
  send();
  // Pressed twice on purpose: the form must carry on with the activity that exists, and the count
  // stays at one more than before.
  send();
  await screen.findByText('活动创建成功');
  await arriveAt('MainForBusiness');
  expect(platform.state.campaigns).toHaveLength(before + 1);
  expect(newest()?.status).toBe(1);
});

test.each([0, 7] as const)('a copy leaves the activity of status %i as it is', async (status) => {
  const { campaigns } = platform.state;
  const original = campaigns.find(({ id }) => id === OFF);
  // Gives the original a status that a new activity passes through too, so the form could mistake
  // it for its own unfinished one.
  if (original) original.status = status;
  const before = campaigns.length;
  await copy(OFF);
  const letGo = hold(platform, 'status=7');
  send();
  await waitFor(() => expect(newest()?.status).toBe(7));
  pressButton('返回');
  await screen.findByText(/返回后活动将会失效/);
  press('确定');
  await letGo();
  await waitFor(() => expect(newest()?.status).toBe(-1));

  await copy(OFF);
  // Now creation itself doesn't get through: the count still includes only the copy thrown away
  // above. The next attempt adds the second.
  platform.switches.failing[TREE] = 'unreachable';
  send();
  await screen.findByText(/网络似乎有点慢/);
  expect(platform.state.campaigns).toHaveLength(before + 1);
  platform.switches.failing = {};
  send();
  await arriveAt('MainForBusiness');
  expect(platform.state.campaigns).toHaveLength(before + 2);
  expect([original?.status, newest()?.status]).toEqual([status, 1]);
});

test.each([
  { arrived: [] },
  { arrived: [7] },
  // Slow calls arrive at last.
  { arrived: [7, 1] },
])(
  'what has come to the platform ends when its form is sent with changes: %j',
  async ({ arrived }) => {
    await copy(OFF);
    platform.switches.failing['activity/tree/'] = 500;
    send();
    await waitFor(() => expect(newest()?.status).toBe(0));
    await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
    const first = newest();
    // Moves the first activity on behind the form's back. Whether it is at 0, 7 or 1 by then, it
    // must end at −1 once the changed form is sent, and a new one goes live.
    if (first) for (const status of arrived) moveCampaign(platform.state, first, status);

    platform.switches.failing = {};
    fireEvent.changeText(screen.getByLabelText('扣减金额'), '5');
    send();
    await arriveAt('MainForBusiness');
    expect([first?.status, newest()?.status]).toEqual([-1, 1]);
  },
);

// Each row names the activity, the call whose answer is held, and the status that the platform has
// reached by then.
test.each([
  [CUT, '/activity/simple', 0],
  [OFF, 'status=7', 7],
  [OFF, 'status=1', 1],
])(
  'an activity that is thrown away while it is sent goes live for nobody: %i %s',
  async (id, call, status) => {
    await copy(id);
    const letGo = hold(platform, call);
    send();
    await waitFor(() => expect(newest()?.status).toBe(status));
    const thrownAway = newest();
    pressButton('返回');
    await screen.findByText(/返回后活动将会失效/);
    press('确定');
    await arriveAt('MainForBusiness');
    // Leaving doesn't wait for the held answer, so the status is still unchanged here. The
    // activity is ended only after `letGo`.
    expect(thrownAway?.status).toBe(status);
    await letGo();
    await waitFor(() => expect(thrownAway?.status).toBe(-1));
    expect(screen.queryByText('活动创建成功')).toBeNull();
    // The same object is still the newest, so no other activity was created meanwhile.
    expect(newest()).toBe(thrownAway);
  },
);

test('nothing goes on while its maker reads whether he wants to leave', async () => {
  await copy(OFF);
  const letGo = hold(platform, 'status=7');
  send();
  await waitFor(() => expect(newest()?.status).toBe(7));
  pressButton('返回');
  await screen.findByText(/返回后活动将会失效/);
  await letGo();
  // Real time in which the form could wrongly go on to status 1. Without it the next check would
  // prove little.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(newest()?.status).toBe(7);
  press('继续填写');
  await screen.findByText('活动创建成功');
  expect(newest()?.status).toBe(1);
  await arriveAt('MainForBusiness');
});

test('who was leaving when a notice led him away has no activity go live behind him', async () => {
  await copy(OFF);
  const letGo = hold(platform, 'status=7');
  send();
  await waitFor(() => expect(newest()?.status).toBe(7));
  pressButton('返回');
  await screen.findByText(/返回后活动将会失效/);
  // Leaves the form while its question is still open, so neither answer is ever pressed.
  act(() => resetToHome());
  expect(await screen.findByText('活动已取消提交')).toBeTruthy();
  await letGo();
  await waitFor(() => expect(newest()?.status).toBe(-1));
});

test('who throws an activity away that stays open is told', async () => {
  await copy(OFF);
  const letGo = hold(platform, 'status=1');
  send();
  await waitFor(() => expect(newest()?.status).toBe(1));
  pressButton('返回');
  await screen.findByText(/返回后活动将会失效/);
  press('确定');
  // Set after the activity has reached status 1, so that only the attempt to end it fails.
  platform.switches.failing['activity/tree/'] = 500;
  await letGo();
  expect(await screen.findByText('活动未能失效')).toBeTruthy();
});

test('an activity that was refused meanwhile is not called created', async () => {
  await copy(OFF);
  platform.switches.failing['activity/tree/'] = 500;
  send();
  await waitFor(() => expect(newest()?.status).toBe(0));
  await waitFor(() => expect(screen.queryByRole('progressbar')).toBeNull());
  platform.switches.failing = {};
  const first = newest();
  // 8 stands for refused. The form still takes the activity for unfinished until the platform
  // rejects the next step.
  if (first) first.status = 8;
  send();
  expect(await screen.findByText('活动状态已变更，请刷新后重试')).toBeTruthy();
  expect(screen.queryByText('活动创建成功')).toBeNull();

  // Changed, it begins anew, though the platform keeps the first one as it is.
  fireEvent.changeText(screen.getByLabelText('扣减金额'), '5');
  send();
  expect(await screen.findByText('活动未能失效')).toBeTruthy();
  await arriveAt('MainForBusiness');
  // The refused activity can't be ended and stays at 8, which is why the notice appears even
  // though the new one goes live.
  expect([first?.status, newest()?.status]).toEqual([8, 1]);
});

test('prices count once they are saved, and another operator begins with nothing', async () => {
  await copy(CUT);
  fireEvent.press(await screen.findByRole('button', { name: /^商品优惠设置/ }));
  const price = await screen.findByLabelText('一口价 红枣味');
  expect(price.props.value).toBe('138');
  fireEvent.changeText(price, '');
  pressButton('保存');
  expect(await screen.findByText('请输入金额')).toBeTruthy();
  fireEvent.changeText(price, '999');
  pressButton('保存');
  expect(await screen.findByText('一口价不能高于原价')).toBeTruthy();
  pressButton('返回');
  await screen.findByText(/确定要返回吗/);
  pressButton('确定');
  await arriveAt('CreateActivity');
  send();
  await arriveAt('MainForBusiness');
  // Neither the empty price nor 999 was saved, so the copy keeps ¥138, sent as 13800 fen.
  expect(newest()?.body).toMatchObject({ subActivities: [{ discountValue: 13800 }] });

  await copy(GIFTS);
  // `end` is the button that closes the choice. 关闭 changes nothing, while 确定 leads to a question,
  // and only 更换 there empties the gifts.
  const chooseArea = async (name: string, end: string) => {
    fireEvent.press(row('参与活动区域'));
    fireEvent.press(await screen.findByRole('radio', { name }));
    pressButton(end);
    await seeVanish('请选择运营商');
  };
  await chooseArea('禾丰供应链朝阳运营中心', '关闭');
  expect(row('赠送商品')).toHaveTextContent(/2/);
  await chooseArea('禾丰供应链朝阳运营中心', '确定');
  press('取消');
  expect(row('赠送商品')).toHaveTextContent(/2/);
  await chooseArea('禾丰供应链朝阳运营中心', '确定');
  press('更换');
  expect(screen.getByText('请选择赠送商品')).toBeTruthy();
  send();
  expect(await screen.findByText('请设置商品优惠')).toBeTruthy();
});
