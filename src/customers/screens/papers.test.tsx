/*
 * Drives the salesman's screens for shop papers against a platform whose state the tests can read
 * and change directly. Each test gets a new platform, opens a screen, acts through the labels on
 * it, and then checks what is shown, what the platform's records hold, or both. Trouble is brought
 * in by replacing `platform.handle`, by filling `platform.switches.failing`, or with `delayCall`,
 * `hold` and `loseAnswer`, and it has to be set up before the tap that sends the request. The
 * first table needs no screen: it calls `accessTo` directly.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { standIns } from '@/device/standIns';
import { STORAGE_OPERATOR_INFO } from '@/kernel/constants';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { addPerson } from '../../../server/state/people';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  delayCall,
  fillInLogin,
  hold,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { accessTo } from '../lib/papers';

/**
 * Replaced before each test, so helpers read it when they are called and must not keep a part of
 * it at module level.
 */
let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('salesman');
});

/**
 * Matched as a part of the request's URL, not as the whole of it.
 */
const UPDATE = '/api/user/web/userAuthentication/salesman/update';
/**
 * Returns the platform's own record, not a copy: writing to it changes the state. The search goes
 * by the present name, so after a shop is renamed its old name throws.
 */
const papersOf = (shopName: string) => {
  const found = platform.state.certifications.find((each) => each.shopName === shopName);
  if (!found) throw new Error(`No ${shopName}`);
  return found;
};
/**
 * This route takes its parameters as one JSON string, unlike `CustomAuthHandle` below, which takes
 * an object. `mode` is spread last and adds flags such as `booleanEdit`.
 */
const open = (shopName: string, mode = {}) =>
  openScreen('SalesmanUserAuth', {
    param: JSON.stringify({ authId: papersOf(shopName).id, ...mode }) as never,
  });

/**
 * Rights are strings, so 'false' is truthy and a plain truth test would grant it. The two are also
 * judged differently: '0' still lets him review, while '1' is not enough to edit.
 */
const rights = { auditStorePermission: 'true', editStorePermission: 'true' };
const here = { provinceId: 110000 } as never;
// The columns are a name, the papers' status, his rights, the mode asked for and the access
// expected. With status '1', full rights and `booleanEdit` the result is 'edit'; the same with
// status '2' is 'read'. As `here` has a province, `editAddressOnly` opens nothing in the last row.
test.each([
  ['under review', '0', rights, {}, 'review'],
  ['any right but these', '0', { auditStorePermission: '0' }, {}, 'review'],
  ['without the right', '0', { auditStorePermission: 'false' }, {}, 'read'],
  ['without any rights', '0', undefined, { booleanEdit: true }, 'read'],
  ['approved', '1', rights, {}, 'read'],
  ['approved, to be edited', '1', rights, { booleanEdit: true }, 'edit'],
  ['not his to edit', '1', { editStorePermission: '1' }, { booleanEdit: true }, 'read'],
  ['refused', '2', rights, { booleanEdit: true }, 'read'],
  ['with an address', '1', rights, { editAddressOnly: true }, 'read'],
] as const)('papers %s: %s', (_, authenticationStatus, own, wanted, access) => {
  expect(accessTo({ authenticationStatus, location: here }, own, wanted)).toBe(access);
});

test('an approved shop leaves the tab and can buy, though the answer got lost', async () => {
  await openScreen('CustomAuth');
  fireEvent.press(await screen.findByRole('link', { name: '顺达便利店' }));
  fireEvent.press(await screen.findByRole('button', { name: /^客户组/ }));
  fireEvent.press(await screen.findByRole('checkbox', { name: '社区店' }));
  pressButton('确定');
  pressButton('审核通过');
  await screen.findByText('是否确认审核通过该用户的认证信息');
  // Taken out before the replacement, since a wrapper that called `platform.handle` would call
  // itself without end.
  const { handle } = platform;
  // The real handler runs first, so the approval is already stored when the error is thrown.
  // Throwing before it would test a request that never arrived, which is a different case.
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (request.url.includes(UPDATE)) throw new TypeError('Network request failed');
    return answer;
  };
  press('确认');
  await arriveAt('CustomAuth');
  await seeVanish('顺达便利店');
  // The platform's record shows that the approval and the ticked customer group were both stored,
  // whatever became of the answer.
  expect(papersOf('顺达便利店')).toMatchObject({
    ...{ authenticationStatus: '1', userTagRedefineIds: [16102] },
  });
  // The salesman must not be told of a slow network once the approval turns out to have worked.
  expect(screen.queryByText(/网络似乎有点慢/)).toBeNull();
});

// Each row is a field and a way to correct it. One correction is synchronous and one is not; the
// test awaits both alike.
test.each([
  ['name', () => type('请输入店铺名称', '顺达生鲜店')],
  [
    'channel',
    async () => {
      fireEvent.press(screen.getByRole('button', { name: /客户渠道/ }));
      // The second column belongs to the channel tapped in the first, so its options have to be
      // awaited.
      fireEvent.press(await screen.findByRole('radio', { name: '特通渠道' }));
      fireEvent.press(await screen.findByRole('radio', { name: '餐饮店' }));
      pressButton('确定');
      await screen.findByRole('button', { name: /餐饮店/ });
    },
  ],
])(
  'a %s that is corrected after an approval that came late is not called saved',
  async (_, correct) => {
    await open('顺达便利店');
    await screen.findByPlaceholderText('请输入店铺名称');
    // Used twice: for the approval that comes late, and for the one that follows the correction.
    const approve = async () => {
      pressButton('审核通过');
      fireEvent.press(await screen.findByText('确认'));
    };
    // Set before the first approval. The slow-network text is awaited before `arrive()`, so the
    // platform gets the approval only after the screen has given up waiting for it.
    const arrive = delayCall(platform, UPDATE);
    await approve();
    await screen.findByText(/网络似乎有点慢/);
    await arrive();
    await correct();
    await approve();
    // The second approval meets papers that are approved by now. Calling it a success would hide
    // that the correction was dropped, so the screen says so and stays open.
    expect(await screen.findByText('该门店已审核，您提交的内容未保存')).toBeTruthy();
    expect(currentRoute()?.name).toBe('SalesmanUserAuth');
    // The approved papers that the platform has replace the form.
    await seeVanish('审核通过');
    // The pin switch goes with approved papers, which shows that the form was replaced and not
    // just emptied.
    expect(await screen.findByLabelText('置顶客户')).toBeTruthy();
  },
);

test('a refused shop stands among the refused ones, and the other one under review stays', async () => {
  await openScreen('CustomAuth');
  await screen.findByText('建国烟酒行（文三路店）');
  // Kept for use after the return from the papers, which relies on the list staying mounted
  // beneath them.
  const field = screen.getByPlaceholderText('请输入客户名称');
  // The search runs on submit, with the text taken from the event. The other shop has to vanish
  // first, or its return at the end would prove nothing.
  fireEvent(field, 'submitEditing', { nativeEvent: { text: '顺达' } });
  await seeVanish('建国烟酒行（文三路店）');
  fireEvent.press(await screen.findByRole('link', { name: '顺达便利店' }));
  fireEvent.press(await screen.findByRole('button', { name: '驳回' }));
  await screen.findByText('是否确认驳回该用户的认证信息');
  press('确认');
  await arriveAt('CustomAuth');
  await seeVanish('顺达便利店');
  // No `changeText` came with the submit above, so the field is given its text here before it is
  // cleared.
  fireEvent.changeText(field, '顺达');
  pressButton('清除');
  expect(await screen.findByText('建国烟酒行（文三路店）')).toBeTruthy();
  fireEvent.press(screen.getByRole('tab', { name: '已驳回' }));
  expect(await screen.findByText('顺达便利店')).toBeTruthy();
  // Status '2' is refused; '0' is under review and '1' approved, as in the table at the top.
  expect(papersOf('顺达便利店').authenticationStatus).toBe('2');
});

test('a customer who has registered and sent no papers stands among those not certified', async () => {
  const { state } = platform;
  const newcomer = { id: 99_001, mobile: '13911112222', name: '用户2222', kind: 'buyer' } as const;
  // With an empty shop name the list has to fall back on the person's name, which is why the link
  // is looked up as 用户2222.
  const shop = { sellerId: 1001, shopName: '', status: '3' } as const;
  addPerson(state, { ...newcomer, shops: [shop] });
  // Has to follow `addPerson` directly: it takes the last relation to be the newcomer's. The
  // number is the one the salesman logs in with, and it ties the customer to him.
  Object.assign(state.relations.at(-1) ?? {}, { salesmanTel: '13800000006' });
  await openScreen('CustomAuth');
  fireEvent.press(await screen.findByText('未认证'));
  fireEvent.press(await screen.findByRole('link', { name: '用户2222' }));
  await screen.findByText('注册号码');
  // The number may stand in more than one place, so one match or more will do.
  expect(screen.getAllByText('13911112222').length).toBeGreaterThan(0);
});

test("what a tab could not load is no other tab's", async () => {
  await openScreen('CustomAuth');
  await screen.findByText('顺达便利店');
  // Set only after the first tab has loaded, so that the failure hits the second tab alone. The
  // key is the name of the call, the value the status it fails with.
  platform.switches.failing.listBuyerInfoForSalesmanid = 500;
  fireEvent.press(screen.getByRole('tab', { name: '已驳回' }));
  expect(await screen.findByText('重新加载')).toBeTruthy();
  // The rows of the first tab must not stay on show beneath the other tab's failure.
  expect(screen.queryByText('顺达便利店')).toBeNull();
});

test('a channel that was chosen outlives a login that has run out; leaving does not ask about it', async () => {
  const { state } = platform;
  await appStorage.set(STORAGE_OPERATOR_INFO, '{"userId":20006}');
  await open('顺达便利店');
  // A function, not an element: the row is looked up anew each time, as the one from before the
  // login may be gone.
  const row = () => screen.findByRole('button', { name: /客户渠道/ });
  fireEvent.press(await row());
  fireEvent.press(await screen.findByRole('radio', { name: '超市' }));
  pressButton('确定');
  expect(await row()).toHaveTextContent(/超市/);
  // Both are cleared, so the approval below is the request that finds the login has run out.
  state.sessions.clear();
  state.visitor = undefined;
  pressButton('审核通过');
  fireEvent.press(await screen.findByText('确认'));
  await arriveAt('Login');
  await fillInLogin(platform, '13800000006');
  await arriveAt('SalesmanUserAuth');
  // The row can be there before the chosen channel is back in it, so the whole lookup is repeated
  // until the text fits.
  await waitFor(async () => expect(await row()).toHaveTextContent(/超市/));
  // A question about unsaved changes would keep the screen from being left, and the arrival below
  // would fail.
  pressButton('返回');
  await arriveAt('MainForBusiness');
});

test('a corrected shop has all that was typed, its pictures still, and the channel that was tapped last', async () => {
  // Held on to because the shop is renamed below. Looking it up by its old name afterwards would
  // throw.
  const papers = papersOf('鑫源烟酒店');
  papers.images = ['/pictures/licence/a.svg', '/pictures/licence/b.svg'];
  // Gives the papers a channel and a group to start from, so that the sheet has something to show
  // as checked when it opens.
  Object.assign(papers, { channelId: 105, channelName: '餐饮店', userTagRedefineIds: [16102] });
  await open('鑫源烟酒店', { booleanEdit: true, shopName: '假店铺' });
  fireEvent.press(await screen.findByRole('button', { name: /客户渠道/ }));
  expect(await screen.findByRole('radio', { name: '餐饮店' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '特通渠道' })).toBeChecked();

  // Holds back the options of 流通渠道, the channel tapped next. 特通渠道 is tapped while they are under
  // way, and they are let go only after 烟酒店 has been chosen. The late answer must not replace the
  // options on show, hence no 超市.
  const letGo = hold(platform, 'channel/children?pid=11');
  fireEvent.press(screen.getByRole('radio', { name: '流通渠道' }));
  // With the options still under way nothing in the second column is chosen, so there is nothing
  // to confirm.
  expect(screen.getByRole('button', { name: '确定' })).toBeDisabled();
  fireEvent.press(screen.getByRole('radio', { name: '特通渠道' }));
  fireEvent.press(await screen.findByRole('radio', { name: '烟酒店' }));
  await letGo();
  expect(screen.queryByRole('radio', { name: '超市' })).toBeNull();
  pressButton('确定');
  // Each key is a field of the record, with the placeholder that finds its input and the text to
  // type. The same table gives the expected record below: `tel` becomes '13911112222'.
  const typed = {
    license: ['请输入营业执照号', '92110105MA01X9Y8Z7'],
    licenseName: ['请输入营业执照名称', '鑫源餐饮有限公司'],
    contact: ['请输入法人代表', '赵鑫'],
    shopName: ['请输入店铺名称', '鑫源饭店'],
    address: ['请输入店铺地址', '和平街 9 号'],
    tel: ['请输入联系电话', '13911112222'],
    zupStoreCode: ['请输入捷订宝门店编码', 'JD-77'],
  } as const;
  for (const [placeholder, text] of Object.values(typed)) type(placeholder, text);
  // Typed over the plain number with spaces in it. The record is still expected to hold
  // '13911112222', so the spaces have to be dropped on the way.
  type('请输入联系电话', '139 1111 2222');
  fireEvent.press(screen.getByRole('button', { name: /^客户组/ }));
  // 社区店 (16102) is ticked at the start: the first tap takes it off, 学校周边 (16103) is added, and the
  // last tap puts it back. The expected list is [16102, 16103], not the order of tapping.
  for (const name of ['社区店', '学校周边', '社区店'])
    fireEvent.press(await screen.findByRole('checkbox', { name }));
  pressButton('确定');
  pressButton('保存');
  expect(await screen.findByText('保存成功！')).toBeTruthy();
  expect(papers).toMatchObject({
    ...Object.fromEntries(Object.entries(typed).map(([name, [, text]]) => [name, text])),
    ...{ channelId: 104, channelName: '烟酒店', userTagRedefineIds: [16102, 16103] },
  });
  // No picture was touched, so saving the texts must not drop the two that were there.
  expect(papers.images).toHaveLength(2);
});

describe('a shop under review without an address', () => {
  // Runs after the outer `beforeEach`, so it changes the record of the new platform. An empty
  // `location` has no province, which is what lets `editAddressOnly` open the form.
  beforeEach(() => {
    Object.assign(papersOf('顺达便利店'), { location: {}, channelId: undefined, channelName: '' });
  });

  // Confirms the region picker without choosing anything, so the region it opens with is taken.
  // That is why only the presence of a province is checked. It also saves, so all other fields
  // must be filled in before it is called.
  async function complete() {
    fireEvent.press(screen.getByText('请选择省市区街道'));
    fireEvent.press(await screen.findByText('确定'));
    await seeVanish('请选择省市区街道');
    pressButton('保存');
    expect(await screen.findByText('保存成功！')).toBeTruthy();
    expect(papersOf('顺达便利店').location?.provinceId).toBeTruthy();
  }

  test('gets its channel, too', async () => {
    await open('顺达便利店', { editAddressOnly: true });
    fireEvent.press(await screen.findByRole('button', { name: /客户渠道/ }));
    fireEvent.press(await screen.findByRole('radio', { name: '特通渠道' }));
    fireEvent.press(await screen.findByRole('radio', { name: '餐饮店' }));
    pressButton('确定');
    await seeVanish('请选择客户渠道');
    await complete();
    expect(papersOf('顺达便利店').channelName).toBe('餐饮店');
  });

  test('gets it from whoever may review it', async () => {
    // `visitor` holds the id of the account that is logged in. Its rights are changed before the
    // screen opens.
    const salesman = platform.state.accounts.find(({ id }) => id === platform.state.visitor);
    if (salesman) salesman.rights = { auditStorePermission: 'false' };
    await open('顺达便利店', { editAddressOnly: true });
    // Awaited first, because the channel row would also be absent from a screen that has not
    // loaded yet.
    await screen.findByText('店铺信息');
    expect(screen.queryByText(/客户渠道/)).toBeNull();
    await complete();
  });
});

test('a switch that the platform refuses turns back', async () => {
  await open('和顺便利店');
  const pin = await screen.findByLabelText('置顶客户');
  platform.switches.failing.topAuthedSuccessBuyer = 500;
  fireEvent(pin, 'valueChange', true);
  // The switch moves at once, without waiting for the platform, and goes back when the refusal
  // comes.
  expect(pin.props.on).toBe(true);
  await waitFor(() => expect(pin.props.on).toBe(false));
  platform.switches.failing = {};
  fireEvent(pin, 'valueChange', true);
  expect(await screen.findByText('置顶成功')).toBeTruthy();
  // Lets pending promises settle before the platform's record is read.
  await act(async () => {});
  expect(papersOf('和顺便利店').topAt).toBeTruthy();
  // Here the platform does the work and only the answer is lost. Unlike after the refusal above,
  // the switch must stay off and the change count as done.
  loseAnswer('topAuthedSuccessBuyer');
  fireEvent(pin, 'valueChange', false);
  expect(await screen.findByText('取消置顶')).toBeTruthy();
  expect(pin.props.on).toBe(false);
  expect(papersOf('和顺便利店').topAt).toBeFalsy();
});

test('papers in one record are corrected by their salesman, and reviewed anew', async () => {
  const papers = papersOf('和平超市');
  // The route's parameter is spelled `imagess`, while the record calls it `images`; the renaming
  // lets `texts` be passed on as it is.
  const { id, shopName, license, contact, tel, address, images: imagess } = papers;
  const texts = { shopName, license, contact, tel, address, imagess };
  await openScreen('CustomAuthHandle', {
    param: { model: 'edit', id: Number(id), locations: { province: '北京' }, ...texts },
  });
  const field = await screen.findByPlaceholderText('请填写店铺名');
  // Two spaces have to count as an empty name. The name typed further down has a space at each
  // end, and the record is then found without them.
  fireEvent.changeText(field, '  ');
  pressButton('保  存');
  expect(await screen.findByText('店铺名不能为空')).toBeTruthy();
  expect(screen.queryByText('推荐人')).toBeNull();
  fireEvent.changeText(field, ' 和平生鲜超市 ');
  type('请填写营业执照', '92110105MA01X9Y8Z7');
  type('请填写联系人', '赵和平');
  type('请填写联系电话', '13911112222');
  type('请输入详细地址', '和平街 9 号院');
  // Two taps with no wait between them. `findByText` fails on more than one match, so a second
  // success message on show would be noticed.
  for (let tap = 0; tap < 2; tap++) pressButton('保  存');
  expect(await screen.findByText('提交成功')).toBeTruthy();
  await arriveAt('MainForBusiness');
  // The id is the old one, so the record was corrected and not added again. Its status is '0': a
  // correction sends the papers back to review.
  expect(papersOf('和平生鲜超市')).toMatchObject({
    ...{ id, license: '92110105MA01X9Y8Z7', contact: '赵和平' },
    ...{ tel: '13911112222', address: '和平街 9 号院', location: { province: '北京' } },
    ...{ authenticationStatus: '0', salesManTel: '13800000006' },
    images: imagess,
  });
});

// The flag tells whether the region is changed between the two submissions.
test.each([
  ['are not sent twice', false],
  ['are not taken for those of a shop elsewhere', true],
])('new papers that came late %s', async (_, isElsewhere) => {
  await openScreen('CustomAuthHandle', { param: { model: 'create', buyerId: 22009 } });
  await screen.findByText('保  存');
  type('请填写店铺名', '新新便利店');
  type('请填写营业执照', '92110105MA01X9Y8Z7');
  type('请填写联系人', '李新');
  type('请填写联系电话', '13911112222');
  type('请输入详细地址', '和平街 9 号院');
  // Has to be set before the button is pressed, as it decides what the device's picture picker
  // gives next.
  standIns.next('picture', 'camera');
  pressButton('添加图片');
  await screen.findByRole('button', { name: '删除第 1 张图片' });
  // The first submission reaches the platform only after the screen has reported a slow network,
  // so the form is still there to be sent again.
  const arrive = delayCall(platform, '/api/user/web/userAuthentication/create');
  pressButton('保  存');
  await screen.findByText(/网络似乎有点慢/);
  await arrive();
  // With another region the second submission no longer equals the first, so the first one's
  // success must not be reported as its own.
  if (isElsewhere) {
    press('所在地区');
    fireEvent.press(await screen.findByText('上海'));
    // The districts have to be loaded before the choice is confirmed.
    await screen.findByText('黄浦区');
    press('确定');
    await screen.findByText(/^上海/);
  }
  pressButton('保  存');
  // The case ends here: the message says that the earlier content was received, and no count is
  // checked.
  if (isElsewhere) return void (await screen.findByText(/上次提交的内容平台已收到/));
  expect(await screen.findByText('提交成功')).toBeTruthy();
  // The same content sent again is reported as a success, yet the platform holds one record, not
  // two.
  const made = platform.state.certifications.filter(({ shopName }) => shopName === '新新便利店');
  expect(made).toHaveLength(1);
});
