/*
 * Plays the detail page of a supplier's goods, and the stock page it leads to, against a simulated
 * platform. The tests release goods to areas, stop and resume sales and set stock, then compare
 * the screen with the platform's state and its log of calls. Switches make single requests slow,
 * failing or empty, to show that an action is sent once and that its outcome is told as it is.
 * Each test begins with a fresh platform and a signed-in supplier.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import { appStorage } from '@/kernel/storage';
import type { Platform } from '../../../server/platform';
import { quantitiesOf } from '../../../server/rules/goods/inventory';
import { pay } from '../../../server/rules/money/money';
import { placeOrder } from '../../../server/rules/orders/placeOrder';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  loseAnswer,
  press,
  pressButton,
  pullDown,
  seeVanish,
} from '../../../tests/support/steps';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * Counts requests by the end of their path, which shows whether an action was sent twice or not at
 * all.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path));
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));
const open = (itemId: number) => openScreen('SupplierGoodsDetail', { itemId });

test('goods are released to those who are ticked, once', async () => {
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  const publish = '/item/batch-publish-items';
  pressButton('发布');
  expect(await screen.findByText('请选择区域')).toBeTruthy();
  // With nobody ticked the hint appears and no request leaves the phone.
  expect(calls(publish)).toEqual([]);

  tick('京禾商贸朝阳运营中心');
  tick('粤禾供应链深圳运营中心');
  // Ticked and unticked again, this area must not be part of the release.
  for (const _ of ['on', 'off']) tick('蜀禾商贸成都运营中心');
  pressButton('发布');
  // Nobody ticks what would not be sent.
  expect(screen.getByLabelText('加载中')).toBeTruthy();
  // A second press while the first is under way; the log must still show one release.
  pressButton('发布');
  // Slows down the reloads after the release, so the success message has to appear without relying
  // on fast lists.
  platform.switches.failing = { operatorPublishList: 'wait', queryBySkuId: 'wait' };
  expect(await screen.findByText('发布成功')).toBeTruthy();
  platform.switches.failing = {};
  expect(calls(publish)).toHaveLength(1);
  fireEvent.press(await screen.findByText('稍后设置'));
  // Of the two areas ticked, one still has to be dealt with and one has the goods already, hence 1
  // and 1.
  await screen.findByRole('button', { name: '待处理 1' });
  expect(screen.getByRole('button', { name: '已发布 1' })).toBeTruthy();
});

test('who has no provider yet is led to his first ones', async () => {
  const { state } = platform;
  state.visitor = 20019;
  const goods = state.goods.get(201915);
  // The goods are handed to the new visitor, since a supplier can release only what is his own.
  if (goods) state.goods.set(201915, { ...goods, vendorId: 20019 });
  await openScreen('SupplierSetStock', { skuId: 201915 });
  expect(await screen.findByText('商品发布后才能设置库存')).toBeTruthy();
  expect(screen.queryByRole('button', { name: '批量设置库存' })).toBeNull();
  await open(201915);
  // With no partners the tab counts 0 instead of 18, and the button leads to where partners are
  // found.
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
  // Two orders are paid, one for each SKU, but the figures belong to the goods on screen, so the
  // count is 1 and not 2.
  await pullDown();
  expect(await screen.findByRole('tab', { name: /^订单量 1，/ })).toBeTruthy();
});

test('only his own goods can be changed, and what takes orders in advance stays on sale', async () => {
  await open(201914);
  fireEvent.press(await screen.findByRole('button', { name: '停止销售' }));
  expect(await screen.findByText(/预售/)).toBeTruthy();
  // The notice about 预售 takes the place of the question, so there is nothing to confirm.
  expect(screen.queryByText('确定停止该商品销售？')).toBeNull();
  // Goods that belong together are looked after at a computer.
  await open(201912);
  // Waiting for this button first proves that the footer is drawn; without that, the missing edit
  // button would prove nothing.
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
  // Neither the cancel button nor the back key of the device may close the question while the
  // request is under way.
  press('取消');
  act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  expect(screen.getByText('确定停止该商品销售？')).toBeTruthy();
  // From here the detail is slow and the list of operators gives no answer, which separates the
  // two reloads that follow a stop.
  platform.switches.failing = { itemDetail: 'wait', operatorPublishList: 'hang' };
  await seeVanish(/^确定(停止|恢复)该商品销售/);
  // The question is gone but the old state is still on screen, so the button stays disabled until
  // the detail arrives.
  expect(stop).toBeDisabled();
  platform.switches.failing = { operatorPublishList: 'hang' };
  // The button comes back although the list of operators still hangs: only the detail counts for
  // it.
  expect(await screen.findByRole('button', { name: '恢复销售' })).toBeEnabled();
});

test('he changes his own goods also while the record of his shop fails', async () => {
  // The stored id is text while the owner's id may be a number; the page compares both as text.
  await appStorage.set('CurrentSupplierId', '20005');
  platform.switches.failing['/api/item/shop/single/'] = 500;
  await open(100120);
  expect(await screen.findByRole('button', { name: '编辑商品' })).toBeTruthy();
});

test('a stopped sale whose answer is lost is not turned round by a second tap', async () => {
  await open(100120);
  fireEvent.press(await screen.findByRole('button', { name: '停止销售' }));
  await screen.findByText('确定停止该商品销售？');
  // The sale is stopped although the answer is lost. The reloaded page then offers 恢复销售, and the
  // open question must not turn into one about resuming that a tap would confirm.
  loseAnswer('/stop-selling');
  press('确定');
  await screen.findByRole('button', { name: '恢复销售' });
  // The pattern covers both wordings, so it waits until neither question is left.
  await seeVanish(/^确定(停止|恢复)该商品销售/);
  expect(platform.state.goods.get(100120)?.status).toBe(-2);
  expect(calls('/resume-selling')).toEqual([]);
  expect(screen.queryByText(/网络/)).toBeNull();
});

test('a release whose answer is lost is done; a stock is sent as it then stands', async () => {
  await open(201915);
  fireEvent.press(await screen.findByRole('button', { name: '未发布 18' }));
  tick('京禾商贸朝阳运营中心');
  // The platform has carried out the release, so the page has to tell of success and not of a
  // network error.
  loseAnswer('/batch-publish-items');
  pressButton('发布');
  expect(await screen.findByText('发布成功')).toBeTruthy();

  // Until there is some, shops read that the goods are sold out.
  await screen.findByText(/还没有库存/);
  press('设置库存');
  await arriveAt('SupplierSetStock');
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  fireEvent.changeText(screen.getByLabelText('实际库存'), '40');
  // Here 40 is stored without the form knowing. The second save sets the stock to 50; were it
  // added to the first, the platform would hold 90.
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
  // The partnership ends after the tick and before the release, so the platform has to refuse what
  // the screen still offered.
  state.partnerships = partnerships.filter(({ operatorId }) => operatorId !== 1004);
  pressButton('发布');
  expect(await screen.findByText('该运营商尚未与您合作')).toBeTruthy();
  // The area disappears from the list, which shows that it was loaded again after the refusal.
  await seeVanish('京禾商贸朝阳运营中心');
  expect(screen.queryByText('发布成功')).toBeNull();

  tick('全选');
  const asked = { operatorId: 1101, operatorName: '运营中心' };
  // The partner's own fields come last and replace the defaults, so each entry keeps its own
  // operatorId.
  const auditingOperators = state.partnerships.map((each) => ({ ...asked, ...each }));
  // Answers with the list of those under audit alone. Since the release's answer is lost too, its
  // success has to be told in spite of the lists left out.
  switches.failing.operatorPublishList = {
    text: JSON.stringify({ success: true, data: { auditingOperators } }),
  };
  loseAnswer('/batch-publish-items');
  pressButton('发布');
  expect(await screen.findByText('发布成功')).toBeTruthy();
});

test('what the platform answers with nothing is told as not done', async () => {
  // Both actions get an empty answer, which must count neither as success nor as silence: each
  // page asks to try again.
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
