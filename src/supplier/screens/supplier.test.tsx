import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { standIns } from '@/device/standIns';
import { appStorage } from '@/kernel/storage';
import { store } from '@/kernel/store';
import type { Goods } from '../../../server/data/types';
import type { Platform } from '../../../server/platform';
import { linePricer } from '../../../server/rules/carts/lines';
import { inventoryOf, quantitiesOf } from '../../../server/rules/goods/inventory';
import { pay } from '../../../server/rules/money/money';
import { placeOrder } from '../../../server/rules/orders/placeOrder';
import { currentRoute, openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  listenTo,
  loseAnswer,
  press,
  pressButton,
  pullDown,
  seeVanish,
  type,
} from '../../../tests/support/steps';
import { opensAfterDrag } from '../lib/sheetDrag';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path));
const priceOf = (skuId: number, operatorId: number) =>
  linePricer(platform.state, { buyerId: 20008, operatorId })({ id: 1, skuId, quantity: 1 }).price;
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
const open = (itemId: number) => openScreen('SupplierGoodsDetail', { itemId });

test('goods are released to those who are ticked, once', async () => {
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  const publish = '/item/batch-publish-items';
  pressButton('发布');
  expect(await screen.findByText('请选择区域')).toBeTruthy();
  expect(calls(publish)).toEqual([]);

  tick('京禾商贸朝阳运营中心');
  tick('粤禾供应链深圳运营中心');
  for (const _ of ['on', 'off']) tick('蜀禾商贸成都运营中心');
  pressButton('发布');
  // Nobody ticks what would not be sent.
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  pressButton('发布');
  platform.switches.failing = { operatorPublishList: 'wait', queryBySkuId: 'wait' };
  expect(await screen.findByText('发布成功')).toBeTruthy();
  platform.switches.failing = {};
  expect(calls(publish)).toHaveLength(1);
  fireEvent.press(await screen.findByText('稍后设置'));
  await screen.findByRole('button', { name: '待处理 1' });
  expect(screen.getByRole('button', { name: '已发布 1' })).toBeTruthy();
});

test('who has no provider yet is led to his first ones', async () => {
  const { state } = platform;
  state.visitor = 20019;
  const goods = state.goods.get(201915);
  if (goods) state.goods.set(201915, { ...goods, vendorId: 20019 });
  await openScreen('SupplierSetStock', { skuId: 201915 });
  expect(await screen.findByText('商品发布后才能设置库存')).toBeTruthy();
  expect(screen.queryByRole('button', { name: '批量设置库存' })).toBeNull();
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 0' }));
  pressButton('一键覆盖');
  await arriveAt('SupplierAreaManager');
});

test('the chosen period stays while he looks at the shelves, and a pull brings its newest order', async () => {
  await open(200001);
  const today = () => screen.findByRole('tab', { name: '今日' });
  fireEvent.press(await today());
  fireEvent.press(screen.getByRole('tab', { name: '上架概况' }));
  await screen.findByText(/已发布区域/);
  fireEvent.press(screen.getByRole('tab', { name: '经营概况' }));
  expect(await today()).toBeSelected();

  // What he sold of other goods is counted elsewhere.
  for (const skuId of [2000011, 100120]) {
    const lines = [{ id: 1, skuId, quantity: 12 }];
    const { id } = placeOrder(platform.state, { buyerId: 20001, operatorId: 1001, lines });
    pay(platform.state, id, { channel: 'adapay-alipay-app' });
  }
  await pullDown();
  expect(await screen.findByRole('tab', { name: /^订单量 1，/ })).toBeTruthy();
});

test('only his own goods can be changed, and what takes orders in advance stays on sale', async () => {
  await open(201914);
  fireEvent.press(await screen.findByRole('button', { name: '停止销售' }));
  expect(await screen.findByText(/预售/)).toBeTruthy();
  expect(screen.queryByText('确定停止该商品销售？')).toBeNull();
  // Goods that belong together are looked after at a computer.
  await open(201912);
  await screen.findByRole('button', { name: '停止销售' });
  expect(screen.queryByRole('button', { name: '编辑商品' })).toBeNull();
});

test('a sale that is being stopped can’t be taken back, and waits for nothing else', async () => {
  await open(100120);
  const stop = await screen.findByRole('button', { name: '停止销售' });
  fireEvent.press(stop);
  await screen.findByText('确定停止该商品销售？');
  platform.switches.failing = { 'stop-selling': 'wait' };
  press('确定');
  press('取消');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.getByText('确定停止该商品销售？')).toBeTruthy();
  platform.switches.failing = { itemDetail: 'wait', operatorPublishList: 'hang' };
  await seeVanish(/^确定(停止|恢复)该商品销售/);
  expect(stop).toBeDisabled();
  platform.switches.failing = { operatorPublishList: 'hang' };
  expect(await screen.findByRole('button', { name: '恢复销售' })).toBeEnabled();
});

test('he changes his own goods also while the record of his shop fails', async () => {
  await appStorage.set('CurrentSupplierId', '20005');
  platform.switches.failing['/api/item/shop/single/'] = 500;
  await open(100120);
  expect(await screen.findByRole('button', { name: '编辑商品' })).toBeTruthy();
});

test('a stopped sale whose answer is lost is not turned round by a second tap', async () => {
  await open(100120);
  fireEvent.press(await screen.findByRole('button', { name: '停止销售' }));
  await screen.findByText('确定停止该商品销售？');
  loseAnswer('/stop-selling');
  press('确定');
  await screen.findByRole('button', { name: '恢复销售' });
  await seeVanish(/^确定(停止|恢复)该商品销售/);
  expect(platform.state.goods.get(100120)?.status).toBe(-2);
  expect(calls('/resume-selling')).toEqual([]);
  expect(screen.queryByText(/网络/)).toBeNull();
});

test('a release whose answer is lost is done; a stock is sent as it then stands', async () => {
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  tick('京禾商贸朝阳运营中心');
  loseAnswer('/batch-publish-items');
  pressButton('发布');
  expect(await screen.findByText('发布成功')).toBeTruthy();

  // Until there is some, shops read that the goods are sold out.
  await screen.findByText(/还没有库存/);
  press('设置库存');
  await arriveAt('SupplierSetStock');
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  fireEvent.changeText(screen.getByLabelText('实际库存'), '40');
  loseAnswer('/inventory/adjust');
  pressButton('保存');
  expect(await screen.findByText(/网络似乎有点慢/)).toBeTruthy();
  fireEvent.changeText(screen.getByLabelText('实际库存'), '50');
  pressButton('保存');
  expect(await screen.findByText('保存成功')).toBeTruthy();
  expect(quantitiesOf(platform.state, 1004, 201915).realQuantity).toBe(50);
});

test('a release to who has left meanwhile is refused; lists may be missing where nobody is in them', async () => {
  const { state, switches } = platform;
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  tick('京禾商贸朝阳运营中心');
  const { partnerships } = state;
  state.partnerships = partnerships.filter(({ operatorId }) => operatorId !== 1004);
  pressButton('发布');
  expect(await screen.findByText('该运营商尚未与您合作')).toBeTruthy();
  await seeVanish('京禾商贸朝阳运营中心');
  expect(screen.queryByText('发布成功')).toBeNull();

  tick('全选');
  const asked = { operatorId: 1101, operatorName: '运营中心' };
  const auditingOperators = state.partnerships.map((each) => ({ ...asked, ...each }));
  switches.failing.operatorPublishList = {
    text: JSON.stringify({ success: true, data: { auditingOperators } }),
  };
  loseAnswer('/batch-publish-items');
  pressButton('发布');
  expect(await screen.findByText('发布成功')).toBeTruthy();
});

test('what the platform answers with nothing is told as not done', async () => {
  platform.switches.empty = ['batch-publish-items', 'inventory/adjust'];
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  tick('京禾商贸朝阳运营中心');
  pressButton('发布');
  expect(await screen.findByText('发布失败，请重试')).toBeTruthy();
  pressButton('关闭');

  await openScreen('SupplierSetStock', { skuId: 201901 });
  fireEvent.press((await screen.findAllByRole('button', { name: '保存' }))[0] as never);
  expect(await screen.findByText('保存失败，请重试')).toBeTruthy();
});

test('an edit keeps what the phone does not show, and waits for its release', async () => {
  const rows = (parameters = platform.state.goods.get(100120)?.parameters) =>
    parameters?.flatMap((group) => group.rows.map(([name]) => name));
  const before = rows();
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
  type('请输入产地', '山东省临沂市');
  type('请输入售价', '60');
  type('请输入条形码', '690.5');
  expect(screen.getByPlaceholderText('请输入条形码').props.value).toMatch(/^\d{13}$/);
  pressButton('删除包装方式');
  press('确定');
  await seeVanish('包装方式*');
  // In another window somebody has given them another name.
  const goods = platform.state.goods.get(100120);
  if (goods) platform.state.goods.set(100120, { ...goods, name: '山楂汁' });
  pressButton('提交');
  await screen.findByText(/已在别处被修改/);
  press('确定');
  await waitFor(() => expect(platform.state.edits.size).toBe(1));

  const written = platform.state.edits.get(100120)?.goods;
  expect(written?.skus[0]).toMatchObject({ price: 6000, basePrice: 4680, retailPrice: 550 });
  // Flags that the platform writes as texts go back as texts.
  expect(written?.isNotReturnable).toBe(false);
  expect(written?.parameters?.[0]?.rows[0]).toEqual(['产地', '山东省临沂市', 1901]);
  expect(rows(written?.parameters)).toEqual(before?.filter((name) => name !== '包装方式'));
  expect(rows()).toEqual(before);

  await arriveAt('SupplierGoodsDetail');
  fireEvent.press(await screen.findByRole('button', { name: '发布修改' }));
  tick('京禾商贸朝阳运营中心');
  pressButton('发布');
  await screen.findByText('发布成功');
  expect(priceOf(100120, 1004)).toBe(6000);
});

test('attributes keep their names and groups, though the platform told none of them', async () => {
  const itemId = 201903;
  const before = platform.state.goods.get(itemId)?.parameters;
  expect(before).toHaveLength(3);
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId });
  await screen.findByPlaceholderText('请输入售价');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  press('确定');
  await arriveAt('SupplierGoodsDetail');
  expect(platform.state.edits.get(itemId)?.goods.parameters).toEqual(before);
});

test('an edit whose answer was lost is no change that was made elsewhere', async () => {
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
  type('请输入售价', '60');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  loseAnswer('/api/item/all');
  press('确定');
  await screen.findByText(/网络似乎有点慢/);
  type('请输入售价', '65');
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  expect(screen.queryByText(/已在别处被修改/)).toBeNull();
  press('确定');
  await arriveAt('SupplierGoodsDetail');
  expect(platform.state.edits.get(100120)?.goods.skus[0]?.price).toBe(6500);
});

test('an edit that is thrown away asks and sends nothing more; what was saved all the same is told', async () => {
  await open(100120);
  const edit = async () => {
    fireEvent.press(await screen.findByRole('button', { name: '编辑商品' }));
    await screen.findByDisplayValue('绿源 山楂果肉饮料 350ml');
    type('请输入售价', '600');
  };
  const leaveBy = async (question: RegExp) => {
    fireEvent.press(screen.getAllByRole('button', { name: '返回' }).at(-1) as never);
    await screen.findByText(question);
    press('确定');
    await arriveAt('SupplierGoodsDetail');
  };
  await edit();
  const letCheckGo = hold(platform, '/check-again-update');
  pressButton('提交');
  await waitFor(() => expect(calls('/check-again-update')).toHaveLength(1));
  await leaveBy(/填写内容将会被清空/);
  await letCheckGo();
  expect(screen.queryByText('您确定要提交修改？')).toBeNull();

  await edit();
  pressButton('提交');
  await screen.findByText('您确定要提交修改？');
  const letEditGo = hold(platform, '/api/item/all');
  press('确定');
  await waitFor(() => expect(calls('/api/item/all')).toHaveLength(1));
  await leaveBy(/仍可能被保存/);
  await letEditGo();
  expect(await screen.findByText('商品已保存，发布前请核对')).toBeTruthy();
  expect(await screen.findByRole('button', { name: '发布修改' })).toBeTruthy();
});

test('no form without what it needs: attributes, one SKU, a category', async () => {
  const path = '/api/seller/item/category-attribute/1010401';
  platform.switches.failing[path] = 500;
  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 100120 });
  expect(await screen.findByText('内容加载失败')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();

  await openScreen('SupplierGoodsCreatePage', { sourcePage: 'edit', itemId: 200001 });
  expect(await screen.findByText('移动端仅限单规格商品,多规格请前往PC端设置')).toBeTruthy();
  expect(screen.queryByText('提交')).toBeNull();

  await openScreen('SupplierGoodsCreatePage', {});
  await arriveAt('SupplierCategorySelection');
});

/** A form for new goods with all but a price that holds. */
async function fillInGoods(
  path = '已选择  水饮 > 果汁 > 果汁类',
  sourcePage?: 'SupplierAreaManagerCover',
) {
  const searched = listenTo(platform, '/api/brands');
  await openScreen('SupplierGoodsCreatePage', {
    sourcePage,
    categoryIds: { levelOne: { id: 1001 }, levelTwo: { id: 10104 }, levelThree: { id: 1010401 } },
  });
  await screen.findByText(path);
  type('请输入商品名称', '野樱莓汁 300ml');
  fireEvent.press(screen.getByRole('button', { name: '品牌 请选择品牌' }));
  fireEvent(await screen.findByPlaceholderText('请输入品牌'), 'submitEditing', {
    nativeEvent: { text: '绿源' },
  });
  fireEvent.press(await screen.findByRole('radio', { name: '绿源' }));
  expect(searched.at(-1)).toEqual({ count: '20', name: '绿源' });
  for (const count of ['1/9', '2/9']) {
    standIns.next('picture', 'camera');
    await act(async () => pressButton('添加图片'));
    await screen.findByText(count);
  }
  type('请输入产地', '辽宁省丹东市');
  type('请输入条形码', '6901234567892');
  type('请输入底价', '0');
  type('请输入售价', '50');
  for (const name of ['保质期', '包装方式']) {
    pressButton(`${name} 请选择${name}`);
    press('确定');
  }
  type('请输入生产许可证编号', 'SC10621060000001');
}

test('goods that came late are shown to who sends them under another name', async () => {
  await fillInGoods();
  type('请输入底价', '40');
  const looked = listenTo(platform, '/searchItemStatistics');
  const { handle } = platform;
  platform.handle = async (request) => {
    const answer = await handle(request);
    if (request.method !== 'POST' || !request.url.endsWith('/api/item')) return answer;
    platform.switches.failing.searchItemStatistics = 'unreachable';
    throw new TypeError('Network request failed');
  };
  pressButton('提交');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  platform.handle = handle;
  type('请输入商品名称', '树莓汁 300ml');
  pressButton('提交');
  fireEvent.press(await screen.findByText('去查看'));
  await arriveAt('SupplierGoodsDetail');
  // Those that nobody has bought yet come first.
  const former = { name: '野樱莓汁 300ml', sortField: '2' };
  expect(looked).toContainEqual({ ...former, pageNo: '1', pageSize: '10' });
  await screen.findByText(/野樱莓汁 300ml/);
  const created = [...platform.state.goods.values()].filter(({ name }) =>
    name.includes('莓汁 300ml'),
  );
  expect(created).toHaveLength(1);
});

test('goods that were there before are not taken for a try that came late', async () => {
  await fillInGoods();
  type('请输入底价', '40');
  platform.switches.failing['/api/item'] = 'unreachable';
  pressButton('提交');
  await screen.findByText(/网络似乎有点慢/);
  platform.switches.failing = {};
  type('请输入商品名称', '果味汽水');
  pressButton('提交');
  await arriveAt('MainForSupplier');
});

test('goods belong to the chosen category also where nobody can tell what lies above it', async () => {
  platform.switches.failing['/api/backCategories/ancestors'] = 500;
  await fillInGoods('已选择  ', 'SupplierAreaManagerCover');
  type('请输入底价', '40');
  const sent = listenTo(platform, '/api/item');
  pressButton('提交');
  // From there he came, and there he needs them.
  await arriveAt('SupplierAreaManager');
  expect(store.get('createdGoods')).toBeUndefined();
  expect(sent[0]).toMatchObject({
    item: { categoryId: 1010401, extra: { categoryList: '[1001,10104,1010401]' } },
  });
});

test('new goods are created once, though the first answer is lost', async () => {
  await fillInGoods();
  const submit = () => pressButton('提交');
  submit();
  expect(await screen.findByText('底价不能为0')).toBeTruthy();
  type('请输入底价', '50');
  submit();
  expect(await screen.findByText('售价必须大于底价!')).toBeTruthy();

  type('请输入底价', '39.99');
  type('请输入计量单位，默认为pcs', '瓶');
  type('请输入建议零售价', '5.5');
  type('请输入建议零售价单位', '罐');
  loseAnswer('/api/item');
  submit();
  await arriveAt('MainForSupplier');
  expect(store.get('createdGoods')?.name).toBe('野樱莓汁 300ml');
  const created = [...platform.state.goods.values()].filter(({ name }) => name.includes('野樱莓'));
  expect(created).toHaveLength(1);
  expect(created).toMatchObject([
    {
      ...{ name: '野樱莓汁 300ml', brand: '绿源', unit: '瓶', vendorId: 20005 },
      pictures: [expect.stringContaining('/uploads/'), expect.stringContaining('/uploads/')],
    },
  ]);
  expect(created[0]?.skus).toMatchObject([
    {
      ...{ barcode: '6901234567892', basePrice: 3999, price: 5000, listings: {} },
      ...{ retailPrice: 550, retailUnit: '罐' },
    },
  ]);
  const told = created[0]?.parameters?.flatMap(({ rows }) => rows) ?? [];
  expect(Object.fromEntries(told)).toMatchObject({
    ...{ 产地: '辽宁省丹东市', 生产许可证编号: 'SC10621060000001' },
    ...{ 保质期: expect.stringMatching(/./), 包装方式: expect.stringMatching(/./) },
  });
});

test('a batch fills the cards that are ticked; each is saved by itself', async () => {
  const stockAt = (operatorId: number) => quantitiesOf(platform.state, operatorId, 201901);
  await openScreen('SupplierSetStock', { skuId: 201901 });
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  // Shanghai keeps its own stock.
  expect(screen.getByText('由区域运营商管理库存')).toBeTruthy();
  pressButton('批量设置库存');
  expect(await screen.findByText('请先选择要批量设置的供应商')).toBeTruthy();

  const before = stockAt(1004);
  tick('京禾商贸朝阳运营中心 (非集货模式)');
  // What is called off is not there the next time.
  pressButton('批量设置库存');
  await screen.findByText('取消');
  fireEvent.changeText(screen.getAllByLabelText('预警库存').at(-1) as never, '55');
  press('取消');
  await seeVanish('取消');
  const fill = async () => {
    pressButton('批量设置库存');
    await screen.findByText('取消');
    fireEvent.changeText(screen.getAllByLabelText('实际库存').at(-1) as never, '007');
    fireEvent.press(screen.getAllByRole('button', { name: '保存' }).at(-1) as never);
    await seeVanish('取消');
  };
  const fields = () => screen.getAllByLabelText('实际库存').map(({ props }) => Number(props.value));
  await fill();
  const [field] = screen.getAllByLabelText('实际库存');
  fireEvent.changeText(field as never, '9');
  fireEvent(field as never, 'blur');
  await fill();
  expect(fields().slice(0, 2)).toEqual([7, stockAt(1101).realQuantity]);
  expect(stockAt(1004)).toEqual(before);

  fireEvent.press(screen.getAllByRole('button', { name: '保存' })[0] as never);
  expect(await screen.findByText('保存成功')).toBeTruthy();
  expect(stockAt(1004)).toMatchObject({ realQuantity: 7, warningQuantity: 1 });
});

test('who changes the warning only leaves the stock as it has become meanwhile', async () => {
  await openScreen('SupplierSetStock', { skuId: 201901 });
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  const { state } = platform;
  const before = quantitiesOf(state, 1101, 201901).realQuantity;
  state.stockMoves.push({ at: Date.now(), operatorId: 1101, skuId: 201901, quantity: -3 });
  fireEvent.changeText(screen.getAllByLabelText('预警库存')[1] as never, '25');
  fireEvent.press(screen.getAllByRole('button', { name: '保存' })[1] as never);
  expect(await screen.findByText('保存成功')).toBeTruthy();
  expect(quantitiesOf(state, 1101, 201901)).toMatchObject({
    realQuantity: before - 3,
    warningQuantity: 25,
  });
});

test('each tap on a card counts while others are sent, and what is not saved is not left unasked', async () => {
  await openScreen('SupplierSetStock', { skuId: 201901 });
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  const count = (at: number, text: string) =>
    fireEvent.changeText(screen.getAllByLabelText('实际库存')[at] as never, text);
  const save = (at: number) =>
    fireEvent.press(screen.getAllByRole('button', { name: '保存' })[at] as never);
  const stocks = () =>
    [1004, 1101].map((id) => quantitiesOf(platform.state, id, 201901).realQuantity);
  const letGo = hold(platform, '/inventory/adjust');
  for (const at of [0, 1]) {
    count(at, '40');
    save(at);
    save(at);
  }
  count(1, '50');
  expect(screen.getAllByText('保存中…')).toHaveLength(1);
  save(1);
  await letGo();
  await seeVanish('保存中…');
  expect(stocks()).toEqual([40, 50]);
  expect(calls('/inventory/adjust')).toHaveLength(3);

  const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  count(0, '60');
  back();
  press('继续填写');
  expect(screen.getByText('未保存')).toBeTruthy();
  platform.switches.failing['inventory/adjust'] = 'wait';
  save(0);
  back();
  await screen.findByText(/库存还在保存中/);
  press('确定');
  await arriveAt('MainForBusiness');
  platform.switches.failing = { 'inventory/adjust': 500 };
  expect(await screen.findByText(/京禾商贸朝阳运营中心的库存未能保存/)).toBeTruthy();
});

test('what was counted back leaves nothing unsaved', async () => {
  await openScreen('SupplierSetStock', { skuId: 201901 });
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  const step = (name: string) =>
    fireEvent.press(screen.getAllByRole('button', { name })[0] as never);
  step('增加');
  expect(screen.getByText('未保存')).toBeTruthy();
  step('减少');
  expect(screen.queryByText('未保存')).toBeNull();

  // The platform has the former count, though he has read that it was not saved.
  step('增加');
  loseAnswer('/inventory/adjust');
  step('保存');
  await waitFor(() => expect(calls('/inventory/queryBySkuId')).toHaveLength(2));
  await act(async () => {});
  step('减少');
  expect(screen.getByText('未保存')).toBeTruthy();
});

test('a number that the platform leaves out counts as none', async () => {
  const { state, switches } = platform;
  const rows = inventoryOf(state, state.goods.get(201901) as Goods, 201901);
  const data = rows.slice(0, 1).map((row) => ({ ...row, warningQuantity: null }));
  const text = JSON.stringify({ success: true, data });
  switches.failing['/api/ipm/vendor/inventory/queryBySkuId'] = { text };
  await openScreen('SupplierSetStock', { skuId: 201901 });
  fireEvent.press(await screen.findByRole('button', { name: '保存' }));
  expect(await screen.findByText('保存成功')).toBeTruthy();
  expect(quantitiesOf(state, 1004, 201901).warningQuantity).toBe(0);
});

test('what was counted when the login ran out is there again after it', async () => {
  await openScreen('SupplierSetStock', { skuId: 201901 });
  fireEvent.changeText((await screen.findAllByLabelText('实际库存'))[0] as never, '77');
  platform.state.sessions.clear();
  platform.state.visitor = undefined;
  fireEvent.press(screen.getAllByRole('button', { name: '保存' })[0] as never);
  await arriveAt('SupplierLogin');
  type('请输入您的账号', 'lvyuan');
  type('请输入您的密码', 'xiaohe123');
  press('登  录');
  await arriveAt('SupplierSetStock');
  expect(await screen.findByDisplayValue('77')).toBeTruthy();
});

test('a search without hits is no shop without goods; stopped goods show where they stand', async () => {
  await openScreen('TabSupplierGoods');
  await screen.findByText('绿源 山楂果肉饮料 350ml');
  const search = screen.getByPlaceholderText('请输入商品名称');
  fireEvent(search, 'submitEditing', { nativeEvent: { text: ' 没有的商品 ' } });
  expect(await screen.findByText('暂无数据')).toBeTruthy();
  expect(screen.queryByText(/请添加商品/)).toBeNull();
  fireEvent.changeText(search, '没有的商品');
  pressButton('清除');
  await screen.findByText('绿源 山楂果肉饮料 350ml');

  pressButton('全部类目');
  fireEvent.press(await screen.findByRole('radio', { name: '休闲零食' }));
  pressButton('确定');
  await seeVanish('绿源 山楂果肉饮料 350ml');
  expect(await screen.findByText(/杂粮脆饼/)).toBeTruthy();
});

test('a new supplier adds goods once he has proved what he is; his password is told as it is', async () => {
  platform.state.visitor = 20019;
  const path = '/api/user/web/login/vendor/query/isInitialPassword';
  platform.switches.failing[path] = 500;
  await openScreen('TabSupplierGoods');
  const retry = await screen.findByRole('button', { name: '加载失败，点击重试' });
  expect(screen.queryByText('初始密码已变更')).toBeNull();
  delete platform.switches.failing[path];
  fireEvent.press(retry);
  expect(await screen.findByText('xiaohe123')).toBeTruthy();
  fireEvent.press(screen.getAllByRole('button', { name: '添加商品' })[0] as never);
  await arriveAt('AuthenticationInformation');

  await openScreen('CreateActivity', { applyType: 'FIXED_PRICE', toolId: '20103' });
  press('参与活动区域');
  await screen.findByText('还未添加商品，请添加');
  press('添加商品');
  await arriveAt('AuthenticationInformation');
});

test('providers are filtered by district and state', async () => {
  await openScreen('TabSupplierInfo');
  await screen.findByText('禾丰供应链杭州运营中心');
  press('全国区域');
  fireEvent.press(await screen.findByText('四川省'));
  fireEvent.press(await screen.findByRole('radio', { name: '全部' }));
  press('确定');
  await screen.findByText('蜀禾商贸成都运营中心');
  await seeVanish('禾丰供应链杭州运营中心');
  fireEvent.press(screen.getByRole('tab', { name: '入驻中' }));
  expect(await screen.findByText('暂无服务商')).toBeTruthy();
});

test('the back key closes the sheet of the hub before it leaves the page', async () => {
  await openScreen('TabSupplierBrandEngine');
  pressButton('全部功能');
  await screen.findByRole('button', { name: '收起' });
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.queryByRole('button', { name: '收起' })).toBeNull();
  expect(currentRoute()?.name).toBe('TabSupplierBrandEngine');
});

test('an activity is begun only with what it is sent with', async () => {
  await openScreen('TabSupplierBrandEngine');
  pressButton('全部功能');
  fireEvent.press(await screen.findByText('满减活动'));
  await arriveAt('CreateActivity');
  expect(currentRoute()?.params).toMatchObject({ applyType: 'PER_DEDUCTION', toolId: '20101' });
});

test.each([
  [150, -40, true],
  [250, -40, false],
  [300, -60, true],
  [20, 60, false],
])('a sheet left at %i after a drag of %i opens: %s', (offset, dragged, opens) => {
  expect(opensAfterDrag(offset, dragged)).toBe(opens);
});
