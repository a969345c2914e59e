/*
 * Plays a supplier on the coverage screens against a simulated platform and checks what he sees,
 * which calls were made and what the platform holds afterwards. Tests reach into platform.state to
 * prepare or read partnerships, and into platform.switches.failing or loseAnswer to disturb calls.
 * Such a disturbance has to be set after the page has what it needs and before the tap it is meant
 * for. The shared platform is started anew before each test, so a changed state doesn't reach the
 * next one.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { providers } from '../../../server/data/operators';
import type { Platform } from '../../../server/platform';
import { pay } from '../../../server/rules/money/money';
import { placeOrder } from '../../../server/rules/orders/placeOrder';
import { answerPartnership, partnershipOf } from '../../../server/rules/suppliers/partnerships';
import { openScreen, renderInApp, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  overtakeCalls,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { SupplierServiceBasicInfo } from '../components/SupplierServiceBasicInfo';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * The supplier under whose id the platform keeps the partnerships and goods used here.
 */
const LVYUAN = 20005;
/**
 * Undefined means that there is no partnership, which tells a withdrawal from a mere change of
 * status.
 */
const statusAt = (operatorId: number) => partnershipOf(platform.state, LVYUAN, operatorId)?.status;
/**
 * Compares the end of the path, so "/batchCover" finds "/api/item/vendor/partnership/batchCover".
 */
const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path));
/**
 * Waits until the button is there, so it also serves as the wait for a page to load.
 */
const button = (name: string) => screen.findByRole('button', { name });
/**
 * The province comes first: the city's button is looked for among what that province shows.
 */
const openRegion = async (province: string, city: string) => {
  fireEvent.press(await screen.findByRole('radio', { name: province }));
  fireEvent.press(await button(`展开${city}服务商`));
};

// Follows one application from nothing to applied and back to nothing, comparing the screen with
// the platform's own record at both ends.
test('a supplier applies to a provider, sees that he waits, and takes his application back', async () => {
  await openScreen('SupplierAreaManager');
  await openRegion('河南省', '洛阳市');
  fireEvent.press(await button('豫禾供应链洛阳运营中心，可覆盖'));
  await arriveAt('SupplierAreaManagerCover');

  // The question comes before the check: submit, which looks for missing values, doesn't run until
  // 立即提交 is pressed.
  fireEvent.press(await button('提交'));
  // What is missing is told over the question, which stays.
  press('立即提交');
  expect(await screen.findByText('请选择供货商品')).toBeTruthy();
  press('我再想想');
  pressButton('请选择供货商品');
  fireEvent.press(await screen.findByRole('checkbox', { name: '绿源 果味汽水' }));
  // A second good is ticked and unticked again, so the count must be 1 and the goods sent must be
  // [200001].
  const [other] = screen.getAllByRole('checkbox', { checked: false });
  for (const _ of ['on', 'off']) fireEvent.press(other as never);
  pressButton('确定');
  await button('已选择 1 个供货商品');
  type('请输入联系电话', '400-800-6688');
  // The letter must not get into the number: the platform is expected to hold 400-800-6688.
  type('请输入联系电话', '400-800-6688x');
  for (const name of ['服务费模式', '自行发货', '快递订单'])
    fireEvent.press(screen.getByRole('radio', { name }));
  type('请输入拟合作服务费率', '6.5');
  type('请输入品牌名称、影响力、供应优势、价格优势等', '自有工厂');
  pressButton('提交');
  press('立即提交');
  // A second tap while the first is still being sent; the log must show one call all the same.
  press('立即提交');
  // It is on its way, and can't be taken back.
  press('我再想想');
  // The question is still open, because it can't be dismissed while the application is on its way.
  expect(screen.getByText('立即提交')).toBeTruthy();
  await arriveAt('SupplierAreaManager');
  expect(calls('/batchCover')).toHaveLength(1);
  // The rate was typed as text and must arrive as the number 6.5. The spread objects just group
  // the fields on fewer lines.
  expect(partnershipOf(platform.state, LVYUAN, 1121)).toMatchObject({
    ...{ status: 'applied', phone: '400-800-6688', goodsIds: [200001] },
    ...{ cooperationMode: 2, feeRate: 6.5, logisticsMode: 2, orderMode: 1 },
    advantages: '自有工厂',
  });

  fireEvent.press(await button('豫禾供应链洛阳运营中心，待处理'));
  fireEvent.press(await button('取消入驻'));
  // The same words stand on the page's button and in the question over it; the last match is the
  // one in the question.
  fireEvent.press((await screen.findAllByText('取消入驻')).at(-1) as never);
  expect(await button('豫禾供应链洛阳运营中心，可覆盖')).toBeTruthy();
  expect(statusAt(1121)).toBeUndefined();
});

test('the provinces stay while one of them is filtered, and a search asks for names', async () => {
  // Index 2 opens the list with 已覆盖 already chosen.
  await openScreen('SupplierAreaManager', { selectStatuIndex: 2 });
  expect(await screen.findByRole('radio', { name: '已覆盖' })).toBeChecked();
  // Nobody covers the supplier there.
  await screen.findByRole('radio', { name: '河南省' });
  // This query doesn't wait, so it has to follow the wait for 河南省; before that the list could be
  // missing simply because it hadn't loaded.
  expect(screen.queryByRole('radio', { name: '江西省' })).toBeNull();

  fireEvent.press(screen.getByRole('radio', { name: '河南省' }));
  fireEvent.press(screen.getByRole('radio', { name: '待处理' }));
  // The filter leaves nothing, yet the provinces must remain, or the supplier couldn't choose
  // another one.
  expect(await screen.findByText('暂无数据')).toBeTruthy();
  expect(screen.getByRole('radio', { name: '河南省' })).toBeChecked();
  expect(screen.getByRole('radio', { name: '北京' })).toBeTruthy();

  fireEvent.press(screen.getByRole('radio', { name: '全部' }));
  // 河南省 is still chosen here, and the name narrows its cities: the provider in 洛阳 shows without
  // unfolding and 郑州市 goes.
  type('请输入服务商名称', '洛阳');
  expect(await button('豫禾供应链洛阳运营中心，可覆盖')).toBeTruthy();
  expect(screen.queryByText('郑州市')).toBeNull();
});

/**
 * Rows as the page receives them from the route: type 2 stands for a city and 3 for one provider.
 * The first has no partnership id, hence no way to withdraw.
 */
const row = { statisticName: '青岛市', statisticType: 2, statisticId: 370200, totalCount: 0 };
const ofProvider = { ...row, statisticType: 3, statisticId: 1116, vendorPartnershipId: 19020 };

// The names are compared as a whole list, so a button too many fails as well as one too few. The
// waiting region differs from the waiting provider just in lacking 取消入驻, because it carries no
// partnership id.
test.each([
  ['a region that can be covered', { ...row, status: 3 }, ['客服', '提交']],
  ['a region that waits', { ...row, status: -2 }, ['客服', '提交']],
  ['a provider who waits', { ...ofProvider, status: -2 }, ['客服', '取消入驻', '提交']],
  ['one who lets the supplier in', { ...ofProvider, status: 0 }, ['取消入驻']],
  ['one who covers him', { ...ofProvider, status: 1 }, []],
])('what can be done with %s', async (_, params, names) => {
  await openScreen('SupplierAreaManagerCover', params);
  // Waits for loaded content first. Otherwise the case that expects no buttons would pass on a
  // page that is still empty.
  await screen.findByText('鲁禾商贸青岛运营中心');
  const shown = ['客服', '取消入驻', '提交'].filter((name) =>
    screen.queryByRole('button', { name }),
  );
  expect(shown).toEqual(names);
});

test('an application that was accepted meanwhile is not called withdrawn', async () => {
  const statisticName = '鲁禾商贸青岛运营中心';
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, statisticName, status: -2 });
  fireEvent.press(await button('取消入驻'));
  // The provider accepts between the opening of the question and its confirmation. The page still
  // holds status -2 from its route, so the refusal has to come from the platform.
  const partnership = partnershipOf(platform.state, LVYUAN, 1116);
  if (partnership) answerPartnership(partnership, 'covered');
  fireEvent.press((await screen.findAllByText('取消入驻')).at(-1) as never);
  expect(await screen.findByText('该服务商已处理您的申请，不能取消')).toBeTruthy();
  expect(screen.queryByText('取消入驻成功!')).toBeNull();
});

test('an application that nobody can look up is not called withdrawn, one that is gone is', async () => {
  const statisticName = '鲁禾商贸青岛运营中心';
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, statisticName, status: -2 });
  fireEvent.press(await button('取消入驻'));
  // The cancel doesn't arrive, and the lookup that should clear up its fate fails too. The page
  // then knows nothing and must not claim success.
  platform.switches.failing = {
    '/api/item/vendor/partnership/cancel': 'unreachable',
    '/api/trade/order/vendor/cockpit/': { text: '{"success":false,"message":"系统繁忙"}' },
  };
  fireEvent.press((await screen.findAllByText('取消入驻')).at(-1) as never);
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  expect(screen.queryByText('取消入驻成功!')).toBeNull();
  platform.switches.failing = {};
  // Now the cancel takes effect but its answer is lost. The lookup works again and finds the
  // provider no longer waiting, which is enough to report success.
  loseAnswer('/cancel');
  fireEvent.press((await screen.findAllByText('取消入驻')).at(-1) as never);
  expect(await screen.findByText('取消入驻成功!')).toBeTruthy();
  expect(statusAt(1116)).toBeUndefined();
});

test('terms that could not be loaded are not made up', async () => {
  // The stored terms fail to load. The page must say so, and not show a mode such as 底价模式 that
  // would read as agreed.
  platform.switches.failing['/api/trade/order/vendor/cockpit/getCoverOperators'] = 500;
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: 1 });
  expect(await screen.findByText('内容加载失败')).toBeTruthy();
  expect(screen.queryByText('底价模式')).toBeNull();
});

// Whatever is no known state is offered as well.
test.each([3, 9])(
  'an application for a province reaches all of its providers: %i',
  async (status) => {
    // flatMap filters and maps in one step: a provider outside the province gives an empty array,
    // which disappears from the result.
    const ids = providers.flatMap(({ location, sellerId }) =>
      location.provinceId === 410000 ? sellerId : [],
    );
    // With a single provider the test couldn't tell "all of them" from "the first one".
    expect(ids.length).toBeGreaterThan(1);
    const { state } = platform;
    // Earlier partnerships are removed, so an "applied" found at the end comes from this
    // application.
    state.partnerships = state.partnerships.filter(({ operatorId }) => !ids.includes(operatorId));
    const province = { statisticName: '河南省', statisticType: 1, statisticId: 410000, status };
    await openScreen('SupplierAreaManagerCover', { ...province, totalCount: 0 });
    pressButton('请选择供货商品');
    fireEvent.press(await screen.findByRole('checkbox', { name: '绿源 果味汽水' }));
    pressButton('确定');
    await button('已选择 1 个供货商品');
    pressButton('提交');
    press('立即提交');
    expect(await screen.findByText('提交成功!')).toBeTruthy();
    for (const id of ids) expect(statusAt(id)).toBe('applied');
  },
);

test('the figures of a provider are his own', async () => {
  const { state } = platform;
  // The order belongs to operator 1001 and is paid before either page opens, so the figures loaded
  // later can include it. Operator 1101 gets none and must read 0.
  const lines = [{ id: 1, skuId: 2000011, quantity: 12 }];
  const { id } = placeOrder(state, { buyerId: 20001, operatorId: 1001, lines });
  pay(state, id, { channel: 'adapay-alipay-app' });
  const open = (vendorPartnershipId: number, operatorId: number) =>
    openScreen('SupplierServiceInfo', { vendorPartnershipId, operatorId });
  await open(19005, 1101);
  // The comma after the 0 ends the number; the other pattern accepts whatever count begins with a
  // digit from 1 to 9.
  expect(await screen.findByRole('tab', { name: /^订单量 0，/ })).toBeTruthy();
  await open(19001, 1001);
  expect(await screen.findByRole('tab', { name: /^订单量 [1-9]/ })).toBeTruthy();
});

test('a refused application says so, and may be sent again', async () => {
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: -2 });
  fireEvent.press(await button('提交'));
  const path = '/api/item/vendor/partnership/batchCover';
  // The call itself succeeds, but data is false. insist has to treat that as a refusal and show
  // its message in place of the success toast.
  platform.switches.failing[path] = { text: '{"success":true,"data":false}' };
  press('立即提交');
  expect(await screen.findByText('提交失败，请重试')).toBeTruthy();
  platform.switches.failing = {};
  // The question has stayed open after the refusal, so the same values go out again without being
  // typed anew.
  press('立即提交');
  expect(await screen.findByText('提交成功!')).toBeTruthy();
});

test('an application without an answer is sent once, and again at his next tap', async () => {
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: 2 });
  await button('已选择 3 个供货商品');
  type('请输入联系电话', '400-800-6688');
  loseAnswer('/batchCover');
  pressButton('提交');
  press('立即提交');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  // The page doesn't repeat the sending on its own after a lost answer; a further call takes
  // another tap.
  expect(platform.log.filter(({ path }) => path.endsWith('/batchCover'))).toHaveLength(1);
  press('立即提交');
  expect(await screen.findByText('提交成功!')).toBeTruthy();
});

test('terms that come late do not take the place of newer ones', async () => {
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: -2 });
  await button('提交');
  // Holds the first sending up until goOn is called, so that it can reach the platform after the
  // page has given up waiting.
  const goOn = overtakeCalls(platform, '/batchCover');
  pressButton('提交');
  press('立即提交');
  await screen.findByText(/网络似乎有点慢/);
  goOn();
  // Once the sending has failed the question can be dismissed again, which makes the terms
  // editable.
  press('我再想想');
  type('请输入联系电话', '400-800-1234');
  pressButton('提交');
  press('立即提交');
  expect(await screen.findByText('提交成功!')).toBeTruthy();
  // The phone of the second application must stand, although the first was released later than it
  // was sent.
  expect(partnershipOf(platform.state, LVYUAN, 1116)?.phone).toBe('400-800-1234');
});

test('ten goods at most are offered; goods that could not be loaded are not none', async () => {
  // Just the search for goods fails. The field can still say 3, since the chosen goods come from
  // the stored terms.
  platform.switches.failing['/api/item/item/supplyGoods/search'] = 500;
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: 2 });
  const field = await button('已选择 3 个供货商品');
  fireEvent.press(field);
  // The call and the end of loading are awaited first; the text for an empty list would be absent
  // during loading anyway.
  await waitFor(() => expect(calls('/supplyGoods/search')).toHaveLength(1));
  await seeVanish('加载中');
  expect(screen.queryByText('暂无商品，请先添加商品！')).toBeNull();

  platform.switches.failing = {};
  fireEvent.press(field);
  await waitFor(() => expect(screen.getAllByRole('checkbox').length).toBeGreaterThan(10));
  // Three goods are chosen already. Of the eight further taps seven are taken, 3 + 7 = 10, and the
  // eighth meets the limit.
  const open = screen.getAllByRole('checkbox').filter((box) => !box.props['aria-checked']);
  for (const box of open.slice(0, 8)) fireEvent.press(box);
  // The sheet is called so, too.
  await waitFor(() => expect(screen.getAllByText('最多选择10个商品')).toHaveLength(2));
  pressButton('确定');
  expect(await button('已选择 10 个供货商品')).toBeTruthy();
});

test('who has no goods yet is led to create some, and comes back', async () => {
  // Setting a key that a Map already holds adds no entry, so the goods can be replaced while the
  // loop runs over them. With status -2 they are no longer offered.
  for (const goods of platform.state.goods.values())
    if (goods.vendorId === LVYUAN) platform.state.goods.set(goods.id, { ...goods, status: -2 });
  await openScreen('SupplierAreaManagerCover', { ...ofProvider, status: 2 });
  fireEvent.press(await button('已选择 3 个供货商品'));
  expect(await screen.findByText('暂无商品，请先添加商品！')).toBeTruthy();
  press('添加商品');
  await arriveAt('SupplierCategorySelection');
});

test('a region is opened once, and its province tells so', async () => {
  await openScreen('SupplierAreaBindShow');
  fireEvent.press(await screen.findByRole('radio', { name: '江西省' }));
  const open = await button('赣禾商贸南昌运营中心，开通区域');
  // Two taps in direct succession, before the first has been answered, must lead to one
  // application.
  fireEvent.press(open);
  fireEvent.press(open);
  expect(await screen.findByText('处理中')).toBeTruthy();
  expect(calls('/advert/application')).toHaveLength(1);
  expect(statusAt(1120)).toBe('applied');

  // The application gets through but its answer is lost. The page must find that out by itself and
  // show 处理中 without a message about the network.
  loseAnswer('/advert/application');
  fireEvent.press(screen.getByRole('radio', { name: '河南省' }));
  fireEvent.press(await button('豫禾供应链洛阳运营中心，开通区域'));
  expect(await button('豫禾供应链洛阳运营中心，处理中')).toBeTruthy();
  expect(screen.queryByText(/网络/)).toBeNull();
});

test('a region is opened though its answer is lost and nobody works in another one', async () => {
  const path = 'operatorsByProvinceMap';
  // A province that comes without a list of operators; choosing it must not break the page.
  const provinces = [{ provinceId: 650000, provinceName: '新疆维吾尔自治区' }];
  const operator = { operatorId: 1120, operatorName: '南昌运营中心', status: 3 };
  // Sets what the map answers from now on, so a test can let the state change between two loads.
  const answer = (status: number) => {
    const operatorSalesList = [{ ...operator, status }];
    const jiangxi = { provinceId: 360000, provinceName: '江西省', operatorSalesList };
    const text = JSON.stringify({ success: true, data: [...provinces, jiangxi] });
    platform.switches.failing[path] = { text };
  };
  answer(3);
  await openScreen('SupplierAreaBindShow');
  fireEvent.press(await screen.findByRole('radio', { name: '新疆维吾尔自治区' }));
  fireEvent.press(await screen.findByRole('radio', { name: '江西省' }));
  const open = await button('南昌运营中心，开通区域');
  loseAnswer('/advert/application');
  // The order matters: status 3 was loaded and offers the opening, and the change to 2 is what a
  // new load after the lost answer will find.
  answer(2);
  fireEvent.press(open);
  expect(await button('南昌运营中心，处理中')).toBeTruthy();
  expect(screen.queryByText(/网络/)).toBeNull();
});

test('partnerships are filtered; the entry that holds already changes nothing', async () => {
  await openScreen('SupplierAreaManage');
  await screen.findByText('禾丰供应链朝阳运营中心');
  pressButton('选择状态');
  const before = calls('/operatorPaging').length;
  // This entry is chosen already, so no further call may follow, and the menu stays open, as 驳回 is
  // still there.
  fireEvent.press(screen.getByRole('radio', { name: '全部' }));
  expect(screen.getByRole('radio', { name: '驳回' })).toBeTruthy();
  expect(calls('/operatorPaging')).toHaveLength(before);
  fireEvent.press(screen.getByRole('radio', { name: '驳回' }));
  await seeVanish('禾丰供应链朝阳运营中心');
  fireEvent.press(await screen.findByText('闽禾供应链福州运营中心'));
  await arriveAt('SupplierAreaDetail');
  expect(await screen.findByText('日用百货批发')).toBeTruthy();
});

// The status comes as a number or as text, and an empty one gives neither 是 nor 否. Zero days are a
// real value, T+0, while missing days show no settlement text.
test.each([
  [{ dayType: 'T', status: '' }, []],
  [{ cooperationMode: 2, status: '0', dayType: 'T', tdays: 0 }, ['服务费', '否', 'T+0']],
  [{ cooperationMode: '1', status: 1, settleMethod: 0 }, ['底价服务费', '是', '手动分账']],
])('of the terms %j a supplier reads %j', async (operatorRuleHeadInfo, texts) => {
  const areaDetailInfo = { categoryNames: ['水饮', '乳品'] };
  const detailData = { areaDetailInfo, operatorRuleHeadInfo };
  await renderInApp(<SupplierServiceBasicInfo detailData={detailData} />);
  expect(screen.getByText('水饮、乳品')).toBeTruthy();
  // Holds the wrong texts beside the right ones; a bare "T+" would betray missing days. Texts are
  // matched whole, so 服务费 isn't found inside 底价服务费.
  const all = ['服务费', '底价服务费', '是', '否', 'T+', 'T+0', '手动分账', '自动分账'];
  expect(all.filter((text) => screen.queryByText(text))).toEqual(texts);
});
