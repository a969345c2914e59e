/*
 * Drives the stock screen through its visible texts and buttons against a simulated platform, and
 * then checks both what is on screen and what the platform holds. Each test opens the screen for
 * the same SKU, where operators 1004 and 1101 have the first two cards with fields. Helpers that
 * hold, lose or fail an answer create the moments in between: a save under way, a save whose
 * outcome is unknown, a login that has run out. Such a setting has to be made before the tap that
 * it is meant to affect.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DeviceEventEmitter } from 'react-native';
import type { Goods } from '../../../server/data/types';
import type { Platform } from '../../../server/platform';
import { inventoryOf, quantitiesOf } from '../../../server/rules/goods/inventory';
import { openScreen, startPlatform } from '../../../tests/support/platform';
import {
  arriveAt,
  hold,
  listenTo,
  loseAnswer,
  press,
  pressButton,
  seeVanish,
  type,
} from '../../../tests/support/steps';

/**
 * Started anew before each test, so stock, warnings and failure switches changed by one test don't
 * reach the next.
 */
let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform('supplier');
});

/**
 * Matches on the end of the path, so the tests can leave out the common beginning.
 */
const calls = (path: string) => platform.log.filter((call) => call.path.endsWith(path));
const tick = (name: string) => fireEvent.press(screen.getByRole('checkbox', { name }));

test('a batch fills the cards that are ticked; each is saved by itself', async () => {
  // Reads the platform's own state, not the screen: this is how the test tells a number filled in
  // from a number saved.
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
  // The dialog is rendered after the cards, so its field is the last one with this label.
  fireEvent.changeText(screen.getAllByLabelText('预警库存').at(-1) as never, '55');
  press('取消');
  await seeVanish('取消');
  // Opens the dialog, enters a stock and affirms it. '007' must arrive as the number 7. The
  // dialog's own '保存' is the last on the page, after those of the cards.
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
  // A number typed by hand between two batches: the second batch has to replace the 9 with 7
  // again, even in a field that was just edited.
  fireEvent.changeText(field as never, '9');
  fireEvent(field as never, 'blur');
  await fill();
  // The ticked card shows 7 and its neighbour, which wasn't ticked, still shows the platform's
  // count. The platform itself has not changed yet.
  expect(fields().slice(0, 2)).toEqual([7, stockAt(1101).realQuantity]);
  expect(stockAt(1004)).toEqual(before);

  fireEvent.press(screen.getAllByRole('button', { name: '保存' })[0] as never);
  expect(await screen.findByText('保存成功')).toBeTruthy();
  // Only now has the card's own button saved it. The warning is 1 and not 55, as the dialog with
  // the 55 was called off.
  expect(stockAt(1004)).toMatchObject({ realQuantity: 7, warningQuantity: 1 });
});

test('who changes the warning only leaves the stock as it has become meanwhile', async () => {
  await openScreen('SupplierSetStock', { skuId: 201901 });
  await screen.findByText('京禾商贸朝阳运营中心 (非集货模式)');
  const { state } = platform;
  const before = quantitiesOf(state, 1101, 201901).realQuantity;
  // Three pieces leave after the page has read the stock, so the field still shows the old number.
  // If saving the warning sent that number along, the stock would go back to `before`, and the
  // check below would fail.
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
  // Keeps the saves under way until `letGo` is called, so the taps below meet cards whose first
  // save isn't finished.
  const letGo = hold(platform, '/inventory/adjust');
  // The second tap on each card has nothing new to send. Of the five taps in all, three lead to a
  // call: 40 for each of the two cards, then 50 for the second.
  for (const at of [0, 1]) {
    count(at, '40');
    save(at);
    save(at);
  }
  count(1, '50');
  // The second card has been counted anew and reads '未保存', which leaves one card that says it is
  // being saved.
  expect(screen.getAllByText('保存中…')).toHaveLength(1);
  save(1);
  await letGo();
  await seeVanish('保存中…');
  expect(stocks()).toEqual([40, 50]);
  expect(calls('/inventory/adjust')).toHaveLength(3);

  // React Native reports Android's back button as this device event.
  const back = () => act(() => DeviceEventEmitter.emit('hardwareBackPress'));
  count(0, '60');
  back();
  press('继续填写');
  expect(screen.getByText('未保存')).toBeTruthy();
  // The save now stays unanswered, so the question on leaving speaks of saving and no longer of
  // lost counts.
  platform.switches.failing['inventory/adjust'] = 'wait';
  save(0);
  back();
  await screen.findByText(/库存还在保存中/);
  press('确定');
  await arriveAt('MainForBusiness');
  // The pending save fails only after the page has been left, and the message must still appear on
  // the next screen.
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
  // The answer is lost on its way back, after which the page asks for the stock a second time.
  loseAnswer('/inventory/adjust');
  step('保存');
  await waitFor(() => expect(calls('/inventory/queryBySkuId')).toHaveLength(2));
  // Lets React take in the second answer before the next tap.
  await act(async () => {});
  // Stepping down returns to the number first shown, but the platform holds the increased one by
  // now, so this is a change again and must read '未保存'.
  step('减少');
  expect(screen.getByText('未保存')).toBeTruthy();
});

test('a number that the platform leaves out counts as none', async () => {
  const { state, switches } = platform;
  const rows = inventoryOf(state, state.goods.get(201901) as Goods, 201901);
  // One row is enough, and it leaves a single '保存' on the page for `findByRole`, which refuses
  // several matches.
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
  // Ends the session behind the page's back: the next save is what brings the login screen.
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

test('what is counted while the former count is saved waits for its own tap', async () => {
  // Set before the screen opens, so the page reads 33 as the warning. Both saves must carry it,
  // though only the stock is typed.
  platform.state.stockWarnings.set('1004-201901', 33);
  await openScreen('SupplierSetStock', { skuId: 201901 });
  const [field] = await screen.findAllByLabelText('实际库存');
  const [save] = screen.getAllByRole('button', { name: '保存' });
  const saved = listenTo(platform, '/inventory/adjust');
  const letGo = hold(platform, '/inventory/adjust');
  fireEvent.changeText(field as never, '40');
  fireEvent.press(save as never);
  await screen.findByText('保存中…');
  // Typed while the 40 is still under way. Its success must not mark the 60 as saved.
  fireEvent.changeText(field as never, '60');
  await letGo();
  await screen.findByText('保存成功');
  expect(screen.getByText('未保存')).toBeTruthy();
  fireEvent.press(save as never);
  await seeVanish('未保存');
  await waitFor(() => expect(saved).toHaveLength(2));
  const row = { operatorId: 1004, skuId: 201901, warehouseType: 100, warningQuantity: 33 };
  // Two requests in order, 40 and then 60: the second number went out at its own tap and not by
  // itself.
  expect(saved).toMatchObject(
    [40, 60].map((realQuantity) => ({ params: [{ ...row, realQuantity }] })),
  );
});
