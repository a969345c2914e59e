/*
 * Checks what happens when a user leaves a form: a question if entries would be lost, another one
 * while they are being sent, and none if there is nothing to lose. Each case goes through begin,
 * which starts the platform and opens a plain page, and then pushes the form above it, so that
 * going back has a page to arrive at. The platform's switches hold or fail a request, which lets
 * the tests leave in the middle of sending.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { samples } from '@/developer/samples';
import { standIns } from '@/device/standIns';
import { NavigationService } from '@/kernel/navigation';
import type { ScreenName } from '@/kernel/routes';
import type { SeedName } from '../../server/state';
import { openScreen, startPlatform } from '../../tests/support/platform';
import {
  arriveAt,
  letTimePass,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../tests/support/steps';

/** A form, who fills it in, what is there once it has loaded, and how it is filled in. */
type Row = [ScreenName, SeedName | number, string, () => unknown, object?];

const label = (name: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(name), text);
/**
 * The picture is laid ready before the button is pressed, since the press is what asks for it. The
 * delete button shows that the picture has become part of the form.
 */
const addPicture = async () => {
  standIns.next('picture', 'https://pictures.xiaohe.example/me.jpg');
  pressButton('添加图片');
  await screen.findByRole('button', { name: '删除第 1 张图片' });
};

const tickAll = () => fireEvent.press(screen.getByRole('checkbox', { name: '全选' }));
const claim = { tradeOrderId: 512002, tradeOrderLineId: 51200200 };
const papers = { id: 30001, model: 'edit', shopName: '惠民便利店' };

/**
 * A number as the second entry is a visitor of the 'certified shop' seed, a name is a seed of its
 * own. Without a last entry the form opens with the sample parameters of its screen.
 */
const rows: Row[] = [
  ['ReturnDelivery', 20012, '提交', () => type('退货物流单号', 'E12')],
  ['OfflineCheckOut', 'certified shop', '提交', addPicture, { orderId: 400005, newCreate: true }],
  ['SendGifts', 'saving shop', '保存', () => type('请输入手机号', '13911112222')],
  ['AuthenticationInformation', 'supplier', '批发商', addPicture],
  ['AsApply', 20012, '提交', () => type('     请输入您想说的话', '漏液'), claim],
  ['BatchApply', 20012, '提交', tickAll, { tradeOrderId: 512008 }],
  ['YlqbAuth', 'new shop', '注册用户', () => type('账户名', '王店主')],
  [
    'UserAuth',
    'certified shop',
    '提交认证',
    () => type('请填写法人代表姓名', '王'),
    { param: papers },
  ],
  ['PartnerRegist', 'new shop', '认证提交', addPicture],
  ['TasViewHandle', 'salesman', '提  交', () => type('请输入您的内容', '已收集 12 家')],
  ['ExchangePublish', 'certified shop', '发布', () => label('货品名称', '北岸汽水')],
  ['InvoiceCreate', 'certified shop', '保存', typeTitle],
  ['CreateAddress', 'certified shop', '保  存', () => type('例如街道、楼牌号等', '和平街 9 号院')],
  ['PicturePunchIn', 'certified shop', '去拍照', takePhoto, { id: 15401 }],
  ['SalesmanModifyPrice', 'salesman', '确定', lowerPrice],
  ['CustomAuthHandle', 'salesman', '保  存', () => type('请填写店铺名', '新新便利店')],
  [
    'SupplierAreaManagerCover',
    'supplier',
    '提交',
    () => type('请输入品牌名称、影响力、供应优势、价格优势等', '自有工厂'),
  ],
];

/**
 * A function declaration, like takePhoto and lowerPrice: the table above names them directly while
 * it is built, where a const defined down here could not be read yet.
 */
function typeTitle() {
  press('公司');
  type('请填写公司抬头', '新家小卖部');
}

function typeAccount() {
  type('用户名', '13800000001');
  type('密码', 'xiaohe123');
}

async function approve() {
  pressButton('审核通过');
  fireEvent.press(await screen.findByText('确认'));
}

/**
 * Permission and picture are set before the first press. The app's own request for consent comes
 * in between, and the photo counts as taken once the submit button appears.
 */
async function takePhoto() {
  standIns.always('permission', 'granted');
  standIns.next('picture', 'file:///photo.png');
  pressButton('去拍照');
  fireEvent.press(await screen.findByText('同意授权'));
  await screen.findByRole('button', { name: '提交' });
}

async function lowerPrice() {
  fireEvent.press(screen.getByRole('button', { name: /^修改.*单价$/ }));
  fireEvent.changeText(await screen.findByLabelText('改后单价'), '20');
  pressButton('保存');
}

/**
 * Matches the question about entries that would be lost; the tests look for it both to appear and
 * to stay away.
 */
const LOST = /返回后填写内容将会被清空/;
const goBack = () => fireEvent.press(screen.getByRole('button', { name: '返回' }));
/**
 * Emits the event by which React Native reports Android's back key, a way out that does not pass
 * through the button in the header.
 */
const pressBackKey = () => act(async () => DeviceEventEmitter.emit('hardwareBackPress'));

const BEFORE = 'LumoIntroduce';

async function begin([name, who, ready, fillIn, params]: Row) {
  const platform = await startPlatform(typeof who === 'number' ? 'certified shop' : who);
  // Set before any screen opens, so that every request is answered for this visitor.
  if (typeof who === 'number') platform.state.visitor = who;
  await openScreen(BEFORE, samples[BEFORE]);
  const open = async () => {
    const given = params ?? (samples as Record<string, object>)[name];
    // Pushes a new copy on each call, so a form opened a second time starts without the entries of
    // the first.
    act(() => NavigationService.push(name, given as never));
    // Several elements may bear this text, such as a title and a button; one is enough to show
    // that the form has loaded.
    await screen.findAllByText(ready);
    // The page fills in its own first values.
    await act(async () => {});
  };
  return { platform, open, fillIn };
}

// Leaves an untouched form first, which must pass without a question. Then it fills the form in
// and tries both ways out: staying after the header's button must keep the entries, so that the
// back key asks again, and only the confirmation leaves.
test.each(rows)(
  '%s asks before it is left, but nobody who has filled in nothing',
  async (...row) => {
    const { open, fillIn } = await begin(row);
    await open();
    goBack();
    await arriveAt(BEFORE);
    expect(screen.queryByText(LOST)).toBeNull();

    letTimePass(1000);
    await open();
    await fillIn();
    goBack();
    await screen.findByText(LOST);
    pressButton('继续填写');
    await seeVanish(LOST);
    await pressBackKey();
    await screen.findByText(LOST);
    pressButton('确定');
    await arriveAt(BEFORE);
  },
);

// The counterpart of the test above: these forms are changed and still let their user go.
// InvoiceCreate and SupplierAreaManagerCover are in both tables, here with a mere choice, there
// with typed text.
test.each<Row>([
  ['UpdateName', 'certified shop', '保存', () => type('昵称', '林老板')],
  ['WriteOff', 'certified shop', '确认注销', () => type('请输入图形验证码', 'abcd')],
  ['BindWXloginAccuntAndPassord', 'guest', '确认', typeAccount],
  ['InvoiceCreate', 'certified shop', '保存', () => press('公司')],
  ['SupplierAreaManagerCover', 'supplier', '提交', () => press('服务费模式')],
])('%s loses no more than a line, one choice, or what is of no use later', async (...row) => {
  const { open, fillIn } = await begin(row);
  await open();
  await fillIn();
  goBack();
  await arriveAt(BEFORE);
  expect(screen.queryByText(LOST)).toBeNull();
});

// The untouched form gives a notice of its own on leaving instead of the question about lost
// entries. Once a name has been typed, the usual question takes its place.
test('who has no shop yet is told what becomes of his papers', async () => {
  const papers = { param: {} };
  const { open } = await begin(['UserAuth', 'new shop', '提交认证', () => {}, papers]);
  await open();
  goBack();
  await screen.findByText('认证后才可以使用');
  expect(screen.queryByText(LOST)).toBeNull();
  press('继续认证');
  type('请填写法人代表姓名', '王');
  goBack();
  await screen.findByText(LOST);
});

describe('a form that is on its way', () => {
  const SENT = /返回后内容仍会提交/;
  const PATH = 'invoice/add';
  async function send() {
    const { open, platform } = await begin(['InvoiceCreate', 'certified shop', '保存', () => {}]);
    await open();
    press('公司');
    type('请填写公司抬头', '新家小卖部');
    type('请填写纳税人识别码', '92110105MA01A2B3X5');
    // Set before the press, so that the request stays without an answer until a test changes the
    // switch.
    platform.switches.failing[PATH] = 'wait';
    press('保存');
    // Going back before the request has reached the platform would test a form that is not on its
    // way yet.
    await waitFor(() => expect(platform.log.some(({ path }) => path.includes(PATH))).toBe(true));
    return platform;
  }

  test('says that it arrives all the same, for as long as that is so', async () => {
    const { switches } = await send();
    goBack();
    await screen.findByText(SENT);
    // Turns the waiting request into a failure. The question about sending then closes by itself,
    // and as the entries were not stored, leaving asks about their loss.
    switches.failing[PATH] = 500;
    await seeVanish(SENT);
    goBack();
    await screen.findByText(LOST);
  });

  // Each case brings its own request path and its own way to send, which hides the send function
  // above.
  test.each<[string, Row, path: string, send: () => unknown]>([
    [
      'its page holds the entries by itself',
      ['SalesmanModifyPrice', 'salesman', '确定', lowerPrice],
      'change/price',
      () => void pressButton('确定'),
    ],
    [
      'another button than its own has sent it',
      ['SalesmanUserAuth', 'salesman', '审核通过', () => type('请输入店铺名称', '新店')],
      'salesman/update',
      approve,
    ],
  ])('says so also where %s', async (_, row, path, send) => {
    const { open, platform, fillIn } = await begin(row);
    await open();
    await fillIn();
    // Held only after the form is loaded and filled in, so that just the sending is affected.
    platform.switches.failing[path] = 'wait';
    await send();
    goBack();
    await screen.findByText(SENT);
    // Releases the request. Its success leaves the form although nobody has answered the open
    // question.
    platform.switches.failing = {};
    await arriveAt(BEFORE);
  });

  // The answer arrives while another page lies above the form. The form must still take note of
  // it, so that returning to it and going back raises no question.
  test('has nothing left to lose once it has arrived while its user was elsewhere', async () => {
    const { switches } = await send();
    act(() => NavigationService.push(BEFORE, samples[BEFORE]));
    await arriveAt(BEFORE);
    switches.failing = {};
    await screen.findByText('创建成功');
    act(() => NavigationService.pop());
    await arriveAt('InvoiceCreate');
    goBack();
    await arriveAt(BEFORE);
  });
});

/**
 * Sends to three numbers at once and closes the report of success; the form itself stays open,
 * which is what the test below needs.
 */
async function sendGifts() {
  type('请输入手机号', '13911110001，13911110002，13911110003');
  pressButton('保存');
  pressButton('确定');
  await screen.findByText('保存成功');
  pressButton('关闭');
}

async function sendVoucher() {
  await addPicture();
  type('请输入补充说明(选填)', '已转账');
  pressButton('提交');
  await screen.findByText('待审核');
}

// The entries are still on screen after sending, but they count as stored, so going back leads
// straight to the page before.
test.each<Row>([
  ['SendGifts', 'saving shop', '保存', sendGifts],
  ['OfflineCheckOut', 'certified shop', '提交', sendVoucher, { orderId: 400005, newCreate: true }],
])('%s asks nobody about what he has sent, though it stays open', async (...row) => {
  const { open, fillIn } = await begin(row);
  await open();
  await fillIn();
  goBack();
  await arriveAt(BEFORE);
});

test('a question about one page is not answered over another one that a link opens', async () => {
  const { state } = await startPlatform('certified shop');
  // Counted before the question appears, to show at the end that no address was deleted.
  const count = state.addresses.length;
  await openScreen('AddressManage');
  fireEvent.press((await screen.findAllByText('删除'))[0] as never);
  await screen.findByText('确定删除吗？');
  act(() => NavigationService.navigate({ path: '/items/100101?operatorId=1001' }));
  await arriveAt('ItemDetail');
  await seeVanish('确定删除吗？');
  // With the question hidden, the back key has to close the item page and not answer the question.
  // Back on its own page, the question is there again, still open.
  await pressBackKey();
  await arriveAt('AddressManage');
  await screen.findByText('确定删除吗？');
  // A link to the home closes the page, and its question with it.
  act(() => NavigationService.navigate('MainForBusiness'));
  // Closing the page must not count as consent, hence the count that follows.
  await seeVanish('确定删除吗？');
  expect(state.addresses).toHaveLength(count);
});
